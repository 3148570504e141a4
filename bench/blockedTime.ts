import type { Page } from 'playwright-core'

/** Starts to note the longest time for which the page answers nothing. */
export const watchBlockedTime = (page: Page) =>
  page.evaluate(() => {
    const channel = new MessageChannel()
    const state = Object.assign(window, { longestStretch: 0 })
    let last = performance.now()
    channel.port1.onmessage = () => {
      const now = performance.now()
      state.longestStretch = Math.max(state.longestStretch, now - last)
      last = now
      channel.port2.postMessage(undefined)
    }
    channel.port2.postMessage(undefined)
  })

export const readBlockedTime = async (page: Page): Promise<number> =>
  Number(await page.evaluate(() => Reflect.get(window, 'longestStretch')))
