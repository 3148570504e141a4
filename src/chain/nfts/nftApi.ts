/*
 * Gathers NFT data from two kinds of source: JSON over HTTP, from the collection registry and the
 * indexer, and calls to the contract itself. The HTTP requests share one timeout and hand a zod
 * schema to requestJson. The contract calls all go through read, which turns a revert into
 * undefined and passes other failures on. Its wrappers differ in what a missing answer becomes:
 * undefined, 'N/A' or '0'. Names and symbols are whatever a contract's author chose, so they pass
 * through strangersText first.
 */
import { z } from 'zod'
import type { AbiFunctionFragment } from '@/chainkit/abi'
import { CallReverted } from '@/chainkit/accountVisitor'
import { abis } from '@/constants/abis'
import { GH_NFT_REGISTRY, NFT_CONTRACTS_FOR_ADDRESS, NFTS_OWNED_PER_CONTRACT } from '@/constants/endpoints'
import type { CollectionRegistryEntry, NETWORK_TYPE, NftPagination } from '@/types'
import { strangersText } from '@/utils/strangersText'
import { requestJson } from '../http'
import { type IndexerPage, pageOf } from '../indexer'
import type { ContractReader } from '../tokens/tokenContracts'
import { NFT_HTTP_TIMEOUT } from './limits'

const options = { timeout: NFT_HTTP_TIMEOUT }
/**
 * Either letter case is accepted and kept as it came, so two spellings of one address can both
 * pass and still be unequal as text.
 */
const address = z.string().regex(/^0x[0-9a-f]{40}$/i)

const entrySchema = z.object({
  address,
  name: z.string(),
  creator: z.string(),
  description: z.string(),
  icon: z.string(),
})

/** Known collections. An entry that makes no sense costs only itself. */
export async function getCollectionInfo(type: NETWORK_TYPE): Promise<CollectionRegistryEntry[]> {
  // Only the outer array is demanded here. A schema for whole entries would reject the full list
  // because of a single bad one.
  const entries = await requestJson(GH_NFT_REGISTRY(type), z.array(z.unknown()), options)
  // A failed safeParse has no data, and flatMap drops the empty array put in its place: three
  // entries of which one lacks its icon give two.
  return entries.flatMap(entry => entrySchema.safeParse(entry).data ?? [])
}

const contractsPage = pageOf(address)

/** Contracts of which the owner holds at least one NFT. */
export const getContractAddresses = (
  type: NETWORK_TYPE,
  owner: string,
  size: number,
  page: number,
): Promise<IndexerPage<string>> =>
  requestJson(NFT_CONTRACTS_FOR_ADDRESS(type, owner, size, page), contractsPage, options)

/**
 * Token ids stay decimal text, because a 256-bit id doesn't fit a JavaScript number without loss.
 * '12' passes, '0x0c' doesn't.
 */
const nftSchema = z.object({ tokenId: z.string().regex(/^\d+$/), contractAddress: address, owner: address })
export type IndexedNft = z.infer<typeof nftSchema>
const nftsPage = pageOf(nftSchema)

export const getNftsForContract = (
  type: NETWORK_TYPE,
  contract: string,
  owner: string,
  size = 20,
  page = 0,
): Promise<IndexerPage<IndexedNft>> =>
  requestJson(NFTS_OWNED_PER_CONTRACT(type, owner, contract, size, page), nftsPage, options)

/**
 * A page without counts gives totalElements 0 along with hasCount false, so look at hasCount
 * before taking a 0 to mean that there are none.
 */
export const paginationOf = ({ pagination }: IndexerPage<unknown>): NftPagination => ({
  countLimit: pagination.countLimit ?? 0,
  hasNext: pagination.hasNext,
  hasCount: pagination.hasCount ?? false,
  totalElements: pagination.totalElements ?? 0,
  totalPages: pagination.totalPages ?? 0,
})

/** The first output as text; nothing where the contract has no answer. Fails when the chain can't be asked. */
async function read(
  client: ContractReader,
  contract: string,
  fragment: AbiFunctionFragment,
  ...args: string[]
): Promise<string | undefined> {
  try {
    const { decoded } = await client
      .account(contract)
      .method(fragment)
      .call(...args)
    return decoded[0] === undefined ? undefined : String(decoded[0])
  } catch (cause) {
    // A revert is the contract's own answer, as when ownerOf is asked for a token that doesn't
    // exist. Anything else says nothing about the token and must reach the caller as a failure.
    if (cause instanceof CallReverted) return undefined
    throw cause
  }
}

const { balanceOf, name, ownerOf, symbol, tokenURI, totalSupply } = abis.QXP181

export const getTokenURI = (tokenId: string, contract: string, client: ContractReader) =>
  read(client, contract, tokenURI, tokenId)

export const getOwnerOf = async (tokenId: string, contract: string, client: ContractReader) =>
  (await read(client, contract, ownerOf, tokenId)) || 'N/A'

export const getNftBalanceOf = async (owner: string, contract: string, client: ContractReader) =>
  (await read(client, contract, balanceOf, owner)) || '0'

/**
 * With || an empty symbol becomes 'N/A' too, not just a missing one.
 */
export const getSymbol = async (contract: string, client: ContractReader) =>
  strangersText((await read(client, contract, symbol)) || 'N/A')

/**
 * Unlike getSymbol, this keeps an empty name apart from no answer at all, and leaves the fallback
 * to the caller.
 */
export async function getName(contract: string, client: ContractReader): Promise<string | undefined> {
  const text = await read(client, contract, name)
  return text === undefined ? undefined : strangersText(text)
}

export const getTokenTotalSupply = (contract: string, client: ContractReader) =>
  read(client, contract, totalSupply)
