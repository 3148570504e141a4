import { blake2b } from '@noble/hashes/blake2.js'
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js'

/**
 * The filter that a node sends with each new block, over the addresses that the block touches.
 * Double hashing: one digest of an address gives all k bit positions.
 */
function bitPositions(address: string, k: number, bits: number): number[] {
  const digest = blake2b(hexToBytes(address.toLowerCase().replace(/^0x/, '')), { dkLen: 32 })
  let hash = new DataView(digest.buffer, digest.byteOffset).getUint32(0)
  const step = ((hash >>> 17) | (hash << 15)) >>> 0
  return Array.from({ length: k }, () => {
    const position = hash % bits
    hash = (hash + step) >>> 0
    return position
  })
}

/** The filter as 0x-hex, long enough for about one false alarm in a hundred at k = 7. */
export function createBloom(addresses: string[], k = 7): string {
  const distinct = [...new Set(addresses.map(address => address.toLowerCase()))]
  const bytes = new Uint8Array(Math.max(8, Math.ceil((distinct.length * 10) / 8)))
  for (const address of distinct) {
    for (const position of bitPositions(address, k, bytes.length * 8)) {
      bytes[position >> 3]! |= 1 << (position & 7)
    }
  }
  return `0x${bytesToHex(bytes)}`
}

/** False only when the block cannot have touched the address. */
export function bloomMayContain(bloom: string, k: number, address: string): boolean {
  const bytes = hexToBytes(bloom.toLowerCase().replace(/^0x/, ''))
  if (bytes.length === 0) return false
  return bitPositions(address, k, bytes.length * 8).every(
    position => (bytes[position >> 3]! & (1 << (position & 7))) !== 0,
  )
}
