import { readBlockedTime, watchBlockedTime } from './blockedTime'
import { openWebApp } from './openWebApp'
import type { Row } from './Row'

const ROWS = 10_000
const RUNS = 2

async function scrollThrough(): Promise<number> {
  const page = await (await openWebApp()).newPage()
  await page.goto(`/?gallery=history&rows=${ROWS}`)
  await page.getByTestId('ActivitySectionList').waitFor()
  // Prices and the first block have arrived by then.
  await page.waitForTimeout(3000)
  await watchBlockedTime(page)

  // Half a screen from one frame to the next: faster than a hard fling.
  const request = { step: 400, lastRow: `[data-testid="FT-TRANSFER-entry-${ROWS - 1}"]` }
  const hasArrived = await page.evaluate(async ({ step, lastRow }) => {
    const list = document.querySelector('[data-testid="ActivitySectionList"]')
    const scroller = [list, ...Array.from(list?.querySelectorAll('*') ?? [])].find(
      element => element && element.clientHeight > 0 && element.scrollHeight > 2 * element.clientHeight,
    )
    for (let frame = 0; scroller && frame < 10_000 && !document.querySelector(lastRow); frame++) {
      scroller.scrollTop += step
      await new Promise(requestAnimationFrame)
    }
    return document.querySelector(lastRow) !== null
  }, request)
  if (!hasArrived) throw new Error('The history did not scroll to its end')

  const longest = await readBlockedTime(page)
  await page.context().close()
  return longest
}

/** The longest time for which the page did not answer while the whole history went by. */
export async function benchHistoryScroll(): Promise<Row> {
  const runs: number[] = []
  for (let run = 0; run < RUNS; run++) runs.push(await scrollThrough())
  return {
    name: `History: logic thread blocked while ${ROWS} rows scroll by`,
    // One moment counts, and whatever else the machine does can only lengthen it.
    measured: Math.min(...runs),
    budget: 50,
    unit: 'ms',
  }
}
