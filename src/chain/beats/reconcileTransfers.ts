import { QSK } from '@/constants/tokens'
import { getDeviceLocales } from '@/platform/deviceInfo'
import { selectSelectedAccount, selectVisibleAccounts } from '@/store/selectors/accountSelectors'
import { selectActivity } from '@/store/selectors/activitySelectors'
import { selectBlackListedAddresses } from '@/store/selectors/nftSelectors'
import { selectCurrencyFormat } from '@/store/selectors/preferenceSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import { refreshNFTs } from '@/store/slices/nftSlice'
import type { AppThunk } from '@/store/types'
import { type Account, type Beat, ERROR_EVENTS, type Network } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { error } from '@/utils/logger'
import { numberLocale } from '@/utils/numberLocale'
import { tokenLabel } from '@/utils/tokenLabel'
import { EventTypeResponse } from '../activities/incomingTransfers'
import { updateAccountBalances } from '../balances/updateAccountBalances'
import type { Clock } from '../clock'
import { getName } from '../nfts/nftApi'
import type { PublishedMorvek } from '../node/chainConnection'
import { getTokenDecimals, getTokenSymbol } from '../tokens/tokenContracts'
import {
  fetchTransfersForBlock,
  filterNFTTransferEvents,
  filterTransferEventsByType,
  findFirstInvolvedAccount,
  type IndexerTransferEvent,
  involvedAddresses,
  withoutFees,
} from './blockTransfers'
import { showNftNotice, showTransferNotice } from './transferNotice'

/** The indexer takes no more at once. */
const GROUP_SIZE = 20

/** Blocks and kinds of transfers that the user was told of: nodes tell of a block again after a lost connection. */
const told = new Set<string>()

export interface BeatContext {
  /** The chain read client of this moment. */
  getMorvek(): PublishedMorvek
  /** False once the wallet is locked: whatever still waits then ends. */
  isListening(): boolean
  /** Shows an account's NFTs: what the notice of a new one leads to. */
  openNfts(accountAddress: string): void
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

type Involved = NonNullable<ReturnType<typeof findFirstInvolvedAccount<Account>>>

/** `prepare` reads what the notice needs, and gives what shows it. */
async function tellOfFirst(
  notice: string,
  transfers: IndexerTransferEvent[],
  accounts: readonly Account[],
  prepare: (transfer: IndexerTransferEvent, involved: Involved) => Promise<() => void>,
): Promise<void> {
  const [transfer] = transfers
  const involved = transfer && findFirstInvolvedAccount(accounts, transfer)
  if (!involved || told.has(notice)) return
  const show = await prepare(transfer, involved)
  if (told.has(notice)) return
  told.add(notice)
  show()
}

interface BlockOfNetwork {
  beat: Beat
  network: Network
  /** False once the user has left the network, or locked the wallet. */
  isCurrent: () => boolean
}

/** Hidden collections change too, but nobody wants to be told of them. */
const reconcileNfts =
  (
    data: IndexerTransferEvent[],
    accounts: readonly Account[],
    { beat, network }: BlockOfNetwork,
    { getMorvek, openNfts }: BeatContext,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const all = filterTransferEventsByType(data, EventTypeResponse.NFT)
    for (const accountAddress of involvedAddresses(all)) dispatch(refreshNFTs({ accountAddress }))
    const wanted = filterNFTTransferEvents(data, selectBlackListedAddresses(getState()))
    await tellOfFirst(`${beat.id} nfts`, wanted, accounts, async (transfer, { account, isReceiver }) => {
      const collectionName = (await getName(transfer.tokenAddress ?? '', getMorvek())) ?? ''
      const receiver = isReceiver ? account : undefined
      return () => showNftNotice({ transfer, collectionName, receiver, network, openNfts })
    })
  }

/** Finds what came and went in a block for these accounts: their balances follow, and the user is told. */
export const reconcileTransfers =
  (accounts: readonly Account[], block: BlockOfNetwork, context: BeatContext): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { beat, network, isCurrent } = block
    const { getMorvek } = context
    const showToken =
      (readToken: (address: string) => Promise<{ symbol: string; decimals: number }>) =>
      async (transfer: IndexerTransferEvent, { isReceiver }: Involved) => {
        const token = await readToken(transfer.tokenAddress ?? '')
        const locale = numberLocale(selectCurrencyFormat(getState()), getDeviceLocales()[0])
        return () => showTransferNotice({ transfer, token, isReceiver, network, locale })
      }
    const refreshed = new Set<string>()
    const reconcile = async (addresses: string[]) => {
      const { data } = await fetchTransfersForBlock(beat.number, addresses, 0, network.type)
      if (!isCurrent()) return
      const toldOfNfts = attempt(() => dispatch(reconcileNfts(data, accounts, block, context)))
      const moved = data.filter(({ eventType }) => eventType !== EventTypeResponse.NFT)
      const involved = involvedAddresses(moved).filter(address => !refreshed.has(address))
      for (const address of involved) refreshed.add(address)
      const refreshing = dispatch(refreshBalances(involved, context))
      const wanted = withoutFees(data, txId => {
        const payer = selectActivity(getState(), txId)?.gasPayer
        // Own accounts take nothing for a fee: what comes to them is what a swap, say, has brought.
        return accounts.some(({ address }) => AddressUtils.compareAddresses(address, payer))
          ? undefined
          : payer
      })
      const tokens = filterTransferEventsByType(wanted, EventTypeResponse.FUNGIBLE_TOKEN)
      const coins = filterTransferEventsByType(wanted, EventTypeResponse.QSK)
      await attempt(() =>
        tellOfFirst(
          `${beat.id} tokens`,
          tokens,
          accounts,
          showToken(async address => ({
            decimals: await getTokenDecimals(address, getMorvek()),
            symbol: tokenLabel(
              { address, symbol: await getTokenSymbol(address, getMorvek()) },
              selectOfficialTokens(getState()),
            ),
          })),
        ),
      )
      const visible = selectVisibleAccounts(getState())
      await attempt(() =>
        tellOfFirst(
          `${beat.id} coins`,
          coins,
          visible,
          showToken(async () => QSK),
        ),
      )
      await Promise.all([refreshing, toldOfNfts])
    }
    for (const addresses of groupAddresses(accounts, selectSelectedAccount(getState()).address)) {
      if (isCurrent()) await attempt(() => reconcile(addresses))
    }
  }
