import { InfoCard } from '../../kit/controls/cards'
import { NODE_TYPE, TRADITION } from '../controls'
import { ControlView } from '../ControlView'
import type { Draft } from '../Draft'
import { HouseSystemList, ZodiacList } from '../HouseAndZodiac'

export function BasicsSection({ draft }: { readonly draft: Draft }) {
  return (
    <>
      <InfoCard title="模式">
        <ControlView control={TRADITION} draft={draft} />
      </InfoCard>
      <InfoCard title="宫位制">
        <HouseSystemList {...draft} data-key="settings-center-house-system" />
      </InfoCard>
      <InfoCard title="北交点">
        <ControlView control={NODE_TYPE} draft={draft} />
      </InfoCard>
      <InfoCard title="黄道系统">
        <ZodiacList {...draft} data-key="settings-center-zodiac-type" />
      </InfoCard>
    </>
  )
}
