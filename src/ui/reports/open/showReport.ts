import { openLater } from '../../kit/later'

/** Opens a report that is there. */
export const showReport = openLater(async () => (await import('../pages/ReportPage')).showReportPage)
