import type { Browser } from 'playwright-core'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { launchBrowser } from './browser'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

test('the ephemeris loads when it is needed, refuses a damaged file, and starts once the file is mended', async () => {
  const page = await browser.newPage()
  const requests: string[] = []
  page.on('request', (request) => requests.push(request.url()))
  await page.goto(`${inject('url')}test/sky.html`)
  await page.waitForFunction(() => 'skyPage' in window)
  expect(requests.filter((url) => url.includes('swisseph'))).toEqual([])

  // The planets' file is the last one in the package.
  await page.route(/swisseph.*\.data/, async (route) => {
    const response = await route.fetch()
    const body = await response.body()
    body[body.length - 1]! ^= 1
    await route.fulfill({ response, body })
  })
  const moon = () => page.evaluate(() => window.skyPage.longitudeIn2000('moon'))
  await expect(moon()).rejects.toThrow('sepl_18.se1 sha256 mismatch')
  await page.unrouteAll()
  expect(await moon()).toBeCloseTo(223.3238, 4)
  expect(await page.evaluate(() => window.skyPage.longitudeIn2000('psyche'))).toBeCloseTo(330.3347, 3)
})
