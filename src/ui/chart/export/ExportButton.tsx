import type { ChartResult } from '../../../astro/charts/chartResult'
import type { AppChartType } from '../../../astro/core/chartTypes'
import { CHART_TYPES } from '../../../astro/core/chartTypes'
import { SecondaryButton } from '../../kit/controls/buttons'
import { useServices } from '../../kit/services'
import { useAction } from '../../kit/useAction'
import { chartTextFileName, natalChartText } from './chartText'
import { deviceReading, shareTextFile } from './shareTextFile'

interface ExportButtonProps {
  readonly chart: ChartResult
  readonly chartType: AppChartType
}

export function ExportButton({ chart, chartType }: ExportButtonProps) {
  const { clock } = useServices()
  const share = useAction(
    () => {
      const now = deviceReading(clock())
      const { name: kind } = CHART_TYPES[chartType]
      const document = natalChartText(chart, kind, now)
      return shareTextFile({
        fileName: chartTextFileName(document, now),
        text: document.text,
        subject: `澄曜 · ${kind}资料`,
        message: `由澄曜生成的${kind}资料。`,
      })
    },
    { failure: '导出失败：文件无法分享或保存。' },
  )
  return (
    <SecondaryButton
      label={share.isBusy ? '正在生成资料' : '导出星盘资料'}
      icon="share"
      busy={share.isBusy}
      onClick={share.run}
      data-key="chart-export-text-button"
    />
  )
}
