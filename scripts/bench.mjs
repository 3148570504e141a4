import { spawnSync } from 'node:child_process'
import { ensureChromium } from './chromium.mjs'
import { bin, installPackages, root } from './prepare.mjs'

await installPackages()
if (!ensureChromium()) process.exit(1)

// Words after the command choose benchmarks by name: `npm run bench -- start unlock`.
const args = ['--config', 'vitest.config.ts', 'bench/main.ts', ...process.argv.slice(2)]
const { status } = spawnSync(bin('vite-node'), args, { cwd: root, stdio: 'inherit' })
process.exit(status ?? 1)
