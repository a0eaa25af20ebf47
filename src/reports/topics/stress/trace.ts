import { list, mapOf, omitted, record, required, text } from '../../../base/record'
import { STRESS_FALLBACKS } from './texts/families'

/** What the document was built from: its own check holds every block against it. */
export const stressTrace = record({
  /** The dimension that carries. */
  primaryDimensionId: required(text()),
  selectedFactIds: list(text()),
  selectedSignalIds: list(text()),
  pressureDimensionId: text(),
  chapterDecisions: mapOf(
    record({
      primarySignalId: required(text()),
      supportSignalId: required(text()),
      challengeSignalId: required(text()),
      /** Behind its scenes, where these follow from others. */
      sceneSignalIds: omitted(list(text())),
    }),
    STRESS_FALLBACKS,
  ),
})
