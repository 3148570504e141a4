import { updateAccountBalances } from '@/chain/balances/updateAccountBalances'
import { useMorvek } from '@/chain/node/LinkraContextProvider'
import type { Transaction } from '@/chainkit/transaction'
import { defaultMainNetwork } from '@/constants/networks'
import { useI18nContext } from '@/i18n'
import { openLink } from '@/platform/links'
import { showSuccessToast } from '@/platform/toast'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { askForReview } from './askForReview'
import { submitTransaction } from './submitTransaction'

/** Called once the transaction is out, with its id, and when no node answered: the chain may have it then. */
export type OnTransactionSent = (transaction: Transaction, id: string) => void | Promise<void>

/** Nothing that goes wrong once the transaction is out may make the user send it again. */
async function attempt(message: string, step: () => unknown): Promise<void> {
  try {
    await step()
  } catch (cause) {
    error(ERROR_EVENTS.SEND, message, cause)
  }
}

export function useSendTransaction(onSuccess: OnTransactionSent) {
  const dispatch = useAppDispatch()
  const { LL } = useI18nContext()
  const morvek = useMorvek()
  const { address } = useAppSelector(selectSelectedAccount)
  const {
    currentUrl,
    urls,
    explorerUrl = defaultMainNetwork.explorerUrl,
  } = useAppSelector(selectSelectedNetwork)

  const showSent = (id: string) =>
    showSuccessToast({
      text1: LL.SUCCESS_GENERIC(),
      text2: LL.SUCCESS_GENERIC_OPERATION(),
      textLink: LL.NOTIFICATION_SEE_TRANSACTION_DETAILS_ACTION(),
      visibilityTime: 4000,
      testID: 'transactionSuccessToast',
      onPress: () =>
        attempt('Failed to open the explorer: ', () => openLink(`${explorerUrl}/transactions/${id}`)),
    })

  /** Gives the id. Fails only when the transaction was refused. */
  const sendTransaction = async (transaction: Transaction): Promise<string> => {
    dispatch(setIsAppLoading(true))
    try {
      const nodes = [currentUrl, ...urls.filter(url => url !== currentUrl)]
      const { id, isAccepted } = await submitTransaction(transaction, nodes)
      await attempt(`Error after sending the transaction ${id}: `, () => onSuccess(transaction, id))
      if (isAccepted) {
        showSent(id)
        dispatch(askForReview())
      }
      await attempt(`Error updating balances after successfully sending a transaction: ${id}`, () =>
        dispatch(updateAccountBalances(morvek, address)),
      )
      return id
    } catch (cause) {
      error(ERROR_EVENTS.SEND, cause)
      throw cause
    } finally {
      dispatch(setIsAppLoading(false))
    }
  }
  return { sendTransaction }
}
