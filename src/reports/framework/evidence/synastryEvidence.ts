import type { Synastry } from '../../../astro/charts/derived/pairs/synastry'
import { PLANETS } from '../../../astro/core/astroObjects'
import { isAngle } from '../../../astro/core/chartPoints'
import type { HousePlacement } from '../../../astro/core/sky/chartCore'
import type { Participant } from '../../../records/factKinds'
import type { EvidenceFact } from '../../../records/reportEvidence'
import { aspectDetails, aspectKey, placementDetails } from './chartEvidence'
import type { MakeFact } from './makeFact'

/** Aspects between two people, told from the first one's side, and the planets of each in the houses of the other. */
export function synastryFacts(
  { crossAspects, overlay, overlayOfFirst }: Synastry,
  makeFact: MakeFact,
): readonly EvidenceFact[] {
  return [
    ...crossAspects.map(({ from, to, ...rest }) => {
      const aspect = { ...rest, from: to, to: from }
      const isOfAxis = isAngle(from.object) || isAngle(to.object)
      const { payload, ...details } = aspectDetails(aspect)
      return makeFact(isOfAxis ? 'axis_aspect' : 'cross_chart_aspect', aspectKey(aspect, 3), {
        ...details,
        payload: { ...payload, primaryParticipant: 'A', secondaryParticipant: 'B' },
      })
    }),
    ...overlayFacts('A', 'B', overlayOfFirst, makeFact),
    ...overlayFacts('B', 'A', overlay, makeFact),
  ]
}

function overlayFacts(
  planetOwner: Participant,
  houseOwner: Participant,
  placements: readonly HousePlacement[],
  makeFact: MakeFact,
): readonly EvidenceFact[] {
  const owner = `${planetOwner}_in_${houseOwner}` as const
  return placements
    .filter(({ position }) => PLANETS.includes(position.object))
    .map((placement) => {
      const { payload, ...details } = placementDetails(placement)
      return makeFact('overlay_house', `${owner}_${placement.position.object}_house_${placement.house}`, {
        ...details,
        confidence: placement.nearCusp ? 0.68 : 0.84,
        payload: { owner, ...payload, planetOwner, houseOwner },
      })
    })
}
