import { z } from 'zod'
import type { CloudWalletEntry } from '@/types'
import { CryptoUtils } from '@/utils/CryptoUtils'
import { PasswordUtils } from '@/utils/PasswordUtils'

const phraseSchema = z.array(z.string().min(1)).min(12)

/** The words of the phrase. Fails for a wrong password. */
export async function openBackup(
  { data }: CloudWalletEntry,
  password: string,
  salt: string,
  iv: string,
): Promise<string[]> {
  return phraseSchema.parse(await CryptoUtils.decrypt(data, password, salt, PasswordUtils.base64ToBuffer(iv)))
}
