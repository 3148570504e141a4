import { AddressUtils } from '@/utils/AddressUtils'
import { textParts } from '@/utils/textParts'
import { visibleText } from '@/utils/visibleText'

export interface TypedDataRow {
  depth: number
  /** Absent where a long text goes on. */
  name?: string
  value?: string
  /** A press copies it. */
  address?: string
}

const isBranch = (value: unknown): value is object => typeof value === 'object' && value !== null

function addressIn(value: unknown): string | undefined {
  const bare = typeof value === 'string' ? value.replaceAll('"', '') : ''
  return AddressUtils.regexPattern().test(bare) ? bare : undefined
}

function textOf(value: unknown): string | undefined {
  if (!isBranch(value)) return visibleText(String(value))
  if (Object.keys(value).length > 0) return undefined
  return Array.isArray(value) ? '[]' : '{}'
}

/** Everything that a JSON value holds, line by line: a list draws only those on view. */
export function typedDataRows(data: unknown): TypedDataRow[] {
  const rows: TypedDataRow[] = []
  const add = (name: string | undefined, value: unknown, depth: number) => {
    const names = name === undefined ? [] : textParts(visibleText(name))
    const last = names.pop()
    for (const part of names) rows.push({ depth, value: part })
    const address = addressIn(value)
    if (address) {
      rows.push({ depth, name: last, address })
      return
    }
    const text = textOf(value)
    const [first, ...others] = text === undefined ? [] : textParts(text)
    rows.push({ depth, name: last, value: first })
    for (const part of others) rows.push({ depth, value: part })
    if (isBranch(value)) walk(value, depth + 1)
  }
  const walk = (branch: object, depth: number) => {
    for (const [key, value] of Object.entries(branch)) add(key, value, depth)
  }
  if (isBranch(data)) walk(data, 0)
  else add(undefined, data, 0)
  return rows
}

const WIDEST = 96

/** Each level stands further in than the one above it, and the deepest still has room for its text. */
export const indentation = (depth: number): number => Math.round(WIDEST * (1 - 0.85 ** depth))
