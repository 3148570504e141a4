import type { Page } from 'playwright-core'

/**
 * Starts to note the longest time for which the page answers nothing. A timer overstates it by the four milliseconds
 * that browsers put between two ticks; messages without a pause would fill the memory, and measure its clearing.
 */
export const watchBlockedTime = (page: Page) =>
  page.evaluate(() => {
    const state = Object.assign(window, { longestStretch: 0 })
    let last = performance.now()
    const tick = () => {
      const now = performance.now()
      state.longestStretch = Math.max(state.longestStretch, now - last)
      last = now
      setTimeout(tick, 0)
    }
    tick()
  })

export const readBlockedTime = async (page: Page): Promise<number> =>
  Number(await page.evaluate(() => Reflect.get(window, 'longestStretch')))
