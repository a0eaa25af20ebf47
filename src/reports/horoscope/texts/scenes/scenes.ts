import type { Area } from '../../../../records/homeReport'
import { CAREER_SCENES } from './career'
import { HEALTH_SCENES } from './health'
import { LOVE_SCENES } from './love'
import { OVERALL_SCENES } from './overall'
import type { SceneTable } from './sceneTable'
import { WEALTH_SCENES } from './wealth'

/** What a day's card tells. */
export const SCENES: Readonly<Record<Area, SceneTable>> = {
  overall: OVERALL_SCENES,
  career: CAREER_SCENES,
  health: HEALTH_SCENES,
  wealth: WEALTH_SCENES,
  love: LOVE_SCENES,
}
