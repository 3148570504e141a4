/*
 * Runs the benchmarks in turn and prints a line for each with the measured value, its budget and a
 * verdict. Those that need a browser share one build, which is closed after the last. A benchmark
 * that throws gets a FAILED line and sets the exit code to 1, and the rest still run.
 */
import { benchColdStart } from './coldStart'
import { benchHeavyUnlock } from './heavyUnlock'
import { benchHistoryScroll } from './history'
import { benchHomeDraw, benchHomeScroll } from './home'
import { closeWebApp } from './openWebApp'
import type { Row } from './Row'
import { benchStore } from './store'
import { benchUnlock } from './unlock'

/** One after the other: they would disturb each other. */
const benchmarks = [
  benchColdStart,
  benchUnlock,
  benchHeavyUnlock,
  benchStore,
  benchHomeDraw,
  benchHomeScroll,
  benchHistoryScroll,
]

const show = (value: number, { unit }: Row) =>
  unit ? `${value.toFixed(1)} ${unit}` : `${value.toFixed(2)} x`

const line = (name: string, measured: string, budget: string, verdict: string) =>
  console.log(name.padEnd(62), measured.padStart(10), budget.padStart(10), '', verdict)

async function main() {
  const wanted = process.argv.slice(2)
  console.log('Building and measuring takes a few minutes; other work on the machine spoils the result.\n')
  line('', 'measured', 'at most', '')
  for (const benchmark of benchmarks) {
    // Words are compared with the function's name in lower case, so they must be typed that way:
    // 'home' runs benchHomeDraw and benchHomeScroll. Without words everything runs.
    if (wanted.length > 0 && !wanted.some(word => benchmark.name.toLowerCase().includes(word))) continue
    try {
      const row = await benchmark()
      line(
        row.name,
        show(row.measured, row),
        show(row.budget, row),
        row.measured > row.budget ? 'TOO SLOW' : '',
      )
    } catch (cause) {
      line(benchmark.name, '-', '-', `FAILED: ${cause instanceof Error ? cause.message : cause}`)
      process.exitCode = 1
    }
  }
  await closeWebApp()
}

// Ends the process even if something still keeps it alive; called without an argument, exit keeps
// the code set in main.
main().finally(() => process.exit())
