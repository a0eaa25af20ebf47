import { chartDisplayPreferences } from '../../../astro/core/settings/displaySettings'
import { buildWheelRenderConfig } from '../renderConfig'
import { Shapes } from '../Shapes'
import type { WheelInput } from '../wheelInput'
import { wheelScene } from '../wheelScene'
import type { ChartSkinId } from './chartSkins'
import { resolveSkin } from './resolveSkin'

const SIZE = 76
const CONFIG = buildWheelRenderConfig({
  ...chartDisplayPreferences.fallback,
  showHouseNumbers: false,
  showZodiacSeparators: false,
})
const [A, B, C, D] = [35, 155, 215, 290].map((longitude) => ({ object: 'sun', longitude }) as const)
const SAMPLE: WheelInput = {
  kind: 'preview',
  title: '',
  tracks: [{ owner: 'natal', points: [A!, B!, C!, D!] }],
  cusps: Array.from({ length: 12 }, (_, house) => 30 * house),
  aspects: [
    { type: 'square', from: A!, to: C! },
    { type: 'trine', from: B!, to: D! },
  ],
  traditionMode: 'modern',
}

/** The colours of a skin as a wheel in miniature. */
export function ChartSkinSwatch({ skin }: { readonly skin: ChartSkinId }) {
  const { ground, segments, axes } = wheelScene(SAMPLE, CONFIG, resolveSkin(skin), SIZE)
  return (
    <svg viewBox={`0 0 ${SIZE} ${SIZE}`} width={SIZE} height={SIZE} aria-hidden>
      <Shapes shapes={[...ground, ...segments.flatMap(({ shapes }) => shapes), ...axes]} />
    </svg>
  )
}
