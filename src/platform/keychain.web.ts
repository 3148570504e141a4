/*
 * Imitates the phone's keychain on sealed browser items. A marker before each value tells whether
 * reading it needs authentication.
 */
import { authenticate } from './browser/prompt'
import { openSealedItems } from './browser/sealedItems'
import type { keychain as deviceKeychain, KeychainOptions } from './keychain'

export type { KeychainOptions }

const items = openSealedItems('keychain')
const PROTECTED = 'protected:'

export const keychain: typeof deviceKeychain = {
  async get(name, { prompt } = {}) {
    const stored = await items.get(name)
    if (stored === undefined) return null
    // The one character removed is the "-" that set puts before unprotected values, so a value
    // that itself begins with "protected:" is not mistaken for a protected one.
    if (!stored.startsWith(PROTECTED)) return stored.slice(1)
    await authenticate(prompt?.title ?? 'Unlock', { acceptsPasscode: true })
    return stored.slice(PROTECTED.length)
  },

  async has(name) {
    return (await items.get(name)) !== undefined
  },

  async set(name, value, { isProtected } = {}) {
    await items.set(name, (isProtected ? PROTECTED : '-') + value)
    return true
  },

  async delete(name) {
    await items.delete(name)
  },
}
