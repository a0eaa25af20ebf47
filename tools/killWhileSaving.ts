import { killWhileSaving } from '../test/killWhileSaving'
import { serveBuild } from '../test/setup'

// node tools/run.mjs tools/killWhileSaving.ts: does every save that was reported outlive a killed browser?
const KILLS = 20
const { url, close } = await serveBuild()
try {
  const saved = await killWhileSaving(url, KILLS)
  console.log(
    `${KILLS} kills: all ${saved} people and reports whose save had been reported were there at every start.`,
  )
} finally {
  await close()
}
