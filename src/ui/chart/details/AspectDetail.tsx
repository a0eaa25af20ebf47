import { type ChartPointAspect, phaseLabel } from '../../../astro/core/aspects/chartAspect'
import { ASPECT_TYPES } from '../../../astro/core/aspectTypes'
import { plainName } from '../../../astro/core/chartPoints'
import { formatDegreesMinutes } from '../../../astro/core/degreeTexts'
import { showDialog } from '../../kit/views/openViews'
import { aspectColor } from '../aspects/aspectLooks'
import { Facts } from '../Facts'
import { GlyphIcon } from '../GlyphIcon'
import { DetailFrame } from './DetailFrame'
import css from './AspectDetail.module.css'

export function showAspectDetail(aspect: ChartPointAspect): Promise<void> {
  return showDialog(() => <AspectDetail aspect={aspect} />)
}

function AspectDetail({ aspect }: { readonly aspect: ChartPointAspect }) {
  const { from, to, type, orb, actualAngle, applying } = aspect
  return (
    <DetailFrame
      title="相位"
      symbol={
        <span className={css.symbol} style={{ color: aspectColor(type) }}>
          <GlyphIcon of={type} size={28} />
        </span>
      }
    >
      <p className={css.ends}>
        {plainName(from.object)}
        <span style={{ color: aspectColor(type) }}>{ASPECT_TYPES[type].name}</span>
        {plainName(to.object)}
      </p>
      <div className={css.facts}>
        <Facts
          facts={[
            ['容许度', formatDegreesMinutes(orb)],
            ['实际角距', formatDegreesMinutes(actualAngle)],
            ['状态', phaseLabel(applying)],
          ]}
        />
      </div>
    </DetailFrame>
  )
}
