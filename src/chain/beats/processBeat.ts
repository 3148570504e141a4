import { QSK } from '@/constants/tokens'
import { selectSelectedAccount, selectVisibleAccounts } from '@/store/selectors/accountSelectors'
import { selectActivitiesWithoutFinality } from '@/store/selectors/activitySelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { updateBeat } from '@/store/slices/beatSlice'
import type { AppThunk } from '@/store/types'
import { type Account, ActivityStatus, type Beat, ERROR_EVENTS, type Network } from '@/types'
import { BloomUtils } from '@/utils/BloomUtils'
import { error } from '@/utils/logger'
import { EventTypeResponse } from '../activities/incomingTransfers'
import { validateAndUpsertActivity } from '../activities/validateAndUpsertActivity'
import { updateAccountBalances } from '../balances/updateAccountBalances'
import { type Clock, systemClock } from '../clock'
import { hasIndexer } from '../indexer'
import type { PublishedMorvek } from '../node/chainConnection'
import { getTokenDecimals, getTokenSymbol } from '../tokens/tokenContracts'
import {
  fetchTransfersForBlock,
  filterTransferEventsByType,
  findFirstInvolvedAccount,
  type IndexerTransferEvent,
  involvedAddresses,
} from './blockTransfers'
import { showTransferNotice } from './transferNotice'

/** The indexer knows a block a little later than the node. */
const INDEXER_PAUSE = 5000
const MOST_ADDRESSES = 20

export interface BeatContext {
  /** The chain read client of this moment. */
  getMorvek(): PublishedMorvek
  /** False once the wallet is locked: whatever still waits then ends. */
  isListening(): boolean
  clock?: Clock
}

/** One failed part of the work doesn't keep the others from being done. */
async function attempt(step: () => unknown): Promise<void> {
  try {
    await step()
  } catch (cause) {
    error(ERROR_EVENTS.TOKENS, cause)
  }
}

const refreshBalances =
  (addresses: string[], { getMorvek }: BeatContext): AppThunk<Promise<void>> =>
  async dispatch => {
    for (const address of addresses)
      await attempt(() => dispatch(updateAccountBalances(getMorvek(), address)))
  }

async function tellOfFirst(
  transfers: IndexerTransferEvent[],
  accounts: readonly Account[],
  network: Network,
  readToken: (address: string) => Promise<{ symbol: string; decimals: number }>,
): Promise<void> {
  const [transfer] = transfers
  const involved = transfer && findFirstInvolvedAccount(accounts, transfer)
  if (!involved) return
  const token = await readToken(transfer.tokenAddress ?? '')
  showTransferNotice({ transfer, token, isReceiver: involved.isReceiver, network })
}

/** Brings the wallet up to date with one new block, and tells the user of a transfer in it. */
export const processBeat =
  (beat: Beat, context: BeatContext): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { getMorvek, isListening, clock = systemClock } = context
    const network = selectSelectedNetwork(getState())
    const visible = selectVisibleAccounts(getState())
    const matched = visible.filter(({ address }) =>
      BloomUtils.testBloomForAddress(beat.bloom, beat.k, address),
    )

    const settled = new Set<string>()
    for (const activity of selectActivitiesWithoutFinality(getState())) {
      await attempt(async () => {
        const result = await dispatch(validateAndUpsertActivity({ activity, morvek: getMorvek() }))
        if (validateAndUpsertActivity.rejected.match(result)) throw new Error(result.error.message)
        if (result.payload.status !== ActivityStatus.PENDING) settled.add(activity.from)
      })
    }
    const isCurrent = () =>
      isListening() && selectSelectedNetwork(getState()).genesis.id === network.genesis.id
    if (!isCurrent()) return
    dispatch(updateBeat(beat))
    // At once: until then the next payment would be offered money that is spent.
    void dispatch(refreshBalances([...settled], context))
    if (matched.length === 0) return

    if (!hasIndexer(network)) {
      const selected = selectSelectedAccount(getState()).address
      if (matched.some(({ address }) => address === selected)) {
        await dispatch(refreshBalances([selected], context))
      }
      return
    }

    await clock.wait(INDEXER_PAUSE)
    if (!isCurrent()) return
    await attempt(async () => {
      const addresses = matched.slice(0, MOST_ADDRESSES).map(({ address }) => address)
      const { data } = await fetchTransfersForBlock(beat.number, addresses, 0, network.type)
      if (!isCurrent()) return
      const tokens = filterTransferEventsByType(data, EventTypeResponse.FUNGIBLE_TOKEN)
      const coins = filterTransferEventsByType(data, EventTypeResponse.QSK)
      const refreshed = dispatch(refreshBalances(involvedAddresses([...tokens, ...coins]), context))
      await attempt(() =>
        tellOfFirst(tokens, matched, network, async address => ({
          decimals: await getTokenDecimals(address, getMorvek()),
          symbol: await getTokenSymbol(address, getMorvek()),
        })),
      )
      await attempt(() => tellOfFirst(coins, visible, network, async () => QSK))
      await refreshed
    })
  }
