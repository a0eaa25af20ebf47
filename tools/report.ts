// Reads one birth per line as a JSON object, with the key of its `report`, and answers each with the whole report as
// plain text in reading order, or with what is wrong. With --facts each sentence is followed by the facts behind it.
import { createInterface } from 'node:readline'
import { startSky } from '../src/astro/core/sky/sky'
import { nodeAssets } from '../src/platform/nodeAssets'
import { REPORT_BUILDERS } from '../src/reports/catalogue/builders'
import { natalReportCharts } from '../src/reports/framework/reportCharts'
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
    const build = await REPORT_BUILDERS[keyField(line, 'report', REPORT_BUILDERS)](nodeAssets)
    const now = line['now'] === undefined ? Date.now() : instantField(line, 'now')
    const report = build(natalReportCharts(sky, birthOf(sky.zones, line), now), { now })
    return reportText(report, withFacts)
  } catch (error) {
    return describeError(error).text
  }
}

for await (const line of createInterface({ input: process.stdin })) {
  const text = line.trim() // also drops a byte-order mark
  if (text) console.log(`${await answerLine(text)}\n`)
}
