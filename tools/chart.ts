// Reads one birth per line as a JSON object, and answers each with its chart, or with what is wrong, on a line of JSON.
import { createInterface } from 'node:readline'
import { startSky } from '../src/astro/core/sky/sky'
import { nodeAssets } from '../src/platform/nodeAssets'
import { answerLine } from './chartLine'

// Whoever reads the answers may have seen enough.
process.stdout.on('error', () => process.exit())

const sky = await startSky(nodeAssets)
for await (const line of createInterface({ input: process.stdin })) {
  const text = line.trim() // also drops a byte-order mark
  if (text) console.log(JSON.stringify(answerLine(sky, text, Date.now)))
}
