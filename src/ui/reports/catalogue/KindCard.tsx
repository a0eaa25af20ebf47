import type { PersonProfile } from '../../../records/personProfile'
import type { ReportKind } from '../../../records/reportRecord'
import { REPORT_KINDS } from '../../../reports/framework/reportKinds'
import { askSubject } from '../open/askSubject'
import { about, useOpenReport } from '../open/useOpenReport'
import { REPORT_LOOKS } from '../reportLooks'
import { ReportCard } from './ReportCard'

interface KindCardProps {
  readonly kind: ReportKind
  readonly person: PersonProfile
  /** Whom a report on two people suggests beside them. */
  readonly partnerId?: string
  /** In the place of the one that the report has everywhere. */
  readonly tagline?: string
  readonly 'data-key': string
}

/** A way to one kind of report for whoever has an account. */
export function KindCard({ kind, person, partnerId, tagline, ...rest }: KindCardProps) {
  const look = REPORT_LOOKS[kind]
  const isNatal = kind === 'natal_comprehensive'
  const { openReport, isBusy } = useOpenReport({
    account: isNatal ? 'leadsOn' : 'tapsAgain',
    failure: isNatal ? undefined : `${look.title}打开失败`,
  })
  const ids = partnerId ? [person.id, partnerId] : [person.id]
  const ask = REPORT_KINDS[kind].people === 1 ? about(person) : askSubject(kind, { ids })
  return (
    <ReportCard
      title={look.title}
      tagline={tagline ?? look.tagline}
      cover={kind}
      onOpen={() => openReport(kind, ask)}
      isBusy={isBusy}
      data-key={rest['data-key']}
    />
  )
}
