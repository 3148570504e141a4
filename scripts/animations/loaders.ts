/*
 * Builds two looping loading animations as Lottie documents out of the shape and layer helpers.
 * One staggers three dots along a row; the other runs the mark's line over a faint copy of itself
 * while a coin bounces. Both end in the state they began in, so a repeat shows no jump.
 */
import { VIOLET } from '../artwork/colours'
import { animation, circle, fill, group, type Json, shapes, stroke, trim } from './lottie'
import { MARK, markLine } from './mark'

const DOTS = [10, 30, 50]
const FRAMES = 60

/** Three dots that rise one after the other. The colours are readable on buttons and on cards alike. */
export const dotsLoader = (name: string, colour: string): Json =>
  animation({
    name,
    width: 60,
    height: 20,
    frames: FRAMES,
    layers: DOTS.map((x, i) => {
      // The dots start at frames 0, 9 and 18, and the last one is back down at 18 + 28 = 46,
      // inside the 60 frames. A much longer stagger would cut its fall short at the loop.
      const start = i * 9
      return shapes(`Dot ${i + 1}`, [group([circle(0, 0, 4), fill(colour)])], {
        position: [
          [start, [x, 12]],
          [start + 14, [x, 6]],
          [start + 28, [x, 12]],
        ],
        opacity: [
          [start, 60],
          [start + 14, 100],
          [start + 28, 60],
        ],
      })
    }),
  })

/** The mark fills with colour from foot to tip while its coin bounces in the pocket. */
export function markLoader(): Json {
  // In per cent. The coin has a layer of its own, so its offset from the mark's centre is scaled
  // by hand: 150 + (944.25 - 659.5) * 0.08 = 172.78.
  const size = 8
  const { coin, stroke: width } = MARK
  return animation({
    name: 'App loader',
    width: 300,
    height: 100,
    frames: 120,
    layers: [
      shapes('Coin', [group([circle(0, 0, coin.radius), fill(VIOLET)])], {
        position: [0, 30, 60, 90, 120].map((frame, i): [number, number[]] => [
          frame,
          [
            150 + (coin.x - MARK.width / 2) * (size / 100),
            (i % 2 ? 34 : 50) + (coin.y - MARK.height / 2) * (size / 100),
          ],
        ]),
        scale: [size, size],
      }),
      shapes(
        'Run',
        [
          group([
            markLine(),
            trim(
              [
                [30, 0],
                [120, 100],
              ],
              [
                [0, 0],
                [90, 100],
              ],
            ),
            stroke(VIOLET, width),
          ]),
        ],
        { position: [150, 50], anchor: [MARK.width / 2, MARK.height / 2], scale: [size, size] },
      ),
      shapes('Track', [group([markLine(), stroke(VIOLET, width, 25)])], {
        position: [150, 50],
        anchor: [MARK.width / 2, MARK.height / 2],
        scale: [size, size],
      }),
    ],
  })
}
