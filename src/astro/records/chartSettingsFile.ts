import {
  type Field,
  isJsonObject,
  mapOf,
  record,
  type RecordCodec,
  type RecordOf,
  stamp,
} from '../../base/record'
import { objectFile } from '../../platform/jsonFormats'
import {
  type ChartSettingsProfile,
  chartSettingsProfile,
  defaultChartSettingsProfile,
  SETTINGS_SCHEMA_VERSION,
} from '../core/chartSettings'
import type { AppChartType } from '../core/chartTypes'
import {
  type ChartDisplayPreferences,
  chartDisplayPreferences,
  readDisplayPreferences,
} from '../core/displaySettings'
import { profectionChartSettings } from '../core/profectionSettings'
import { readChartSettingsProfile, readProfileDisplay } from '../core/readChartSettings'
import type { Stores } from './stores'

const anyVersion = <T>(codec: RecordCodec<T>, read: (json: unknown) => T): Field<T> => ({
  ...codec,
  parse: (json) => (isJsonObject(json) ? read(json) : undefined),
})

const profileByType = mapOf<AppChartType, ChartSettingsProfile>(
  anyVersion(chartSettingsProfile, readChartSettingsProfile),
)

const fields = record({
  ...stamp({ schemaVersion: SETTINGS_SCHEMA_VERSION }),
  /** Only what was saved: `chartSettingsOf` knows the others. */
  profiles: {
    ...profileByType,
    parse(json) {
      const profiles = Object.entries(profileByType.parse(json) ?? {})
      return Object.fromEntries(profiles.filter(([type, { chartType }]) => type === chartType))
    },
  } satisfies typeof profileByType,
  /** The appearance of all wheels. */
  globalDisplaySettings: anyVersion(chartDisplayPreferences, readDisplayPreferences),
  profectionChartSettings,
})
export type ChartSettings = RecordOf<typeof fields>

/** Before there was one appearance for all, each kind of chart had its own. */
function readSettings(json: unknown): ChartSettings {
  const profiles = isJsonObject(json) && isJsonObject(json['profiles']) ? json['profiles'] : {}
  return fields.read(json, { globalDisplaySettings: readProfileDisplay(profiles['natal']) })
}

export const CHART_SETTINGS_FILE = objectFile(
  {
    path: 'documents/chart_settings_profiles_v1.json',
    setAside: '星盘设置文件无法读取，原文件已另存。',
  },
  { ...fields, read: readSettings },
  { natalFineTuneRecords: {} },
)

export function chartSettingsOf({ profiles }: ChartSettings, type: AppChartType): ChartSettingsProfile {
  return profiles[type] ?? defaultChartSettingsProfile(type)
}

/** Makes these the settings with which charts of their kind begin; the appearance counts for all kinds. */
export async function saveChartSettingsProfile(
  { settings }: Stores,
  profile: ChartSettingsProfile,
  display: ChartDisplayPreferences,
): Promise<void> {
  await settings.update((all) => ({
    ...all,
    profiles: { ...all.profiles, [profile.chartType]: profile },
    globalDisplaySettings: display,
  }))
}
