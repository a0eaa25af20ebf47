import type { ReactNode } from 'react'
import type { AppChartType } from '../../../astro/core/chartTypes'
import { showToast } from '../../kit/views/toast'
import { canOpen } from '../chartViews'

interface ChartTypeButtonProps {
  readonly type: AppChartType
  readonly isCurrent: boolean
  readonly onChoose: (type: AppChartType) => void
  readonly className: string | undefined
  readonly children: ReactNode
  readonly 'data-key': string
}

/** A chart type in a menu. One that cannot be opened yet is grey, and says so. */
export function ChartTypeButton({ type, isCurrent, onChoose, ...button }: ChartTypeButtonProps) {
  return (
    <button
      type="button"
      {...button}
      aria-current={isCurrent}
      aria-disabled={!canOpen(type)}
      onClick={() => (canOpen(type) ? onChoose(type) : showToast('当前功能暂时无法使用。'))}
    />
  )
}
