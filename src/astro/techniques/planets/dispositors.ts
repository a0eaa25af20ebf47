import { derivedFrom, flag, list, record, type RecordOf } from '../../../base/record'
import { type AstroObject, CLASSICAL_PLANETS, objectName } from '../../core/astroObjects'
import { astroObject } from '../../core/recordFields'
import type { ChartCore } from '../../core/sky/chartCore'
import { signOf, ZODIAC_SIGNS } from '../../core/zodiacSigns'

/** From a planet to the ruler of its sign, from that to the ruler of its own, and so on. */
export const dispositorChain = record({
  object: astroObject,
  name: derivedFrom('object', objectName),
  chain: list(astroObject),
  chainNames: derivedFrom('chain', (chain: readonly AstroObject[]) => chain.map(objectName)),
  finalDispositor: astroObject,
  finalDispositorName: derivedFrom('finalDispositor', objectName),
  loopDetected: flag(),
})
export type DispositorChain = RecordOf<typeof dispositorChain>

export function dispositorChainsOf({ snapshot }: ChartCore): readonly DispositorChain[] {
  const signs = new Map(snapshot.positions.map(({ object, longitude }) => [object, signOf(longitude)]))
  return [...signs.keys()]
    .filter((object) => CLASSICAL_PLANETS.includes(object))
    .map((object) => {
      const chain = [object]
      for (;;) {
        const current = chain.at(-1)!
        const sign = signs.get(current)
        const ruler = sign && ZODIAC_SIGNS[sign].ruler
        if (!ruler || ruler === current)
          return { object, chain, finalDispositor: current, loopDetected: false }
        const loopDetected = chain.includes(ruler)
        chain.push(ruler)
        if (loopDetected) return { object, chain, finalDispositor: ruler, loopDetected }
      }
    })
}
