import {
  copyOf,
  type Field,
  flag,
  list,
  memberKey,
  omitted,
  record,
  sortedSet,
  stamp,
  text,
} from '../../../base/record'
import { NODE_TYPES } from '../../core/calculationModes'
import { aspectOrbSettings, type ChartCalculationSettings } from '../../core/chartInput'
import {
  aspectType,
  ayanamsa,
  houseSystem,
  lilithMode,
  objectOrbs,
  orbMode,
  orbs,
  pointKey,
  syzygyMode,
  traditionMode,
  ziqiMode,
  zodiacType,
} from '../../core/recordFields'

const snapshot = record({
  zodiacType,
  ayanamsa,
  traditionMode,
  houseSystem,
  nodeType: memberKey(NODE_TYPES, 'trueNode'),
  aspectOrbProfileId: text('commercial'),
  enabledAspectTypes: list(aspectType),
  internalEnabledAspectTypes: copyOf('enabledAspectTypes'),
  ...stamp({ aspectOverrideOrb: null }),
  visibleObjectIds: list(pointKey),
  aspectOrbMode: orbMode,
  aspectOrbs: orbs,
  aspectObjectOrbs: objectOrbs,
  aspectObjectIds: sortedSet(pointKey),
  crossAspects: omitted(aspectOrbSettings),
  aspectSelectionExplicit: flag(),
  lilithMode,
  syzygyMode,
  ziqiMode,
  pointSelectionExplicit: flag(),
})

/** The settings of a request under the names that stored charts use. */
export const settingsSnapshot: Field<ChartCalculationSettings> = {
  get fallback() {
    return settingsSnapshot.parse({})!
  },
  parse(json) {
    const stored = snapshot.parse(json)
    if (!stored) return undefined
    const { aspectOrbProfileId, visibleObjectIds, aspectObjectIds, ...settings } = stored
    return {
      ...settings,
      aspectOrbProfile: aspectOrbProfileId,
      objects: visibleObjectIds,
      aspectObjects: aspectObjectIds,
    }
  },
  write: ({ aspectOrbProfile, objects, aspectObjects, ...settings }) =>
    snapshot.write({
      ...settings,
      aspectOrbProfileId: aspectOrbProfile,
      visibleObjectIds: objects,
      aspectObjectIds: aspectObjects,
    }),
}
