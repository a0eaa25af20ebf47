/**
 * Whether a page came in place of a file, with status 200 all the same: from a server for single-page applications if
 * the file is missing, and from a public network until somebody has signed in there.
 */
export function isPage({ headers }: Response): boolean {
  return headers.get('content-type')?.startsWith('text/html') === true
}
