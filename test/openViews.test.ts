import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { launchBrowser } from './browser'
import { tabTo } from './tabTo'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

async function openEntry(id: string): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  await page.goto(`${inject('url')}gallery/#kit/openViews/${id}`)
  await page.getByRole('dialog').waitFor()
  return page
}

test('a sheet that opens as another closes stays, until the back button closes it', async () => {
  const page = await openEntry('menuSheet')
  await page.getByRole('button', { name: '修改出生时间' }).click()
  const picker = page.getByRole('dialog', { name: '选择出生时间' })
  await picker.waitFor()
  await page.waitForTimeout(500) // long enough for a late event of the first sheet
  expect(await picker.isVisible()).toBe(true)
  await page.goBack()
  await picker.waitFor({ state: 'hidden' })
  expect(await page.getByRole('dialog').count()).toBe(0)
})

test('the second of two toasts has its own two seconds, above the open sheet', async () => {
  const page = await openEntry('menuSheet')
  await page.clock.install()
  await page.getByRole('button', { name: '提示', exact: true }).click()
  await page.clock.runFor(1000)
  await page.getByRole('button', { name: '再次提示' }).click()
  await page.clock.runFor(1900)
  const toast = page.getByRole('dialog').getByRole('status')
  expect(await toast.textContent()).toBe('第二条提示')
  await page.clock.runFor(200)
  expect(await toast.count()).toBe(0)
})

test('a picker is used with the keyboard alone, gives what it shows, and hands the focus back', async () => {
  const page = await openEntry('pickerSheet')
  await page.keyboard.press('Escape')
  await tabTo(page, page.getByRole('button', { name: '再次打开' }))
  await page.keyboard.press('Enter')
  await tabTo(page, page.getByRole('listbox', { name: '日' }))
  await page.keyboard.press('PageDown')
  await page.keyboard.press('ArrowUp')
  await tabTo(page, page.getByRole('button', { name: '确定' }))
  await page.keyboard.press('Enter')
  await page.getByText('已选择 1990-6-19').waitFor()
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('再次打开')
})

test('a column reports the row that is in the middle when the hand lets go', async () => {
  const page = await openEntry('pickerSheet')
  await page.getByRole('listbox', { name: '月' }).evaluate((column) => {
    column.scrollTop += 2 * 42
  })
  await page.getByRole('option', { name: '8', exact: true, selected: true }).waitFor()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByText('已选择 1990-8-15').waitFor()
})

test('a sheet is dragged down by its header', async () => {
  const page = await openEntry('menuSheet')
  await page.getByRole('heading', { name: '档案' }).hover()
  await page.mouse.down()
  await page.mouse.move(195, 800, { steps: 5 })
  await page.mouse.up()
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
})

test('one press of the back button skips what closed views have left behind', async () => {
  const page = await openEntry('page')
  const isHome = () => page.waitForFunction(() => !document.querySelector('dialog'))
  await page.getByRole('button', { name: /^出生时间/ }).click()
  await page.getByRole('dialog', { name: '选择出生时间' }).waitFor()
  await page.keyboard.press('Escape')
  await page.keyboard.press('Escape')
  await isHome()
  expect(await page.evaluate(() => history.state?.openViews)).toBe(2)
  await page.goBack()
  await page.waitForFunction(() => !history.state?.openViews)

  await page.getByRole('button', { name: '再次打开' }).click()
  await page.getByRole('dialog').waitFor()
  await page.goBack()
  await isHome()
})
