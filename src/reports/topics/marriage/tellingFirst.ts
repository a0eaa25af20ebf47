import { highestFirst } from '../../../base/lists'
import type { EvidenceSignal } from '../../../records/reportEvidence'

/** These follow from so many charts that several chapters would begin with the same words. */
const COMMON_KEYWORDS = ['共同经营', '关系契约']

/** The strongest first; before a common one the strongest that says more. */
export function tellingFirst(signals: readonly EvidenceSignal[]): readonly EvidenceSignal[] {
  const ranked = highestFirst(signals, 'strength', 'confidence')
  const isTelling = ({ keywords }: EvidenceSignal) => !COMMON_KEYWORDS.includes(keywords[0]!)
  const first = ranked.find(isTelling)
  return first ? [first, ...ranked.filter((signal) => signal !== first)] : ranked
}
