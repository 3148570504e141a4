/*
 * Turns the platform's random bytes into fractions, and shuffles a list by sorting on them.
 */
import { randomBytes } from '@/platform/nativeCrypto'

/** From 0 up to, but not including, 1. */
export function random(): number {
  const bytes = randomBytes(4)
  // The offset matters when the bytes are a view into a larger buffer.
  return new DataView(bytes.buffer, bytes.byteOffset).getUint32(0) * 2 ** -32
}

/**
 * Places are drawn before sorting, so comparisons stay consistent.
 */
export const shuffleArray = <T>(list: readonly T[]): T[] =>
  list
    .map(element => ({ element, place: random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ element }) => element)
