import { useState } from 'react'
import {
  PROFECTION_DIRECTIONS,
  PROFECTION_START_POINTS,
  type ProfectionChartSettings,
} from '../../../astro/core/settings/profectionSettings'
import { entriesOf } from '../../../base/tables'
import { PrimaryButton } from '../../kit/controls/buttons'
import { SegmentedChoice } from '../../kit/controls/choices'
import { DropdownField, FormStack } from '../../kit/controls/fields'
import { BottomSheetFrame } from '../../kit/views/frames'
import { type Close, showAppBottomSheet } from '../../kit/views/openViews'

const START_POINTS = entriesOf(PROFECTION_START_POINTS).map(([value, { name }]) => ({ value, label: name }))
const DIRECTIONS = entriesOf(PROFECTION_DIRECTIONS).map(([value, { name }]) => ({
  value,
  label: name,
  icon: value,
}))

export function chooseProfectionStart(
  settings: ProfectionChartSettings,
): Promise<ProfectionChartSettings | undefined> {
  return showAppBottomSheet((close) => <ProfectionStartSheet initial={settings} close={close} />)
}

interface ProfectionStartSheetProps {
  readonly initial: ProfectionChartSettings
  readonly close: Close<ProfectionChartSettings>
}

function ProfectionStartSheet({ initial, close }: ProfectionStartSheetProps) {
  const [settings, setSettings] = useState(initial)
  return (
    <BottomSheetFrame
      title="小限起点"
      footer={
        <PrimaryButton
          label="应用"
          onClick={() => close(settings)}
          data-key="profection-start-direction-apply"
        />
      }
      data-key="profection-start-direction-sheet"
    >
      <FormStack>
        <DropdownField
          label="起点"
          items={START_POINTS}
          value={settings.startPoint}
          onChange={(startPoint) => setSettings({ ...settings, startPoint })}
          data-key="profection-start-point-control"
        />
        <SegmentedChoice
          label="方向"
          options={DIRECTIONS}
          value={settings.direction}
          onChange={(direction) => setSettings({ ...settings, direction })}
          data-key="profection-direction-control"
        />
      </FormStack>
    </BottomSheetFrame>
  )
}
