const NARROW_WINDOWS = [
  [320, 0.86],
  [360, 0.89],
  [375, 0.92],
  [390, 0.96],
] as const

/** How large texts are drawn: the reader's own setting, damped, and a little smaller in narrow windows. */
export function effectiveTextScale(windowShortestSide: number, systemTextScale: number): number {
  const narrow = NARROW_WINDOWS.find(([below]) => windowShortestSide < below)?.[1] ?? 1
  const system = Math.min(3, Math.max(0.8, systemTextScale))
  const damped = system <= 1 ? system : system <= 1.3 ? 1 + (system - 1) * 0.5 : system * 0.9
  return Math.min(2, Math.max(0.82, damped * narrow))
}

/** `medium` is the size that the reader has set in the browser or the system; 16 pixels unless changed. */
function systemTextScale(): number {
  const probe = document.createElement('span')
  probe.style.fontSize = 'medium'
  document.documentElement.append(probe)
  const size = Number.parseFloat(getComputedStyle(probe).fontSize)
  probe.remove()
  return size / 16
}

/** Keeps `--text-scale`, the measure of every text size, in step with the window and the reader's setting. */
function bindTextScale(): void {
  const apply = () => {
    const shortestSide = Math.min(window.innerWidth, window.innerHeight)
    const scale = effectiveTextScale(shortestSide, systemTextScale())
    document.documentElement.style.setProperty('--text-scale', String(scale))
  }
  apply()
  window.addEventListener('resize', apply)
  document.addEventListener('visibilitychange', apply)
}

/** Keeps `--keyboard-height` in step where the keyboard covers the page instead of shrinking it. */
function bindKeyboard(): void {
  const viewport = window.visualViewport
  viewport?.addEventListener('resize', () => {
    const covered = viewport.scale === 1 ? Math.max(0, window.innerHeight - viewport.height) : 0
    document.documentElement.style.setProperty('--keyboard-height', `${Math.round(covered)}px`)
  })
}

export function bindWindow(): void {
  bindTextScale()
  bindKeyboard()
}
