/*
 * Builds the animation of a locked phone as one Lottie document of 300 frames, in a dark or a
 * light variant. Three SVG drawings are embedded as pictures, and the remaining shapes are drawn
 * as vectors around them. The theme changes only the glints, the phone's screen and the ground.
 */
import { CORAL, INDIGO, LAVENDER, LIME, VIOLET, WHITE } from '../artwork/colours'
import { glint, pictogram } from '../artwork/svg'
import {
  animation,
  circle,
  curve,
  fill,
  group,
  image,
  type Json,
  type Keys,
  rectangle,
  shapes,
  stroke,
} from './lottie'
import { embed } from './pictures'

/** A shake of the head, twice in the run. */
const refuse: Keys<number> = [30, 180].flatMap((start): [number, number][] => [
  [start, 0],
  [start + 8, -9],
  [start + 18, 9],
  [start + 28, -6],
  [start + 38, 4],
  [start + 46, 0],
])

/** A locked phone whose fingerprint reader gives no answer. */
export async function blockedApp(dark: boolean): Promise<Json> {
  // The order matters: the layers below refer to these as image_0, image_1 and image_2, with
  // anchors at about half of each size.
  const assets = await embed([
    [172, 157, glint(86, 78, 74, dark ? LIME : VIOLET)],
    [
      256,
      256,
      `<circle cx="128" cy="128" r="120" fill="${CORAL}"/><circle cx="128" cy="128" r="120" stroke="${WHITE}" stroke-width="14"/>${pictogram('fingerprint', 128, 128, 148, WHITE, 1.8)}`,
    ],
    [
      487,
      335,
      `<rect width="487" height="335" rx="76" fill="url(#deep)"/><path d="M60 58Q84 34 124 34H240" stroke="${WHITE}" stroke-opacity="0.3" stroke-width="14" stroke-linecap="round"/><circle cx="243" cy="146" r="40" fill="url(#lime)"/><rect x="226" y="150" width="34" height="96" rx="17" fill="${LIME}"/>`,
    ],
  ])
  // An arch with a radius of 130. Handles of 72, about 0.55 of the radius, make each upper corner
  // close to a quarter circle. The legs end at y 660 on the canvas, behind the lock's body, which
  // starts at 623.
  const shackle = curve([
    { point: [-130, 60] },
    { point: [-130, -60], after: [0, -72] },
    { point: [0, -190], before: [-72, 0], after: [72, 0] },
    { point: [130, -60], before: [0, -72] },
    { point: [130, 60] },
  ])
  // Layers run from front to back, so the ground comes last and the badge covers the lock.
  return animation({
    name: 'Blocked app',
    width: 1440,
    height: 1440,
    frames: 300,
    assets,
    layers: [
      image('image_1', { anchor: [128, 128], position: [1010, 1010], rotation: refuse }),
      image('image_2', { anchor: [243, 167], position: [720, 790] }),
      shapes('Shackle', [group([shackle, stroke(INDIGO, 62)])], { position: [720, 600] }),
      shapes('Phone', [
        group([rectangle(720, 252, 150, 26, 13), fill(LAVENDER)]),
        group([rectangle(720, 1130, 240, 26, 13), fill(VIOLET, 35)]),
        group([rectangle(720, 720, 620, 1060, 76), fill(dark ? '#DDD6F8' : WHITE)]),
        group([rectangle(720, 720, 684, 1124, 108), fill(VIOLET)]),
      ]),
      ...[
        { x: 250, y: 380, peak: 100, rest: 50 },
        { x: 1210, y: 520, peak: 50, rest: 90 },
      ].map(({ x, y, peak, rest }) =>
        image('image_0', {
          anchor: [86, 78],
          position: [x, y],
          scale: [0, 75, 150, 225, 300].map((frame, i): [number, number[]] => {
            // Even keyframes rest and odd ones peak: the first glint runs 50, 100, 50, 100, 50.
            // Ending where it began, it loops without a jump.
            const size = i % 2 ? peak : rest
            return [frame, [size, size]]
          }),
        }),
      ),
      shapes('Ground', [group([circle(720, 720, 640), fill(dark ? VIOLET : LAVENDER, dark ? 18 : 26)])]),
    ],
  })
}
