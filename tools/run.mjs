// Runs a TypeScript tool through Vite, so that it sees the same aliases and assets as the application.
import { loadConfigFromFile, runnerImport } from 'vite'

const [file, ...rest] = process.argv.slice(2)
process.argv.splice(1, process.argv.length, file, ...rest)
const { config } = await loadConfigFromFile({ command: 'serve', mode: 'development' })
await runnerImport(`./${file}`, { resolve: config.resolve })
