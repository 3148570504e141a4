import { useNavigation } from '@react-navigation/native'
import { bytesToHex } from '@/chainkit/hex'
import type { Transaction } from '@/chainkit/transaction'
import { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { type AccountWithDevice, DEVICE_TYPE, DelegationType } from '@/types'
import { delegateTransaction, type FeePayment } from './delegateTransaction'
import { openWallets } from './openWallets'
import { SignStatus } from './SignStatus'
import { signTransaction as sign } from './signTransaction'

interface Options extends FeePayment {
  buildTransaction: () => Transaction
  /** Both are only handed on to the hardware signing screen. */
  dappRequest?: object
  initialRoute?: string
}

/** Signs as the selected account. Every call builds a new transaction. */
export function useSignTransaction({ buildTransaction, dappRequest, initialRoute, ...payment }: Options) {
  const navigation = useNavigation()
  const { LL } = useI18nContext()
  const account = useAppSelector(selectSelectedAccount)
  const { type: networkType } = useAppSelector(selectSelectedNetwork)

  const contextFor = (sender: AccountWithDevice, pinCode?: string) => {
    const { selectedDelegationOption: option, selectedDelegationAccount: payer } = payment
    if (option === DelegationType.ACCOUNT && payer?.device?.type === DEVICE_TYPE.LEDGER) {
      showWarningToast({ text1: LL.HEADS_UP(), text2: LL.LEDGER_DELEGATION_NOT_SUPPORTED() })
    }
    return { ...payment, sender, networkType, decryptWallet: openWallets(pinCode) }
  }

  /** Opens the hardware signing screen, which signs and sends, once whoever pays the fee has signed. */
  const navigateToLedger = async (
    unsigned: Transaction,
    accountWithDevice: AccountWithDevice,
    pinCode?: string,
  ): Promise<SignStatus.DELEGATION_FAILURE | undefined> => {
    const delegated = await delegateTransaction(unsigned, contextFor(accountWithDevice, pinCode))
    if (delegated === SignStatus.DELEGATION_FAILURE) return delegated
    const { transaction, signature } = delegated
    navigation.navigate(Routes.LEDGER_SIGN_TRANSACTION, {
      accountWithDevice,
      transaction,
      initialRoute,
      delegationSignature: signature && bytesToHex(signature).slice(2),
      dappRequest,
    })
    return undefined
  }

  const signTransaction = async (pinCode?: string): Promise<Transaction | SignStatus> => {
    if (!account.device) throw new Error('Sender device not found')
    const unsigned = buildTransaction()
    if (account.device.type !== DEVICE_TYPE.LEDGER) return sign(unsigned, contextFor(account, pinCode))
    return (await navigateToLedger(unsigned, account, pinCode)) ?? SignStatus.NAVIGATE_TO_LEDGER
  }

  return { signTransaction, navigateToLedger }
}
