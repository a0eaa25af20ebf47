import { InfoCard } from '../../kit/controls/cards'
import { POINT_MODES } from '../controls'
import { ControlView } from '../ControlView'
import type { Draft } from '../Draft'
import { PointSettings } from '../points/PointSettings'

export function PointSection({ draft }: { readonly draft: Draft }) {
  return (
    <>
      <PointSettings draft={draft} />
      <InfoCard title="计算口径">
        {POINT_MODES.map((control) => (
          <ControlView key={control.key} control={control} draft={draft} />
        ))}
      </InfoCard>
    </>
  )
}
