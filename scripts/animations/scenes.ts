/*
 * Builds two illustrated scenes as Lottie documents, each for a light or a dark background. SVG
 * snippets go to `embed`, which turns them into PNG assets, and image layers then call them up by
 * their place in that list; cables, coins, shield and check are drawn as vector shapes instead.
 * The swaying and pulsing comes from key lists that end on their first value, so the scenes can
 * repeat without a jump.
 */
import { CORAL, INDIGO, LAVENDER, LIME, NIGHT, VIOLET, WHITE } from '../artwork/colours'
import { glint, mark, pictogram } from '../artwork/svg'
import {
  animation,
  circle,
  curve,
  fill,
  group,
  image,
  type Json,
  type Keys,
  line,
  shapes,
  stroke,
  trim,
  type Vector,
} from './lottie'
import { embed } from './pictures'

/** Between two places and back, once in `frames`. */
const sway = (frames: number, from: Vector, to: Vector): Keys<Vector> => [
  [0, from],
  [frames / 2, to],
  [frames, from],
]

/**
 * The path is drawn in a box of 140 by 78 and stretched to the wanted size, each axis by itself:
 * 86 by 64 scales it by about 0.61 and 0.82.
 */
const cloud = (w: number, h: number, colour: string, opacity: number) =>
  `<path transform="scale(${w / 140} ${h / 78})" d="M30 76A28 28 0 0 1 28 22 40 40 0 0 1 100 16 30 30 0 0 1 112 76Z" fill="${colour}" fill-opacity="${opacity}"/>`

/**
 * The snippet does not define `url(#body)` itself, nor does the socket define `url(#deep)`. They
 * depend on SHADES, which `embed` puts in front of each body.
 */
const plug = `<rect x="0" y="42" width="86" height="58" rx="18" fill="url(#body)"/><rect x="80" y="52" width="52" height="12" rx="6" fill="${LAVENDER}"/><rect x="80" y="78" width="52" height="12" rx="6" fill="${LAVENDER}"/>`
const socket = `<rect x="56" y="36" width="93" height="78" rx="22" fill="url(#deep)"/><rect x="52" y="54" width="34" height="14" rx="7" fill="${NIGHT}"/><rect x="52" y="82" width="34" height="14" rx="7" fill="${NIGHT}"/>`
const globe = `<circle cx="178" cy="180" r="170" fill="url(#body)"/><g stroke="${WHITE}" stroke-opacity="0.4" stroke-width="7"><ellipse cx="178" cy="180" rx="72" ry="166"/><path d="M10 180H346M32 98H324M32 262H324"/></g><path d="M62 92A150 150 0 0 1 140 36" stroke="${WHITE}" stroke-opacity="0.7" stroke-width="12" stroke-linecap="round"/>`

/**
 * Plug and socket approach each other and part again, and a bolt flashes between them around frame
 * 90, when they are closest. Its opacity is 0 up to frame 62 and from 112 on, so the jump in its
 * scale at the loop is not seen.
 */
export async function internetDown(dark: boolean): Promise<Json> {
  const frames = 180
  const sky = dark ? LAVENDER : WHITE
  // The order is a contract: the first entry becomes image_0, the plug image_2, the globe
  // image_10. Inserting an entry anywhere but at the end shifts the ids that the layers below use.
  const assets = await embed([
    [91, 85, glint(45, 42, 40, dark ? LIME : VIOLET)],
    [86, 64, cloud(86, 64, LAVENDER, 0.6)],
    [142, 142, plug],
    [149, 150, socket],
    [81, 75, glint(40, 37, 35, LAVENDER)],
    [
      92,
      173,
      `<path d="M58 4 6 96H42L30 168 86 70H50Z" fill="url(#lime)" stroke="#9DBB3C" stroke-width="5" stroke-linejoin="round"/>`,
    ],
    [230, 103, cloud(230, 103, LAVENDER, dark ? 0.5 : 0.7)],
    [336, 196, cloud(336, 196, sky, dark ? 0.85 : 1)],
    [329, 79, `<ellipse cx="164" cy="39" rx="160" ry="30" fill="${VIOLET}" fill-opacity="0.25"/>`],
    [
      198,
      191,
      `<circle cx="99" cy="95" r="90" fill="${CORAL}"/><circle cx="99" cy="95" r="90" stroke="${WHITE}" stroke-width="9"/>${pictogram('wifi-off', 99, 95, 104, WHITE, 2.4)}`,
    ],
    [356, 360, globe],
  ])
  const cable = (vertices: Parameters<typeof curve>[0]) => group([curve(vertices), stroke(VIOLET, 16)])
  // Shared by plug, socket and cables, so that each cable end stays 20 inside its part (320
  // against 300). At 46 the prong tips get to 346 + 132 = 478 and the socket's openings to 718 -
  // 149 + 52 = 621, which leaves a gap for the bolt.
  const reach = 46
  // The cables come after plug and socket in the list, so their ends are covered. The globe rises
  // from 268 to 254 while its shadow narrows from 130 to 115 per cent; both use the same `frames`
  // and stay in step.
  return animation({
    name: '07',
    version: '4.8.0',
    generator: 'LottieFiles AE 3.4.5',
    width: 1064,
    height: 805,
    frames,
    assets,
    layers: [
      image('image_5', {
        anchor: [46, 86],
        position: [532, 628],
        scale: [
          [62, [20, 20]],
          [76, [78, 78]],
          [108, [62, 62]],
        ],
        opacity: [
          [62, 0],
          [72, 100],
          [96, 100],
          [112, 0],
        ],
      }),
      image('image_2', { anchor: [0, 71], position: sway(frames, [300, 640], [300 + reach, 640]) }),
      image('image_3', { anchor: [149, 75], position: sway(frames, [764, 640], [764 - reach, 640]) }),
      shapes(
        'Cable at the left',
        [
          cable([
            { point: [532, 752], after: [-420, 0] },
            { point: [320, 641], before: [-190, 0] },
          ]),
        ],
        { position: sway(frames, [0, 0], [reach, 0]) },
      ),
      shapes(
        'Cable at the right',
        [
          cable([
            { point: [744, 641], after: [190, 0] },
            { point: [532, 752], before: [420, 0] },
          ]),
        ],
        { position: sway(frames, [0, 0], [-reach, 0]) },
      ),
      image('image_9', {
        anchor: [99, 95],
        position: [672, 428],
        scale: [
          [0, [82, 82]],
          [45, [90, 90]],
          [90, [82, 82]],
          [135, [90, 90]],
          [180, [82, 82]],
        ],
      }),
      image('image_7', { anchor: [168, 98], position: sway(frames, [366, 396], [392, 396]) }),
      image('image_10', { anchor: [178, 180], position: sway(frames, [532, 268], [532, 254]) }),
      image('image_6', { anchor: [115, 51], position: sway(frames, [764, 168], [732, 168]) }),
      image('image_1', { anchor: [43, 32], position: sway(frames, [250, 190], [276, 190]) }),
      image('image_0', { anchor: [45, 42], position: [322, 92], scale: sway(frames, [100, 100], [60, 60]) }),
      image('image_4', { anchor: [40, 37], position: [846, 330], scale: sway(frames, [60, 60], [100, 100]) }),
      image('image_8', {
        anchor: [164, 39],
        position: [532, 752],
        scale: sway(frames, [130, 60], [115, 55]),
      }),
    ],
  })
}

