// Reads one birth per line as a JSON object, with the key of its `report`, and answers each with the whole report as
// plain text in reading order, or with what is wrong. With --facts each sentence is followed by the facts behind it, and
// the natal report by what its rules made of the chart.
import { createInterface } from 'node:readline'
import { startSky } from '../src/astro/core/sky/sky'
import { nodeAssets } from '../src/platform/nodeAssets'
import { REPORT_BUILDERS } from '../src/reports/catalogue/builders'
import { natalReportCharts } from '../src/reports/framework/reportCharts'
import { composeNatalReport } from '../src/reports/natal/composeNatalReport'
import { loadNatalCorpus } from '../src/reports/natal/corpus/corpus'
import { buildNatalDiagnostics } from '../src/reports/natal/diagnostics'
import { describeError, instantField, keyField, parseLine } from './lineFields'
import { birthOf } from './lineRequest'
import { reportText } from './reports/passages'

// Whoever reads the answers may have seen enough.
process.stdout.on('error', () => process.exit())

const sky = await startSky(nodeAssets)
const withFacts = process.argv.includes('--facts')

async function answerLine(text: string): Promise<string> {
  try {
    const line = parseLine(text)
    const kind = keyField(line, 'report', REPORT_BUILDERS)
    const build = await REPORT_BUILDERS[kind](nodeAssets)
    const now = line['now'] === undefined ? Date.now() : instantField(line, 'now')
    const charts = natalReportCharts(sky, birthOf(sky.zones, line), now)
    const told = reportText(build(charts, { now }), withFacts)
    if (!withFacts || kind !== 'natal_comprehensive') return told
    const composition = composeNatalReport(await loadNatalCorpus(nodeAssets), charts.natal)
    return `${told}\n\n${JSON.stringify(buildNatalDiagnostics(composition), null, 2)}`
  } catch (error) {
    return describeError(error).text
  }
}

for await (const line of createInterface({ input: process.stdin })) {
  const text = line.trim() // also drops a byte-order mark
  if (text) console.log(`${await answerLine(text)}\n`)
}
