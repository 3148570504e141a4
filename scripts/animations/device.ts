/*
 * Draws four short Lottie animations of a hardware wallet on one small canvas. Three of them lay
 * their own layers over the shared device drawing and time them around a press of its button; the
 * pairing scene draws a phone and a smaller wallet instead. Layers and groups are listed from
 * front to back, which is why the device comes last.
 */
import { COLORS } from '../../src/design/theme/palette'
import { INDIGO, LAVENDER, LIME, NIGHT, VIOLET, WHITE } from '../artwork/colours'
import {
  animation,
  circle,
  fill,
  group,
  type Json,
  type Keys,
  type Layer,
  line,
  rectangle,
  shapes,
  stroke,
  trim,
} from './lottie'
import { MARK, markLine } from './mark'

const CANVAS = { width: 360, height: 100 }
/**
 * Centre of the display, which is 104 by 42 and so reaches from x 104 to 208. Content is placed
 * relative to this point.
 */
const SCREEN = { x: 156, y: 50 }
/**
 * Centre of the button and of the rings in press. With its radius of 15 it starts at x 223, clear
 * of the display.
 */
const BUTTON = { x: 238, y: 50 }

/** A hardware wallet lying on its side: a display and one button. */
const device = (): Layer =>
  shapes('Device', [
    group([circle(BUTTON.x, BUTTON.y, 15), fill(VIOLET)]),
    group([rectangle(SCREEN.x, SCREEN.y, 104, 42, 8), fill(NIGHT)]),
    group([rectangle(180, 50, 178, 64, 20), fill(INDIGO), stroke(LAVENDER, 2)]),
    group([rectangle(82, 50, 24, 22, 4), fill(LAVENDER)]),
  ])

/** A finger's press on the button, as rings that fade. */
const press = (at: readonly number[]): Layer =>
  shapes(
    'Press',
    at.map(frame =>
      group(
        [
          circle(BUTTON.x, BUTTON.y, [
            [frame, 8],
            [frame + 22, 24],
          ]),
          stroke(LIME, 3),
        ],
        {
          opacity: [
            [Math.max(0, frame - 1), 0],
            [frame, 100],
            [frame + 22, 0],
          ],
        },
      ),
    ),
  )

/**
 * Rises from 0 to 100, which serves as an opacity and, in validate, also as the drawn percentage
 * of a line.
 */
const appear = (frame: number, length = 8): Keys<number> => [
  [frame, 0],
  [frame + length, 100],
]

export function enterPinCode(): Json {
  // Centred around the display: x is 126, 146, 166 and 186, and the digits start to show at frames
  // 18, 42, 66 and 90. Each press comes 8 frames earlier, and its ring of 22 frames is gone before
  // the next: the first runs from 10 to 32, the second starts at 34.
  const digits = [0, 1, 2, 3].map(i => ({ x: SCREEN.x + (i - 1.5) * 20, at: 18 + i * 24 }))
  return animation({
    name: 'Enter the PIN on the device',
    ...CANVAS,
    frames: 130,
    layers: [
      press(digits.map(digit => digit.at - 8)),
      ...digits.map(({ x, at }, i) =>
        shapes(`Digit ${i + 1}`, [group([circle(x, SCREEN.y, 5.5), fill(LIME)])], { opacity: appear(at) }),
      ),
      shapes(
        'Places',
        digits.map(({ x }) => group([circle(x, SCREEN.y, 5.5), stroke(LAVENDER, 2)])),
      ),
      device(),
    ],
  })
}

/**
 * The press at frame 34 leads, the arrows fade from 40 to 52, and from 46 to 72 the app's mark
 * grows while its tile spreads and vanishes.
 */
