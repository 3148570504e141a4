import { randomUUID as nativeUuid } from 'expo-crypto'

/** A random UUID of version 4. */
export function randomUUID(): string {
  return nativeUuid()
}
