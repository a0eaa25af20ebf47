import { useState } from 'react'
import { OBJECT_GROUPS } from '../../../astro/core/objectCatalogue'
import { POINT_ROLES, type PointRole } from '../../../astro/core/settings/editPoints'
import { entriesOf, keysOf } from '../../../base/tables'
import { InfoCard } from '../../kit/controls/cards'
import { SegmentedChoice } from '../../kit/controls/choices'
import { POINT_MODES } from '../controls'
import { ControlView } from '../ControlView'
import type { Draft } from '../Draft'
import { PointGroup } from './PointGroup'

/** Which points a chart shows, which of them have aspects, and where the disputed ones stand. */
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
      <InfoCard title="计算口径">
        {POINT_MODES.map((control) => (
          <ControlView key={control.key} control={control} draft={draft} />
        ))}
      </InfoCard>
    </>
  )
}
