import type { Browser } from 'playwright-core'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { launchBrowser } from './browser'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

test('somebody registers, signs out, and comes back after a wrong password without typing the name again', async () => {
  const page = await browser.newPage({ viewport: { width: 360, height: 740 }, hasTouch: true })
  await page.goto(`${inject('url')}gallery/#account/account/account`)
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).tap()
  const alerts = () => page.getByRole('dialog').getByRole('alert').allTextContents()
  const [name, password] = [
    page.getByLabel('账号', { exact: true }),
    page.getByLabel('密码', { exact: true }),
  ]

  await tap('去注册')
  await tap('注册澄曜')
  expect(await alerts()).toEqual(['请先阅读并同意用户协议与隐私政策'])
  await page.getByRole('checkbox').tap()
  await name.fill(' 林小满 ')
  await password.fill('芝麻开门')
  await page.getByLabel('确认密码').fill('芝麻关门')
  await tap('注册澄曜')
  expect(await alerts()).toEqual(['两次输入的密码不一致'])
  await page.getByLabel('确认密码').fill('芝麻开门')
  await page.keyboard.press('Enter')
  await page.getByText('已登录：林小满').waitFor()

  await tap('退出登录')
  await page.getByText('未登录').waitFor()
  await tap('再次打开')
  await page.getByRole('checkbox').tap()
  await name.fill('林小满')
  await password.fill('芝麻关门')
  await page.keyboard.press('Enter')
  await page.getByRole('alert').getByText('账号或密码不正确。').waitFor()
  expect(await name.inputValue()).toBe('林小满')
  await password.fill('芝麻开门')
  await page.keyboard.press('Enter')
  await page.getByText('已登录：林小满').waitFor()
  await page.close()
})
