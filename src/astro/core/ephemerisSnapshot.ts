import { normalizeDegrees } from './angles'
import { ASTRO_OBJECTS, type AstroObject, isAstroObject, PLANETS } from './astroObjects'
import type { InputSummary } from './inputSummary'
import type { EphemerisSnapshot, ZodiacCalculation } from './chartCore'
import { ziqiPointOf } from './derivedPoints'
import type { EphemerisProvider } from './ephemerisProvider'
import type { ChartNote } from './notes'
import { prenatalSyzygy } from './prenatalSyzygy'
import type { ChartCalculationSettings } from './requests'

/** Positions of the selected objects at the moment of the request. */
export function computeEphemerisSnapshot(
  provider: EphemerisProvider,
  inputSummary: InputSummary,
): EphemerisSnapshot {
  const { input, time } = inputSummary
  const { settings } = input
  const objects = selectedEphemerisObjects(settings)
  const supported = objects.filter((object) => provider.capabilities.supportedObjects.includes(object))
  const zodiacCalculation = zodiacCalculationOf(provider, settings, time.julianDay)
  const positions = supported.map((object) => provider.position(object, settings, time.julianDay))
  if (settings.objects.includes('syzygy')) positions.push(prenatalSyzygy(provider, settings, time.julianDay))
  if (settings.objects.includes('ziqi'))
    positions.push(ziqiPointOf(settings, zodiacCalculation.ayanamsaDegrees ?? 0, time.julianDay))
  return {
    input,
    inputSummary,
    providerId: provider.id,
    providerDescription: provider.description,
    positions,
    warnings: [
      ...inputSummary.warnings,
      ...objects
        .filter((object) => !supported.includes(object))
        .map((object) => unsupportedObjectNote(provider.id, object)),
    ],
    zodiacCalculation,
  }
}

/** What the ephemeris answers of a chart's points; angles and derived points are computed elsewhere. */
export function selectedEphemerisObjects({
  objects,
  nodeType,
}: Pick<ChartCalculationSettings, 'objects' | 'nodeType'>): readonly AstroObject[] {
  if (objects.length === 0) return [...PLANETS, nodeType, 'southNode']
  return objects.filter(
    (key): key is AstroObject =>
      isAstroObject(key) && !ASTRO_OBJECTS[key].derived && key !== 'asc' && key !== 'mc',
  )
}

function unsupportedObjectNote(providerId: string, object: AstroObject): ChartNote {
  return {
    code: 'unsupported-object',
    text: `unsupportedObject:${providerId}:${object}: provider does not support this object; omitted from ephemeris snapshot.`,
  }
}

/** With the ayanamsa of the day, measured from the tropical to the sidereal Sun. */
export function zodiacCalculationOf(
  provider: EphemerisProvider,
  settings: ChartCalculationSettings,
  julianDay: number,
): ZodiacCalculation {
  if (settings.zodiacType === 'tropical')
    return { zodiacMode: 'tropical', ayanamsaPolicyStatus: 'tropicalNoAyanamsa' }
  const sidereal = { zodiacMode: 'sidereal', ayanamsaType: settings.ayanamsa } as const
  // The low-precision provider knows the tropical zodiac alone.
  if (provider.id !== 'high_precision')
    return {
      ...sidereal,
      ayanamsaProvider: provider.id,
      ayanamsaPolicyStatus: 'siderealAyanamsaTypePersistedDegreesNotMeasured',
    }
  const sunIn = (zodiacType: 'tropical' | 'sidereal') =>
    provider.position('sun', { ...settings, zodiacType }, julianDay).longitude
  return {
    ...sidereal,
    ayanamsaDegrees: normalizeDegrees(sunIn('tropical') - sunIn('sidereal')),
    ayanamsaProvider: 'swissEphemeris',
    ayanamsaPolicyStatus: 'current',
  }
}
