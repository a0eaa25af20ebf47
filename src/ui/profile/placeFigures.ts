import { BIRTH_TIME_ERRORS } from '../../astro/core/birthTimeErrors'
import { formatUtcOffset, parseUtcOffset } from '../../astro/core/utcOffset'
import type { ZoneTable } from '../../astro/core/zones'
import type { PersonPlace } from '../../astro/records/personProfile'

export type PlaceFigure = Exclude<keyof PersonPlace, 'placeName'>

interface TypedFigure<T> {
  readonly label: string
  /** `undefined` for a text that cannot be understood. */
  readonly read: (text: string, zones: ZoneTable) => T | undefined
  readonly mistake: string
}

/** What is known of a place besides its name, and can be typed for a place that no list has. */
export const PLACE_FIGURES: { readonly [K in PlaceFigure]: TypedFigure<PersonPlace[K]> } = {
  latitude: coordinate('纬度', 90),
  longitude: coordinate('经度', 180),
  timezone: {
    label: '时区',
    read: (text, zones) => (zones.offsetAt(text, 0) ? text : undefined),
    mistake: '时区必须是 Asia/Shanghai 这样的名称。',
  },
  utcOffset: {
    label: 'UTC',
    read(text) {
      try {
        return formatUtcOffset(parseUtcOffset(text))
      } catch {
        return undefined
      }
    },
    mistake: BIRTH_TIME_ERRORS['utc-offset-format'],
  },
}

function coordinate(label: string, limit: number): TypedFigure<number> {
  return {
    label,
    read(text) {
      const degrees = /\d/.test(text) ? Number(text) : Number.NaN
      return Math.abs(degrees) <= limit ? degrees : undefined
    },
    mistake: `${label}必须是 -${limit} 到 ${limit} 之间的数字。`,
  }
}
