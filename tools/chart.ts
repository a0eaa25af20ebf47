// Reads one birth per line as a JSON object, and answers each with its chart, or with what is wrong, on a line of JSON.
import { createInterface } from 'node:readline'
import { startSky } from '../src/astro/core/sky/sky'
import { nodeAssets } from '../src/platform/nodeAssets'
import { answerLine } from './chartLine'

const sky = await startSky(nodeAssets)
for await (const line of createInterface({ input: process.stdin }))
  if (line.trim()) console.log(JSON.stringify(answerLine(sky, line, Date.now)))
