/*
 * Turns the stored state of a new wallet into that of a heavy one by laying generated accounts,
 * tokens, tabs, contacts and activities over it. The token and balance lists are made once, when
 * the module loads, and withYearsOfUse cuts each account's share from them. It copies what it
 * changes, so the given state stays as it was. The result must keep the shape of the store's
 * slices, since it is encoded as the wallet's root entry and the app then opens it.
 */
import type { AccountSliceState } from '@/store/slices/accountSlice'
import type { BalanceState } from '@/store/slices/balanceSlice'
import type { DiscoveryState } from '@/store/slices/discoverySlice'
import type { TokensState } from '@/store/slices/tokenSlice'
import { type Account, ContactType, type FungibleToken, NETWORK_TYPE, type TokenBalance } from '@/types'
import { hex, transferRecord } from './records'

const ACCOUNTS = 100
const TOKENS = 300
const TABS = 200
const ACTIVITIES = 10_000
const CONTACTS = 500
/** Digits of a tab's picture. */
const PICTURE = 19_000

const list = <T>(length: number, make: (index: number) => T) => Array.from({ length }, (_, i) => make(i))

interface Stored {
  accounts: AccountSliceState
  balances: BalanceState
  tokens: TokensState
  discovery: DiscoveryState
}

/**
 * The base 0xfeed0000 keeps these addresses apart from those of the accounts, which count from 1,
 * and of the contacts, which start at 0xf00d0000.
 */
const tokens = list(
  TOKENS,
  (i): FungibleToken => ({
    address: hex(0xfeed0000 + i, 40),
    name: `Token ${i}`,
    symbol: `TOK${i}`,
    decimals: 18,
    icon: '',
    custom: true,
  }),
)

/**
 * With 18 decimals, position 0 holds one whole token and position 299 holds 300. BigInt keeps the
 * digits exact where a number would round.
 */
const balances = tokens.map(
  ({ address }, position): TokenBalance => ({
    tokenAddress: address,
    balance: String(10n ** 18n * BigInt(position + 1)),
    timeUpdated: new Date(0).toISOString(),
    isHidden: false,
    isCustomToken: true,
    position,
  }),
)

/** The state of a new wallet after years of use. */
export function withYearsOfUse(state: Record<string, unknown>): Record<string, unknown> {
  const stored = state as unknown as Stored
  // The wallet's real account stays first and unchanged; the other 99 are copies of it with an
  // address, alias and index of their own.
  const [own] = stored.accounts.accounts
  const accounts = list(
    ACCOUNTS,
    (i): Account => (i === 0 ? own : { ...own, address: hex(i, 40), alias: `Account ${i + 1}`, index: i }),
  )
  const main = { ...stored.balances[NETWORK_TYPE.MAIN] }
  const custom = { ...stored.tokens.tokens[NETWORK_TYPE.MAIN].custom }
  for (const { address } of accounts) {
    // The real account holds all 300 tokens and the others the first 20 each, which adds 300 + 99
    // * 20 = 2,280 balances.
    const held = address === own.address ? TOKENS : 20
    // Both maps are keyed by the address in lower case. Balances that an account already has stay
    // in front of the new ones.
    main[address.toLowerCase()] = [...(main[address.toLowerCase()] ?? []), ...balances.slice(0, held)]
    custom[address.toLowerCase()] = tokens.slice(0, held)
  }
  // Each picture starts with the tab's number, so no two are equal; together they take 200 *
  // 19,000 = 3.8 million characters.
  const tabs = list(TABS, i => ({
    id: `tab-${i}`,
    href: `https://dapp-${i}.example/`,
    title: `dApp ${i}`,
    preview: `data:image/jpeg;base64,${String(i).padEnd(PICTURE, 'abcdefgh')}`,
  }))
  return {
    ...state,
    accounts: { ...stored.accounts, accounts },
    balances: { ...stored.balances, [NETWORK_TYPE.MAIN]: main },
    tokens: {
      ...stored.tokens,
      tokens: {
        ...stored.tokens.tokens,
        [NETWORK_TYPE.MAIN]: { ...stored.tokens.tokens[NETWORK_TYPE.MAIN], custom },
      },
    },
    discovery: { ...stored.discovery, tabsManager: { currentTabId: tabs[0].id, tabs } },
    contacts: {
      contacts: list(CONTACTS, i => ({
        alias: `Friend ${i}`,
        address: hex(0xf00d0000 + i, 40),
        type: ContactType.KNOWN,
      })),
    },
    activities: { activities: list(ACTIVITIES, i => transferRecord(i, accounts[i % ACCOUNTS].address)) },
  }
}
