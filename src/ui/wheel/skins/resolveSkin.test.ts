import { expect, test } from 'vitest'
import { SKIN_ORDER } from './chartSkins'
import { contrast } from './legible'
import { resolveSkin } from './resolveSkin'

test('every symbol can be seen on every skin', () => {
  for (const id of SKIN_ORDER) {
    const { disc, signBand, houseRing, ...skin } = resolveSkin(id)
    const grounds = [
      [disc, 3, [skin.line, skin.ink, skin.retrograde, ...Object.values(skin.bodies)]],
      [disc, 4.5, Object.values(skin.bodies).map(skin.digits)],
      [signBand, 3, [...Object.values(skin.signs), ...Object.values(skin.rulers)]],
      [houseRing, 4.5, [skin.cuspDegree, ...Object.values(skin.houseNumbers)]],
    ] as const
    for (const [ground, ratio, colors] of grounds)
      for (const color of colors)
        expect(contrast(color, ground), `${id}: ${color} on ${ground}`).toBeGreaterThanOrEqual(ratio)
  }
})
