/** The newest request wins: an older one that finishes later answers `undefined`. */
export function latest<A extends readonly unknown[], T>(
  work: (...args: A) => Promise<T>,
): (...args: A) => Promise<T | undefined> {
  let newest = 0
  return async (...args) => {
    const request = ++newest
    try {
      const result = await work(...args)
      return request === newest ? result : undefined
    } catch (error) {
      if (request === newest) throw error
      return undefined
    }
  }
}
