import type { Browser } from 'playwright-core'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { launchBrowser } from './browser'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

test('a wheel is one stop of the Tab key; taps and keys select one body of one track', async () => {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  await page.goto(`${inject('url')}gallery/#wheel/wheel/doubleWheels`)
  const wheel = page.getByRole('listbox').first()
  const selected = () =>
    wheel.getByRole('option', { selected: true }).evaluateAll((all) => all.map((one) => one.ariaLabel))

  await wheel.getByRole('option', { name: '外圈金星' }).click()
  expect(await selected()).toEqual(['外圈金星 射手1°10′，第4宫'])

  await page.keyboard.press('ArrowRight')
  await page.keyboard.press('Enter')
  expect(await selected()).toEqual(['外圈冥王星 射手11°27′，第5宫'])

  await page.keyboard.press('Tab')
  expect(
    await page
      .getByRole('listbox')
      .nth(1)
      .evaluate((next) => next === document.activeElement),
  ).toBe(true)
})
