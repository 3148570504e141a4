import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import type { KeyValueStore } from '@/platform/keyValueStore'

const PREFIX = 'unreadable:'

/**
 * Keeps a text that can't be read, before it is written over: a later version may understand it. Named
 * by its content, so that a start that is cut short and repeated makes no second copy. Only a reset,
 * which clears the whole store, deletes it.
 */
export function setAside(instance: KeyValueStore, what: string, text: string): void {
  const digest = bytesToHex(sha256(utf8ToBytes(text))).slice(0, 16)
  instance.set(`${PREFIX}${what}:${digest}`, text)
}
