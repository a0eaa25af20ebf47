import { CHART_TYPES } from '../astro/core/chartTypes'
import { type Field, list, member, optional, record, type RecordOf, text } from '../base/record'
import { objectFile } from '../platform/jsonFormats'
import { looseText } from './looseFields'

const { synastry, composite, davison } = CHART_TYPES
const RELATION_CHART_TYPES = { synastry, composite, davison }

/** A clock reading without zone: "2026-07-22T12:30:00". */
const dateTime: Field<string> = {
  ...text(),
  parse: (json) => (typeof json === 'string' && !Number.isNaN(Date.parse(json)) ? json : undefined),
}

/** What the workspace remembers from one start to the next; people are kept as ids. */
const chartWorkspaceState = record({
  /** Empty as long as nobody was chosen. */
  activeProfileId: looseText(),
  activeChartType: member(CHART_TYPES, 'natal'),
  activeRelationChartType: member(RELATION_CHART_TYPES, 'synastry'),
  relationProfileIds: list(looseText()),
  targetDateTime: optional(dateTime),
  targetLocationName: optional(text()),
})
export type ChartWorkspaceState = RecordOf<typeof chartWorkspaceState>

export const WORKSPACE_STATE_FILE = objectFile(
  {
    path: 'documents/chart_workspace_state_v1.json',
    setAside: '上次的浏览状态无法读取，原文件已另存。',
  },
  chartWorkspaceState,
  { chartSettingsByType: {}, lastSnapshotByContext: {} },
)
