import { derived, list, member, real, record, type RecordOf, stamp, text } from '../../base/record'
import { formatDms } from '../core/angles'
import { resultStamp } from './resultFields'

export const FIXED_STAR_POLICY = {
  moduleId: 'fixed_stars',
  gateVersion: 'p4-fixed-star-commercial-gate-v1',
  catalogId: 'fixedStarCoreCatalogV1',
  catalogVersion: '1.0.0',
  calculationPolicyId: 'fixedStarConjunctionPolicyV1',
  calculationPolicyVersion: '1.0.0',
  orbPolicyId: 'fixedStarOrbPolicyV1',
  orbPolicyVersion: '1.0.0',
  calculationVersion: '1.0.0',
  starWhitelistVersion: 'fixedStarCoreWhitelistV1',
  targetWhitelistVersion: 'fixedStarNatalTargetsV1',
  contactType: 'longitudeConjunction',
  coordinateSystem: 'tropicalEclipticLongitude',
  deferredScopes: ['declinationParallels', 'parans', 'risingSettingStars'],
  referenceReferenceSemanticsInsufficient: true,
  referenceCompatibilityReady: false,
  commercialReady: true,
  enabledInProduction: true,
} as const

export const FIXED_STAR_TARGET_TYPES = { planet: {}, angle: {} } as const
export type FixedStarTargetType = keyof typeof FIXED_STAR_TARGET_TYPES

/** A star at the longitude of a planet or an angle. */
export const fixedStarContact = record({
  starId: text(),
  starName: text(),
  /** In the chart's zodiac. */
  starLongitude: real(),
  starLongitudeDms: derived((contact: { starLongitude: number }) => formatDms(contact.starLongitude)),
  targetLongitude: real(),
  targetLongitudeDms: derived((contact: { targetLongitude: number }) => formatDms(contact.targetLongitude)),
  targetPointId: text(),
  targetType: member(FIXED_STAR_TARGET_TYPES, 'planet'),
  orb: real(),
  allowedOrb: real(),
  nature: text(),
  magnitude: real(),
  timeAccuracy: text(),
  confidence: text(),
  warningCodes: list(text()),
})
export type FixedStarContact = RecordOf<typeof fixedStarContact>

export const fixedStarResult = record({
  /** 'calculated', 'calculatedWithUnknownTime' or 'legacyModuleUnknown' */
  status: text(),
  ...stamp({
    fixedStarPolicyStatus: 'current',
    ...FIXED_STAR_POLICY,
    policyMetadata: FIXED_STAR_POLICY,
  }),
  fixedStarContacts: list(fixedStarContact),
  ...resultStamp,
})
export type FixedStarResult = RecordOf<typeof fixedStarResult>
