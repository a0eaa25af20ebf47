import {
  copyOf,
  type Field,
  flag,
  list,
  mapOf,
  member,
  memberKey,
  omitted,
  real,
  record,
  sortedSet,
  stamp,
  text,
} from '../../../base/record'
import { ASPECT_TYPES } from '../../core/aspectTypes'
import {
  AYANAMSAS,
  LILITH_MODES,
  NODE_TYPES,
  ORB_MODES,
  SYZYGY_MODES,
  TRADITION_MODES,
  ZIQI_MODES,
  ZODIAC_TYPES,
} from '../../core/calculationModes'
import { aspectOrbSettings, type ChartCalculationSettings } from '../../core/chartInput'
import { HOUSE_SYSTEMS } from '../../core/houseSystems'
import { aspectType, pointKey } from '../../core/recordFields'

const snapshot = record({
  zodiacType: member(ZODIAC_TYPES, 'tropical'),
  ayanamsa: member(AYANAMSAS, 'lahiri'),
  traditionMode: member(TRADITION_MODES, 'modern'),
  houseSystem: member(HOUSE_SYSTEMS, 'placidus'),
  nodeType: memberKey(NODE_TYPES, 'trueNode'),
  aspectOrbProfileId: text('commercial'),
  enabledAspectTypes: list(aspectType),
  internalEnabledAspectTypes: copyOf('enabledAspectTypes'),
  ...stamp({ aspectOverrideOrb: null }),
  visibleObjectIds: list(pointKey),
  aspectOrbMode: member(ORB_MODES, 'modernAspect'),
  aspectOrbs: mapOf(real(), ASPECT_TYPES),
  aspectObjectOrbs: mapOf(real()),
  aspectObjectIds: sortedSet(pointKey),
  crossAspects: omitted(aspectOrbSettings),
  aspectSelectionExplicit: flag(),
  lilithMode: member(LILITH_MODES, 'mean'),
  syzygyMode: member(SYZYGY_MODES, 'nearestPrenatal'),
  ziqiMode: member(ZIQI_MODES, 'classicalMean28Year'),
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
