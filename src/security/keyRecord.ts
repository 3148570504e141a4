import { CryptoUtils } from '@/utils/CryptoUtils'
import { PasswordUtils } from '@/utils/PasswordUtils'
import type { Keychain } from './Keychain'
import { MissingKeyError } from './MissingKeyError'
import type { SaltAndIV } from './saltAndIV'

/** The cipher under the PIN or under the wallet key, with the installation's salt and IV. */
export interface SecretCipher {
  encrypt(value: unknown, password: string): Promise<string>
  decrypt(text: string, password: string): Promise<unknown>
}

export function createSecretCipher(getSaltAndIV: () => Promise<SaltAndIV>): SecretCipher {
  return {
    async encrypt(value, password) {
      const { salt, iv } = await getSaltAndIV()
      return CryptoUtils.encrypt(value, password, salt, PasswordUtils.base64ToBuffer(iv))
    },
    async decrypt(text, password) {
      const { salt, iv } = await getSaltAndIV()
      return CryptoUtils.decrypt(text, password, salt, PasswordUtils.base64ToBuffer(iv))
    },
  }
}

interface KeyRecordOptions<T> {
  pinItem: string
  biometricItem: string
  isRecord: (value: unknown) => value is T
  missing: string
}

/** A key record in one of two items: encrypted under the PIN, or plain behind the system's authentication. */
export function createKeyRecord<T>(
  keychain: Keychain,
  cipher: SecretCipher,
  { pinItem, biometricItem, isRecord, missing }: KeyRecordOptions<T>,
) {
  return {
    async get(pinCode?: string): Promise<T> {
      const stored = pinCode
        ? await keychain.get({ key: pinItem })
        : await keychain.get({ key: biometricItem, options: { isProtected: true } })
      if (!stored) throw new MissingKeyError(missing)
      const record = pinCode ? await cipher.decrypt(stored, pinCode) : parse(stored)
      if (!isRecord(record)) throw new Error('The stored key record is unreadable')
      return record
    },

    async set(record: T, pinCode?: string): Promise<void> {
      if (pinCode) {
        await keychain.set({ key: pinItem, value: await cipher.encrypt(record, pinCode) })
      } else {
        const value = JSON.stringify(record)
        await keychain.set({ key: biometricItem, value, options: { isProtected: true } })
      }
    },

    async remove(): Promise<void> {
      await keychain.deleteItem({ key: biometricItem })
      await keychain.deleteItem({ key: pinItem })
    },
  }
}

/** The parser's own message would quote the key. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** Whether the value is a record whose named fields are all non-empty texts. */
export function hasTexts<K extends string>(value: unknown, names: readonly K[]): value is Record<K, string> {
  if (typeof value !== 'object' || value === null) return false
  const fields: Partial<Record<string, unknown>> = { ...value }
  return names.every(name => typeof fields[name] === 'string' && fields[name] !== '')
}
