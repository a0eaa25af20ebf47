import { useState } from 'react'
import type { ChartPlace } from '../../../astro/core/chartTarget'
import type { AppChartType } from '../../../astro/core/chartTypes'
import { placeText } from '../../../astro/core/places/places'
import { pickableDate } from '../../../astro/core/time/dateColumns'
import { localMomentToInstant } from '../../../astro/core/time/localMoment'
import { loadZones, type ZoneTable } from '../../../astro/core/time/zones'
import type { ClockReading } from '../../../base/dates'
import { SecondaryButton } from '../../kit/controls/buttons'
import { ValueRow } from '../../kit/controls/fields'
import { Loading, useLoaded } from '../../kit/Loading'
import { useServices } from '../../kit/services'
import { type Close, showAppBottomSheet } from '../../kit/views/openViews'
import { showPlacePicker } from '../../profile/pickers/BirthPlacePicker'
import { DateWheels } from '../../profile/pickers/DateWheels'
import { PickerFrame } from '../../profile/pickers/PickerFrame'
import { TimeWheels } from '../../profile/pickers/TimeWheels'
import type { AskedTarget, ChosenTarget } from './AskedTarget'
import { chosenMoment, readingText, targetParts, targetReading } from './targetParts'
import css from './TargetSheet.module.css'

/** Asks for as much of a moment and a place as a type of chart has. */
export async function chooseTarget(
  chartType: AppChartType,
  target: AskedTarget,
): Promise<ChosenTarget | undefined> {
  const { asksMoment, asksYear } = targetParts(chartType)
  if (asksMoment || asksYear)
    return showAppBottomSheet((close) => <TargetSheet {...{ chartType, target, close }} />)
  const place = await pickPlace(target.place, target.instant)
  return place && { place }
}

const pickPlace = (start: ChartPlace, instant: number) =>
  showPlacePicker({ start, title: '选择地点', instant })

interface TargetSheetProps {
  readonly chartType: AppChartType
  readonly target: AskedTarget
  readonly close: Close<ChosenTarget>
}

function TargetSheet(props: TargetSheetProps) {
  const zones = useLoaded(loadZones, useServices().assets)
  return (
    <Loading of={zones} failure="时区资料暂时无法读取。">
      {(table) => <LoadedSheet {...props} zones={table} />}
    </Loading>
  )
}

function LoadedSheet({ chartType, target, close, zones }: TargetSheetProps & { readonly zones: ZoneTable }) {
  const { clock } = useServices()
  const { asksYear, asksMoment, asksPlace } = targetParts(chartType)
  const [place, setPlace] = useState(target.place)
  /** None while it is now. */
  const [chosen, setChosen] = useState(target.isNow ? undefined : targetReading(zones, target))
  const reading = chosen ?? { ...targetReading(zones, { instant: clock(), place }), second: 0 }

  const change = (part: Partial<ClockReading>) => setChosen({ ...reading, ...part })
  const chosenPlace = place === target.place ? {} : { place }

  function confirm(): void {
    if (!chosen) return close(chosenPlace)
    close({ ...chosenPlace, ...chosenMoment(zones, { chartType, target, reading: chosen, place }) })
  }
  const when = asksYear ? `${reading.year}年` : chosen ? readingText(chosen) : '现在'
  return (
    <PickerFrame
      title={asksYear ? '选择年份' : '选择时间'}
      summary={[when, placeText(place.name)].join(' · ')}
      onCancel={() => close()}
      onConfirm={confirm}
      keyPrefix="chart-target"
    >
      <DateWheels
        calendar="solar"
        date={pickableDate(reading)}
        onChange={change}
        columns={asksYear ? ['year'] : undefined}
      />
      {asksMoment && <TimeWheels time={reading} onChange={change} isKnown />}
      <div className={css.foot}>
        {asksPlace && (
          <ValueRow
            label="地点"
            value={placeText(place.name)}
            icon="place"
            onClick={() =>
              void pickPlace(
                place,
                localMomentToInstant(zones, reading, place.timezone, place.utcOffset),
              ).then((picked) => picked && setPlace(picked))
            }
            data-key="chart-target-place"
          />
        )}
        <SecondaryButton
          compact
          label={asksYear ? '今年' : '现在'}
          icon="time"
          onClick={() => close({ ...chosenPlace, instant: undefined })}
          data-key="chart-target-now"
        />
      </div>
    </PickerFrame>
  )
}
