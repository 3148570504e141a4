import type { en } from './en'

export type TextKey = keyof typeof en

/** What stands between the braces of a text, as a union: `name: string`, `seconds:number|toSecondsDuration`. */
type Placeholders<T extends string> = T extends `${string}{${infer P}}${infer Rest}`
  ? P | Placeholders<Rest>
  : never
type Trim<T extends string> = T extends ` ${infer R}` ? Trim<R> : T extends `${infer R} ` ? Trim<R> : T
type NameOf<P extends string> = P extends `${infer Name}:${string}` ? Trim<Name> : Trim<P>
type WithoutFormatter<P extends string> = P extends `${infer Typed}|${string}` ? Typed : P
type TypeOf<P extends string> =
  WithoutFormatter<P> extends `${string}:${infer Type}`
    ? Trim<Type> extends 'number'
      ? number
      : string
    : string | number

/** A text that a setting of the build makes has no placeholders. */
export type TextFunction<T extends string> = string extends T
  ? () => string
  : [Placeholders<T>] extends [never]
    ? () => string
    : (values: { [P in Placeholders<T> as NameOf<P>]: TypeOf<P> }) => string

/** One function per text. A wrong key, a missing or a surplus value fails the build. */
export type TranslationFunctions = { readonly [K in TextKey]: TextFunction<(typeof en)[K]> }

/** Every language has every text of the base table. */
export type TextTable = Readonly<Record<TextKey, string>>

export interface Formatters {
  toSecondsDuration: (seconds: number) => string
}

const PLACEHOLDER = /\{\s*(\w+)\s*(?::\s*\w+\s*)?(?:\|\s*(\w+)\s*)?\}/g

/** Fills all placeholders in one pass, so that braces inside a value stay as they are. */
export function fillText(
  text: string,
  values: Readonly<Record<string, unknown>>,
  formatters: Formatters,
): string {
  return text.replace(PLACEHOLDER, (_, name: string, formatter?: string) => {
    const value = values[name]
    return formatter === 'toSecondsDuration'
      ? formatters.toSecondsDuration(Number(value))
      : String(value ?? '')
  })
}

/** A screen shows few of a thousand texts: each function is made when it is first asked for. */
export function createTextFunctions(table: TextTable, formatters: Formatters): TranslationFunctions {
  const made = new Map<PropertyKey, unknown>()
  const make = (key: PropertyKey): unknown => {
    if (made.has(key) || !Object.hasOwn(table, key)) return made.get(key)
    const text = table[key as TextKey]
    const written = text.includes('{')
      ? (values: Readonly<Record<string, unknown>> = {}) => fillText(text, values, formatters)
      : () => text
    made.set(key, written)
    return written
  }
  return new Proxy({} as TranslationFunctions, {
    get: (_, key) => make(key),
    has: (_, key) => Object.hasOwn(table, key),
    ownKeys: () => Reflect.ownKeys(table),
    getOwnPropertyDescriptor: (_, key) =>
      Object.hasOwn(table, key) ? { enumerable: true, configurable: true, value: make(key) } : undefined,
  })
}
