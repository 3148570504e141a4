import { WalletEncryptionKeyHelper } from '@/security/vault'
import type { WalletSecret } from '@/types'

/**
 * Opens encrypted wallets for one operation, with the PIN or, without one, through the system's prompt.
 * Each wallet is opened once, so that the user isn't asked twice when it also pays the fee. Keep the
 * returned function no longer than the operation lasts.
 */
export function openWallets(pinCode?: string): (encryptedWallet: string) => Promise<WalletSecret> {
  const opened = new Map<string, Promise<WalletSecret>>()
  return encryptedWallet => {
    const known = opened.get(encryptedWallet)
    if (known) return known
    const secret = WalletEncryptionKeyHelper.decryptWallet({ encryptedWallet, pinCode })
    opened.set(encryptedWallet, secret)
    return secret
  }
}
