import { useLayoutEffect, useRef, useState } from 'react'
import type { ElementEnergy } from '../../../astro/charts/elementEnergy'
import { TextButton } from '../../kit/controls/buttons'
import { InfoCard } from '../../kit/controls/cards'
import { Icon } from '../../kit/graphics/Icon'
import { ElementChart } from './ElementChart'
import { energyHeadline, energyReading } from './energyTexts'
import css from './EnergyCard.module.css'

interface EnergyCardProps {
  readonly energy: ElementEnergy
  /** The chart is the reader's own. */
  readonly isOwn: boolean
}

/** How the chart divides among the four elements, drawn and told. */
export function EnergyCard({ energy, isOwn }: EnergyCardProps) {
  return (
    <InfoCard
      title={
        <span className={css.title}>
          <Icon name="energy" size={18} />
          人格能量概览
        </span>
      }
      data-key="personality-energy-overview-card"
    >
      {energy.hasData && (
        <p className={css.headline} data-key="personality-energy-headline">
          {energyHeadline(energy)}
        </p>
      )}
      <ElementChart percentages={energy.percentages} />
      <Summary text={energyReading(energy, isOwn)} />
    </InfoCard>
  )
}

/** Six lines; a button opens the rest where there is more. */
function Summary({ text }: { readonly text: string }) {
  const ref = useRef<HTMLParagraphElement>(null)
  const [isLong, setLong] = useState(false)
  const [isExpanded, setExpanded] = useState(false)
  useLayoutEffect(() => {
    const observer = new ResizeObserver(([entry]) => {
      const { dataset, scrollHeight, clientHeight } = entry!.target as HTMLElement
      if (dataset.expanded === 'false') setLong(scrollHeight > clientHeight)
    })
    observer.observe(ref.current!)
    return () => observer.disconnect()
  }, [])
  return (
    <>
      <p ref={ref} className={css.summary} data-expanded={isExpanded} data-key="personality-energy-summary">
        {text}
      </p>
      {isLong && (
        <div className={css.toggle}>
          <TextButton
            label={isExpanded ? '收起' : '全文'}
            emphasis
            onClick={() => setExpanded(!isExpanded)}
            data-key="personality-energy-full-analysis"
          />
        </div>
      )}
    </>
  )
}
