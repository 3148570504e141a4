import { selectBalancesForAccount } from '@/store/selectors/balanceSelectors'
import { selectNetworks, selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { updateTokenBalances } from '@/store/slices/balanceSlice'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS, NETWORK_TYPE, type Network } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { warn } from '@/utils/logger'
import { failure } from '../indexer'
import type { PublishedMorvek } from '../node/chainConnection'
import { type BalanceRead, BalanceUtils } from './BalanceUtils'

/** The part of the chain read client that balance reads need. */
export type BalanceClient = Pick<PublishedMorvek, 'genesis' | 'account' | 'explain'>

/** Counts the questions, since the phone's clock can jump. */
let questions = 0
/** For each stored balance, the question that it answered. */
const answered = new Map<string, number>()

/** A late answer must not bring spent coins back: it goes when that to a later question is stored. */
function withoutLate(reads: BalanceRead[], question: number, holder: string): BalanceRead[] {
  return reads.filter(({ tokenAddress }) => {
    const key = `${holder} ${HexUtils.normalize(tokenAddress)}`
    if ((answered.get(key) ?? 0) > question) return false
    answered.set(key, question)
    return true
  })
}

const storeBalances =
  (network: Network, accountAddress: string, reads: BalanceRead[], question: number): AppThunk =>
  (dispatch, getState) => {
    // Balances are kept by the kind of network: those of another custom chain would pass for this one's.
    const selected = selectSelectedNetwork(getState())
    if (selected.type === network.type && selected.genesis.id !== network.genesis.id) return
    const address = HexUtils.normalize(accountAddress)
    const stored = getState().balances[network.type]?.[address] ?? []
    const newBalances = withoutLate(reads, question, `${network.type} ${address}`).map(read => {
      const tokenAddress = HexUtils.normalize(read.tokenAddress)
      const known = stored.find(balance => balance.tokenAddress === tokenAddress)
      return { ...read, isCustomToken: known?.isCustomToken ?? false }
    })
    dispatch(updateTokenBalances({ network: network.type, accountAddress, newBalances }))
  }

interface BalanceQuestion {
  tokenAddresses: readonly string[]
  accountAddress: string
  network: Network
  client: BalanceClient
  /** Asked of each answer, once all are there. */
  isWanted?: (read: BalanceRead) => boolean
}

/** Asks the chain for balances, and stores them unless something newer is known by then. Gives their number. */
export const readAndStoreBalances =
  ({
    tokenAddresses,
    accountAddress,
    network,
    client,
    isWanted,
  }: BalanceQuestion): AppThunk<Promise<number>> =>
  async dispatch => {
    const question = ++questions
    const reads = await BalanceUtils.readBalances(tokenAddresses, accountAddress, network, client)
    const wanted = isWanted ? reads.filter(isWanted) : reads
    if (wanted.length > 0) dispatch(storeBalances(network, accountAddress, wanted, question))
    return wanted.length
  }

/** One network of each other kind, for the moment when the user goes there. */
function othersThan(selected: Network, networks: Network[]): Network[] {
  return [NETWORK_TYPE.MAIN, NETWORK_TYPE.TEST, NETWORK_TYPE.OTHER]
    .filter(type => type !== selected.type)
    .flatMap(type => networks.find(network => network.type === type) ?? [])
}

/**
 * Reads the account's visible balances again. It ends with those of the selected network: nobody waits for one
 * that isn't on the screen. Most refreshes come by themselves, so what is known stays on view meanwhile.
 */
export const updateAccountBalances =
  (client: BalanceClient, accountAddress: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const address = HexUtils.normalize(accountAddress)
    const selected = selectSelectedNetwork(getState())
    const visible = () => selectBalancesForAccount(getState(), address)
    const tokens = visible().map(({ tokenAddress }) => tokenAddress)
    if (tokens.length === 0) return

    // The wallet may have been reset meanwhile.
    const isWanted = () => Object.values(getState().balances).some(accounts => accounts[address])
    const refresh = (network: Network) =>
      dispatch(
        readAndStoreBalances({ tokenAddresses: tokens, accountAddress: address, network, client, isWanted }),
      )
    for (const network of othersThan(selected, selectNetworks(getState()))) {
      refresh(network).catch(cause => warn(ERROR_EVENTS.TOKENS, `No balances from ${network.name}`, cause))
    }

    try {
      await refresh(selected)
    } catch (cause) {
      throw failure('Failed to get balance from external service', cause)
    }
  }
