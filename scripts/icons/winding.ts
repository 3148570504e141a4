import type { CanvasKit, Path } from 'canvaskit-wasm'

type Point = readonly [x: number, y: number]
/** A closed contour: its start and, for each segment, the control points and the end. */
interface Contour {
  start: Point
  segments: Point[][]
}

function readContours(kit: CanvasKit, path: Path): Contour[] {
  const contours: Contour[] = []
  // Writing the path out turns its conic arcs into quadratic curves, which fonts know.
  const cmds = kit.Path.MakeFromSVGString(path.toSVGString())!.toCmds()
  const valuesOf = new Map([
    [kit.MOVE_VERB, 2],
    [kit.LINE_VERB, 2],
    [kit.QUAD_VERB, 4],
    [kit.CUBIC_VERB, 6],
    [kit.CLOSE_VERB, 0],
  ])
  for (let i = 0; i < cmds.length; ) {
    const verb = cmds[i]!
    const count = valuesOf.get(verb)
    if (count === undefined) throw new Error(`Unexpected path command ${verb}`)
    const points: Point[] = []
    for (let j = i + 1; j < i + 1 + count; j += 2) points.push([cmds[j]!, cmds[j + 1]!])
    if (verb === kit.MOVE_VERB) contours.push({ start: points[0]!, segments: [] })
    else if (count > 0) contours.at(-1)!.segments.push(points)
    i += 1 + count
  }
  return contours
}

const pointsOf = ({ start, segments }: Contour) => [start, ...segments.flat()]

function signedArea(contour: Contour): number {
  const points = pointsOf(contour)
  return points.reduce((sum, [x, y], i) => {
    const [nextX, nextY] = points[(i + 1) % points.length]!
    return sum + x * nextY - nextX * y
  }, 0)
}

function reversed(contour: Contour): Contour {
  const backwards = pointsOf(contour).reverse()
  const [start] = backwards.splice(0, 1)
  return {
    start: start!,
    segments: contour.segments.toReversed().map(segment => backwards.splice(0, segment.length)),
  }
}

const toSvg = ({ start, segments }: Contour) =>
  `M${start.join(' ')}${segments.map(s => 'LQC'[s.length - 1] + s.flat().join(' ')).join('')}Z`

/**
 * Fonts fill by the winding rule, so holes have to run against their surroundings. Expects contours that do
 * not cross.
 */
export function withWoundHoles(kit: CanvasKit, path: Path): string {
  const contours = readContours(kit, path).map(contour => ({
    contour,
    area: kit.Path.MakeFromSVGString(toSvg(contour))!,
  }))
  return contours
    .map(({ contour }) => {
      const ends = contour.segments.map(s => s.at(-1)!)
      // Contours may touch in a point: the majority of the corners decides.
      const depth = contours.filter(
        other =>
          other.contour !== contour &&
          ends.filter(([x, y]) => other.area.contains(x, y)).length * 2 > ends.length,
      ).length
      return toSvg(signedArea(contour) > 0 === (depth % 2 === 0) ? contour : reversed(contour))
    })
    .join('')
}
