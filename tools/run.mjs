// Runs a TypeScript tool through Vite, so that it sees the same aliases and assets as the application.
import { runnerImport } from 'vite'

const [file, ...rest] = process.argv.slice(2)
process.argv.splice(1, process.argv.length, file, ...rest)
await runnerImport(`./${file}`)
