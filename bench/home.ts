import type { Page } from 'playwright-core'
import { readBlockedTime, watchBlockedTime } from './blockedTime'
import { median } from './median'
import { openWebApp } from './openWebApp'
import type { Row } from './Row'

const FULL = '/?gallery=home&accounts=100&tokens=200'
const SMALL = '/?gallery=home'
const RUNS = 7

async function openHome(address: string): Promise<{ page: Page; drawnAfter: number }> {
  const page = await (await openWebApp()).newPage()
  await page.goto(address)
  await page.getByTestId('QSK_balance').waitFor()
  return { page, drawnAfter: await page.evaluate(() => performance.now()) }
}

/** The time until the balances show with 100 accounts and 200 tokens, as a multiple of that with hardly any. */
export async function benchHomeDraw(): Promise<Row> {
  const times: Record<string, number[]> = { [FULL]: [], [SMALL]: [] }
  for (let run = 0; run < RUNS; run++) {
    for (const address of [SMALL, FULL]) {
      const { page, drawnAfter } = await openHome(address)
      times[address].push(drawnAfter)
      await page.context().close()
    }
  }
  return {
    name: 'Home with 100 accounts and 200 tokens / with two accounts',
    measured: median(times[FULL]) / median(times[SMALL]),
    budget: 1.3,
  }
}

/** The longest time for which the page does not answer while 200 tokens go by. */
async function longestStretch(): Promise<number> {
  const { page } = await openHome(FULL)
  // Prices and balances of the start have arrived by then.
  await page.waitForTimeout(3000)
  await watchBlockedTime(page)
  await page.mouse.move(180, 500)
  const lastToken = page.getByTestId('TOK200')
  for (let step = 0; step < 300 && (await lastToken.count()) === 0; step++) {
    await page.mouse.wheel(0, 120)
    await page.waitForTimeout(16)
  }
  if ((await lastToken.count()) === 0) throw new Error('The list did not scroll to its end')
  const longest = await readBlockedTime(page)
  await page.context().close()
  return longest
}

export async function benchHomeScroll(): Promise<Row> {
  const runs: number[] = []
  for (let run = 0; run < RUNS; run++) runs.push(await longestStretch())
  return {
    name: 'Home: logic thread blocked while 200 tokens scroll by',
    measured: median(runs),
    budget: 50,
    unit: 'ms',
  }
}
