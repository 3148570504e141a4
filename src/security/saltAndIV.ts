import { HexUtils } from '@/utils/HexUtils'
import { PasswordUtils } from '@/utils/PasswordUtils'
import { KEYCHAIN_ITEMS, type Keychain } from './Keychain'
import { shareRuns } from './taskQueue'

export interface SaltAndIV {
  salt: string
  /** Base64; the ciphers take its bytes. */
  iv: string
}

const IV_BYTES = 16
const STORED_FORM = /^salt:([^,:]+),iv:([^,:]+)$/

/** One salt and one IV serve the installation for life: without them nothing that was encrypted opens again. */
export function createSaltKeeper(keychain: Keychain) {
  const getSalt = shareRuns(async (): Promise<string> => {
    const held = await keychain.get({ key: KEYCHAIN_ITEMS.SALT })
    if (held) return held
    const salt = HexUtils.generateRandom(256)
    await keychain.set({ key: KEYCHAIN_ITEMS.SALT, value: salt })
    return salt
  })

  const getSaltAndIV = shareRuns(async (): Promise<SaltAndIV> => {
    const held = await keychain.get({ key: KEYCHAIN_ITEMS.SALT_AND_IV })
    if (held) return parse(held)
    const salt = await getSalt()
    const iv = PasswordUtils.bufferToBase64(PasswordUtils.getRandomIV(IV_BYTES))
    await keychain.set({ key: KEYCHAIN_ITEMS.SALT_AND_IV, value: `salt:${salt},iv:${iv}` })
    return { salt, iv }
  })

  return { getSalt, getSaltAndIV }
}

function parse(text: string): SaltAndIV {
  const [, salt, iv] = STORED_FORM.exec(text) ?? []
  // Never made anew over an unreadable item: that would lose every key for good.
  if (!salt || !iv) throw new Error('The stored salt and IV are unreadable')
  return { salt, iv }
}
