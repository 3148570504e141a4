/*
 * Runs the static checks and the test suites one after another and adds their results to one
 * total. A failure doesn't end the run: it is counted, and the exit code tells at the end whether
 * there was any. Suites report through a JSON file in the results folder, which therefore has to
 * exist, and be empty, before the first one starts.
 */
import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { ensureChromium } from './chromium.mjs'
import { bin, installPackages, root } from './prepare.mjs'

const results = path.join(root, 'test-results')
const total = { passed: 0, failed: 0 }

const run = (command, args) =>
  new Promise(resolve => {
    const child = spawn(command, args, { cwd: root, stdio: ['ignore', 'inherit', 'inherit'] })
    // A tool that can't be started counts as failed with code 1, as does one killed by a signal,
    // whose code is null. The promise never rejects.
    child.on('error', () => resolve(1))
    child.on('close', code => resolve(code ?? 1))
  })

/** A tool without tests of its own counts as one. */
async function check(title, tool, args) {
  console.log(`\n── ${title}`)
  const passed = (await run(bin(tool), args)) === 0
  total[passed ? 'passed' : 'failed']++
  if (!passed) console.log(`${title}: failed`)
}

async function suite(title, config) {
  console.log(`\n── ${title}`)
  // The title names the report: `unit tests` becomes `unit-tests.json`.
  const file = path.join(results, `${title.replace(/ /g, '-')}.json`)
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`]
  const code = await run(bin('vitest'), ['run', '--config', config, ...reporters])
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(file, 'utf8'))
    total.passed += numPassedTests
    // A suite can fail without a failed test: a file that doesn't load, an error between tests.
    total.failed += numFailedTests || (code === 0 ? 0 : 1)
  } catch {
    total.failed++
  }
}

await installPackages()
// Reports of an earlier run must go: a suite that crashes before writing its own would otherwise
// be counted with the old numbers.
rmSync(results, { recursive: true, force: true })
mkdirSync(results, { recursive: true })

await check('types', 'tsc', ['--noEmit', '-p', '.'])
await check('lint', 'biome', ['check', '--error-on-warnings', '.'])
await check('layers', 'depcruise', ['src', 'localnet', '--config', '.dependency-cruiser.cjs'])
await suite('unit tests', 'vitest.config.ts')
// Without a browser the suite can't run, and that counts as one failure instead of passing
// unnoticed.
if (ensureChromium()) await suite('browser tests', 'e2e/vitest.config.ts')
else total.failed++

writeFileSync(path.join(results, 'total.json'), JSON.stringify(total))
console.log(`\n${total.passed} passed, ${total.failed} failed`)
process.exit(total.failed > 0 ? 1 : 0)
