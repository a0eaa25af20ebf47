import { normalizeDegrees } from '../../astro/core/angles'
import { isAngle } from '../../astro/core/chartPoints'
import { buildAngleLabels } from './angleLabels'
import { aspectSegments, type WheelAspectSegment } from './aspectLines'
import { axisShapes } from './axisShapes'
import { bodyGlyphColor } from './bodyColor'
import { labelShapes, markerShapes } from './bodyShapes'
import { describeBody } from './describeBody'
import { circle } from './glyphs/circle'
import { houseRing } from './houseRing'
import { profectionRings } from './profectionRings'
import type { WheelRenderConfig } from './renderConfig'
import { circles, type Shape, sparkle } from './shapes'
import type { ResolvedSkin } from './skins/resolveSkin'
import { buildWheelFrame, type WheelFrame, wheelPointAt } from './wheelFrame'
import { isRetrograde, type WheelBodyPoint, type WheelInput, type WheelPoint } from './wheelInput'
import { WHEEL_KINDS } from './wheelKinds'
import { layoutWheelLabels, type WheelLabelPlacement } from './wheelLabels'
import { signSymbols, zodiacBand } from './zodiacRing'

/** A body as it is drawn, tapped and read out. */
export interface WheelBody extends WheelLabelPlacement {
  readonly color: string
  readonly marker: readonly Shape[]
  readonly label: readonly Shape[]
  readonly description: string
}

export interface WheelScene {
  readonly frame: WheelFrame
  /** What lies under everything else. */
  readonly ground: readonly Shape[]
  readonly segments: readonly WheelAspectSegment[]
  /** Axes and fixed stars. */
  readonly axes: readonly Shape[]
  /** By longitude, counted from the ascendant. */
  readonly bodies: readonly WheelBody[]
}

/** Symbols cannot be read on a smaller wheel: it is laid out at this size and scaled down. */
const SMALLEST = 242

/** A chart as shapes: the one source of what is drawn, tapped and read out. */
export function wheelScene(
  input: WheelInput,
  config: WheelRenderConfig,
  skin: ResolvedSkin,
  size: number,
): WheelScene {
  const { kind, cusps } = input
  const { bare = false } = WHEEL_KINDS[kind]
  const fixedStars = config.showFixedStars ? (input.fixedStars ?? []) : []
  const outline = buildWheelFrame(kind, bare ? size : Math.max(SMALLEST, size), {
    ascendant: input.angles?.asc,
    withHouses: cusps.length === 12,
    withFixedStars: fixedStars.length > 0,
  })
  const tracks = input.tracks.map((track) => ({ ...track, points: track.points.filter(hasLabel) }))
  const rings = (frame: WheelFrame, trackCircles: readonly number[]): readonly Shape[] => [
    // With fixed stars, also the sky around the wheel in which they stand.
    { path: circles(frame, fixedStars.length > 0 ? frame.size / 2 - 1 : frame.radius), fill: skin.disc },
    ...houseRing(frame, cusps, config, skin),
    { path: circles(frame, ...trackCircles), stroke: skin.line, strokeWidth: 0.5 },
    ...zodiacBand(frame, config, skin),
  ]
  if (bare) {
    const dots = tracks.flatMap(({ points }) =>
      points.map((point) => {
        const { x, y } = wheelPointAt(outline, outline.aspectCircle, point.longitude)
        return { path: circle(x, y, 2.3), fill: bodyGlyphColor(point, config, skin) }
      }),
    )
    const segments = aspectSegments(outline, input.aspects, config, skin)
    return {
      frame: outline,
      ground: rings(outline, [outline.aspectCircle]),
      segments,
      axes: dots,
      bodies: [],
    }
  }

  const labels = layoutWheelLabels({
    frame: outline,
    tracks,
    cusps,
    angles: buildAngleLabels(input, outline),
    mode: config.planetLabelMode,
    degreeTextSize: skin.degreeTextSize,
  })
  const frame = { ...outline, aspectCircle: labels.circles[0]! }
  const bodies = labels.placements.map((placement) => {
    const { point, owner } = placement
    const color = bodyGlyphColor(point, config, skin)
    const trackName = tracks.find((track) => track.owner === owner)?.name ?? ''
    return {
      ...placement,
      color,
      marker: markerShapes(placement, color, skin),
      label: labelShapes(placement, color, config.showRetrogradeMarker && isRetrograde(point), skin),
      description: describeBody(point, trackName, cusps),
    }
  })
  const fromAscendant = ({ point }: WheelBody) => normalizeDegrees(point.longitude - frame.reference)
  return {
    frame,
    ground: [
      ...rings(frame, labels.circles),
      ...signSymbols(frame, input.traditionMode, skin),
      ...(kind === 'profection' ? profectionRings(frame, input.profections ?? [], skin) : []),
    ],
    segments: aspectSegments(frame, input.aspects, config, skin),
    axes: [
      ...buildAngleLabels(input, frame).flatMap((angle) => axisShapes(angle, skin)),
      ...fixedStars.map(({ longitude }) => ({
        path: sparkle(wheelPointAt(frame, frame.radius + 4.5, longitude), 3.2),
        fill: skin.ink,
      })),
    ],
    bodies: bodies.toSorted((a, b) => fromAscendant(a) - fromAscendant(b)),
  }
}

const hasLabel = (point: WheelPoint): point is WheelBodyPoint => !isAngle(point.object)
