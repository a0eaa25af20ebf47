import type { Area, HoroscopeEvidence } from '../../records/homeReport'
import { directionOf } from './sentences'
import { ASPECT_READINGS } from './texts/aspectReadings'
import { ASPECT_FOCUS, NATAL_THEMES, TRANSIT_THEMES } from './texts/composedReadings'
import { JUPITER_MEETS_SATURN } from './texts/periodTexts'
import { SCENE_PHRASES } from './texts/scenePhrases'
import { SCENES } from './texts/scenes'
import type { Domain } from './texts/textKeys'
import { baseThemeFor } from './themes'

/** What a transit looks like in an area of life, on a day like any other. */
interface DailyScene {
  readonly id: string
  readonly domain: Domain
  readonly title: string
  readonly situation: string
  readonly action: string
  readonly phrase: string
}

export function dailyScene(item: HoroscopeEvidence, area: Area): DailyScene {
  const domain = baseThemeFor(item, area)
  const direction = directionOf(item)
  return {
    id: `scene-v3:${area}:${domain}:${direction}`,
    domain,
    ...SCENES[area][domain][direction],
    phrase: SCENE_PHRASES[area][domain][direction],
  }
}

interface AspectReading {
  readonly text: string
  /** Written for this very aspect, or put together from its three parts. */
  readonly origin: 'authored' | 'composed'
}

type TextsById = Readonly<Partial<Record<string, string>>>

/** How a transiting planet and a natal point get on. */
export function aspectReading(item: HoroscopeEvidence): AspectReading {
  const { transitingPointId: moving, aspectId, targetPointId: target } = item
  const authored = (ASPECT_READINGS as TextsById)[`${moving}:${aspectId}:${target}`]
  if (authored) return { text: authored, origin: 'authored' }
  const [brings, meets, focus] = [
    (TRANSIT_THEMES as TextsById)[moving],
    (NATAL_THEMES as TextsById)[target],
    (ASPECT_FOCUS as TextsById)[aspectId],
  ]
  const text = `${item.transitingPointName}在这里用于讨论“${brings}”，本命${item.targetPointName}对应“${meets}”。这组相位的解读重点是：${focus}。`
  return { text, origin: 'composed' }
}

/** The same for a period, with more to say of what takes months. */
export function periodAspectReading(item: HoroscopeEvidence): string {
  const { transitingPointId: moving, aspectId, targetPointId: target } = item
  const own = moving === 'jupiter' && target === 'saturn' && (JUPITER_MEETS_SATURN as TextsById)[aspectId]
  return own || aspectReading(item).text
}
