import { HexUtils } from '@/utils/HexUtils'
import { PasswordUtils } from '@/utils/PasswordUtils'
import { KEYCHAIN_ITEMS, type Keychain } from './Keychain'
import { MissingKeyError } from './MissingKeyError'

export interface SaltAndIV {
  salt: string
  /** Base64; the ciphers take its bytes. */
  iv: string
}

const IV_BYTES = 16
const SALT_FORM = /^[^,:]+$/
const STORED_FORM = /^salt:([^,:]+),iv:([^,:]+)$/

function parse(text: string | null): SaltAndIV | undefined {
  const [, salt, iv] = STORED_FORM.exec(text ?? '') ?? []
  return salt && iv ? { salt, iv } : undefined
}

/** One salt and one IV serve the installation for life: without them nothing that was encrypted opens again. */
export function createSaltKeeper(keychain: Keychain) {
  return {
    /** Never made anew here: over those of a living wallet that would lose every key for good. */
    async getSaltAndIV(): Promise<SaltAndIV> {
      const held = parse(await keychain.get({ key: KEYCHAIN_ITEMS.SALT_AND_IV }))
      if (!held) throw new MissingKeyError('The salt and IV are missing or damaged')
      return held
    },

    /**
     * Makes them where they are missing or damaged: only while nothing is encrypted under them. Beside a
     * wallet of the previous storage scheme, what the phone can't read at the moment is not replaced.
     */
    async ensureSaltAndIV({ isBesideOldWallet = false } = {}): Promise<void> {
      const read = (key: string) =>
        keychain.get({ key }).catch(cause => {
          if (isBesideOldWallet) throw cause
          return null
        })
      if (parse(await read(KEYCHAIN_ITEMS.SALT_AND_IV))) return
      let salt = await read(KEYCHAIN_ITEMS.SALT)
      if (!salt || !SALT_FORM.test(salt)) {
        salt = HexUtils.generateRandom(256)
        await keychain.set({ key: KEYCHAIN_ITEMS.SALT, value: salt })
      }
      const iv = PasswordUtils.bufferToBase64(PasswordUtils.getRandomIV(IV_BYTES))
      await keychain.set({ key: KEYCHAIN_ITEMS.SALT_AND_IV, value: `salt:${salt},iv:${iv}` })
    },
  }
}
