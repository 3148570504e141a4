import { fromBase64 } from './base64'

/** Takes an address apart that holds its data itself; nothing for any other. */
export function splitDataAddress(address: string) {
  const comma = address.indexOf(',')
  if (!/^\s*data:/i.test(address) || comma < 0) return undefined
  const head = address.slice(0, comma)
  return { isBase64: /;\s*base64\s*$/i.test(head), text: address.slice(comma + 1) }
}

/** The value of a hexadecimal digit's letter; beyond 15 for any other. */
const digit = (letter = 0): number => {
  if (letter >= 48 && letter <= 57) return letter - 48
  const small = letter | 32
  return small >= 97 && small <= 102 ? small - 87 : 16
}

/** Each valid code by itself. Many contracts also write a bare `%`, as in `width='100%'`. */
function decodeText(text: string): Uint8Array {
  const bytes = new TextEncoder().encode(text)
  let length = 0
  for (let i = 0; i < bytes.length; i++) {
    const high = bytes[i] === 37 ? digit(bytes[i + 1]) : 16
    const low = digit(bytes[i + 2])
    const isCode = high < 16 && low < 16
    bytes[length++] = isCode ? high * 16 + low : bytes[i]!
    if (isCode) i += 2
  }
  return bytes.subarray(0, length)
}

export function readDataAddress(address: string): Uint8Array {
  const parts = splitDataAddress(address)
  if (!parts) throw new Error('No data address')
  if (!parts.isBase64) return decodeText(parts.text)
  const text = parts.text.replace(/%[0-7][\da-f]/gi, decodeURIComponent)
  return fromBase64(text.replace(/\s/g, ''))
}
