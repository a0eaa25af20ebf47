import type { CSSProperties } from 'react'
import type { HoroscopeCalendarEvent } from '../../../reports/horoscope/calendar/skyEvents'
import type { IconName } from '../../kit/graphics/icons'

interface EventLook {
  readonly colour: 'azure' | 'honey' | 'petal' | 'jade' | 'coral'
  readonly icon: IconName
}

function lookOf({ kind, subject, highlight }: HoroscopeCalendarEvent): EventLook {
  const tone = highlight ? 'jade' : 'coral'
  switch (kind) {
    case 'moonSign':
      return { colour: 'azure', icon: 'moon' }
    case 'ingress':
      return { colour: 'honey', icon: 'ingress' }
    case 'lunation':
      return subject === '满月' ? { colour: 'petal', icon: 'fullMoon' } : { colour: 'azure', icon: 'newMoon' }
    case 'station':
      return { colour: tone, icon: 'station' }
    case 'aspect':
      return { colour: tone, icon: toneIcon(highlight) }
  }
}

export const eventIcon = (event: HoroscopeCalendarEvent): IconName => lookOf(event).icon
export const toneIcon = (highlight: boolean): IconName => (highlight ? 'favourable' : 'info')

/** Sets `--event` for dots, `--event-word` for icons and `--event-tint` for what lies under them. */
export function eventColours(event: HoroscopeCalendarEvent): CSSProperties {
  const { colour } = lookOf(event)
  return {
    '--event': `var(--${colour})`,
    '--event-word': `var(--${colour}-word)`,
    '--event-tint': `var(--${colour}-tint)`,
  }
}