export async function protectWallet(dark: boolean): Promise<Json> {
  const frames = 1801
  const beat = 300
  // A beat is one move to the peak and back, so the 13 keys lie 150 frames apart: rest at 0, peak
  // at 150, rest at 300 and so on. The count has to be odd for the last key, at 1800, to be at
  // rest again.
  const repeated = <T extends number | Vector>(rest: T, peak: T): Keys<T> =>
    Array.from({ length: 13 }, (_, i): readonly [number, T] => [(i * beat) / 2, i % 2 ? peak : rest])
  const assets = await embed([
    [
      566,
      350,
      `<rect width="566" height="350" rx="56" fill="url(#body)"/><path d="M0 96Q0 60 56 60H510Q566 60 566 116" stroke="${WHITE}" stroke-opacity="0.35" stroke-width="8"/><path d="M400 140H566V236H400A48 48 0 0 1 400 140Z" fill="${dark ? INDIGO : NIGHT}"/><circle cx="408" cy="188" r="22" fill="url(#lime)"/>${mark(170, 206, 180, WHITE, LIME)}`,
    ],
  ])
  // Drawn around (0, 0) with mirrored halves, so the layer's position is the shield's centre. The
  // check is drawn around the same origin and gets the same position keys, which keeps it on the
  // shield as both move.
  const shield = curve(
    [
      { point: [0, -150], after: [44, 30] },
      { point: [124, -112], before: [-46, -2] },
      { point: [124, 10], after: [0, 78] },
      { point: [0, 150], before: [70, -24], after: [-70, -24] },
      { point: [-124, 10], before: [0, 78] },
      { point: [-124, -112], after: [46, -2] },
    ],
    true,
  )
  return animation({
    name: 'Render',
    version: '4.8.0',
    generator: 'LottieFiles AE 3.4.5',
    width: 1440,
    height: 1440,
    frames,
    assets,
    layers: [
      shapes(
        'Check',
        [
          group([
            line([
              [-52, 0],
              [-14, 38],
              [56, -40],
            ]),
            trim(0, repeated(0, 100)),
            stroke(LIME, 30),
          ]),
        ],
        {
          position: repeated<Vector>([970, 900], [970, 880]),
        },
      ),
      shapes('Shield', [group([shield, fill(INDIGO), stroke(dark ? LAVENDER : WHITE, 16)])], {
        position: repeated<Vector>([970, 900], [970, 880]),
      }),
      image('image_0', { anchor: [283, 175], position: repeated<Vector>([700, 740], [700, 710]) }),
      shapes(
        'Coins',
        [0, 120, 240].map(angle => {
          // Puts the coin on the ring of radius 500 that Ground draws around (720, 740): 120
          // degrees gives about (-250, 433) from the centre. Turning the whole layer then carries
          // the coins along the ring, and linear keys keep the speed even across the loop.
          const turn = (angle * Math.PI) / 180
          return group([
            circle(500 * Math.cos(turn), 500 * Math.sin(turn), 42),
            fill(LIME),
            stroke(VIOLET, 10),
          ])
        }),
        {
          position: [720, 740],
          linear: true,
          rotation: [
            [0, 0],
            [frames, 360],
          ],
        },
      ),
      shapes('Ground', [
        group([circle(720, 740, 380), fill(VIOLET, 14)]),
        group([circle(720, 740, 500), stroke(VIOLET, 6, 40)]),
      ]),
    ],
  })
}
