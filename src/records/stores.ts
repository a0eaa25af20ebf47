import { jsonFile, type JsonFile, type JsonFileDevice } from '../platform/jsonFile'
import { CHART_SETTINGS_FILE, type ChartSettings } from './chartSettingsFile'
import { type HomeReadingFiles, homeReadingFiles } from './homeReadings'
import { PERSON_PROFILES_FILE } from './people'
import type { PersonProfile } from './personProfile'
import { REPORT_HISTORY_FILE } from './reportHistory'
import type { ReportRecord } from './reportRecord'
import { CHART_RECORDS_FILE, type SavedChartRecord } from './savedCharts'
import { type ChartWorkspaceState, WORKSPACE_STATE_FILE } from './workspaceState'

/** What people entrust to us, and the device that keeps it. */
export interface Stores extends JsonFileDevice {
  /** In the order of the file; `normalizeStoredProfiles` makes the list that people see. */
  readonly profiles: JsonFile<readonly PersonProfile[]>
  readonly charts: JsonFile<readonly SavedChartRecord[]>
  readonly reports: JsonFile<readonly ReportRecord[]>
  readonly settings: JsonFile<ChartSettings>
  readonly workspace: JsonFile<ChartWorkspaceState>
  readonly readings: HomeReadingFiles
}

export function createStores(device: JsonFileDevice): Stores {
  return {
    ...device,
    profiles: jsonFile(device, PERSON_PROFILES_FILE),
    charts: jsonFile(device, CHART_RECORDS_FILE),
    reports: jsonFile(device, REPORT_HISTORY_FILE),
    settings: jsonFile(device, CHART_SETTINGS_FILE),
    workspace: jsonFile(device, WORKSPACE_STATE_FILE),
    readings: homeReadingFiles(device),
  }
}
