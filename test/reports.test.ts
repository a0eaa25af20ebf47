import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { contextWithConsent, launchBrowser } from './browser'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

const EPHEMERIS = /swisseph.*\.data/

async function register(page: Page): Promise<void> {
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).tap()
  await tap('去注册')
  await page.getByRole('checkbox').tap()
  await page.getByLabel('账号', { exact: true }).fill('报告的读者')
  await page.getByLabel('密码', { exact: true }).fill('芝麻开门')
  await page.getByLabel('确认密码').fill('芝麻开门')
  await tap('注册澄曜')
}

test('a report from a tap to its last line, found again in the history without the ephemeris', async () => {
  const context = await contextWithConsent(browser, { viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(error.message))
  const tap = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).tap()
  await page.goto(inject('url'))
  await page.getByLabel('姓名 / 昵称').fill('林小满')
  await tap('开启命运星图')
  await tap('报告')
  await tap('本命综合报告，立即查看')
  await register(page)

  const report = page.getByRole('dialog', { name: '林小满的本命综合报告' })
  const radar = report.locator('[data-key="natal-overview-radar"]')
  await radar.scrollIntoViewIfNeeded()
  const { width, height } = (await radar.boundingBox())!
  const note = report.locator('[data-key="natal-selected-dimension-note"]')
  await radar.tap({ position: { x: width / 2 + 4, y: height / 2 } })
  expect(await note.count()).toBe(0)
  await radar.tap({ position: { x: 0.8 * width, y: height / 2 } })
  await note.getByText('思维与表达').waitFor()
  await radar.tap({ position: { x: width / 2, y: 0.2 * height } })
  await note.getByText('自我与意志').waitFor()

  await report.getByRole('button', { name: '查看太阳术语解释' }).first().tap()
  await page.getByRole('dialog', { name: '太阳' }).getByText('行星 · 自我意识与人生方向').waitFor()
  await tap('关闭术语解释')
  await report.getByRole('button', { name: '返回' }).tap()

  await page.route(EPHEMERIS, () => {})
  await page.reload()
  await tap('报告')
  await tap('报告历史')
  const history = page.getByRole('dialog', { name: '报告历史' })
  await history.getByRole('button', { name: '本命综合报告' }).tap()
  await report.getByText('你的本命主线').waitFor()
  await report.getByRole('button', { name: '返回' }).tap()
  await history.getByRole('button', { name: '更多操作' }).tap()
  await tap('删除')
  await page.getByRole('dialog', { name: '删除本机报告？' }).getByRole('button', { name: '删除' }).tap()
  await history.getByText('还没有生成报告').waitFor()
  expect(errors).toEqual([])
  await context.close()
})
