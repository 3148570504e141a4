/*
 * Takes the text through three stages: its type is determined, readImport turns it into a wallet
 * request, and that request is held in a ref until a PIN is there. A phrase or key is read
 * straight from verify, while a keystore file first needs a password and goes on in
 * unlockKeystore. Both ways end in store, which sends a new user to the wallet creation and an
 * existing one to the identity check. The reading must succeed before store runs, as store and the
 * PIN callbacks work on the held request.
 */
import { useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { useStore } from 'react-redux'
import { triggerNotification } from '@/design/HapticsService'
import { useI18nContext } from '@/i18n'
import { useWalletStatus } from '@/security/ApplicationSecurityContext'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch } from '@/store/hooks'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import type { RootState } from '@/store/types'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { AnalyticsEvent, DerivationPath, IMPORT_TYPE, WALLET_STATUS } from '@/types'
import { CryptoUtils } from '@/utils/CryptoUtils'
import type { LocalWalletRequest } from '../creation/createDevice'
import { useHandleWalletCreation } from '../creation/useHandleWalletCreation'
import { importErrorText, readImport } from './readImport'

/**
 * A type without an entry is still read, but nothing is tracked for it.
 */
const EVENTS: Partial<Record<IMPORT_TYPE, { submitted: AnalyticsEvent; failed: AnalyticsEvent }>> = {
  [IMPORT_TYPE.MNEMONIC]: {
    submitted: AnalyticsEvent.IMPORT_MNEMONIC_SUBMITTED,
    failed: AnalyticsEvent.IMPORT_MNEMONIC_FAILED,
  },
  [IMPORT_TYPE.PRIVATE_KEY]: {
    submitted: AnalyticsEvent.IMPORT_PRIVATE_KEY_SUBMITTED,
    failed: AnalyticsEvent.IMPORT_PRIVATE_KEY_FAILED,
  },
  [IMPORT_TYPE.KEYSTORE_FILE]: {
    submitted: AnalyticsEvent.IMPORT_KEYSTORE_FILE_SUBMITTED,
    failed: AnalyticsEvent.IMPORT_KEYSTORE_FILE_FAILED,
  },
}

/** Time for the sheet and its keyboard to leave before the file is opened. */
const SHEET_CLOSING_MS = 1000

type Options = { askForKeystorePassword: () => void; hideKeystoreSheet: () => void }

/** From the text in the box to the stored wallet. */
export function useImport({ askForKeystorePassword, hideKeystoreSheet }: Options) {
  const { LL } = useI18nContext()
  const { goBack } = useNavigation()
  const { getState } = useStore<RootState>()
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  // Decides in store where the PIN comes from: chosen anew during onboarding, or confirmed by the
  // identity check later on.
  const isOnboarding = useWalletStatus() === WALLET_STATUS.FIRST_TIME_ACCESS
  const creation = useHandleWalletCreation()
  const [input, setText] = useState('')
  const [inputError, setInputError] = useState('')
  const [path, setPath] = useState(DerivationPath.QSK)
  // A ref takes effect at once, whereas state would let a second press through before the next
  // render.
  const isReading = useRef(false)
  /** Waits for the PIN. A ref, since its readers may come from an earlier drawing. */
  const held = useRef<LocalWalletRequest>(undefined)

  const setInput = (text: string) => {
    // An error belongs to the text it was raised for, so any change of the text removes it.
    setInputError('')
    setText(text)
  }
  const identity = useCheckIdentity({
    allowAutoPassword: false,
    // The screen is left only when the import reports success; otherwise the user stays with the
    // text still in the box.
    onIdentityConfirmed: async pin => {
      if (held.current && (await creation.importOnboardedWallet({ ...held.current, pin }))) goBack()
    },
  })

  /** Whether a wallet was found that can be imported: it is held then. */
  const read = async (text: string, importType: IMPORT_TYPE, password?: string): Promise<boolean> => {
    // A call during a running read ends quietly: no error, no event, and no second store, as the
    // caller sees false.
    if (isReading.current) return false
    isReading.current = true
    const events = EVENTS[importType]
    try {
      // Taken from the store at the moment of reading, so the check for duplicates sees the
      // current wallets and not those of an earlier render.
      const { devices, accounts } = getState()
      const known = { devices, accounts: accounts.accounts }
      held.current = await readImport({ text, importType, derivationPath: path, password }, known)
    } catch (failure) {
      void triggerNotification({ level: 'Error' })
      setInputError(LL[importErrorText(failure)]())
      if (events) track(events.failed)
      return false
    } finally {
      isReading.current = false
    }
    // Tracked after a successful read but before anything is stored, so each attempt counts as
    // either submitted or failed.
    if (events) track(events.submitted)
    return true
  }
  const store = () => {
    if (!isOnboarding) void identity.checkIdentityBeforeOpening()
    else if (held.current) void creation.onCreateWallet(held.current)
  }

  // The default is the text of the current render. A caller that has only just set another text
  // must pass it in.
  const verify = async (text = input) => {
    const importType = CryptoUtils.determineKeyImportType(text)
    if (importType === IMPORT_TYPE.KEYSTORE_FILE) askForKeystorePassword()
    else if (await read(text, importType)) store()
  }
  const unlockKeystore = async (password: string) => {
    // Raised before the sheet hides, so the pause and the decryption are both covered by the
    // loading state.
    dispatch(setIsAppLoading(true))
    hideKeystoreSheet()
    await new Promise(resolve => setTimeout(resolve, SHEET_CLOSING_MS))
    // A wrong password makes read answer false instead of throwing, so the loading state is
    // lowered in that case too.
    const isSound = await read(input, IMPORT_TYPE.KEYSTORE_FILE, password)
    // Before the creation starts, which raises it again for itself.
    dispatch(setIsAppLoading(false))
    if (isSound) store()
  }
  const onPinChosen = (pin: string) => {
    if (held.current) void creation.onSuccess({ ...held.current, pin })
  }
  const refuse = () => setInputError(LL.ERROR_INVALID_IMPORT_DATA())

  return {
    input,
    setInput,
    inputError,
    refuse,
    setPath,
    verify,
    unlockKeystore,
    onPinChosen,
    creation,
    identity,
  }
}
