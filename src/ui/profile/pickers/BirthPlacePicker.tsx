import { useState } from 'react'
import {
  findPlace,
  nearestPlace,
  placeDisplayText,
  placeSelectionFromRegion,
  placeText,
} from '../../../astro/core/places/places'
import { regionColumns } from '../../../astro/core/places/regionColumns'
import {
  type ChinaRegion,
  loadRegions,
  REGION_CREDIT,
  type RegionTable,
} from '../../../astro/core/places/regions'
import type { PersonPlace } from '../../../records/personProfile'
import { WheelColumn, WheelColumns } from '../../kit/controls/WheelColumn'
import { Loading, useLoaded } from '../../kit/Loading'
import { useServices } from '../../kit/services'
import { type Close, showAppBottomSheet } from '../../kit/views/openViews'
import { PickerFrame } from './PickerFrame'
import { RegionSearch } from './RegionSearch'
import css from './BirthPlacePicker.module.css'

/** Five rows; the styles reserve the same. */
const WHEEL_HEIGHT = 210

/** `start` has an empty name when no place was told yet; it is the answer when it is confirmed as it was. */
export function showPlacePicker(start: PersonPlace, title: string): Promise<PersonPlace | undefined> {
  return showAppBottomSheet((close) => <BirthPlacePicker start={start} title={title} close={close} />)
}

interface BirthPlacePickerProps {
  readonly start: PersonPlace
  readonly title: string
  readonly close: Close<PersonPlace>
}

export function BirthPlacePicker({ start, title, close }: BirthPlacePickerProps) {
  const regions = useLoaded(loadRegions, useServices().assets)
  // Coordinates may have been typed: as long as nothing is chosen, the old place stays as it is.
  const [chosen, setChosen] = useState<PersonPlace>()
  const { placeName } = chosen ?? start
  return (
    <PickerFrame
      title={title}
      summary={`已选择：${placeText(placeName) || '请选择地点'}`}
      onCancel={() => close()}
      onConfirm={placeName ? () => close(chosen ?? start) : undefined}
      keyPrefix="birth-place-picker"
    >
      <div className={css.regions}>
        <Loading of={regions} failure="地点资料暂时无法读取。">
          {(table) => <RegionPicker table={table} start={start} onChoose={setChosen} />}
        </Loading>
      </div>
      <p className={css.credit} lang="en">
        {REGION_CREDIT}
      </p>
    </PickerFrame>
  )
}

interface RegionPickerProps {
  readonly table: RegionTable
  readonly start: PersonPlace
  readonly onChoose: (place: PersonPlace) => void
}

function RegionPicker({ table, start, onChoose }: RegionPickerProps) {
  const [region, setRegion] = useState(() => startRegion(table, start))

  function choose(next: ChinaRegion): void {
    setRegion(next)
    const place = placeSelectionFromRegion(table, next)
    const { latitude, longitude, timezone, utcOffset } = place
    onChoose({ placeName: placeDisplayText(place), latitude, longitude, timezone, utcOffset })
  }

  const { province, city, district } = regionColumns(table, region)
  return (
    <RegionSearch table={table} onPick={choose}>
      <WheelColumns>
        {Object.entries({ 省: province, 市: city, 区: district }).map(([label, { regionAt, ...column }]) => (
          <WheelColumn
            key={label}
            label={label}
            {...column}
            onRow={(row) => choose(regionAt(row))}
            height={WHEEL_HEIGHT}
          />
        ))}
      </WheelColumns>
    </RegionSearch>
  )
}

function startRegion(table: RegionTable, { placeName, latitude, longitude }: PersonPlace): ChinaRegion {
  const place = findPlace(table, placeName) ?? nearestPlace(table, latitude, longitude)
  return table.regionByCode.get(place.regionCode)!
}
