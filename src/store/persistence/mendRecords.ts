import { isAmount } from '@/chainkit/amount'
import { withoutLogin } from '@/platform/webAddress'
import { type Account, ERROR_EVENTS, type TokenBalance } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { warn } from '@/utils/logger'
import type { RootState } from '../reducer'
import { shareUnchanged } from '../shareUnchanged'
import type { AccountBalances, BalanceState } from '../slices/balanceSlice'
import { isRecord } from './migrations/tree'

type Slices = Partial<RootState>

const normalized = (text: string): string => (HexUtils.isInvalid(text) ? text : HexUtils.normalize(text))

const isNormalized = ({ address, rootAddress }: Account): boolean =>
  address === normalized(address) && rootAddress === normalized(rootAddress)

/** Balances are kept by the normalised address: an account in another form would look empty. */
export function withNormalizedAccounts(slices: Slices): Slices {
  const { accounts } = slices
  if (!accounts || accounts.accounts.every(isNormalized)) return slices
  const { selectedAccount } = accounts
  return {
    ...slices,
    accounts: {
      ...accounts,
      accounts: accounts.accounts.map(account => ({
        ...account,
        address: normalized(account.address),
        rootAddress: normalized(account.rootAddress),
      })),
      selectedAccount: selectedAccount && normalized(selectedAccount),
    },
  }
}

/** Whole amounts of 256 bits at most: a stored text that is none counts as a balance that was never read. */
function readable(list: TokenBalance[]): TokenBalance[] {
  if (!Array.isArray(list) || list.every(({ balance }) => isAmount(balance))) return list
  warn(ERROR_EVENTS.TOKENS, 'Unreadable balances are read anew')
  return list.map(record =>
    isAmount(record.balance) ? record : { ...record, balance: '0', timeUpdated: '' },
  )
}

const SHOWN = ['href', 'name', 'title']

/** Earlier versions kept addresses as they came, with a login that can hide whose they are. */
function withoutLogins<T>(value: T): T {
  if (Array.isArray(value)) {
    const mended = value.map(withoutLogins)
    return mended.every((entry, i) => entry === value[i]) ? value : (mended as T)
  }
  if (!isRecord(value)) return value
  const changes = Object.entries(value).flatMap(([name, held]) => {
    const mended = SHOWN.includes(name) && typeof held === 'string' ? withoutLogin(held) : withoutLogins(held)
    return mended === held ? [] : [[name, mended]]
  })
  return changes.length > 0 ? { ...value, ...Object.fromEntries(changes) } : value
}

export function withPlainAddresses(slices: Slices): Slices {
  const { discovery, browser } = slices
  return {
    ...slices,
    ...(discovery && { discovery: withoutLogins(discovery) }),
    ...(browser && { browser: withoutLogins(browser) }),
  }
}

export function withReadableBalances(slices: Slices): Slices {
  const { balances } = slices
  if (!balances) return slices
  const mended: [string, AccountBalances][] = Object.entries(balances).map(([network, accounts]) => [
    network,
    Object.fromEntries(Object.entries(accounts).map(([address, list]) => [address, readable(list)])),
  ])
  // A slice that lacks nothing keeps its identity, which tells that it needn't be written again.
  return { ...slices, balances: shareUnchanged(balances, Object.fromEntries(mended) as BalanceState) }
}
