import { hexToBytes } from '@noble/hashes/utils.js'
import { encryptText } from '@/platform/aesCbc'
import { deriveKeyAndIV } from './stateCipher'

/** Characters that one step encrypts: less than a millisecond's work. */
const STEP = 16 * 1024
const BLOCK = 16
/** Below this depth a value is written in one go. */
const DEPTH = 3

/**
 * What `encryptState` does, in steps: the caller decides when the next one runs. `decryptState` reads
 * the result like any other.
 */
export function* encryptStateInSteps(value: unknown, keyText: string): Generator<void, string> {
  let [key, iv] = deriveKeyAndIV(keyText)
  let rest = ''
  const parts: string[] = []
  for (const piece of jsonPieces(value, 0)) {
    rest += toAscii(piece)
    if (rest.length < STEP) continue
    const end = rest.length - (rest.length % BLOCK)
    // Whole blocks get one more as padding, which belongs to the end of the text only.
    const hex = encryptText(rest.slice(0, end), key, iv).slice(0, -2 * BLOCK)
    iv = hexToBytes(hex.slice(-2 * BLOCK))
    rest = rest.slice(end)
    parts.push(hex)
    yield
  }
  parts.push(encryptText(rest, key, iv))
  return parts.join('')
}

/** One character is then one byte, so that the text can be cut at any block. */
const toAscii = (json: string): string =>
  json.replace(/[\u0080-\uffff]/g, char => `\\u${char.charCodeAt(0).toString(16).padStart(4, '0')}`)

function* jsonPieces(value: unknown, depth: number): Generator<string, void> {
  if (depth === DEPTH || typeof value !== 'object' || value === null || 'toJSON' in value) {
    yield JSON.stringify(value) ?? 'null'
    return
  }
  const isList = Array.isArray(value)
  let separator = isList ? '[' : '{'
  for (const [name, member] of Object.entries(value)) {
    if (!isList && member === undefined) continue
    yield isList ? separator : `${separator}${JSON.stringify(name)}:`
    yield* jsonPieces(member, depth + 1)
    separator = ','
  }
  const isEmpty = separator !== ','
  yield isList ? (isEmpty ? '[]' : ']') : isEmpty ? '{}' : '}'
}
