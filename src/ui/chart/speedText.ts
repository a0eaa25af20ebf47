/** +1.019433°/日 */
export function speedText(degreesPerDay: number): string {
  return `${degreesPerDay > 0 ? '+' : ''}${degreesPerDay.toFixed(6)}°/日`
}
