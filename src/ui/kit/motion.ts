const reducedMotion = () => window.matchMedia('(prefers-reduced-motion: reduce)')

/** Asked at the moment of moving: the reader may change the setting at any time. */
export function prefersReducedMotion(): boolean {
  return reducedMotion().matches
}
