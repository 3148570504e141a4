import { DEVICE_CREATION_ERRORS, type DerivationPath, IMPORT_TYPE } from '@/types'
import { CryptoUtils } from '@/utils/CryptoUtils'
import { checkCanImportDevice, type KnownWallets, type LocalWalletRequest } from '../creation/createDevice'

export interface ImportInput {
  /** A recovery phrase, a private key or a keystore file, as the user typed or pasted it. */
  text: string
  importType: IMPORT_TYPE
  derivationPath: DerivationPath
  /** Of the keystore file. */
  password?: string
}

async function readSecret({ text, importType, password = '' }: ImportInput) {
  switch (importType) {
    case IMPORT_TYPE.MNEMONIC:
      return { importMnemonic: CryptoUtils.mnemonicStringToArray(text) }
    case IMPORT_TYPE.PRIVATE_KEY:
      return { privateKey: text.trim() }
    case IMPORT_TYPE.KEYSTORE_FILE:
      return { privateKey: await CryptoUtils.decryptKeystoreFile(text, password) }
    default:
      throw new Error(DEVICE_CREATION_ERRORS.INVALID_IMPORT_DATA)
  }
}

/** The wallet in the text. Fails when there is none, when it doesn't open, or when the user holds it already. */
export async function readImport(input: ImportInput, known: KnownWallets): Promise<LocalWalletRequest> {
  const { importType, derivationPath } = input
  const request = { ...(await readSecret(input)), derivationPath, importType }
  await checkCanImportDevice(request, known)
  return request
}

/** What the user is told under the text. */
export function importErrorText(failure: unknown) {
  switch (failure instanceof Error ? failure.message : undefined) {
    case DEVICE_CREATION_ERRORS.INCORRECT_PASSWORD:
      return 'ERROR_INCORRECT_PASSWORD'
    case DEVICE_CREATION_ERRORS.ADDRESS_EXISTS:
      return 'ERROR_IMPORT_ADDRESS_EXISTS'
    case DEVICE_CREATION_ERRORS.INVALID_IMPORT_DATA:
      return 'ERROR_INVALID_IMPORT_DATA'
    default:
      return 'ERROR_IMPORT_GENERIC'
  }
}
