import { availableParallelism } from 'node:os'
import path from 'node:path'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  resolve: { alias: { '@': path.resolve(__dirname, '../src') } },
  test: {
    root: __dirname,
    include: ['**/*.e2e.ts'],
    globalSetup: ['./globalSetup.ts'],
    // Each file has a process, a browser and a local network of its own.
    // Pages wait more than they work, but one can need two cores for a while.
    pool: 'forks',
    minWorkers: 1,
    maxWorkers: Number(process.env.E2E_WORKERS) || Math.max(1, Math.floor(availableParallelism() * 0.75)),
    testTimeout: 300_000,
    hookTimeout: 300_000,
    // As long as a page is waited for: a busy machine is slow, not wrong.
    expect: { poll: { timeout: 30_000 } },
  },
})
