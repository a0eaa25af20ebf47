import { type ChartPointAspect, phaseLabel } from '../../../astro/core/aspects/chartAspect'
import { formatDegreesMinutes } from '../../../astro/core/degreeTexts'
import { column, pointCell, type Section } from './section'

/** In the order of the list, the closest first. */
export function aspectSection(aspects: readonly ChartPointAspect[]): Section {
  return {
    id: 'aspects',
    label: '相位',
    title: '相位信息',
    columns: [
      column('星体'),
      column('相位', 0.85),
      column('星体'),
      column('方向', 0.75),
      column('度数', 0.8),
    ],
    rows: aspects.map(({ from, to, type, applying, orb }) => ({
      cells: [
        pointCell(from.object),
        { aspect: type },
        pointCell(to.object),
        phaseLabel(applying),
        formatDegreesMinutes(orb),
      ],
    })),
    empty: '当前容许度下没有相位',
  }
}
