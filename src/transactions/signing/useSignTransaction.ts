import { useNavigation } from '@react-navigation/native'
import type { PendingRecord } from '@/chain/activities/recordActivities'
import { bytesToHex } from '@/chainkit/hex'
import type { Transaction } from '@/chainkit/transaction'
import { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { useAppSelector, useAppStore } from '@/store/hooks'
import { selectAccounts, selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { type AccountWithDevice, DEVICE_TYPE, DelegationType } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import type { PaymentEnd } from '../sending/PaymentEnd'
import { delegateTransaction, type FeePayment } from './delegateTransaction'
import { openWallets } from './openWallets'
import { SignStatus } from './SignStatus'
import { signTransaction as sign } from './signTransaction'

const { compareAddresses } = AddressUtils

/** What the user confirmed no longer holds, so that nothing was signed: the text tells why. */
export class OutdatedError extends Error {
  constructor(readonly text: 'NOTIFICATION_GAS_FEE_INACCURATE' | 'SEND_DELEGATION_ACCOUNT_REMOVED') {
    super(text)
  }
}

interface Options extends FeePayment, Omit<PaymentEnd, 'replacement'> {
  buildTransaction: () => Transaction
  /** Asked last before anybody signs. */
  isFeeStillEnough: () => boolean
  /** These are only handed on to the hardware signing screen. */
  record?: PendingRecord
}

/** Signs as the selected account. Every call builds a new transaction. */
export function useSignTransaction({
  buildTransaction,
  isFeeStillEnough,
  dappRequest,
  event,
  initialRoute,
  record,
  ...payment
}: Options) {
  const navigation = useNavigation()
  const { LL } = useI18nContext()
  const { getState } = useAppStore()
  const account = useAppSelector(selectSelectedAccount)
  const { type: networkType } = useAppSelector(selectSelectedNetwork)

  /** Asked of the state of this moment: what was drawn may be older than the removal of a wallet. */
  const holds = ({ address }: AccountWithDevice) =>
    selectAccounts(getState()).some(account => account.device && compareAddresses(account.address, address))

  const ensureCurrent = (sender: AccountWithDevice) => {
    if (!isFeeStillEnough()) throw new OutdatedError('NOTIFICATION_GAS_FEE_INACCURATE')
    const { selectedDelegationAccount: payer } = payment
    if (payer && !holds(payer)) throw new OutdatedError('SEND_DELEGATION_ACCOUNT_REMOVED')
    if (!holds(sender)) throw new Error('The account was removed')
  }

  const contextFor = (sender: AccountWithDevice, pinCode?: string) => {
    const { selectedDelegationOption: option, selectedDelegationAccount: payer } = payment
    if (option === DelegationType.ACCOUNT && payer?.device?.type === DEVICE_TYPE.LEDGER) {
      showWarningToast({ text1: LL.HEADS_UP(), text2: LL.LEDGER_DELEGATION_NOT_SUPPORTED() })
    }
    const open = openWallets(pinCode)
    const decryptWallet = async (wallet: string) => {
      const secret = await open(wallet)
      // The system's prompt may have been open for long.
      ensureCurrent(sender)
      return secret
    }
    return { ...payment, sender, networkType, decryptWallet }
  }

  /** Opens the hardware signing screen, which signs and sends, once whoever pays the fee has signed. */
  const navigateToLedger = async (
    unsigned: Transaction,
    accountWithDevice: AccountWithDevice,
    pinCode?: string,
  ): Promise<SignStatus.DELEGATION_FAILURE | undefined> => {
    ensureCurrent(accountWithDevice)
    const delegated = await delegateTransaction(unsigned, contextFor(accountWithDevice, pinCode))
    if (delegated === SignStatus.DELEGATION_FAILURE) return delegated
    // Whoever left while a sponsor was asked doesn't expect to sign any more.
    if (!navigation.isFocused()) return undefined
    const { transaction, signature } = delegated
    navigation.navigate(Routes.LEDGER_SIGN_TRANSACTION, {
      accountWithDevice,
      transaction,
      initialRoute,
      delegationSignature: signature && bytesToHex(signature).slice(2),
      dappRequest,
      event,
      record,
    })
    return undefined
  }

  const signTransaction = async (pinCode?: string): Promise<Transaction | SignStatus> => {
    if (!account.device) throw new Error('Sender device not found')
    ensureCurrent(account)
    const unsigned = buildTransaction()
    if (account.device.type !== DEVICE_TYPE.LEDGER) return sign(unsigned, contextFor(account, pinCode))
    return (await navigateToLedger(unsigned, account, pinCode)) ?? SignStatus.NAVIGATE_TO_LEDGER
  }

  return { signTransaction, navigateToLedger }
}
