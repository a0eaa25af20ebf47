import { BottomSheetFrame } from '../kit/views/frames'
import { showAppBottomSheet } from '../kit/views/openViews'
import type { ChartSkinId } from '../wheel/skins/chartSkins'
import { ChartSkinSelector } from '../wheel/skins/ChartSkinSelector'

export function pickChartSkin(themeId: string): Promise<ChartSkinId | undefined> {
  return showAppBottomSheet<ChartSkinId>((close) => (
    <BottomSheetFrame title="外观">
      <ChartSkinSelector themeId={themeId} onSelect={close} />
    </BottomSheetFrame>
  ))
}
