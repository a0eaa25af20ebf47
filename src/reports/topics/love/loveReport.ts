import { buildReport } from '../../framework/buildReport'
import { LOVE_CHECKS } from './checks'
import { composeLoveDocument } from './document'
import { scoreLoveDimension } from './score'
import { deriveLoveSignals } from './signals'

/** 感情模式报告 */
export const loveReport = buildReport({
  kind: 'love_pattern',
  signals: deriveLoveSignals,
  score: scoreLoveDimension,
  compose: (scored) => ({ document: composeLoveDocument(scored) }),
  checks: LOVE_CHECKS,
})
