import { fromBase64 } from './base64'

/** Takes an address apart that holds its data itself; nothing for any other. */
export function splitDataAddress(address: string) {
  const comma = address.indexOf(',')
  if (!/^\s*data:/i.test(address) || comma < 0) return undefined
  const head = address.slice(0, comma)
  return { isBase64: /;\s*base64\s*$/i.test(head), text: address.slice(comma + 1) }
}

export function readDataAddress(address: string): Uint8Array {
  const parts = splitDataAddress(address)
  if (!parts) throw new Error('No data address')
  const { isBase64, text } = parts
  if (isBase64) return fromBase64((text.includes('%') ? decodeURIComponent(text) : text).replace(/\s/g, ''))
  try {
    return new TextEncoder().encode(decodeURIComponent(text))
  } catch {
    // Many contracts write the text as it is.
    return new TextEncoder().encode(text)
  }
}
