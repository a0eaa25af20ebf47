import { SAMPLE_BIRTH } from '../src/astro/core/requests/sampleRequests'
import type { Sky } from '../src/astro/core/sky/sky'
import { memoryFiles } from '../src/platform/memoryFiles'
import { REPORT_HISTORY_FILE, saveReport } from '../src/records/reportHistory'
import { type ReportRecord, reportRecord } from '../src/records/reportRecord'
import { createStores } from '../src/records/stores'
import { natalReportCharts } from '../src/reports/framework/reportCharts'
import { marriageReport } from '../src/reports/topics/marriage/marriageReport'

const RECORDS = 50
const RECORD_SIZE = 250_000

/** As large as the largest reports: one with more facts than it has. */
function largeReport(sky: Sky, now: number): ReportRecord {
  const report = marriageReport(natalReportCharts(sky, SAMPLE_BIRTH, now), { now })
  const [size, ofFacts] = [report, report.evidenceFacts].map((part) => JSON.stringify(part).length)
  const copies = Math.ceil((RECORD_SIZE - size!) / ofFacts!) + 1
  const evidenceFacts = Array.from({ length: copies }, () => report.evidenceFacts).flat()
  return { ...report, inputHash: `${now}`, evidenceFacts }
}

/** Milliseconds for opening a long history, and for keeping another report before it was opened. */
export async function timeHistory(sky: Sky): Promise<readonly [open: number, keep: number]> {
  const stored = Array.from({ length: RECORDS }, (_, i) => reportRecord.write(largeReport(sky, i)))
  const text = JSON.stringify(stored, null, 2)
  const start = () => {
    const files = memoryFiles(new Map([[REPORT_HISTORY_FILE.path, text]]))
    return createStores({ files, clock: () => 0, announce: () => {} })
  }
  const next = largeReport(sky, RECORDS)
  const timeOf = async (work: () => Promise<unknown>) => {
    const begin = performance.now()
    await work()
    return performance.now() - begin
  }
  return [await timeOf(() => start().reports.load()), await timeOf(() => saveReport(start(), next))]
}
