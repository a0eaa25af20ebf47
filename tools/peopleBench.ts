import { chromium, type Page } from 'playwright-core'
import { contextWithConsent, startBrowser } from '../test/browser'
import { serveBuild } from '../test/setup'

/** Milliseconds from the tap until the list of so many people is on the screen, once for each of the rounds. */
export async function timePeopleList(count: number, rounds: number): Promise<readonly number[]> {
  const [server, site] = await Promise.all([startBrowser(), serveBuild()])
  const browser = await chromium.connect(server.wsEndpoint())
  try {
    const context = await contextWithConsent(browser, { viewport: { width: 390, height: 844 } })
    const page = await context.newPage()
    await page.goto(`${site.url}test/stores.html`)
    await page.evaluate((people) => window.storesPage.fillWithPeople(people), count)
    const times: number[] = []
    while (times.length < rounds) {
      await page.goto(site.url)
      await page.waitForLoadState('networkidle') // else the list waits for its code
      times.push(await openList(page))
    }
    return times
  } finally {
    await server.close()
    await site.close()
  }
}

function openList(page: Page): Promise<number> {
  return page.evaluate(async () => {
    const nextFrame = () => new Promise(requestAnimationFrame)
    const start = performance.now()
    document.querySelector<HTMLElement>('[aria-label="切换档案"]')!.click()
    while (!document.querySelector('dialog[open] li')) await nextFrame()
    await nextFrame() // drawn by then
    return performance.now() - start
  })
}
