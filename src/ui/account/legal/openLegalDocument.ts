import { fetchAppConfig } from '../../../services/remoteConfig'
import type { CallApi } from '../../../services/storeApi/callApi'
import type { Agreement } from '../agreements'
import { showAgreement } from '../web/showAgreement'
import { showLegalSummary } from './LegalSummaryPage'

/** Whoever has tapped a row does not wait longer for the published text. */
const LONGEST_WAIT = 3000

/** The published agreement, or its summary where that cannot be had. Ends when it is closed. */
export async function openLegalDocument(callApi: CallApi, agreement: Agreement): Promise<void> {
  const config = await fetchAppConfig(callApi, LONGEST_WAIT).catch(() => undefined)
  if (!config || !(await showAgreement(agreement, config))) await showLegalSummary(agreement)
}
