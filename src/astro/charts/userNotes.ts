import { entriesOf } from '../../base/tables'
import { type ChartNote, isClockNote } from '../core/notes'
import { timeAccuracyOf } from '../techniques/reliability'
import type { ChartReading } from './chartReading'
import type { ChartResult } from './chartResult'
import { EXACTNESS_SENTENCES, NOTE_SENTENCES } from './noteSentences'

/** The notes of a chart as plain sentences. Without a birth time the first one says so. */
export function userNotes({ chart, against, people, notes }: Told): readonly string[] {
  if (!people)
    return [...new Set([...(against ? sentencesOf(against, '本命') : []), ...sentencesOf(chart, '')])]
  const ofEach = people.flatMap((person) => sentencesOfPerson(person, against !== undefined))
  const ofBoth = sentencesOf(chart, '', notes)
  // What was told of one is not told again of both.
  return [...ofEach, ...ofBoth.filter((sentence) => !ofEach.some((told) => told.endsWith(sentence)))]
}

type Told = Pick<ChartReading, 'chart' | 'against' | 'people' | 'notes'>

/** Under the name. Where the birth chart itself is not shown, only how exact the birth is. */
function sentencesOfPerson(person: ChartResult, isShown: boolean): readonly string[] {
  const notes = isShown ? person.warnings : person.warnings.filter(isClockNote)
  const exactness = EXACTNESS_SENTENCES[timeAccuracyOf(person)]
  const sentences = [...exactness(person, '本命'), ...sentencesOf(person, '本命', notes)]
  return [...new Set(sentences)].map((sentence) => `${person.input.name}：${sentence}`)
}

function sentencesOf(
  chart: ChartResult,
  whose: string,
  notes: readonly ChartNote[] = chart.warnings,
): readonly string[] {
  const codes = notes.map(({ code }) => code)
  return entriesOf(NOTE_SENTENCES)
    .filter(([code]) => codes.includes(code))
    .flatMap(([, sentences]) => sentences(chart, whose))
}
