import { useState } from 'react'
import { OBJECT_GROUPS } from '../../../astro/core/objectCatalogue'
import { POINT_ROLES, type PointRole } from '../../../astro/core/settings/editPoints'
import { entriesOf, keysOf } from '../../../base/tables'
import { InfoCard } from '../../kit/controls/cards'
import { SegmentedChoice } from '../../kit/controls/choices'
import type { Draft } from '../Draft'
import { PointGroup } from './PointGroup'

/** Which points a chart shows, and which of them have aspects. */
export function PointSettings({ draft }: { readonly draft: Draft }) {
  const [role, setRole] = useState<PointRole>('display')
  return (
    <>
      <InfoCard title="对象设置">
        <SegmentedChoice
          label="对象设置"
          options={entriesOf(POINT_ROLES).map(([value, { name }]) => ({ value, label: name }))}
          value={role}
          onChange={setRole}
          data-key="result-object-setting-mode"
        />
      </InfoCard>
      {keysOf(OBJECT_GROUPS).map((group) => (
        <PointGroup key={group} group={group} role={role} draft={draft} />
      ))}
    </>
  )
}
