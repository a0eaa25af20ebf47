import { type ChinaRegion, regionChain, type RegionTable, shortNamesOf } from './regions'

interface RegionMatch {
  readonly region: ChinaRegion
  /** 广东省 · 广州市 · 天河区 */
  readonly text: string
}

const MOST_MATCHES = 8

function normalizePlaceQuery(text: string): string {
  return text
    .toLowerCase()
    .replace(/[\s·,，]/g, '')
    .replace(/特别行政区|[省市区县]/g, '')
}

interface Entry extends RegionMatch {
  readonly names: readonly string[]
  /** 广东广州天河 */
  readonly path: string
}

/** 0 is the best match, −1 none. */
function rankOf({ names, path }: Entry, wanted: string): number {
  return [
    names.includes(wanted),
    names.some((name) => name.startsWith(wanted)),
    path.startsWith(wanted),
    names.some((name) => name.includes(wanted)),
    path.includes(wanted),
  ].indexOf(true)
}

/** Prepares the names once and answers each query with its best matches, small regions before large ones. */
export function regionSearch(table: RegionTable): (query: string) => readonly RegionMatch[] {
  const entries = table.regions.map((region): Entry => ({
    region,
    text: regionChain(table, region)
      .map(({ fullName }) => fullName)
      .join(' · '),
    names: [region.shortName, region.fullName].map(normalizePlaceQuery),
    path: normalizePlaceQuery(shortNamesOf(table, region).join('')),
  }))
  return (query) => {
    const wanted = normalizePlaceQuery(query)
    if (!wanted) return []
    // The table stands in the order of its codes, and sorting keeps that among equals.
    return entries
      .map((entry) => ({ entry, rank: rankOf(entry, wanted) }))
      .filter(({ rank }) => rank >= 0)
      .toSorted((a, b) => a.rank - b.rank || b.entry.region.level - a.entry.region.level)
      .slice(0, MOST_MATCHES)
      .map(({ entry: { region, text } }) => ({ region, text }))
  }
}
