import { normalizeDegrees } from '../../astro/core/angles'

/** All in degrees along the ring. */
export interface LabelRing {
  /** Half of what one label takes. */
  readonly halfWidth: number
  /** Names of axes, and how far the centre of a label keeps away from them. */
  readonly names: readonly { readonly longitude: number; readonly distance: number }[]
  /** House cusps, if any. */
  readonly cusps: readonly number[]
  /** The farthest that a label may be moved. */
  readonly reach: number
}

const STEP = 0.2
const SLOTS = 360 / STEP
/** Costs are squares of the move that a label would rather make. */
const ON_CUSP = 6 ** 2
const OTHER_HOUSE = 20 ** 2
const ON_AXIS = 40 ** 2
const BEYOND_AXIS = 70 ** 2

/**
 * Where the labels of one ring stand: in the order of their longitudes, clear of each other, and moved
 * as little as possible (least squares). The circle is cut where it is emptiest and divided into slots;
 * the cheapest places of the first n labels up to each slot follow from those of the first n − 1.
 * Nothing when the ring has no room.
 */
export function spreadLabels(longitudes: readonly number[], ring: LabelRing): readonly number[] | undefined {
  const cut = emptiestLongitude(longitudes)
  const axes = ring.names.map((name) => name.longitude)
  const row = longitudes
    .map((longitude, index) => ({
      index,
      place: normalizeDegrees(longitude - cut),
      house: room(longitude, ring.cusps),
      side: room(longitude, axes),
    }))
    .toSorted((a, b) => a.place - b.place)
  const blocked = new Uint8Array(SLOTS)
  for (const { longitude, distance } of ring.names) {
    const middle = normalizeDegrees(longitude - cut)
    for (let slot = Math.ceil((middle - distance) / STEP); slot * STEP < middle + distance; slot++)
      blocked[(slot + SLOTS) % SLOTS] = 1
  }
  // One slot more than they need: labels that stay at their bodies lie between slots.
  const width = Math.ceil((2 * ring.halfWidth) / STEP) + 1
  const margin = Math.ceil(width / 2)

  /** What the labels so far cost when they end at or before a slot, and the same with the next label. */
  let cheapest = new Float64Array(SLOTS)
  let next = new Float64Array(SLOTS)
  const choices = row.map(({ place, house, side }) => {
    const first = Math.max(margin, Math.ceil((place - ring.reach) / STEP))
    const last = Math.min(SLOTS - margin, Math.floor((place + ring.reach) / STEP))
    const taken = new Int16Array(Math.max(1, last - first + 1))
    next.fill(Infinity, 0, first)
    let best = Infinity
    let choice = first
    for (let slot = first; slot <= last; slot++) {
      const move = slot * STEP - place
      let cost = blocked[slot] ? Infinity : cheapest[Math.max(0, slot - width)]! + move * move
      if (cost < best && Math.abs(move) > STEP / 2) {
        const leavesHouse = overstep(move, house)
        const leavesSide = overstep(move, side)
        if (leavesHouse > -ring.halfWidth) cost += leavesHouse > 0 ? OTHER_HOUSE : ON_CUSP
        if (leavesSide > -ring.halfWidth) cost += leavesSide > 0 ? BEYOND_AXIS : ON_AXIS
      }
      if (cost < best) {
        best = cost
        choice = slot
      }
      next[slot] = best
      taken[slot - first] = choice
    }
    next.fill(best, last + 1)
    ;[cheapest, next] = [next, cheapest]
    return { first, taken }
  })
  if (cheapest[SLOTS - 1] === Infinity) return undefined

  const places = [...longitudes]
  let slot = SLOTS
  for (let i = row.length - 1; i >= 0; i--) {
    const { index, place } = row[i]!
    const { first, taken } = choices[i]!
    slot = taken[Math.min(slot - first, taken.length - 1)]!
    // A label that need not move stands exactly at its body.
    if (Math.abs(slot * STEP - place) > STEP / 2) places[index] = normalizeDegrees(cut + slot * STEP)
    slot -= width
  }
  return places
}

/** The middle of the widest gap between neighbours. */
function emptiestLongitude(longitudes: readonly number[]): number {
  const round = longitudes.toSorted((a, b) => a - b)
  const gaps = round.map((longitude, i) => {
    const next = round[(i + 1) % round.length]!
    return { longitude, width: normalizeDegrees(next - longitude) || (round.length === 1 ? 360 : 0) }
  })
  const widest = gaps.reduce((best, gap) => (gap.width > best.width ? gap : best), { longitude: 0, width: 0 })
  return normalizeDegrees(widest.longitude + widest.width / 2)
}

interface Room {
  readonly behind: number
  readonly ahead: number
}

/** How far a longitude is from the borders on both sides of it. One on a border belongs to what follows. */
function room(longitude: number, borders: readonly number[]): Room {
  return {
    behind: Math.min(360, ...borders.map((border) => normalizeDegrees(longitude - border))),
    ahead: Math.min(360, ...borders.map((border) => normalizeDegrees(border - longitude) || 360)),
  }
}

/** How far a move leads out of a room; negative inside it. */
const overstep = (move: number, { behind, ahead }: Room) => Math.max(-move - behind, move - ahead)
