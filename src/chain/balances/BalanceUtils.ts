import { z } from 'zod'
import { amountSchema } from '@/chainkit/amount'
import { abis } from '@/constants/abis'
import { QSK, ZEMT } from '@/constants/tokens'
import { ERROR_EVENTS, type Network, type TokenBalance, type TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils, type Numeric } from '@/utils/BigNutils'
import { fiatText } from '@/utils/fiatText'
import { error } from '@/utils/logger'
import { tokenText } from '@/utils/tokenText'
import { requestJson } from '../http'
import type { Morvek } from '../node/newMorvek'
import { type ContractReader, getTokenDecimals, getTokenName, getTokenSymbol } from '../tokens/tokenContracts'

import { readTokenBalances } from './readTokenBalances'

/** What a read tells of a token; whether it is a custom one stays as it was stored. */
export type BalanceRead = Omit<TokenBalance, 'isCustomToken'>

export type TokenWithInfo = BalanceRead &
  Required<Pick<TokenBalance, 'tokenName' | 'tokenSymbol' | 'tokenDecimals'>>

const accountSchema = z.looseObject({ balance: amountSchema, energy: amountSchema })
export type NodeAccount = z.infer<typeof accountSchema>

type BalanceReader = ContractReader & Pick<Morvek, 'genesis' | 'explain'>

const FAILED = 'Failed to get balance from external service'

const getQskAndZemtBalancesFromBlockchain = (address: string, network: Network): Promise<NodeAccount> =>
  requestJson(`${network.currentUrl}/accounts/${address}`, accountSchema)

async function getTokenBalanceFromBlockchain(
  accountAddress: string,
  tokenAddress: string,
  client: ContractReader,
): Promise<string | undefined> {
  const { decoded } = await client.account(tokenAddress).method(abis.QXP180.balanceOf).call(accountAddress)
  return decoded[0] === undefined ? undefined : String(decoded[0])
}

const recordOf = (tokenAddress: string, balance: string): BalanceRead => ({
  balance,
  tokenAddress,
  timeUpdated: new Date().toISOString(),
  isHidden: false,
})

/** The field of the node's account that holds this token; nothing for tokens with a contract. */
function nodeFieldOf(tokenAddress: string): 'balance' | 'energy' | undefined {
  if (AddressUtils.compareAddresses(tokenAddress, QSK.address)) return 'balance'
  return AddressUtils.compareAddresses(tokenAddress, ZEMT.address) ? 'energy' : undefined
}

/**
 * The account's balances of these tokens. Tokens whose contract gives no amount are left out, and all tokens
 * with a contract when the client reads another chain. Fails when the node's account can't be read.
 */
async function readBalances(
  tokenAddresses: readonly string[],
  accountAddress: string,
  network: Network,
  client: BalanceReader,
): Promise<BalanceRead[]> {
  const isOnNode = (address: string) => nodeFieldOf(address) !== undefined
  const records: BalanceRead[] = []
  if (tokenAddresses.some(isOnNode)) {
    const account = await getQskAndZemtBalancesFromBlockchain(accountAddress, network).catch(cause => {
      error(ERROR_EVENTS.TOKENS, cause)
      throw new Error(FAILED, { cause })
    })
    for (const tokenAddress of tokenAddresses) {
      const field = nodeFieldOf(tokenAddress)
      if (field) records.push(recordOf(tokenAddress, account[field]))
    }
  }
  const contracts = tokenAddresses.filter(address => !isOnNode(address))
  if (client.genesis.id !== network.genesis.id || contracts.length === 0) return records
  const amounts = await readTokenBalances(contracts, accountAddress, client)
  return [...records, ...[...amounts].map(([address, balance]) => recordOf(address, balance))]
}

const getBalanceFromBlockchain = async (
  tokenAddress: string,
  accountAddress: string,
  network: Network,
  client: BalanceReader,
): Promise<BalanceRead | undefined> =>
  (await readBalances([tokenAddress], accountAddress, network, client))[0]

/** Nothing when the balance or a fact about the token can't be read. */
async function getBalanceAndTokenInfoFromBlockchain(
  tokenAddress: string,
  accountAddress: string,
  network: Network,
  client: BalanceReader,
): Promise<TokenWithInfo | undefined> {
  try {
    const balance = await getBalanceFromBlockchain(tokenAddress, accountAddress, network, client)
    if (!balance) return undefined
    const [tokenName, tokenSymbol, tokenDecimals] = await Promise.all([
      getTokenName(tokenAddress, client),
      getTokenSymbol(tokenAddress, client),
      getTokenDecimals(tokenAddress, client),
    ])
    return { ...balance, tokenName, tokenSymbol, tokenDecimals }
  } catch (cause) {
    error(ERROR_EVENTS.TOKENS, cause)
    return undefined
  }
}

const getIsTokenWithBalance = ({ balance }: Pick<TokenWithBalance, 'balance'>): boolean =>
  !BigNutils(balance.balance).isZero

/** The fiat value, such as "12.34" or "< 0.01". */
function getFiatBalance(balance: Numeric, exchangeRate: Numeric, decimals: number): string {
  return fiatText(BigNutils(balance).toHuman(decimals), exchangeRate)
}

/** In the units that people read; with all its decimals unless told how many to show. */
function getTokenUnitBalance(
  balance: Numeric,
  decimals: number,
  shownDecimals?: number,
  locale?: string,
): string {
  const human = BigNutils(balance).toHuman(decimals)
  return shownDecimals ? tokenText(human, shownDecimals, locale) : human.toString
}

export const BalanceUtils = {
  readBalances,
  getBalanceFromBlockchain,
  getQskAndZemtBalancesFromBlockchain,
  getTokenBalanceFromBlockchain,
  getBalanceAndTokenInfoFromBlockchain,
  getIsTokenWithBalance,
  getFiatBalance,
  getTokenUnitBalance,
}
