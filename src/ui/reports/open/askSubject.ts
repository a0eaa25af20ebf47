import type { PersonProfile } from '../../../records/personProfile'
import type { ReconciliationContext } from '../../../records/reconciliationContext'
import type { ReportKind } from '../../../records/reportRecord'
import { REPORT_KINDS } from '../../../reports/framework/reportKinds'
import { openLater } from '../../kit/later'
import type { AskSubject } from './useOpenReport'

const showProfilePicker = openLater(
  async () => (await import('../../profile/ProfilePicker')).showProfilePicker,
)
export const askAboutRelation = openLater(
  async () => (await import('../questionnaire/Questionnaire')).askAboutRelation,
)

/** Whom the last report was about. */
interface Before {
  readonly ids: readonly string[]
  readonly answers?: ReconciliationContext
}

/** Lets somebody choose whom a report is about, and asks what it has to know of them. */
export function askSubject(kind: ReportKind, { ids, answers }: Before): AskSubject {
  return async () => {
    const people = await showProfilePicker({ count: REPORT_KINDS[kind].people, start: ids })
    if (!people) return undefined
    if (kind !== 'reconciliation_potential') return { people }
    const told = await askAboutRelation(areSame(people, ids) ? answers : undefined)
    return told && { people, answers: told }
  }
}

const areSame = (people: readonly PersonProfile[], ids: readonly string[]) =>
  people.map(({ id }) => id).join('|') === ids.join('|')
