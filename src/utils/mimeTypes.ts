const SNIFFED_BYTES = 100

/** First bytes in hexadecimal; a dot stands for any digit. */
const SIGNATURES: [RegExp, string][] = [
  [/^424d/, 'image/bmp'],
  [/^(49492a00|4d4d002a)/, 'image/tiff'],
  [/^52494646.{8}57454250/, 'image/webp'],
  [/^ffd8ff/, 'image/jpeg'],
  [/^89504e47/, 'image/png'],
  [/^47494638/, 'image/gif'],
]

export function resolveMimeTypeFromRawData(bytes: Uint8Array): string | null {
  if (bytes.length < 4) return null
  const start = bytes.subarray(0, SNIFFED_BYTES)
  const hex = Array.from(start, byte => byte.toString(16).padStart(2, '0')).join('')
  const known = SIGNATURES.find(([signature]) => signature.test(hex))
  if (known) return known[1]
  // The tag is plain ASCII, whatever stands around it.
  return String.fromCharCode(...start).includes('<svg') ? 'image/svg+xml' : null
}
