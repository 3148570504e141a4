import { useMorvek } from '@/chain/node/LinkraContextProvider'
import type { Transaction } from '@/chainkit/transaction'
import { useI18nContext } from '@/i18n'
import { showAlert } from '@/platform/alert'
import { showErrorToast, showSuccessToast } from '@/platform/toast'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import { ERROR_EVENTS } from '@/types'
import { openInExplorer } from '@/utils/openInExplorer'
import { askForReview } from './askForReview'
import { describeSendFailure } from './describeSendFailure'
import { attempt, type Sending, sendTransaction as send } from './sendTransaction'

/** Called once the transaction is out, with its id, and when no node answered: the chain may have it then. */
export type OnTransactionSent = (
  transaction: Transaction,
  id: string,
  isAccepted: boolean,
) => void | Promise<void>

/** Sends as the selected account, and tells the user when the transaction is out. */
export function useSendTransaction(
  onSuccess: OnTransactionSent,
  bookkeeping: Pick<Sending, 'record' | 'onTransactionSigned'> = {},
) {
  const dispatch = useAppDispatch()
  const { LL } = useI18nContext()
  const client = useMorvek()
  const { flushState } = useApplicationSecurity()
  const { address } = useAppSelector(selectSelectedAccount)
  const network = useAppSelector(selectSelectedNetwork)

  const showSent = (id: string) =>
    showSuccessToast({
      text1: LL.SUCCESS_GENERIC(),
      text2: LL.SUCCESS_GENERIC_OPERATION(),
      textLink: LL.NOTIFICATION_SEE_TRANSACTION_DETAILS_ACTION(),
      visibilityTime: 4000,
      testID: 'transactionSuccessToast',
      onPress: () => openInExplorer(network, id, ERROR_EVENTS.SEND),
    })

  /** Whoever finds the old balance and reads nothing pays again. The next notice would take a toast's place. */
  const showUnconfirmed = () =>
    showAlert(LL.SEND_UNCONFIRMED(), LL.SEND_UNCONFIRMED_DESC(), [{ text: LL.COMMON_BTN_OK() }])

  const submit = async (transaction: Transaction) => {
    try {
      return await dispatch(send({ ...bookkeeping, transaction, network, address, client, flushState }))
    } catch (cause) {
      const text2 = LL.SEND_TRANSACTION_ERROR() + LL[describeSendFailure(cause)]()
      showErrorToast({ text1: LL.ERROR(), text2 })
      throw cause
    }
  }

  /**
   * Gives the id, or nothing when the transaction was withdrawn. Fails only when it was refused, once the user
   * was told why.
   */
  const sendTransaction = async (transaction: Transaction): Promise<string | undefined> => {
    dispatch(setIsAppLoading(true))
    try {
      const submission = await submit(transaction)
      if (!submission) return undefined
      const { id, isAccepted } = submission
      await attempt(`Error after sending the transaction ${id}: `, () =>
        onSuccess(transaction, id, isAccepted),
      )
      if (isAccepted) {
        showSent(id)
        dispatch(askForReview())
      } else showUnconfirmed()
      return id
    } finally {
      dispatch(setIsAppLoading(false))
    }
  }
  return { sendTransaction }
}
