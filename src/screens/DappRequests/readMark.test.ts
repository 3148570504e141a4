import { describe, expect, it } from 'vitest'
import { heightOf, keepRead, type Place, placeAt, type Rows, readOn, START, stepOf } from './readMark'

const rowsOf = (heights: number[], isDrawn: (row: number) => boolean = () => true): Rows => ({
  count: heights.length,
  at: row => {
    const height = heights[row]
    const y = heights.slice(0, row).reduce((sum, one) => sum + one, 0)
    return height === undefined ? undefined : { y, height, isDrawn: isDrawn(row) }
  },
})
const at = (top: number) => ({ top, bottom: top + 300 })

/** Presses until everything has been read; gives where each view began. */
function press(heights: number[]) {
  const rows = rowsOf(heights)
  const tops = [0]
  let mark = readOn(START, rows, at(0), START)
  for (let from = START; mark.row < heights.length && tops.length < 50; ) {
    const top = (tops.at(-1) ?? 0) + stepOf(rows, at(tops.at(-1) ?? 0))
    mark = readOn(mark, rows, at(top), from)
    from = placeAt(rows, top)
    tops.push(top)
  }
  return tops
}

describe('a press', () => {
  it('leads on by what fits on a view, less its last row', () => {
    // The fourth is cut, and begins the next view.
    expect(press(Array(8).fill(90))).toEqual([0, 270, 540])
    expect(press([100, 100, 100])).toEqual([0])
    // Higher than the screen
    expect(press([1000])).toEqual([0, 200, 400, 600, 800])
  })
})

describe('what has been read', () => {
  const rows = rowsOf(Array(20).fill(100))
  const third: Place = { row: 3, within: 0 }

  it('has no gap, unless a finger has moved past it', () => {
    expect(readOn(START, rows, at(0), START)).toEqual(third)
    // A list that stands further down without anyone having moved it there
    expect(readOn(third, rows, at(1000), placeAt(rows, 1000))).toEqual(third)
    expect(readOn(third, rows, at(1000), START)).toEqual({ row: 13, within: 0 })
  })

  it('keeps its place while rows above grow, and leaves out what is still blank', () => {
    const grown = rowsOf([100, 400, ...Array(18).fill(100)])
    expect(heightOf(grown, third)).toBe(600)
    expect(readOn(third, grown, at(0), START)).toEqual(third)
    const blank = rowsOf(Array(20).fill(100), row => row < 11)
    expect(readOn(third, blank, at(950), START)).toEqual({ row: 11, within: 0 })
  })

  it('begins anew in a row whose lines were broken anew', () => {
    const mark = readOn(START, rowsOf([1000, 100]), at(0), START)
    expect(heightOf(rowsOf([1000, 100]), mark)).toBe(300)
    const wider = rowsOf([500, 100])
    expect(readOn(mark, wider, at(250), placeAt(wider, 250))).toEqual(START)
  })

  it('ends before the first row that says something else by now', () => {
    const before = [{ title: 'Contract call' }, { title: '1 QSK' }, { title: 'Contract call' }]
    const mark = { row: 2, within: 0 }
    expect(keepRead(mark, before, [...before.map(row => ({ ...row }))])).toBe(mark)
    expect(keepRead(mark, before, [{ title: '9,000 R3AP' }, ...before.slice(1)])).toEqual(START)
    expect(keepRead(START, before, [...before.slice(0, 2), { title: '5 R3AP' }])).toBe(START)
  })
})
