import type { BirthDetails } from '../../astro/core/requests/chartRequest'
import type { Sky } from '../../astro/core/sky/sky'
import { saveReport, saveReportErrorText } from '../../records/reportHistory'
import type { ReportRecord } from '../../records/reportRecord'
import type { Stores } from '../../records/stores'
import { natalReportCharts } from '../framework/reportCharts'
import { type BuildableReport, REPORT_BUILDERS } from './builders'

interface ReportServices {
  readonly sky: () => Promise<Sky>
  readonly stores: Stores
}

interface GeneratedReport {
  readonly report: ReportRecord
  /** The report is there in any case; the person is told the reason. */
  readonly notKept?: { readonly reason: string; readonly error: unknown }
}

/** From a person to a report that stands in the history. */
export async function generateSingleReport(
  { sky, stores }: ReportServices,
  kind: BuildableReport,
  person: BirthDetails,
): Promise<GeneratedReport> {
  const [ephemeris, build] = await Promise.all([sky(), REPORT_BUILDERS[kind]()])
  const now = stores.clock()
  const report = build(natalReportCharts(ephemeris, person, now), { now })
  try {
    await saveReport(stores, report)
    return { report }
  } catch (error) {
    return { report, notKept: { reason: saveReportErrorText(error), error } }
  }
}
