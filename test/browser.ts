import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { type Browser, type BrowserContext, chromium } from 'playwright-core'

const NAMES = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
  'msedge',
]
const PLACES = [
  ...(process.env.PATH ?? '').split(delimiter).flatMap((folder) => NAMES.map((name) => join(folder, name))),
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
  'C:/Program Files (x86)/Microsoft/Edge/Application/msedge.exe',
]

function options() {
  const executablePath = process.env.CHROME_PATH ?? PLACES.find((path) => existsSync(path))
  if (!executablePath)
    throw new Error('The browser tests need Chromium, Chrome or Edge: install one, or set CHROME_PATH.')
  return { executablePath, args: ['--disable-background-networking', '--disable-component-update'] }
}

/** The machine's own browser, without a window. */
export function launchBrowser(): Promise<Browser> {
  return chromium.launch(options())
}

/** The same with a folder in which it keeps its data from one start to the next. */
export function launchWithData(folder: string): Promise<BrowserContext> {
  return chromium.launchPersistentContext(folder, options())
}
