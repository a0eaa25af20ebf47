import { BIRTH_TIME_ERRORS } from '../../../astro/core/time/birthTimeErrors'
import { formatUtcOffset, parseUtcOffset } from '../../../astro/core/time/utcOffset'
import type { ZoneTable } from '../../../astro/core/time/zones'
import type { PersonPlace } from '../../../records/personProfile'

export type PlaceFigure = Exclude<keyof PersonPlace, 'placeName'>

interface TypedFigure<T> {
  readonly label: string
  /** `undefined` for a text that cannot be understood. */
  readonly read: (text: string, zones: ZoneTable) => T | undefined
  readonly mistake: string
}

/** What is known of a place besides its name, and can be typed for a place that no list has. */
export const PLACE_FIGURES = {
  latitude: coordinate('纬度', 90),
  longitude: coordinate('经度', 180),
  timezone: {
    label: '时区',
    read(text: string, zones: ZoneTable) {
      const id = plain(text).replaceAll(' ', '_')
      const capitalized = id.replace(/(^|[/_-])[a-z]/g, (start) => start.toUpperCase())
      return [id, capitalized].find((zone) => zones.offsetAt(zone, 0))
    },
    mistake: '时区必须是 Asia/Shanghai 这样的名称。',
  },
  utcOffset: {
    label: 'UTC',
    read(text: string) {
      try {
        return formatUtcOffset(parseUtcOffset(plain(text)))
      } catch {
        return undefined
      }
    },
    mistake: BIRTH_TIME_ERRORS['utc-offset-format'],
  },
} satisfies { readonly [K in PlaceFigure]: TypedFigure<PersonPlace[K]> }

function coordinate(label: string, limit: number) {
  return {
    label,
    read(text: string) {
      const degrees = /\d/.test(text) ? Number(plain(text)) : Number.NaN
      return Math.abs(degrees) <= limit ? degrees : undefined
    },
    mistake: `${label}必须在 -${limit} 到 ${limit} 之间。`,
  }
}

/** Chinese keyboards write "＋08：00", and copied coordinates have a real minus sign. */
function plain(text: string): string {
  return text.normalize('NFKC').replaceAll('−', '-').trim()
}
