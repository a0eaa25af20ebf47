/** For whoever looks into a start that does not get on. */
export function logStartup(step: string): void {
  console.info(`[PrivacyStartup] ${step}`)
}
