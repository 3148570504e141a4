/*
 * Sets up a ready-to-use development chain: picks its tokens and collections, puts a contract at
 * the address of each, then writes opening balances, NFTs and a name straight into the chain's
 * state. One token list feeds both the contracts and the symbol lookup, so a token that can be
 * funded also has a contract. The chain must exist before the funding, which writes to its state;
 * the same funding step can be called later with the finished world.
 */
import { HDNodeWallet } from 'ethers'
import {
  DEVNET_BUILT_IN,
  DEVNET_CONTRACTS,
  DEVNET_PHRASE,
  type DevnetChain,
  devnetGenesis,
} from '@/constants/devnet'
import { collectionsOf } from '../contracts/collections'
import { votingTokenContract } from '../contracts/conversion'
import { chainParams, daoContract, nftBlacklist } from '../contracts/ecosystem'
import { assignName, nameService } from '../contracts/names'
import { type CollectionInfo, mintNft, nftContract } from '../contracts/nft'
import { strayTokens } from '../contracts/strayTokens'
import { mintToken, type TokenInfo, tokenContract } from '../contracts/token'
import { Chain } from './Chain'
import type { Contract } from './contract'
import { coinKey } from './State'

export interface World {
  name: DevnetChain
  chain: Chain
  /** By upper-case symbol, or by name where the symbol is that of another. */
  tokens: ReadonlyMap<string, TokenInfo>
  collections: readonly CollectionInfo[]
}

const UNIT = 10n ** 18n
const DERIVATION_PATHS = ["m/44'/818'/0'/0", "m/44'/60'/0'/0"]
const ACCOUNTS_PER_PATH = 5

/** Someone to send to by name. */
export const NAMED_ACCOUNT = {
  name: 'friend.nembra.qsk',
  address: '0x5afe00000000000000000000000000000000f41e',
}

/** The first five accounts of the development phrase, under both derivation paths. */
export const developmentAccounts = (): string[] =>
  DERIVATION_PATHS.flatMap(path => {
    // The index is added below the path, so the first account is m/44'/818'/0'/0/0. The five of
    // the first path come before the five of the second, which puts accounts 0 and 1 in
    // createWorld under the first.
    const parent = HDNodeWallet.fromPhrase(DEVNET_PHRASE, undefined, path)
    return Array.from({ length: ACCOUNTS_PER_PATH }, (_, i) => parent.deriveChild(i).address.toLowerCase())
  })

const gasToken: TokenInfo = {
  address: DEVNET_BUILT_IN.gasToken,
  name: 'Zemtor',
  symbol: 'ZEMT',
  decimals: 18,
  isGasToken: true,
}

function tokensOf(name: DevnetChain): TokenInfo[] {
  if (name === 'third') return [gasToken]
  const contracts = DEVNET_CONTRACTS[name]
  return [
    gasToken,
    { address: contracts.rewardToken, name: 'R3AP', symbol: 'R3AP', decimals: 18 },
    { address: contracts.votingToken, name: 'B4LT', symbol: 'B4LT', decimals: 18 },
    { address: contracts.dollar, name: 'Bridged USDC', symbol: 'USDC', decimals: 6 },
    ...('proxenta' in contracts
      ? [{ address: contracts.proxenta, name: 'proxenta', symbol: 'proxenta', decimals: 18 }]
      : []),
    ...('lantern' in contracts
      ? [{ address: contracts.lantern, name: 'Lantern', symbol: 'LNTN', decimals: 18 }]
      : []),
    ...(name === 'main' ? strayTokens : []),
  ]
}

