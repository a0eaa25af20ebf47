import { buildReport } from '../../framework/buildReport'
import { PEACH_CHECKS } from './checks'
import { composePeachDocument } from './document'
import { scorePeachDimension } from './score'
import { derivePeachSignals } from './signals'

/** 桃花运报告 */
export const peachReport = buildReport({
  kind: 'peach_blossom',
  signals: derivePeachSignals,
  score: scorePeachDimension,
  compose: (scored) => ({ document: composePeachDocument(scored) }),
  checks: PEACH_CHECKS,
})
