/*
 * Encrypts and decrypts wallet secrets under a wallet key that rests in the keychain. The key
 * record lies in the PIN item or in the biometric item, and `createKeyRecord` does the reading and
 * writing of both. Each encryption or decryption fetches the record anew, so the key isn't held
 * here between calls.
 */
import type { WalletSecret } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { KEYCHAIN_ITEMS, type Keychain } from './Keychain'
import { createKeyRecord, hasTexts, type SecretCipher } from './keyRecord'

export interface WalletKeyRecord {
  walletKey: string
}

interface PinOption {
  pinCode?: string
}

/** Every operation works on the PIN item when a PIN is given, else on the biometric item. */
export interface WalletEncryptionKeyHelper {
  get(options?: PinOption): Promise<WalletKeyRecord>
  set(record: WalletKeyRecord, pinCode?: string): Promise<void>
  /** Makes the key of the first wallet. Refuses once a wallet exists, whose key it would replace. */
  init(pinCode?: string): Promise<void>
  remove(): Promise<void>
  encryptWallet(secret: WalletSecret, pinCode?: string): Promise<string>
  decryptWallet(options: PinOption & { encryptedWallet: string }): Promise<WalletSecret>
}

export const isWalletKeyRecord = (value: unknown): value is WalletKeyRecord => hasTexts(value, ['walletKey'])

/**
 * Only `rootAddress` is checked, so a secret can pass without a mnemonic, and callers have to test
 * for one.
 */
export const isWalletSecret = (value: unknown): value is WalletSecret => hasTexts(value, ['rootAddress'])

export function createWalletKeyHelper(keychain: Keychain, cipher: SecretCipher): WalletEncryptionKeyHelper {
  const { get, set, remove } = createKeyRecord(keychain, cipher, {
    pinItem: KEYCHAIN_ITEMS.WALLET_PIN,
    biometricItem: KEYCHAIN_ITEMS.WALLET_BIOMETRIC,
    isRecord: isWalletKeyRecord,
    missing: 'WalletEncryptionKeyHelper: No key found',
  })
  return {
    get: ({ pinCode } = {}) => get(pinCode),
    set,
    remove,
    async init(pinCode) {
      await remove()
      await set({ walletKey: HexUtils.generateRandom(256) }, pinCode)
    },
    async encryptWallet(secret, pinCode) {
      // Without a PIN this reads the protected item, so encrypting can bring up the system's
      // prompt just as decrypting can.
      const { walletKey } = await get(pinCode)
      return cipher.encrypt(secret, walletKey)
    },
    async decryptWallet({ encryptedWallet, pinCode }) {
      const { walletKey } = await get(pinCode)
      const secret = await cipher.decrypt(encryptedWallet, walletKey)
      // The cipher returns `unknown`; text that decrypts to something else must not pass as a
      // wallet.
      if (!isWalletSecret(secret)) throw new Error('The stored wallet is unreadable')
      return secret
    },
  }
}
