import { detectLocale, i18n } from '@/i18n'
import { AuthenticationFailure } from '@/platform/authenticationFailure'
import type { KeychainOptions, keychain as platformKeychain } from '@/platform/keychain'

export type PlatformKeychain = typeof platformKeychain

/** Every item that protects the wallet, by its fixed name. */
export const KEYCHAIN_ITEMS = {
  SALT: 'salt',
  SALT_AND_IV: 'salt_and_iv',
  WALLET_PIN: 'WALLET_ENCRYPTION_KEY_STORAGE',
  WALLET_BIOMETRIC: 'WALLET_BIOMETRIC_KEY_STORAGE',
  STORAGE_PIN: 'ENCRYPTION_KEY_STORAGE',
  STORAGE_BIOMETRIC: 'BIOMETRIC_KEY_STORAGE',
  BACKUP: 'BACKUP_KEY_STORAGE',
} as const

type ItemOptions = Pick<KeychainOptions, 'isProtected'>

export interface Keychain {
  get(item: { key: string; options?: ItemOptions }): Promise<string | null>
  set(item: { key: string; value: string; options?: ItemOptions }): Promise<void>
  deleteItem(item: { key: string }): Promise<void>
  has(key: string): Promise<boolean>
}

/** The system's prompt speaks English whatever the interface language. */
function withPrompt(options: ItemOptions = {}): KeychainOptions {
  if (!options.isProtected) return options
  const texts = i18n()[detectLocale()]
  return {
    ...options,
    prompt: { title: texts.BIOMETRICS_PROMPT_UNLOCK(), cancel: texts.COMMON_BTN_CANCEL() },
  }
}

/** The phone holds the item but can't open it, such as after a move of its data to another phone. */
export class UnreadableItemError extends Error {
  override name = 'UnreadableItemError'
}

/** The phone doesn't store what its own authentication would have to guard. */
export class UnwritableItemError extends Error {
  override name = 'UnwritableItemError'
}

export function createKeychain(platform: PlatformKeychain): Keychain {
  return {
    async get({ key, options }) {
      try {
        return await platform.get(key, withPrompt(options))
      } catch (cause) {
        if (cause instanceof AuthenticationFailure) throw cause
        throw new UnreadableItemError(`The keychain can't read ${key}`, { cause })
      }
    },
    async set({ key, value, options }) {
      const message = 'Failed to set keychain'
      try {
        if (await platform.set(key, value, withPrompt(options))) return
      } catch (cause) {
        if (cause instanceof AuthenticationFailure || !options?.isProtected) throw cause
        throw new UnwritableItemError(message, { cause })
      }
      throw options?.isProtected ? new UnwritableItemError(message) : new Error(message)
    },
    deleteItem: ({ key }) => platform.delete(key),
    has: key => platform.has(key),
  }
}
