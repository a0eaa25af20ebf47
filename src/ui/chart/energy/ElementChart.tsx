import type { Element } from '../../../astro/core/zodiacSigns'
import { ELEMENT_COLORS, ElementDonut } from '../../kit/graphics/ElementDonut'
import { StarburstEmblem } from '../../kit/graphics/emblems'
import { Icon } from '../../kit/graphics/Icon'
import { ELEMENT_TEXTS } from './elementTexts'
import css from './ElementChart.module.css'

interface ElementChartProps {
  readonly percentages: Readonly<Record<Element, number>>
}

/** Left and right above the ring, then left and right below it. */
const CORNERS = ['air', 'water', 'earth', 'fire'] as const satisfies readonly Element[]

/** The four shares as a ring, with each element in the corner beside its sector. */
export function ElementChart({ percentages }: ElementChartProps) {
  return (
    <div className={css.chart} data-key="personality-energy-infographic">
      <div className={css.ring} data-key="personality-energy-chart-bounds">
        <ElementDonut percentages={percentages} size={176} />
        <div className={css.hub}>
          <div className={css.rays}>
            <StarburstEmblem color="#decfb7" />
          </div>
          <Icon name="chart" size={24} />
          元素分布
        </div>
      </div>
      {CORNERS.map((element) => {
        const { name, keyword } = ELEMENT_TEXTS[element]
        return (
          <div
            key={element}
            className={css.callout}
            style={{ '--element': ELEMENT_COLORS[element] }}
            data-key={`personality-energy-${element}`}
          >
            <span className={css.badge} data-key={`personality-energy-${element}-icon`}>
              <Icon name={element} size={20} />
            </span>
            <p className={css.share}>
              {name} <span className={css.percent}>{percentages[element]}%</span>
            </p>
            <span className={css.rule} data-key={`personality-energy-${element}-rule`} />
            <p className={css.keyword} data-key={`personality-energy-${element}-keyword`}>
              {keyword}
            </p>
          </div>
        )
      })}
    </div>
  )
}
