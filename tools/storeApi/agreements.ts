import { readFile } from 'node:fs/promises'
import { lacksChineseFont } from '../../src/ui/kit/lacksChineseFont'

/** One of our agreements as a page for phones, or nothing for any other address. */
export async function agreementPage(path: string): Promise<string | undefined> {
  if (!/^\/docs\/legal\/[A-Z_]+\.md$/.test(path)) return undefined
  const file = new URL(`../..${path}`, import.meta.url)
  const text = await readFile(file, 'utf8').catch(() => undefined)
  return text && pageOf(text)
}

/** For machines without a Chinese font. */
const FONT = '/docs/legal/font.woff2'
const FONT_FILE =
  'node_modules/@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-400-normal.woff2'

export async function agreementFont(path: string): Promise<Buffer | undefined> {
  return path === FONT ? readFile(new URL(`../../${FONT_FILE}`, import.meta.url)) : undefined
}

const STYLE = `
  @font-face { font-family: 'Noto Serif SC'; src: url(${FONT}) }
  body { max-width: 40em; margin: 0 auto; padding: 20px 20px 48px; color: #202124; background: #fff;
    font: 1rem/1.75 -apple-system, 'PingFang SC', 'HarmonyOS Sans SC', 'MiSans', 'Noto Sans SC', sans-serif; }
  h1 { margin-top: 0; font-size: 1.375rem } h2 { margin: 1.75em 0 0.5em; font-size: 1.0625rem }
  p { margin: 0.75em 0 } ul { padding-left: 1.25em } li { margin: 0.4em 0 } a { color: #d73a69 }`

function pageOf(markdown: string): string {
  const title = /^# (.*)$/m.exec(markdown)?.[1] ?? ''
  return `<!doctype html>
<html lang="zh-CN">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <title>${title}</title>
  <style>${STYLE}</style>
  <main>${markdown
    .trim()
    .split(/\n{2,}/)
    .map(blockOf)
    .join('\n')}</main>
  <script>if ((${lacksChineseFont.toString()})()) document.body.style.fontFamily = "'Noto Serif SC'"</script>
</html>`
}

/** Headings, lists, links and paragraphs: our own texts need no more. */
function blockOf(block: string): string {
  const text = block.replace(/\[([^\]]*)\]\(([^)]*)\)/g, '<a href="$2">$1</a>')
  const heading = /^(#+) (.*)$/.exec(text)
  if (heading) return `<h${heading[1]!.length}>${heading[2]}</h${heading[1]!.length}>`
  const items = text.split(/^- /m).slice(1)
  return items.length ? `<ul>${items.map((item) => `<li>${item}</li>`).join('')}</ul>` : `<p>${text}</p>`
}
