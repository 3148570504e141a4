import { QSK } from '@/constants/tokens'
import { selectSelectedAccount, selectVisibleAccounts } from '@/store/selectors/accountSelectors'
import type { AppThunk } from '@/store/types'
import { type Account, type Beat, ERROR_EVENTS, type Network } from '@/types'
import { error } from '@/utils/logger'
import { EventTypeResponse } from '../activities/incomingTransfers'
import { updateAccountBalances } from '../balances/updateAccountBalances'
import type { Clock } from '../clock'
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

/** The indexer takes no more at once. */
const GROUP_SIZE = 20

/** Blocks and kinds of transfers that the user was told of: nodes tell of a block again after a lost connection. */
const told = new Set<string>()

export interface BeatContext {
  /** The chain read client of this moment. */
  getMorvek(): PublishedMorvek
  /** False once the wallet is locked: whatever still waits then ends. */
  isListening(): boolean
  clock?: Clock
}

/** One failed part of the work doesn't keep the others from being done. */
export async function attempt(step: () => unknown): Promise<void> {
  try {
    await step()
  } catch (cause) {
    error(ERROR_EVENTS.TOKENS, cause)
  }
}

export const refreshBalances =
  (addresses: string[], { getMorvek }: BeatContext): AppThunk<Promise<void>> =>
  async dispatch => {
    for (const address of addresses)
      await attempt(() => dispatch(updateAccountBalances(getMorvek(), address)))
  }

/** The addresses to ask for at once: first those with the account on the screen. */
function groupAddresses(accounts: readonly Account[], selected: string): string[][] {
  const addresses = accounts.map(({ address }) => address)
  const groups: string[][] = []
  for (let i = 0; i < addresses.length; i += GROUP_SIZE) groups.push(addresses.slice(i, i + GROUP_SIZE))
  return groups.sort((a, b) => Number(b.includes(selected)) - Number(a.includes(selected)))
}

async function tellOfFirst(
  notice: string,
  transfers: IndexerTransferEvent[],
  accounts: readonly Account[],
  network: Network,
  readToken: (address: string) => Promise<{ symbol: string; decimals: number }>,
): Promise<void> {
  const [transfer] = transfers
  const involved = transfer && findFirstInvolvedAccount(accounts, transfer)
  if (!involved || told.has(notice)) return
  const token = await readToken(transfer.tokenAddress ?? '')
  if (told.has(notice)) return
  told.add(notice)
  showTransferNotice({ transfer, token, isReceiver: involved.isReceiver, network })
}

interface BlockOfNetwork {
  beat: Beat
  network: Network
  /** False once the user has left the network, or locked the wallet. */
  isCurrent: () => boolean
}

/** Finds what came and went in a block for these accounts: their balances follow, and the user is told. */
export const reconcileTransfers =
  (
    accounts: readonly Account[],
    { beat, network, isCurrent }: BlockOfNetwork,
    context: BeatContext,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { getMorvek } = context
    const refreshed = new Set<string>()
    const reconcile = async (addresses: string[]) => {
      const { data } = await fetchTransfersForBlock(beat.number, addresses, 0, network.type)
      if (!isCurrent()) return
      const tokens = filterTransferEventsByType(data, EventTypeResponse.FUNGIBLE_TOKEN)
      const coins = filterTransferEventsByType(data, EventTypeResponse.QSK)
      const involved = involvedAddresses([...tokens, ...coins]).filter(address => !refreshed.has(address))
      for (const address of involved) refreshed.add(address)
      const refreshing = dispatch(refreshBalances(involved, context))
      await attempt(() =>
        tellOfFirst(`${beat.id} tokens`, tokens, accounts, network, async address => ({
          decimals: await getTokenDecimals(address, getMorvek()),
          symbol: await getTokenSymbol(address, getMorvek()),
        })),
      )
      const visible = selectVisibleAccounts(getState())
      await attempt(() => tellOfFirst(`${beat.id} coins`, coins, visible, network, async () => QSK))
      await refreshing
    }
    for (const addresses of groupAddresses(accounts, selectSelectedAccount(getState()).address)) {
      if (isCurrent()) await attempt(() => reconcile(addresses))
    }
  }
