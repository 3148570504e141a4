import { serveFolder } from '../e2e/staticServer'
import { exportWeb } from './exportWeb'
import { median } from './median'
import { openWebApp } from './openWebApp'
import type { Row } from './Row'

const RUNS = 25

/** From the opened address until a finger would reach the element, in ms. */
async function timeStart(address: string, testID: string): Promise<number> {
  const page = await (await openWebApp()).newPage()
  // The opening animation has a fixed length; with reduced motion the app starts without it.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.addInitScript(id => {
    const look = () => {
      const element = document.querySelector(`[data-testid="${id}"]`)
      const box = element?.getBoundingClientRect()
      const reached = box && document.elementFromPoint(box.x + box.width / 2, box.y + box.height / 2)
      if (reached && element?.contains(reached)) Object.assign(window, { usableAt: performance.now() })
      else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  }, testID)
  await page.goto(address)
  const usableAt = await page.waitForFunction(() => Reflect.get(window, 'usableAt'))
  const time = Number(await usableAt.jsonValue())
  await page.context().close()
  return time
}

/** The first screen of a new user, as a multiple of an empty one inside the libraries that the app needs. */
export async function benchColdStart(): Promise<Row> {
  const { localnetUrl } = await openWebApp()
  const app = await serveFolder(exportWeb('.', 'bench-start', { EXPO_PUBLIC_LOCALNET_URL: localnetUrl }))
  const blank = await serveFolder(exportWeb('bench/blank', 'bench-blank'))
  const ratios: number[] = []
  for (let run = 0; run < RUNS; run++) {
    const blankTime = await timeStart(blank.url, 'blank')
    ratios.push((await timeStart(app.url, 'create-wallet')) / blankTime)
  }
  await Promise.all([app.stop(), blank.stop()])
  return {
    name: 'Cold start / a blank screen inside the same libraries',
    measured: median(ratios),
    budget: 1.4,
  }
}
