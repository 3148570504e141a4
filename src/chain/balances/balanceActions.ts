import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectMissingChainTokens } from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { updateTokenBalances } from '@/store/slices/balanceSlice'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS, type Network } from '@/types'
import { debug } from '@/utils/logger'
import { failure } from '../indexer'
import type { BalanceRead } from './BalanceUtils'
import { type BalanceClient, readAndStoreBalances } from './updateAccountBalances'

/** Reads one balance on the selected network. */
export const upsertTokenBalance =
  (client: BalanceClient, accountAddress: string, tokenAddress: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const network = selectSelectedNetwork(getState())
    await dispatch(readAndStoreBalances({ tokenAddresses: [tokenAddress], accountAddress, network, client }))
  }

/** Adds those of the tokens that the account holds. */
export const autoSelectSuggestTokens =
  (
    accountAddress: string,
    tokenAddresses: string[],
    network: Network,
    client: BalanceClient,
  ): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      let answers = 0
      const isWanted = ({ balance }: BalanceRead) => {
        answers++
        return balance !== '0'
      }
      const question = { tokenAddresses, accountAddress, network, client, isWanted }
      const added = await dispatch(readAndStoreBalances(question))
      // A contract that fails is left out. When all do, it was the node.
      if (answers === 0 && tokenAddresses.length > 0) throw new Error('No balance could be read')
      debug(ERROR_EVENTS.TOKENS, `Auto adding ${added} token balances`)
    } catch (cause) {
      throw failure('Failed to get balances of official tokens', cause)
    }
  }

/** Gives the selected account those records of the chain's four tokens that it lacks. Dispatched as it is. */
export const resetTokenBalances: AppThunk = (dispatch, getState) => {
  const accountAddress = selectSelectedAccount(getState()).address
  const newBalances = selectMissingChainTokens(getState()).map(tokenAddress => ({
    accountAddress,
    tokenAddress,
    balance: '0',
    // Not read yet: nobody may take these for empty accounts.
    timeUpdated: '',
    isCustomToken: false,
    isHidden: false,
  }))
  dispatch(
    updateTokenBalances({ network: selectSelectedNetwork(getState()).type, accountAddress, newBalances }),
  )
}
