import type { ReactNode } from 'react'
import { ASTRO_OBJECTS, type AstroObject } from '../../../astro/core/astroObjects'
import { birthTimeLabel } from '../../../astro/core/momentTexts'
import type { DaylightInfo } from '../../../astro/techniques/planetaryHours'
import type { ClockTime } from '../../../base/dates'
import { GlyphIcon } from '../GlyphIcon'
import css from './DaylightStrip.module.css'

const EXPLANATION =
  '日出日落按盘面日期、地点及时区估算至分钟，以太阳中心经过地平线为准；日主星从日出换日，时主星按昼夜各十二等分计算。'

export interface DaylightStripProps {
  readonly daylight: DaylightInfo
  /** The birth time is only about right, and the ruler of the hour with it. */
  readonly isApproximate: boolean
}

/** The almanac of the birth day in one line. */
export function DaylightStrip({ daylight, isApproximate }: DaylightStripProps) {
  const { sunrise, sunset, dayRuler, hourRuler } = daylight
  return (
    <dl className={css.strip} title={EXPLANATION} data-key="chart-daylight-info">
      <Entry label="日出">{clockText(sunrise)}</Entry>
      <Entry label="日落">{clockText(sunset)}</Entry>
      <Entry label="日主星">
        <Ruler planet={dayRuler} />
      </Entry>
      <Entry label="时主星">
        {isApproximate && hourRuler && '约'}
        <Ruler planet={hourRuler} />
      </Entry>
    </dl>
  )
}

function Entry({ label, children }: { readonly label: string; readonly children: ReactNode }) {
  return (
    <div className={css.entry}>
      <dt>{label}</dt>
      <dd>{children}</dd>
    </div>
  )
}

function Ruler({ planet }: { readonly planet?: AstroObject }) {
  if (!planet) return '—'
  return (
    <>
      <GlyphIcon of={planet} size={13} />
      {ASTRO_OBJECTS[planet].name}
    </>
  )
}

const clockText = (time: ClockTime | undefined) => (time ? birthTimeLabel(time) : '—')
