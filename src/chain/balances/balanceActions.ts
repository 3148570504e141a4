import { QSK, ZEMT } from '@/constants/tokens'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import { updateTokenBalances } from '@/store/slices/balanceSlice'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS, type Network } from '@/types'
import { debug } from '@/utils/logger'
import { failure } from '../indexer'
import { BalanceUtils } from './BalanceUtils'
import { type BalanceClient, storeBalances } from './updateAccountBalances'

/** Reads one balance on the selected network. */
export const upsertTokenBalance =
  (client: BalanceClient, accountAddress: string, tokenAddress: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const network = selectSelectedNetwork(getState())
    const read = await BalanceUtils.getBalanceFromBlockchain(tokenAddress, accountAddress, network, client)
    if (read) dispatch(storeBalances(network, accountAddress, [read]))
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
      const reads = await BalanceUtils.readBalances(tokenAddresses, accountAddress, network, client)
      const held = reads.filter(({ balance }) => balance !== '0')
      debug(ERROR_EVENTS.TOKENS, `Auto adding ${held.length} token balances`)
      dispatch(storeBalances(network, accountAddress, held))
    } catch (cause) {
      throw failure('Failed to get balances of official tokens', cause)
    }
  }

/** Gives the selected account its first records: the chain's four tokens. Dispatched as it is. */
export const resetTokenBalances: AppThunk = (dispatch, getState) => {
  const accountAddress = selectSelectedAccount(getState()).address
  const { R3AP, B4LT } = selectNetworkMZDTokens(getState())
  const newBalances = [QSK, ZEMT, R3AP, B4LT].map(({ address }) => ({
    accountAddress,
    tokenAddress: address,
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
