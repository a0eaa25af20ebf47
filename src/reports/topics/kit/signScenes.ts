import type { AstroObject } from '../../../astro/core/astroObjects'
import type { ZodiacSign } from '../../../astro/core/zodiacSigns'
import { entriesOf } from '../../../base/tables'
import type { EvidenceSignal } from '../../../records/reportEvidence'
import { signOfSignal } from './signals'

/** What is told of a body by its sign. `Always` is 'other' where a template has its place for a scene, whoever reads it. */
interface SignScene<Always extends 'other'> {
  /** That of the first signal of the chapter where it is `leading`. */
  readonly body: AstroObject | 'leading'
  /** `other` is for a body whose sign is open, and for a leading signal on anything else. */
  readonly scenes: Readonly<Record<ZodiacSign | Always, string> & Partial<Record<'other', string>>>
}

/** By chapter, and by the part of it where they stand. */
export type SignScenes<Dimension extends string, Slot extends string, Always extends 'other' = never> = {
  readonly [D in Dimension]: { readonly [S in Slot]?: SignScene<Always> }
}

/** What one person reads. */
interface ToldScene {
  readonly text: string
  readonly sign: ZodiacSign | 'other'
  /** From which it follows: a text that tells the scene cites it. An open sign has none. */
  readonly signal?: EvidenceSignal
}
export type ToldScenes<Slot extends string> = Readonly<Partial<Record<Slot, ToldScene>>>

/** The scenes of a chapter, of which `signals` are the signals, the leading one first. */
export function signScenesOf<Dimension extends string, Slot extends string>(
  table: SignScenes<Dimension, Slot>,
  dimension: Dimension,
  signals: readonly EvidenceSignal[],
): ToldScenes<Slot> {
  const told = entriesOf<Slot, SignScene<never>>(table[dimension]).flatMap(([slot, { body, scenes }]) => {
    const signal = body === 'leading' ? signals[0] : signals.find((each) => signOfSignal(each, body))
    const sign = signal && signOfSignal(signal)
    const text = scenes[sign ?? 'other']
    return text ? [[slot, { text, sign: sign ?? 'other', signal: sign && signal }]] : []
  })
  return Object.fromEntries(told)
}

/** The signal of a scene, where a text, or a single sentence of one, tells it. */
export function signalBehind(text: string, scene: ToldScene | undefined): EvidenceSignal | undefined {
  const isTold = scene && (text.includes(scene.text) || scene.text.includes(text.replace(/[。！？；]$/, '')))
  return isTold ? scene.signal : undefined
}
