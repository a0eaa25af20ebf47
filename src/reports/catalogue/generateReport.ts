import type { BirthDetails } from '../../astro/core/requests/chartRequest'
import type { Sky } from '../../astro/core/sky/sky'
import type { Assets } from '../../platform/Assets'
import type { PersonGender } from '../../records/personChoices'
import { saveReport, saveReportErrorText } from '../../records/reportHistory'
import type { ReportRecord } from '../../records/reportRecord'
import type { Stores } from '../../records/stores'
import { natalReportCharts } from '../framework/reportCharts'
import { type BuildableReport, REPORT_BUILDERS } from './builders'

interface ReportServices {
  readonly sky: () => Promise<Sky>
  readonly stores: Stores
  readonly assets: Assets
}

interface GeneratedReport {
  readonly report: ReportRecord
  /** The report is there in any case; the person is told the reason. */
  readonly notKept?: { readonly reason: string; readonly error: unknown }
}

/** From a person to a report that stands in the history. */
export async function generateSingleReport(
  { sky, stores, assets }: ReportServices,
  kind: BuildableReport,
  person: BirthDetails & { readonly gender?: PersonGender },
): Promise<GeneratedReport> {
  const [ephemeris, build] = await Promise.all([sky(), REPORT_BUILDERS[kind](assets)])
  const now = stores.clock()
  const report = build(natalReportCharts(ephemeris, person, now), { now, gender: person.gender })
  try {
    await saveReport(stores, report)
    return { report }
  } catch (error) {
    return { report, notKept: { reason: saveReportErrorText(error), error } }
  }
}
