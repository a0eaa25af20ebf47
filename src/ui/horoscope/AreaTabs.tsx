import { type Area, LIFE_AREAS } from '../../records/homeReport'
import { SegmentedImageTabs } from '../kit/controls/choices'
import css from './AreaTabs.module.css'

interface AreaTabsProps {
  readonly areas: readonly Area[]
  readonly value: Area
  readonly onChange: (area: Area) => void
  /** Its tabs are called after it and the area. */
  readonly keyPrefix: string
  readonly 'data-key'?: string
}

/** The areas of life, each in its colour; they stay in sight while what they lead to scrolls. */
export function AreaTabs({ areas, value, onChange, keyPrefix, ...rest }: AreaTabsProps) {
  return (
    <div className={css.tabs} data-key={rest['data-key']}>
      <SegmentedImageTabs
        label="生活领域"
        options={areas.map((area) => ({
          value: area,
          label: LIFE_AREAS[area].name,
          accent: `var(--area-${area}-word)`,
          'data-key': keyPrefix + area,
        }))}
        value={value}
        onChange={onChange}
      />
    </div>
  )
}
