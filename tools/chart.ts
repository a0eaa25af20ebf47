// Reads one birth per line as a JSON object, and answers each with its chart, or with what is wrong, on a line of JSON.
import { startSky } from '../src/astro/core/sky/sky'
import { nodeAssets } from '../src/platform/nodeAssets'
import { answerLines } from './answerLines'
import { answerLine } from './chartLine'

const sky = await startSky(nodeAssets)
await answerLines((line) => JSON.stringify(answerLine(sky, line, Date.now)))
