/** The host of a web address; nothing for any other text. */
export function hostOf(link = ''): string | undefined {
  try {
    const { protocol, hostname } = new URL(link)
    return /^https?:$/.test(protocol) ? hostname : undefined
  } catch {
    return undefined
  }
}

export function isHttpLink(link: string | undefined): link is string {
  return hostOf(link) !== undefined
}
