import { useState } from 'react'
import type { ChartPointAspect } from '../../../astro/core/aspects/chartAspect'
import { PLANETS } from '../../../astro/core/astroObjects'
import type { ChartPointId } from '../../../astro/core/chartPoints'
import { ChoiceChip } from '../../kit/controls/choices'
import { AspectGrid } from '../aspects/AspectGrid'
import { aspectTableObjects } from '../aspects/aspectTable'
import { showAspectDetail } from '../details/AspectDetail'
import { aspectSection } from '../sections/aspectSection'
import { DataTable } from '../sections/DataTable'
import type { Section } from '../sections/section'
import { type AspectFilter, filterAspects } from './aspectFilter'
import css from './AspectPane.module.css'

export interface AspectPaneProps {
  readonly aspects: readonly ChartPointAspect[]
  /** All that could have aspects. */
  readonly points: readonly ChartPointId[]
  /** Under which the aspects were found. */
  readonly settings: Section
}

/** The aspects of a chart as a table and as a list, cut down to what matters or whole. */
export function AspectPane({ aspects, points, settings }: AspectPaneProps) {
  const [filter, setFilter] = useState<AspectFilter>({ allTypes: false, allBodies: true })
  const shown = filterAspects(aspects, filter)
  const objects = aspectTableObjects(points)
  const list = aspectSection(shown)
  return (
    <>
      <div className={css.filters}>
        <ChoiceChip
          label="全部类型"
          isSelected={filter.allTypes}
          onChange={(allTypes) => setFilter({ ...filter, allTypes })}
        />
        <ChoiceChip
          label="全部星体"
          isSelected={filter.allBodies}
          onChange={(allBodies) => setFilter({ ...filter, allBodies })}
        />
      </div>
      <h2 className={css.heading}>相位表</h2>
      <AspectGrid
        objects={filter.allBodies ? objects : objects.filter((object) => PLANETS.includes(object))}
        aspects={shown}
        onSelect={(aspect) => void (aspect && showAspectDetail(aspect))}
      />
      <h2 className={css.heading}>{list.title}</h2>
      <DataTable {...list} />
      <h2 className={css.heading}>{settings.title}</h2>
      <DataTable {...settings} />
    </>
  )
}
