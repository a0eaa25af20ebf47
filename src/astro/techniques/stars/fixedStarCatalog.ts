// The core catalogue: J2000.0 places and motions in the ICRS, after sefstars.txt of the Swiss Ephemeris (2018-10-26).

export const FIXED_STAR_IMPORTANCES = { royal: {}, firstTier: {}, notable: {} } as const
export type FixedStarImportance = keyof typeof FIXED_STAR_IMPORTANCES

export interface FixedStarRow {
  readonly name: string
  readonly aliases: readonly string[]
  /** Bright Star Catalogue and Hipparcos. */
  readonly catalogId: string
  readonly rightAscensionHours: number
  readonly declinationDegrees: number
  /** Thousandths of an arc second a year; in right ascension times the cosine of the declination. */
  readonly properMotionRa: number
  readonly properMotionDec: number
  readonly radialVelocityKmPerSecond: number
  /** Thousandths of an arc second. */
  readonly parallax: number
  readonly magnitude: number
  readonly spectralType: string
  readonly traditionalNature: string
  readonly importance: FixedStarImportance
}

export const FIXED_STARS = {
  regulus: {
    name: 'Regulus',
    aliases: ['alLeo', 'Alpha Leonis'],
    catalogId: 'HR 3982 / HIP 49669',
    rightAscensionHours: 10.139530830555556,
    declinationDegrees: 11.967208777777778,
    properMotionRa: -248.73,
    properMotionDec: 5.59,
    radialVelocityKmPerSecond: 5.9,
    parallax: 41.13,
    magnitude: 1.4,
    spectralType: 'B8IVn',
    traditionalNature: 'Mars-Jupiter',
    importance: 'royal',
  },
  spica: {
    name: 'Spica',
    aliases: ['alVir', 'Alpha Virginis'],
    catalogId: 'HR 5056 / HIP 65474',
    rightAscensionHours: 13.419883158333333,
    declinationDegrees: -11.161319472222223,
    properMotionRa: -42.35,
    properMotionDec: -30.67,
    radialVelocityKmPerSecond: 1.0,
    parallax: 13.06,
    magnitude: 0.97,
    spectralType: 'B1III-IV',
    traditionalNature: 'Venus-Mars',
    importance: 'firstTier',
  },
  aldebaran: {
    name: 'Aldebaran',
    aliases: ['alTau', 'Alpha Tauri', 'Rohini'],
    catalogId: 'HR 1457 / HIP 21421',
    rightAscensionHours: 4.598677519444445,
    declinationDegrees: 16.50930236111111,
    properMotionRa: 63.45,
    properMotionDec: -188.94,
    radialVelocityKmPerSecond: 54.26,
    parallax: 48.94,
    magnitude: 0.86,
    spectralType: 'K5III',
    traditionalNature: 'Mars',
    importance: 'royal',
  },
  antares: {
    name: 'Antares',
    aliases: ['alSco', 'Alpha Scorpii'],
    catalogId: 'HR 6134 / HIP 80763',
    rightAscensionHours: 16.490127694444446,
    declinationDegrees: -26.43200261111111,
    properMotionRa: -12.11,
    properMotionDec: -23.3,
    radialVelocityKmPerSecond: -3.5,
    parallax: 5.89,
    magnitude: 0.91,
    spectralType: 'M1.5Iab-Ib',
    traditionalNature: 'Mars-Jupiter',
    importance: 'royal',
  },
  fomalhaut: {
    name: 'Fomalhaut',
    aliases: ['alPsA', 'Alpha Piscis Austrini'],
    catalogId: 'HR 8728 / HIP 113368',
    rightAscensionHours: 22.960846180555556,
    declinationDegrees: -29.62223702777778,
    properMotionRa: 328.95,
    properMotionDec: -164.67,
    radialVelocityKmPerSecond: 6.5,
    parallax: 129.81,
    magnitude: 1.16,
    spectralType: 'A3V',
    traditionalNature: 'Venus-Mercury',
    importance: 'royal',
  },
  sirius: {
    name: 'Sirius',
    aliases: ['alCMa', 'Alpha Canis Majoris'],
    catalogId: 'HR 2491 / HIP 32349',
    rightAscensionHours: 6.752477022222222,
    declinationDegrees: -16.71611586111111,
    properMotionRa: -546.01,
    properMotionDec: -1223.07,
    radialVelocityKmPerSecond: -5.5,
    parallax: 379.21,
    magnitude: -1.46,
    spectralType: 'A1V',
    traditionalNature: 'Jupiter-Mars',
    importance: 'firstTier',
  },
  algol: {
    name: 'Algol',
    aliases: ['bePer', 'Beta Persei'],
    catalogId: 'HR 936 / HIP 14576',
    rightAscensionHours: 3.1361479027777777,
    declinationDegrees: 40.95564666666667,
    properMotionRa: 2.99,
    properMotionDec: -1.66,
    radialVelocityKmPerSecond: 4.0,
    parallax: 36.27,
    magnitude: 2.12,
    spectralType: 'B8V',
    traditionalNature: 'Saturn-Jupiter',
    importance: 'notable',
  },
  vega: {
    name: 'Vega',
    aliases: ['alLyr', 'Alpha Lyrae'],
    catalogId: 'HR 7001 / HIP 91262',
    rightAscensionHours: 18.61564898611111,
    declinationDegrees: 38.78368894444445,
    properMotionRa: 200.94,
    properMotionDec: 286.23,
    radialVelocityKmPerSecond: -20.6,
    parallax: 130.23,
    magnitude: 0.03,
    spectralType: 'A0V',
    traditionalNature: 'Venus-Mercury',
    importance: 'firstTier',
  },
  capella: {
    name: 'Capella',
    aliases: ['alAur', 'Alpha Aurigae'],
    catalogId: 'HR 1708 / HIP 24608',
    rightAscensionHours: 5.278155197222222,
    declinationDegrees: 45.99799147222222,
    properMotionRa: 75.25,
    properMotionDec: -426.89,
    radialVelocityKmPerSecond: 29.19,
    parallax: 76.2,
    magnitude: 0.08,
    spectralType: 'G8III',
    traditionalNature: 'Mars-Mercury',
    importance: 'firstTier',
  },
  betelgeuse: {
    name: 'Betelgeuse',
    aliases: ['alOri', 'Alpha Orionis'],
    catalogId: 'HR 2061 / HIP 27989',
    rightAscensionHours: 5.919529266666667,
    declinationDegrees: 7.407064,
    properMotionRa: 27.54,
    properMotionDec: 11.3,
    radialVelocityKmPerSecond: 21.91,
    parallax: 6.55,
    magnitude: 0.42,
    spectralType: 'M1-M2Ia-Iab',
    traditionalNature: 'Mars-Mercury',
    importance: 'firstTier',
  },
  polaris: {
    name: 'Polaris',
    aliases: ['alUMi', 'Alpha Ursae Minoris'],
    catalogId: 'HR 424 / HIP 11767',
    rightAscensionHours: 2.530303,
    declinationDegrees: 89.264109,
    properMotionRa: 44.48,
    properMotionDec: -11.85,
    radialVelocityKmPerSecond: -16.42,
    parallax: 7.54,
    magnitude: 2.02,
    spectralType: 'F7Ib',
    traditionalNature: 'Saturn-Venus',
    importance: 'notable',
  },
} as const satisfies Record<string, FixedStarRow>
export type FixedStar = keyof typeof FIXED_STARS
