/*
 * Each drawing in `HOSTILE_DRAWINGS` goes through `redrawSvg`, and what comes out is drawn in a
 * real Chromium and timed. The time is divided by that of a plain drawing, taken right after it in
 * the same page, so that the limit is a ratio and does not depend on how fast the machine is.
 */
import { chromium, type Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { redrawSvg } from '@/utils/svg/redrawSvg'
import { HOSTILE_DRAWINGS } from '../localnet/services/hostileDrawings'
import { findChromium } from '../scripts/chromium.mjs'

const browser = chromium.launch({ executablePath: findChromium() })
let page: Page

beforeAll(async () => {
  page = await (await browser).newPage()
})
afterAll(async () => (await browser).close())

/** Milliseconds that the browser takes to draw it at the size of a phone. */
const draw = (text: string): Promise<number> =>
  page.evaluate(async svg => {
    const start = performance.now()
    const picture = new Image()
    picture.src = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }))
    await picture.decode()
    const canvas = new OffscreenCanvas(400, 400).getContext('2d', { willReadFrequently: true })
    canvas?.drawImage(picture, 0, 0, 400, 400)
    // Reading a pixel back forces the drawing to be finished before the clock is read again.
    canvas?.getImageData(0, 0, 1, 1)
    return performance.now() - start
  }, text)

const PLAIN = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">${'<circle cx="50" cy="50" r="60" fill-opacity=".5"/>'.repeat(10_000)}</svg>`

test.each(Object.entries(HOSTILE_DRAWINGS))('is not drawn for long: %s', async (_, text) => {
  const drawn = await redrawSvg(new TextEncoder().encode(text)).catch(() => undefined)
  // A drawing that `redrawSvg` refuses passes, as there is nothing left to draw.
  if (!drawn) return
  // About half a second, or as long as a busy machine needs for the same work.
  const ratios: number[] = []
  // One ratio below 2 is enough: after 2.4 and 1.7 the loop ends, and the smallest, 1.7, passes.
  while (ratios.length < 5 && !ratios.some(ratio => ratio < 2))
    ratios.push((await draw(drawn)) / (await draw(PLAIN)))
  expect(Math.min(...ratios)).toBeLessThan(2)
})
