import {
  derived,
  flag,
  instant,
  list,
  member,
  record,
  type RecordOf,
  required,
  stamp,
  text,
} from '../../base/record'
import { listFile } from '../../platform/jsonFormats'
import type { NatalChartResult } from '../charts/natalChartResult'
import { buildNatalRenderModel } from '../charts/natalRenderModel'
import {
  readRecordSettings,
  type RecordSettings,
  recordSettingsSnapshotJson,
  settingsProfileFromRenderModel,
} from '../charts/recordSettings'
import { CHART_RENDER_KINDS, chartRenderModel, type ChartRenderModel } from '../charts/renderModel'
import type { AppChartType } from '../core/chartTypes'
import type { ChartDisplayPreferences } from '../core/displaySettings'
import { type ChartInput, chartInputHash } from '../core/requests'
import { filled, looseText } from './looseFields'
import type { Stores } from './stores'

/** Each with the chart type whose settings it follows. */
export const SAVED_CHART_KINDS = {
  ...CHART_RENDER_KINDS,
  draconic: 'natal',
  harmonic: 'natal',
  profection: 'natal',
} as const satisfies Record<string, AppChartType>
export type SavedChartKind = keyof typeof SAVED_CHART_KINDS

interface DrawnChart {
  readonly renderModel: ChartRenderModel
}

const fields = record({
  id: required(filled()),
  kind: member(SAVED_CHART_KINDS, 'natal'),
  ...stamp({ commercialClosureVersion: 'existing-chart-commercial-closure-v14' }),
  savedAt: instant(),
  title: filled('未命名记录'),
  /** The first is the person whose chart it is. */
  personProfileIds: list(looseText()),
  renderModel: chartRenderModel,
  calculationMetadata: derived(({ renderModel }: DrawnChart) => renderModel.metadata['calculationMetadata']),
  policyStatus: derived(
    ({ renderModel }: DrawnChart) => renderModel.metadata['policyStatus'] ?? 'legacyPolicyUnknown',
  ),
  favorite: flag(),
  note: text(),
})

/** A chart that was shown: enough to draw it again, while everything else is computed when it is needed. */
export interface SavedChartRecord extends RecordOf<typeof fields> {
  /** None in records of the first versions. */
  readonly settings?: RecordSettings
}

const WITHOUT_SETTINGS = {
  settingsSchemaVersion: 0,
  settingsProfileId: 'legacy',
  isCommercialStandard: false,
  settingsMigrationStatus: 'legacy-missing-settings-snapshot',
}

export const CHART_RECORDS_FILE = listFile<SavedChartRecord>(
  { path: 'documents/chart_records_v1.json', setAside: '星盘记录文件无法读取，原文件已另存。' },
  {
    id: (saved) => saved.id,
    parse(json) {
      const saved = fields.parse(json)
      return saved && { ...saved, settings: readRecordSettings(json, SAVED_CHART_KINDS[saved.kind]) }
    },
    write: (saved) => ({
      ...fields.write(saved),
      ...(saved.settings ? recordSettingsSnapshotJson(saved.settings) : WITHOUT_SETTINGS),
    }),
  },
)

export function natalChartRecordFromResult(
  chart: NatalChartResult,
  display: ChartDisplayPreferences,
  now: number,
): SavedChartRecord {
  const renderModel = buildNatalRenderModel(chart)
  return {
    id: `natal-${chart.input.personId}-${now}`,
    kind: 'natal',
    savedAt: now,
    title: renderModel.title,
    personProfileIds: [chart.input.personId],
    renderModel,
    favorite: false,
    note: '',
    settings: { profile: settingsProfileFromRenderModel(renderModel), display },
  }
}

/** The drawing of exactly this request, if there is one. */
export function findSavedChart(
  saved: readonly SavedChartRecord[],
  input: ChartInput,
): ChartRenderModel | undefined {
  const hash = chartInputHash(input)
  return saved.find(({ renderModel }) => renderModel.metadata['chartInputHash'] === hash)?.renderModel
}

const MOST_RECORDS = 80

/** Puts a chart first. It takes the place of the same person's last one, whose mark and note stay. */
export async function saveChartRecord({ charts }: Stores, chart: SavedChartRecord): Promise<void> {
  await charts.update((saved) => {
    const last = saved.find((other) => isSameSavedChart(other, chart))
    if (last && isDrawnAlike(last, chart)) return saved
    const { favorite, note } = last ?? chart
    const others = saved.filter((other) => !isSameSavedChart(other, chart))
    return [{ ...chart, favorite, note }, ...others].slice(0, MOST_RECORDS)
  })
}

function isSameSavedChart(a: SavedChartRecord, b: SavedChartRecord): boolean {
  const identity = ({ kind, title, personProfileIds }: SavedChartRecord) =>
    [kind, title, personProfileIds.join('|')].join('\n')
  return identity(a) === identity(b)
}

function isDrawnAlike(a: SavedChartRecord, b: SavedChartRecord): boolean {
  const drawing = ({ renderModel }: SavedChartRecord) => JSON.stringify(chartRenderModel.write(renderModel))
  return drawing(a) === drawing(b)
}
