// A table of China's regions → assets/regions.txt: node tools/run.mjs tools/regions.ts <table.tsv>
//
// The table has the columns code, parentCode, level, shortName, fullName, longitude and latitude; every region is
// followed by its parts, which therefore need not name their parent. Of the full name only what follows the short
// one is kept, or all of it after "=" where it begins differently.
import { readFileSync, writeFileSync } from 'node:fs'

const [, ...rows] = readFileSync(process.argv[2]!, 'utf8').trimEnd().split('\n')
const lines = rows.map((row) => {
  const [code, , , shortName = '', fullName = '', longitude, latitude] = row.split('\t')
  const rest = fullName.startsWith(shortName) ? fullName.slice(shortName.length) : `=${fullName}`
  return [code, shortName, rest, longitude, latitude].join('\t')
})
writeFileSync('assets/regions.txt', `${lines.join('\n')}\n`)
console.log(`${lines.length} regions`)
