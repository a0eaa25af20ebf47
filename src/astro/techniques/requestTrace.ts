import { canonicalText, type Json, shortInputHash } from '../../base/json'
import { calculationTimezoneSnapshotOf, timezoneSnapshotJson } from '../core/birthTimeTypes'
import { calculationMetadataJson, calculationMetadataOf } from '../core/calculationMetadata'
import type { ChartCore } from '../core/chartCore'
import { chartCalculationSettings, chartInput } from '../core/requests'
import type { JsonMap } from './resultFields'

export interface RequestHashes {
  readonly inputHash: string
  readonly timezoneSnapshotHash: string
  readonly settingsSnapshotHash: string
}

/** Tells stored results of techniques which request they belong to. */
export interface RequestTrace {
  /** How the chart was computed. */
  readonly metadata: JsonMap
  /** In lots, midpoints and fixed stars. */
  readonly hashes: RequestHashes
  /** In profections and firdaria, which keep what was hashed as well. */
  readonly timelineHashes: RequestHashes
  readonly timezoneSnapshot: JsonMap
  readonly settingsSnapshot: JsonMap
}

/** FNV-1a over UTF-16 code units, 32 bits. */
export function techniqueShortHash(json: Json): string {
  const text = canonicalText(json)
  let hash = 0x811c9dc5
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 16777619)
  return (hash >>> 0).toString(16).padStart(8, '0')
}

/** `method` tells how a derived chart was made from another one. */
export function requestTrace(core: ChartCore, method: JsonMap = {}): RequestTrace {
  const { time } = core.snapshot.inputSummary
  const input = chartInput.write(core.input)
  const settingsSnapshot = chartCalculationSettings.write(core.input.settings)
  const timezoneSnapshot = calculationTimezoneSnapshotOf(time)
  return {
    metadata: { ...calculationMetadataJson(calculationMetadataOf(core)), ...method },
    hashes: {
      inputHash: techniqueShortHash(input),
      timezoneSnapshotHash: techniqueShortHash(timezoneSnapshotJson(time)),
      settingsSnapshotHash: techniqueShortHash(settingsSnapshot),
    },
    timelineHashes: {
      inputHash: shortInputHash(input),
      timezoneSnapshotHash: shortInputHash(timezoneSnapshot),
      settingsSnapshotHash: shortInputHash(settingsSnapshot),
    },
    timezoneSnapshot,
    settingsSnapshot,
  }
}