export function openApp(): Json {
  // The tile's final scale is fitted to the display: 34 wide at 306 percent is about 104, and 28
  // high at 150 percent is 42. A change to the display's size needs new values here.
  return animation({
    name: 'Open the app on the device',
    ...CANVAS,
    frames: 120,
    layers: [
      press([34]),
      shapes(
        'App',
        [
          group([markLine(), stroke(WHITE, MARK.stroke)]),
          group([circle(MARK.coin.x, MARK.coin.y, MARK.coin.radius), fill(LIME)]),
        ],
        {
          position: [SCREEN.x, SCREEN.y],
          anchor: [MARK.width / 2, MARK.height / 2],
          scale: [
            [0, [1.6, 1.6]],
            [46, [1.6, 1.6]],
            [72, [3.4, 3.4]],
          ],
        },
      ),
      shapes('Tile', [group([rectangle(0, 0, 34, 28, 6), fill(INDIGO)])], {
        position: [SCREEN.x, SCREEN.y],
        scale: [
          [46, [100, 100]],
          [72, [306, 150]],
        ],
        opacity: [
          [46, 100],
          [72, 0],
        ],
      }),
      shapes(
        'Arrows',
        [
          group([
            line([
              [SCREEN.x - 38, 44],
              [SCREEN.x - 44, 50],
              [SCREEN.x - 38, 56],
            ]),
            stroke(LAVENDER, 2.5),
          ]),
          group([
            line([
              [SCREEN.x + 38, 44],
              [SCREEN.x + 44, 50],
              [SCREEN.x + 38, 56],
            ]),
            stroke(LAVENDER, 2.5),
          ]),
        ],
        {
          opacity: [
            [40, 100],
            [52, 0],
          ],
        },
      ),
      device(),
    ],
  })
}

/**
 * The steps follow one another: press at 44, request fading from 50 to 62, check drawn from 64 to
 * 82. The check's stroke is transparent until 63, so nothing of it shows over the request.
 */
export function validate(): Json {
  return animation({
    name: 'Approve on the device',
    ...CANVAS,
    frames: 130,
    layers: [
      press([44]),
      shapes('Check', [
        group([
          line([
            [SCREEN.x - 11, 51],
            [SCREEN.x - 3, 59],
            [SCREEN.x + 12, 42],
          ]),
          trim(0, appear(64, 18)),
          stroke(LIME, 5, appear(63, 1)),
        ]),
      ]),
      shapes(
        'Request',
        [34, 46, 22].map((width, i) =>
          group([rectangle(SCREEN.x - 36 + width / 2, 39 + i * 11, width, 4, 2), fill(i ? LAVENDER : WHITE)]),
        ),
        {
          opacity: [
            [50, 100],
            [62, 0],
          ],
        },
      ),
      device(),
    ],
  })
}

/**
 * The signal dots lie between the phone's edge at x 120 and the wallet's at 223, at 136 to 204.
 */
export function blePairing(): Json {
  const dots = [0, 1, 2, 3, 4]
  return animation({
    name: 'Phone and device look for each other',
    ...CANVAS,
    frames: 120,
    layers: [
      ...dots.map(i => {
        // Starts are 6, 20, 34, 48 and 62. A dot peaks 16 frames after its start, just after the
        // next has begun, so the pulse seems to travel from phone to wallet. The last one is back
        // at rest at frame 94 of 120, which lets the loop close smoothly.
        const start = 6 + i * 14
        // Drawn around the origin and moved by position, so that the dot swells about its own
        // centre.
        return shapes(`Signal ${i + 1}`, [group([circle(0, 0, 4), fill(COLORS.MEDIUM_BLUE)])], {
          position: [136 + i * 17, 50],
          scale: [
            [start, [70, 70]],
            [start + 16, [130, 130]],
            [start + 32, [70, 70]],
          ],
          opacity: [
            [start, 30],
            [start + 16, 100],
            [start + 32, 30],
          ],
        })
      }),
      shapes('Phone', [
        group([rectangle(96, 20, 14, 3, 1.5), fill(LAVENDER)]),
        group([
          line([
            [90, 45],
            [102, 57],
            [96, 63],
            [96, 39],
            [102, 45],
            [90, 57],
          ]),
          stroke(INDIGO, 2.6),
        ]),
        group([rectangle(96, 50, 40, 72, 6), fill(WHITE)]),
        group([rectangle(96, 50, 48, 80, 10), fill(VIOLET)]),
      ]),
      shapes('Hardware wallet', [
        group([circle(288, 50, 7), fill(VIOLET)]),
        group([
          line([
            [243, 45],
            [255, 57],
            [249, 63],
            [249, 39],
            [255, 45],
            [243, 57],
          ]),
          stroke(LIME, 2.6),
        ]),
        group([rectangle(249, 50, 40, 30, 6), fill(NIGHT)]),
        group([rectangle(264, 50, 82, 46, 14), fill(INDIGO), stroke(LAVENDER, 2)]),
      ]),
    ],
  })
}
