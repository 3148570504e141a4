import { useNavigation } from '@react-navigation/native'
import type { PendingRecord } from '@/chain/activities/recordActivities'
import { bytesToHex } from '@/chainkit/hex'
import type { Transaction } from '@/chainkit/transaction'
import { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { type AccountWithDevice, DEVICE_TYPE, DelegationType } from '@/types'
import type { PaymentEnd } from '../sending/PaymentEnd'
import { delegateTransaction, type FeePayment } from './delegateTransaction'
import { openWallets } from './openWallets'
import { SignStatus } from './SignStatus'
import { signTransaction as sign } from './signTransaction'

/** The fee that the user confirmed no longer suffices. Nothing was signed. */
export class FeeChangedError extends Error {}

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
  const account = useAppSelector(selectSelectedAccount)
  const { type: networkType } = useAppSelector(selectSelectedNetwork)

  const contextFor = (sender: AccountWithDevice, pinCode?: string) => {
    const { selectedDelegationOption: option, selectedDelegationAccount: payer } = payment
    if (option === DelegationType.ACCOUNT && payer?.device?.type === DEVICE_TYPE.LEDGER) {
      showWarningToast({ text1: LL.HEADS_UP(), text2: LL.LEDGER_DELEGATION_NOT_SUPPORTED() })
    }
    const open = openWallets(pinCode)
    const decryptWallet = async (wallet: string) => {
      const secret = await open(wallet)
      // The system's prompt may have been open for long.
      if (!isFeeStillEnough()) throw new FeeChangedError()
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
    if (!isFeeStillEnough()) throw new FeeChangedError()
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
    if (!isFeeStillEnough()) throw new FeeChangedError()
    const unsigned = buildTransaction()
    if (account.device.type !== DEVICE_TYPE.LEDGER) return sign(unsigned, contextFor(account, pinCode))
    return (await navigateToLedger(unsigned, account, pinCode)) ?? SignStatus.NAVIGATE_TO_LEDGER
  }

  return { signTransaction, navigateToLedger }
}
