/*
 * Turns icon shapes drawn as strokes on a 24 unit grid into one filled outline for a font glyph.
 * CanvasKit is loaded once, and the function returned then serves any number of icons. Each shape
 * becomes a path, is scaled to font units, widened to its stroke and merged into the outline,
 * whose holes are wound at the end.
 */
import CanvasKitInit, { type CanvasKit, type Path } from 'canvaskit-wasm'
import type { Shape } from './glyphSources'
import { withWoundHoles } from './winding'

const GRID = 24
const STROKE_WIDTH = 2

function toPath(kit: CanvasKit, [tag, attributes]: Shape): Path {
  // A missing attribute counts as 0 unless the caller names another fallback, as the corner radius
  // of a rect does.
  const n = (name: string, fallback = 0) => Number(attributes[name] ?? fallback)
  const path = new kit.Path()
  switch (tag) {
    case 'path': {
      const parsed = kit.Path.MakeFromSVGString(attributes.d ?? '')
      if (!parsed) throw new Error(`Unreadable path: ${attributes.d}`)
      return parsed
    }
    case 'circle':
      return path.addCircle(n('cx'), n('cy'), n('r'))
    case 'ellipse':
      return path.addOval(
        kit.LTRBRect(n('cx') - n('rx'), n('cy') - n('ry'), n('cx') + n('rx'), n('cy') + n('ry')),
      )
    case 'line':
      return path.moveTo(n('x1'), n('y1')).lineTo(n('x2'), n('y2'))
    case 'rect': {
      const radius = n('rx', n('ry'))
      return path.addRRect(kit.RRectXY(kit.XYWHRect(n('x'), n('y'), n('width'), n('height')), radius, radius))
    }
    case 'polyline':
    case 'polygon':
      return path.addPoly(
        (attributes.points ?? '')
          .trim()
          .split(/[\s,]+/)
          .map(Number),
        tag === 'polygon',
      )
    default:
      throw new Error(`Unknown shape: ${tag}`)
  }
}

export async function createOutliner() {
  const kit = await CanvasKitInit()
  /** One outline without overlaps, scaled to `unitsPerEm` with the y axis up and `descent` below the baseline. */
  return (shapes: readonly Shape[], unitsPerEm: number, descent: number): string => {
    // Merging is only reliable at font scale: on the 24 unit grid small dots get lost.
    const scale = unitsPerEm / GRID
    // Rows of a 3×3 matrix that flips y. With 960 units per em and a descent of 160 the scale is
    // 40: y = 0 lands at 800 and y = 24 at -160.
    const toFont = [scale, 0, 0, 0, -scale, unitsPerEm - descent, 0, 0, 1]
    const outline = new kit.Path()
    for (const shape of shapes) {
      const centreLine = toPath(kit, shape).transform(toFont)
      // Stroking changes the path in place, so it works on a copy: a solid shape still needs its
      // centre line to fill the inside.
      const stroke = centreLine
        .copy()
        .stroke({ width: STROKE_WIDTH * scale, cap: kit.StrokeCap.Round, join: kit.StrokeJoin.Round })
      if (!stroke) throw new Error(`Cannot stroke: ${JSON.stringify(shape)}`)
      if (!outline.op(stroke, kit.PathOp.Union)) throw new Error(`Cannot merge: ${JSON.stringify(shape)}`)
      if (shape[2] === 'solid') outline.op(centreLine, kit.PathOp.Union)
    }
    return withWoundHoles(kit, outline)
  }
}
