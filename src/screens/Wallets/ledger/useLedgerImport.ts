/*
 * Turns a connected Ledger into a stored wallet: it lists the device's accounts with their
 * balances, keeps the user's picks, and on submit refuses a wallet that already exists before
 * handing the rest to the wallet creation hook. The listing, the submit and the reported
 * connection all read one copy of the root account held in state. After submit the path splits. On
 * first-time access the creation hook takes over and the PIN comes back through `onPinChosen`;
 * otherwise an identity check runs first and its confirmation does the import.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { useStore } from 'react-redux'
import { triggerNotification } from '@/design/HapticsService'
import { useI18nContext } from '@/i18n'
import type { ScannedLedgerDevice } from '@/ledger/LedgerScanner'
import { type LedgerAccount, LedgerUtils } from '@/ledger/LedgerUtils'
import type { LedgerAddress } from '@/ledger/QSKLedgerApp'
import { useLedgerDevice } from '@/ledger/useLedgerDevice'
import { showErrorToast } from '@/platform/toast'
import { useWalletStatus } from '@/security/ApplicationSecurityContext'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import type { RootState } from '@/store/types'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { AnalyticsEvent, ERROR_EVENTS, type Network, type NewLedgerDevice, WALLET_STATUS } from '@/types'
import { warn } from '@/utils/logger'
import { verifyLedgerDoesntExist } from '../creation/createDevice'
import { useHandleWalletCreation } from '../creation/useHandleWalletCreation'
import { importErrorText } from '../import/readImport'
import { ledgerName } from './ledgerName'

const OFFERED_ACCOUNTS = 10
/**
 * Has to equal the number of screens the import flow has on the stack: fewer would leave the user
 * inside the flow, more would close screens beneath it.
 */
const IMPORT_SCREENS = 3

/** Reads the balances anew for each network, and whenever the device has come back. */
function useLedgerAccounts(root: LedgerAddress | undefined, network: Network) {
  const [accounts, setAccounts] = useState<readonly LedgerAccount[]>([])
  useEffect(() => {
    if (!root) return
    // Each run of the effect has its own flag. Cleanup lowers it when the root or the network
    // changes, so a slow answer for the former network can't overwrite the newer list.
    let isWanted = true
    LedgerUtils.getAccountsWithBalances(root, network, OFFERED_ACCOUNTS, found => {
      if (isWanted) setAccounts(found)
    }).catch(cause => warn(ERROR_EVENTS.LEDGER, 'The accounts of the device could not be listed', cause))
    return () => {
      isWanted = false
    }
  }, [root, network])
  return accounts
}

/** From the connected device to the stored wallet. */
export function useLedgerImport(device: ScannedLedgerDevice) {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const { getState } = useStore<RootState>()
  const isOnboarding = useWalletStatus() === WALLET_STATUS.FIRST_TIME_ACCESS
  const creation = useHandleWalletCreation()
  const { rootAccount, errorCode } = useLedgerDevice({ deviceId: device.id })
  // With its keys known, the device may go.
  const [root, setRoot] = useState(rootAccount)
  // Set during render, so React renders again at once; the comparison ends the loop as long as the
  // hook returns the same object between renders. An undefined `rootAccount` leaves the copy
  // alone, while a new object after a reconnection replaces it and starts the listing again.
  if (rootAccount && rootAccount !== root) setRoot(rootAccount)
  const accounts = useLedgerAccounts(root, useAppSelector(selectSelectedNetwork))

  const [chosen, setChosen] = useState<readonly number[]>([])
  // Keeps the order of picking, not of the indexes: from [0, 2], toggling 0 gives [2], and
  // toggling it again gives [2, 0].
  const toggle = (index: number) =>
    setChosen(held => (held.includes(index) ? held.filter(other => other !== index) : [...held, index]))

  /** Waits for the PIN. */
  const held = useRef<NewLedgerDevice>(undefined)
  const identity = useCheckIdentity({
    allowAutoPassword: false,
    onIdentityConfirmed: async () => {
      // Leaves the flow only after the import reports success; otherwise the user stays on the
      // screen with the picks intact.
      if (held.current && (await creation.importLedgerWallet(held.current))) {
        navigation.dispatch(StackActions.pop(IMPORT_SCREENS))
      }
    },
  })

  const submit = () => {
    track(AnalyticsEvent.IMPORT_HW_USER_SUBMITTED_ACCOUNTS)
    if (!root?.chainCode || chosen.length === 0) return
    const { address, publicKey, chainCode } = root
    const newLedger: NewLedgerDevice = {
      deviceId: device.id,
      rootAccount: { address, publicKey, chainCode },
      alias: ledgerName(device),
      accounts: [...chosen],
    }
    // The store is read at the moment of the press. A throw is the refusal, and its cause decides
    // which translated text the toast shows.
    try {
      const { devices, accounts } = getState()
      verifyLedgerDoesntExist(newLedger, { devices, accounts: accounts.accounts })
    } catch (cause) {
      track(AnalyticsEvent.IMPORT_HW_FAILED_TO_IMPORT)
      void triggerNotification({ level: 'Error' })
      showErrorToast({ text1: LL[importErrorText(cause)]() })
      return
    }
    // Filled before either path starts, because the identity confirmation and `onPinChosen` both
    // do nothing while it is empty.
    held.current = newLedger
    if (isOnboarding) void creation.onCreateLedgerWallet(newLedger)
    else void identity.checkIdentityBeforeOpening()
  }
  const onPinChosen = (pin: string) => {
    if (held.current) void creation.onLedgerPinSuccess({ newLedger: held.current, pin })
  }

  return {
    accounts,
    chosen,
    toggle,
    submit,
    onPinChosen,
    creation,
    identity,
    isConnected: root !== undefined,
    errorCode: root ? undefined : errorCode,
  }
}
