/*
 * Answers an indexer's queries about one chain by filtering the recorded history and reading the
 * chain's state at the time of the request. Each list route builds its whole result in descending
 * order and hands it to page, which cuts out the part that was asked for and turns it round on
 * request. A single transaction or block is returned without that frame, and a missing one ends in
 * a 404. Addresses are brought to lower case before most comparisons, since the filters compare
 * plain strings.
 */
import type { History, HistoryEvent } from '../chain/History'
import type { MinedTransaction } from '../chain/records'
import type { World } from '../chain/world'
import { tokensOf } from '../contracts/nft'
import { tokenBalance } from '../contracts/token'
import { HttpError, type Routes } from '../http/router'

const DEFAULT_SIZE = 20
const MAX_SIZE = 150

/**
 * Pages count from 0. With 45 items, size 20 and page 2, start is 40: five items come back,
 * totalPages is 3, and hasNext is false because 60 is not below 45. A page past the end gives
 * empty data, not an error.
 */
function page<T>(newestFirst: T[], query: URLSearchParams) {
  const size = Math.min(Number(query.get('size') ?? DEFAULT_SIZE), MAX_SIZE)
  const number = Number(query.get('page') ?? 0)
  // The comparisons are negated so that NaN fails them too: "size=abc" ends here with a 400, as
  // does a size of 0, which would otherwise divide by zero in totalPages.
  if (!(size > 0) || !(number >= 0)) throw new HttpError(400, 'page or size is not valid')
  // Reversed on a copy, so the caller's array keeps its order. Anything other than exactly "ASC"
  // means descending.
  const items = query.get('direction') === 'ASC' ? [...newestFirst].reverse() : newestFirst
  const start = number * size
  return {
    data: items.slice(start, start + size),
    pagination: {
      totalElements: items.length,
      totalPages: Math.ceil(items.length / size),
      countLimit: 1000,
      hasNext: start + size < items.length,
      hasCount: true,
    },
  }
}

/**
 * A missing or blank parameter gives an empty list, and "a,,b" gives a and b.
 */
const listOf = (query: URLSearchParams, key: string) => (query.get(key) ?? '').split(',').filter(Boolean)

const ROLES = ['from', 'to', 'origin', 'gasPayer'] as const

/**
 * The account must already be in lower case; only the event's side is lowered here.
 */
function concerns(event: HistoryEvent, account: string, searchBy: string[]): boolean {
  // Without searchBy, sender and recipient count. If searchBy holds nothing but unknown roles, no
  // role is left and no event matches.
  const roles =
    searchBy.length > 0 ? ROLES.filter(role => searchBy.includes(role)) : (['from', 'to'] as const)
  return roles.some(role => event[role]?.toLowerCase() === account)
}

/** What the indexer of one chain answers, below its "/api/v1". */
export function indexerRoutes({ chain, collections, tokens }: World, history: History): Routes {
  // Worked out once, when the routes are built, so a token added to the world afterwards would not
  // show up in either list.
  const contracts = [...tokens.values()].filter(token => !token.isGasToken)
  const official = contracts.filter(token => !token.isUnlisted)

  return {
    'GET /history/:address': ({ params, query }) => {
      const account = params.address?.toLowerCase() ?? ''
      const names = listOf(query, 'eventName')
      const contract = query.get('contractAddress')?.toLowerCase()
      // Both bounds are inclusive and share the unit of blockTimestamp; leaving one out opens that
      // side.
      const before = Number(query.get('before') ?? Number.POSITIVE_INFINITY)
      const after = Number(query.get('after') ?? 0)
      const events = history.events.filter(
        event =>
          concerns(event, account, listOf(query, 'searchBy')) &&
          (names.length === 0 || names.includes(event.eventName)) &&
          (!contract || event.contractAddress?.toLowerCase() === contract) &&
          event.blockTimestamp <= before &&
          event.blockTimestamp >= after,
      )
      // Reversing in place is harmless to the history, because filter has just made a new array.
      return page(events.reverse(), query)
    },

    'GET /transactions/:id': ({ params }) => {
      const transaction = chain.transactions.get(params.id?.toLowerCase() ?? '')
      if (!transaction) throw new HttpError(404, 'transaction not found')
      return describe(transaction)
    },

    'GET /transfers/forBlock': ({ query }) => {
      const number = Number(query.get('blockNumber'))
      // Without addresses the set is empty and no transfer matches. The transfers' own from and to
      // are compared as they stand.
      const accounts = new Set(listOf(query, 'addresses').map(address => address.toLowerCase()))
      const transfers = history.transfers.filter(
        ({ blockNumber, from, to }) => blockNumber === number && (accounts.has(from) || accounts.has(to)),
      )
      return page(transfers.reverse(), query)
    },

    'GET /transfers/fungible-tokens-contracts': ({ query }) => {
      const account = query.get('address')?.toLowerCase() ?? ''
      const touched = history.transfers
        .filter(
          ({ eventType, from, to }) => eventType === 'FUNGIBLE_TOKEN' && (from === account || to === account),
        )
        .map(({ tokenAddress }) => tokenAddress)
        .reverse()
      // Grants of the faucet leave no transfer behind, yet the account holds the token.
      const held = contracts.filter(token => tokenBalance(chain.state, token, account) > 0n)
      // A Set keeps the first place of a duplicate, so contracts stand in the order of their
      // latest transfer: transfers of A, B, A are reversed and shrink to A, B. Tokens that are
      // merely held follow after them.
      const known = [...new Set([...touched, ...held.map(({ address }) => address)])]
      // The check looks addresses up in official, so gas tokens and unlisted ones drop out even if
      // the account has transfers of them.
      const officialOnly = query.get('officialTokensOnly') === 'true'
      return page(
        officialOnly ? known.filter(address => official.some(token => token.address === address)) : known,
        query,
      )
    },

    'GET /nfts/contracts': ({ query }) => {
      const owner = query.get('owner') ?? ''
      const held = collections.filter(collection => tokensOf(chain.state, collection, owner).length > 0)
      return page(
        held.map(({ address }) => address),
        query,
      )
    },

    'GET /nfts': ({ query }) => {
      const owner = query.get('address')?.toLowerCase() ?? ''
      const contract = query.get('contractAddress')?.toLowerCase()
      const nfts = collections
        .filter(({ address }) => !contract || address === contract)
        .flatMap(collection =>
          tokensOf(chain.state, collection, owner)
            .reverse()
            .map(id => ({
              id: `${collection.address}-${id}`,
              tokenId: id.toString(),
              contractAddress: collection.address,
              owner,
            })),
        )
      return page(nfts, query)
    },

    'GET /blocks': ({ query }) => {
      const block = chain.block(query.get('revision') ?? 'best')
      if (!block) throw new HttpError(404, 'block not found')
      return block
    },
  }
}

/** The wallet reads the fee, the outcome and the clauses; the rest is what an indexer knows besides. */
function describe({ id, origin, payer, isDelegated, body, receipt, size }: MinedTransaction) {
  // The payer is always given as gasPayer, but as delegator only when the transaction was
  // delegated; otherwise that is null.
  const { paid, reward, gasUsed, reverted, outputs, meta } = receipt
  return {
    id,
    blockId: meta.blockID,
    blockNumber: meta.blockNumber,
    blockTimestamp: meta.blockTimestamp,
    size,
    chainTag: body.chainTag,
    gas: Number(body.gas),
    clauses: body.clauses,
    nonce: body.nonce,
    origin,
    delegator: isDelegated ? payer : null,
    gasPayer: payer,
    gasUsed,
    paid,
    reward,
    reverted,
    outputs,
  }
}
