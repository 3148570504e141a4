/** A place in a list, told by its row: what lies above may still grow. */
export interface Place {
  row: number
  /** Points below the row's upper edge. */
  within: number
  /** The row's height then: in another one, its lines have been broken anew. */
  height?: number
}

/** What is known of a list's rows. Those that have never been drawn are only estimated. */
export interface Rows {
  count: number
  at: (row: number) => { y: number; height: number; isDrawn: boolean } | undefined
}

/** Edges in the same measure as the rows. */
export interface View {
  top: number
  bottom: number
}

/** Layouts are rounded. */
const SLACK = 2
/** What was read last is shown again, so that nothing is cut in two; of a high row only its end. */
const MOST_REPEATED = 1 / 3

export const START: Place = { row: 0, within: 0 }

const isAfter = (one: Place, other: Place, slack = 0): boolean =>
  one.row === other.row ? one.within > other.within + slack : one.row > other.row

/** The row that holds this height, or the place behind the last one. */
export function placeAt({ count, at }: Rows, y: number): Place {
  let first = 0
  let last = count
  while (first < last) {
    const middle = Math.floor((first + last) / 2)
    const layout = at(middle)
    if (layout && layout.y + layout.height <= y + SLACK) first = middle + 1
    else last = middle
  }
  const layout = at(first)
  const within = layout ? y - layout.y : 0
  return within > 0 ? { row: first, within, height: layout?.height } : { row: first, within: 0 }
}

/** The same points of a row may hold more of its text after a turn of the phone: it is read again from its start. */
function afterReflow(mark: Place, { at }: Rows): Place {
  const height = at(mark.row)?.height
  if (mark.height === undefined || height === undefined || Math.abs(height - mark.height) <= SLACK)
    return mark
  return { row: mark.row, within: 0 }
}

/** Where the place is now; nothing behind the last row. */
export function heightOf({ at }: Rows, { row, within }: Place): number | undefined {
  const layout = at(row)
  return layout && layout.y + Math.min(within, layout.height)
}

/**
 * How far the list has been read from its start without a gap, now that `view` is on view. `from` is where the view
 * began before: a finger takes everything past the eye that lies between.
 */
export function readOn(before: Place, rows: Rows, view: View, from: Place): Place {
  const mark = afterReflow(before, rows)
  const top = placeAt(rows, view.top)
  const start = isAfter(from, top) ? top : from
  if (isAfter(start, mark, SLACK)) return mark
  let end = placeAt(rows, view.bottom)
  // What is still blank has not been read, however fast the finger was.
  for (let row = top.row; row < Math.min(end.row + 1, rows.count); row++) {
    if (rows.at(row)?.isDrawn) continue
    end = row === top.row ? top : { row, within: 0 }
    break
  }
  return isAfter(end, mark) ? end : mark
}

/** How far a press may move down: what can be read at once, less the last row. */
export function stepOf(rows: Rows, { top, bottom }: View): number {
  const height = bottom - top
  const { row, within } = placeAt(rows, bottom)
  const lastRow = rows.at(within > 0 ? row : row - 1)
  const repeated = lastRow && row < rows.count ? bottom - lastRow.y : height
  return height - Math.min(repeated, height * MOST_REPEATED)
}

/** The mark, no further than to the first row that says something else now. */
export function keepRead<Row>(mark: Place, before: readonly Row[], now: readonly Row[]): Place {
  if (before === now) return mark
  const reached = Math.min(mark.row + 1, before.length)
  for (let row = 0; row < reached; row++) {
    if (JSON.stringify(before[row]) !== JSON.stringify(now[row])) return { row, within: 0 }
  }
  return mark
}