function contractsOf(name: DevnetChain, tokens: TokenInfo[], collections: readonly CollectionInfo[]) {
  const contracts = new Map<string, Contract>([[DEVNET_BUILT_IN.params, chainParams]])
  for (const token of tokens) contracts.set(token.address, tokenContract(token))
  for (const collection of collections) contracts.set(collection.address, nftContract(collection))
  if (name === 'third') return contracts

  const addresses = DEVNET_CONTRACTS[name]
  const reward = tokens.find(token => token.symbol === 'R3AP')
  const voting = tokens.find(token => token.symbol === 'B4LT')
  // Replaces the plain token contract that the loop above put at this address, so it has to come
  // after that loop.
  if (reward && voting) contracts.set(voting.address, votingTokenContract(voting, reward))
  contracts.set(addresses.nftBlacklist, nftBlacklist)
  for (const key of ['nameSubdomains', 'nameResolver', 'nameRegistrar', 'nameUtility'] as const) {
    contracts.set(addresses[key], nameService)
  }
  contracts.set(addresses.daoApps, daoContract)
  if ('daoVoting' in addresses) {
    contracts.set(addresses.daoVoting, daoContract)
    contracts.set(addresses.daoPool, daoContract)
  }
  return contracts
}

function bySymbol(tokens: readonly TokenInfo[]): Map<string, TokenInfo> {
  const found = new Map<string, TokenInfo>()
  for (const token of tokens) {
    const symbol = token.symbol.toUpperCase()
    // The first token to claim a symbol keeps it, so order matters: the bridged dollar takes USDC,
    // and the stray one later in the list is filed under FALSE USDC.
    found.set(found.has(symbol) ? token.name.toUpperCase() : symbol, token)
  }
  return found
}

export function createWorld(name: DevnetChain, forked: boolean): World {
  const tokens = tokensOf(name)
  const collections = collectionsOf(name)
  const chain = new Chain(devnetGenesis(name), contractsOf(name, tokens, collections), forked)
  const world = {
    name,
    chain,
    collections,
    tokens: bySymbol(tokens),
  }

  const accounts = developmentAccounts()
  for (const account of accounts) fund(world, account)
  // Seven whole units of each unlisted token go to the first account: 7,000,000 base units at 6
  // decimals. The standard grant leaves these tokens out, as it has no amount under their keys.
  for (const token of tokens) {
    if (token.isUnlisted) mintToken(chain.state, token, accounts[0]!, 7n * 10n ** BigInt(token.decimals))
  }
  for (const collection of collections) {
    for (let i = 0; i < collection.held; i++) mintNft(chain.state, collection, accounts[0]!)
  }
  // False on the third chain, which has no collections and no name service. Ids count on from the
  // first account's, so with 3 held there the second account gets id 4.
  if (collections[0]) {
    mintNft(chain.state, collections[0], accounts[1]!)
    assignName(chain.state, NAMED_ACCOUNT.name, NAMED_ACCOUNT.address)
  }
  return world
}

/** What the faucet gives of each currency when it isn't told, in whole units. */
const STANDARD_GRANT: Record<string, bigint> = {
  QSK: 10_000n,
  ZEMT: 50_000n,
  R3AP: 1_000n,
  B4LT: 500n,
  USDC: 2_500n,
}

/** Amounts are in base units, by symbol. Without any the account gets the standard grant. */
export function fund(world: World, account: string, amounts?: Record<string, bigint>): void {
  for (const [symbol, amount] of Object.entries(amounts ?? standardGrant(world))) {
    // The coin isn't in the token map, so it must be caught before the lookup, which would throw.
    if (symbol.toUpperCase() === 'QSK') {
      world.chain.state.add(coinKey(account), amount)
      continue
    }
    const token = world.tokens.get(symbol.toUpperCase())
    // Entries are credited in order, so those before an unknown symbol have already been written
    // when this throws.
    if (!token) throw new Error(`There is no token ${symbol} on this chain`)
    mintToken(world.chain.state, token, account, amount)
    // Voting tokens are made from locked reward tokens, so that they can be turned back.
    const reward = token.symbol === 'B4LT' ? world.tokens.get('R3AP') : undefined
    if (reward) mintToken(world.chain.state, reward, token.address, amount)
  }
}

export function standardGrant({ tokens }: World): Record<string, bigint> {
  const grant: Record<string, bigint> = { QSK: STANDARD_GRANT.QSK! * UNIT }
  for (const [symbol, { decimals }] of tokens) {
    const units = STANDARD_GRANT[symbol]
    // Tokens without a standard amount, such as LNTN, are skipped. USDC gives 2,500 × 10^6 =
    // 2,500,000,000 base units.
    if (units) grant[symbol] = units * 10n ** BigInt(decimals)
  }
  return grant
}
