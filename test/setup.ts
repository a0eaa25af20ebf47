import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { build, preview } from 'vite'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the built application answers; the gallery is at `gallery/` below it. */
    url: string
  }
}

/** Builds the application and the gallery once for all browser tests, and serves them on a free port. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const outDir = await mkdtemp(join(tmpdir(), 'chengyao-'))
  await build({
    logLevel: 'warn',
    build: { outDir, emptyOutDir: true, rolldownOptions: { input: ['index.html', 'gallery/index.html'] } },
  })
  const server = await preview({ logLevel: 'warn', build: { outDir }, preview: { port: 0 } })
  project.provide('url', server.resolvedUrls!.local[0]!)
  return async () => {
    await server.close()
    await rm(outDir, { recursive: true })
  }
}
