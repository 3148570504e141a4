export type Point = readonly [x: number, y: number]

/** How many numbers follow each command. */
const LENGTHS: Record<string, number> = { m: 2, l: 2, h: 1, v: 1, c: 6, s: 4, q: 4, t: 2, a: 7, z: 0 }

const COMMAND = /[\s,]*([a-z])/iy
const NUMBER = /[\s,]*([-+]?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?)/iy
/** Those of an arc may stand without a space before the next number. */
const FLAG = /[\s,]*([01])/y

/** A box around the arc, as two points beyond its ends. */
function aroundArc([x, y]: Point, [toX, toY]: Point, rx: number, ry: number, isLarge: boolean): Point[] {
  const distance = Math.hypot(toX - x, toY - y)
  const radius = Math.max(Math.abs(rx), Math.abs(ry), distance / 2)
  const reach = isLarge && distance < 1.9 * radius ? 2 * radius : distance / 2
  return [
    [Math.min(x, toX) - reach, Math.min(y, toY) - reach],
    [Math.max(x, toX) + reach, Math.max(y, toY) + reach],
  ]
}

/** The corners of a path in their order, and the points between them that its curves bend to. */
export function readPath(d: string): Point[] {
  const points: Point[] = []
  let at = 0
  const next = (pattern: RegExp): string | undefined => {
    pattern.lastIndex = at
    const found = pattern.exec(d)
    if (found) at = pattern.lastIndex
    return found?.[1]
  }
  let command = ''
  let start: Point = [0, 0]
  let here: Point = [0, 0]
  for (;;) {
    const letter = next(COMMAND)
    command = letter ?? command
    const kind = command.toLowerCase()
    const count = LENGTHS[kind]
    // What follows a mistake isn't drawn.
    if (count === undefined || (count === 0 && !letter)) return points
    const numbers: number[] = []
    while (numbers.length < count) {
      const isFlag = kind === 'a' && (numbers.length === 3 || numbers.length === 4)
      const number = next(isFlag ? FLAG : NUMBER)
      if (number === undefined) return points
      numbers.push(Number(number))
    }
    const [left, top] = command === kind ? here : [0, 0]
    const pointAt = (index: number): Point => [left + numbers[index]!, top + numbers[index + 1]!]
    let end: Point
    if (kind === 'z') end = start
    else if (kind === 'h') end = [left + numbers[0]!, here[1]]
    else if (kind === 'v') end = [here[0], top + numbers[0]!]
    else end = pointAt(count - 2)
    if (kind === 'm') start = end
    if (kind === 'a') points.push(...aroundArc(here, end, numbers[0]!, numbers[1]!, numbers[3] === 1))
    else for (let i = 0; i + 2 < count; i += 2) points.push(pointAt(i))
    points.push(end)
    here = end
  }
}
