import type { ChartResult } from '../../../astro/charts/chartResult'
import type { ChartRenderModel, RenderPoint } from '../../../astro/charts/render/renderModel'
import { possibleSignsText } from '../../../astro/charts/unsettledSigns'
import { ASTRO_OBJECTS, type AstroObject } from '../../../astro/core/astroObjects'
import { TERMS_SYSTEMS, termRulerAt } from '../../../astro/core/bounds'
import type { ChartPointId } from '../../../astro/core/chartPoints'
import { formatDegreesMinutes } from '../../../astro/core/degreeTexts'
import type { ChartDisplayPreferences } from '../../../astro/core/settings/displaySettings'
import { degreeInSign, signOf, ZODIAC_SIGNS, type ZodiacSign } from '../../../astro/core/zodiacSigns'
import {
  chaldeanFaceRuler,
  dignityLabelText,
  essentialDignitiesOf,
} from '../../../astro/techniques/planets/essentialDignities'
import { assessPlanetaryCondition } from '../../../astro/techniques/planets/planetaryCondition'
import { determineSect } from '../../../astro/techniques/sect'
import { isMajorAspect } from '../aspects/aspectTable'
import { saysNothing } from '../saysNothing'
import { sectOf } from '../sections/lotSection'
import { type DrawnAspect, drawnAspects } from '../wheel/singleWheelInput'

/** What a tap on a body tells. */
export interface PointDetail {
  readonly id: ChartPointId
  /** Without a sign where that is in doubt. */
  readonly place: { readonly sign?: ZodiacSign; readonly text: string }
  /** 第 5 子女宫; none without a birth time. */
  readonly houseText?: string
  /** Who rules the degree: its bounds, by the table that is named, and its face. */
  readonly rulers: readonly ReturnType<typeof ruledBy>[]
  readonly tags: readonly string[]
  /** How a lot was found. */
  readonly formulaNote?: string
  /** The closest eight of the major ones, or all of them. */
  readonly aspects: readonly PointDetailAspect[]
}

interface PointDetailAspect extends Pick<DrawnAspect, 'type' | 'orb' | 'applying'> {
  readonly other: ChartPointId
}

const PALACES = [
  '命宫',
  '财帛宫',
  '兄弟宫',
  '田宅宫',
  '子女宫',
  '奴仆宫',
  '夫妻宫',
  '疾厄宫',
  '迁移宫',
  '官禄宫',
  '福德宫',
  '玄秘宫',
] as const

export function pointDetail(
  point: RenderPoint,
  model: ChartRenderModel,
  display: ChartDisplayPreferences,
  chart?: ChartResult,
): PointDetail {
  const { id, longitude, house } = point
  const signs = model.metadata.unsettledSigns[id]
  const sign = signOf(longitude)
  const { termsSystem, showAllAspectsInPointPopup } = display
  return {
    id,
    place: signs
      ? { sign: signs.length === 1 ? signs[0] : undefined, text: possibleSignsText(signs) }
      : { sign, text: `${ZODIAC_SIGNS[sign].name} ${formatDegreesMinutes(degreeInSign(longitude))}` },
    houseText: house ? `第 ${house} ${PALACES[house - 1]}` : undefined,
    rulers: signs
      ? []
      : [
          ruledBy(TERMS_SYSTEMS[termsSystem].name, termRulerAt(longitude, termsSystem), '界'),
          ruledBy('十度', chaldeanFaceRuler(longitude)),
        ],
    tags: tagsOf(point, signs ? undefined : chart),
    formulaNote: id === 'partOfFortune' && chart ? fortuneFormula(chart) : undefined,
    aspects: drawnAspects(model)
      .filter(({ from, to }) => from.object === id || to.object === id)
      .filter((aspect) => showAllAspectsInPointPopup || isMajorAspect(aspect))
      .slice(0, showAllAspectsInPointPopup ? undefined : 8)
      .map(({ from, to, type, orb, applying }) => ({
        other: from.object === id ? to.object : from.object,
        type,
        orb,
        applying,
      })),
  }
}

/** 金星界 */
function ruledBy(label: string, planet: AstroObject, suffix = '') {
  return { label, planet, text: ASTRO_OBJECTS[planet].name + suffix }
}

/** Five words on the state of a body, at most. */
function tagsOf({ id, retrograde }: RenderPoint, chart?: ChartResult): readonly string[] {
  const tags = new Set<string>(retrograde ? ['逆行'] : [])
  if (chart) {
    const sect = determineSect(chart.core)
    const condition = assessPlanetaryCondition(chart.core, sect).find(({ object }) => object === id)
    const dignity = essentialDignitiesOf(chart.core, sect).find(({ object }) => object === id)
    if (condition)
      tags.add(condition.solarCondition).add(SPEED_TAGS[condition.speedState] ?? condition.speedState)
    for (const label of dignity ? dignityLabelText(dignity) : []) tags.add(label)
  }
  return [...tags].filter((tag) => !saysNothing(tag)).slice(0, 5)
}

/** 快 and 慢 alone say nothing outside their column. */
const SPEED_TAGS: Readonly<Record<string, string>> = { 快: '行速快', 慢: '行速慢' }

function fortuneFormula({ coreArabicLots }: ChartResult): string | undefined {
  const fortune = coreArabicLots.lots.find(({ lotId }) => lotId === 'fortune')
  return fortune && `${sectOf(fortune)}公式：${fortune.formulaText}`
}
