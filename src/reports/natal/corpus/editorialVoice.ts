import { entriesOf } from '../../../base/tables'
import { CHAPTERS } from '../chapters/chapterTable'
import type { PlacementTexts } from '../plans/phrasing'
import { isTold, need, objectOf } from './corpusError'

const TEXTS = ['label', 'verdict', 'motive', 'scene', 'resource', 'pressure', 'advice', 'condition'] as const
const MORE_TEXTS = ['integration', 'principle', 'growthFormula', 'mainlineHeadline'] as const

export type EditorialVoiceEntry = PlacementTexts &
  Partial<Readonly<Record<(typeof MORE_TEXTS)[number], string>>>

/** What is told of a placement: under "careerTheme:planetInSign:sun:leo" in one chapter, under "*:…" in any. */
export type EditorialVoice = ReadonlyMap<string, EditorialVoiceEntry>

const KEY = new RegExp(
  `^(lifeMainline|${Object.keys(CHAPTERS).join('|')}|\\*):` +
    '(planetInSign|axisInSign|planetInHouse|aspect):[a-zA-Z_]+:[a-zA-Z0-9_]+$',
)
const hasPlaceholder = (text: string) => /\{\{|\{primary\}/.test(text)

export function readEditorialVoice(json: unknown): EditorialVoice {
  const { schemaVersion, version, entries } = objectOf(json, 'editorial_voice_schema_invalid')
  need(schemaVersion === 1 && version === 'natal-editorial-voice-v9', 'editorial_voice_schema_invalid')
  const all = entriesOf(objectOf(entries, 'editorial_voice_schema_invalid'))
  need(all.length > 0, 'editorial_voice_entries_empty')
  return new Map(all.map(([key, entry]) => [key, entryOf(key, entry)]))
}

function entryOf(key: string, json: unknown): EditorialVoiceEntry {
  const entry = objectOf(json, `editorial_voice_entry_invalid:${key}`)
  need(KEY.test(key), `editorial_voice_entry_invalid:${key}`)
  const texts: Record<string, string> = {}
  for (const field of TEXTS) {
    const text = entry[field]
    need(isTold(text), `editorial_voice_missing_field:${key}:${field}`)
    need(!hasPlaceholder(text), `editorial_voice_placeholder:${key}:${field}`)
    texts[field] = text.trim()
  }
  for (const field of MORE_TEXTS) {
    const text = entry[field] ?? ''
    need(
      typeof text === 'string' && !hasPlaceholder(text),
      `editorial_voice_optional_field_invalid:${key}:${field}`,
    )
    if (text.trim()) texts[field] = text.trim()
  }
  return texts as unknown as EditorialVoiceEntry
}
