/*
 * Reworks the stored tokens and balances: drops market data, turns textual decimals into numbers
 * and adds two tokens to test network balances. Each migration leaves the tree alone when the
 * slice it needs has another shape, and copies what it changes.
 */
import { CONTRACTS } from '@/constants/settings'
import { isFilled, isRecord, mapValues, type StoredTree, setMembers } from './tree'

/**
 * The names that are missing from the slice do no harm, and a slice that is no record leaves the
 * tree as it is.
 */
function withoutMembers(tree: StoredTree, slice: string, names: string[]): StoredTree {
  const value = tree[slice]
  if (!isRecord(value)) return tree
  return {
    ...tree,
    [slice]: Object.fromEntries(Object.entries(value).filter(([name]) => !names.includes(name))),
  }
}

/** Market data moves out of the stored state. */
export function Migration4(tree: StoredTree): StoredTree {
  return withoutMembers(withoutMembers(tree, 'currencies', ['exchangeRates']), 'tokens', [
    'dashboardChartData',
    'assetDetailChartData',
    'coinMarketInfo',
    'coinGeckoTokens',
    'chartDataIsLoading',
  ])
}

/** Decimals of custom tokens that were stored as text become numbers. */
export function Migration17(tree: StoredTree): StoredTree {
  if (!isRecord(tree.tokens) || !isRecord(tree.tokens.tokens)) return tree
  const withNumber = (token: unknown) => {
    if (!isRecord(token) || typeof token.decimals !== 'string') return token
    // Only the leading digits count: "6" gives 6 and "8.5" gives 8, while "" or "abc" has none and
    // gives 18.
    const digits = /^\d+/.exec(token.decimals)
    return { ...token, decimals: digits ? Number(digits[0]) : 18 }
  }
  const inList = (list: unknown) => (Array.isArray(list) ? list.map(withNumber) : list)
  // A network without a record of custom tokens gets an empty one.
  const inNetwork = (network: unknown) =>
    isRecord(network)
      ? { ...network, custom: mapValues(isRecord(network.custom) ? network.custom : {}, inList) }
      : network
  return setMembers(tree, 'tokens', { tokens: mapValues(tree.tokens.tokens, inNetwork) })
}

/** Every account of the test network shows the DAO's two tokens. */
export function Migration20(tree: StoredTree): StoredTree {
  const { balances } = tree
  if (!isFilled(balances) || !isRecord(balances.testnet)) return tree
  // One time for all added entries, so they agree in every list.
  const now = new Date().toISOString()
  const zero = (tokenAddress: string, symbol: string) => ({
    balance: '0',
    isHidden: false,
    timeUpdated: now,
    // Lists of balances are merged by this text, which is lower-case everywhere else.
    tokenAddress: tokenAddress.toLowerCase(),
    isCustomToken: false,
    tokenDecimals: 18,
    tokenName: symbol,
    tokenSymbol: symbol,
  })
  const added = [zero(CONTRACTS.test.rewardToken, 'R3AP'), zero(CONTRACTS.test.votingToken, 'B4LT')]
  const withTokens = (list: unknown) => {
    if (!Array.isArray(list)) return list
    // Compared in lower case like the added addresses, so a token held under a mixed-case address
    // isn't added again. A list that holds one of the two gets only the other, and a second run
    // adds nothing.
    const held = new Set(list.filter(isRecord).map(({ tokenAddress }) => String(tokenAddress).toLowerCase()))
    return [...list, ...added.filter(({ tokenAddress }) => !held.has(tokenAddress))]
  }
  return setMembers(tree, 'balances', { testnet: mapValues(balances.testnet, withTokens) })
}
