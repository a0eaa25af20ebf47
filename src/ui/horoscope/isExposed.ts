const ENOUGH = 100

/** Whether so much of a section is in sight that it counts as seen: half of it, or a good piece of a long one. */
export function isExposed(
  whole: Pick<DOMRect, 'height'>,
  inSight: Pick<DOMRect, 'width' | 'height'>,
): boolean {
  return inSight.width > 0 && inSight.height >= Math.min(whole.height / 2, ENOUGH)
}
