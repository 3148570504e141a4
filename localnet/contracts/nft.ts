/*
 * Keeps NFT ownership and approvals as entries in the chain's state, and builds the contract that
 * reads and changes them. Keys contain the collection's address, so many collections can share one
 * state. One count per collection serves as total supply and as the last id given out, and an
 * owner's tokens are found by walking the ids up to it. Minting is also exported for seeding a
 * chain without a contract call.
 */
import { type Call, type Contract, defineContract, defineEvent, Revert } from '../chain/contract'
import type { State } from '../chain/State'

export interface CollectionInfo {
  address: string
  name: string
  symbol: string
  /** Where an NFT's metadata lies. */
  tokenUri(id: bigint): string
}

const NOBODY = `0x${'0'.repeat(40)}`

/**
 * Has the same name and parameter types as the fungible token's Transfer, so under the usual event
 * encoding both share their first topic. Indexing the id as well gives four topics instead of
 * three, which tells the two apart.
 */
export const NftTransfer = defineEvent(
  'Transfer(address indexed from, address indexed to, uint256 indexed tokenId)',
)
const Approval = defineEvent(
  'Approval(address indexed owner, address indexed spender, uint256 indexed tokenId)',
)
const ApprovalForAll = defineEvent(
  'ApprovalForAll(address indexed owner, address indexed operator, bool approved)',
)

const ownerKey = ({ address }: CollectionInfo, id: bigint) => `nft:${address}:owner:${id}`
const spenderKey = ({ address }: CollectionInfo, id: bigint) => `nft:${address}:spender:${id}`
const operatorKey = ({ address }: CollectionInfo, owner: string, operator: string) =>
  `nft:${address}:operator:${owner}:${operator}`
const countKey = ({ address }: CollectionInfo) => `nft:${address}:count`

/** Ids run from 1 without gaps: tokens are never burnt. */
export function tokensOf(state: State, collection: CollectionInfo, owner: string): bigint[] {
  // A count of 3 gives the ids 1, 2 and 3, so the work grows with all tokens minted, not with
  // those the owner holds.
  const ids = Array.from({ length: Number(state.amount(countKey(collection))) }, (_, i) => BigInt(i + 1))
  return ids.filter(id => state.text(ownerKey(collection, id)) === owner.toLowerCase())
}

/**
 * Emits no event; the contract's mint function does that itself. In a new collection the count is
 * 0 and the first id is 1.
 */
export function mintNft(state: State, collection: CollectionInfo, owner: string): bigint {
  const id = state.amount(countKey(collection)) + 1n
  state.set(countKey(collection), id)
  state.set(ownerKey(collection, id), owner.toLowerCase())
  return id
}

function ownerOf(state: State, collection: CollectionInfo, id: bigint): string {
  const owner = state.text(ownerKey(collection, id))
  if (!owner) throw new Revert('invalid token ID')
  return owner
}

export const nftContract = (collection: CollectionInfo): Contract => {
  // The owner passed in must be the token's current one. Operator approvals are stored under the
  // owner who gave them, so they don't follow a token to its next owner.
  const mayMove = ({ state, caller }: Call, owner: string, id: bigint) =>
    caller === owner ||
    state.text(spenderKey(collection, id)) === caller ||
    state.amount(operatorKey(collection, owner, caller)) === 1n

  return defineContract({
    'name() view returns (string)': () => collection.name,
    'symbol() view returns (string)': () => collection.symbol,
    'totalSupply() view returns (uint256)': ({ state }) => state.amount(countKey(collection)),
    'balanceOf(address) view returns (uint256)': ({ state }, owner: string) =>
      tokensOf(state, collection, owner).length,
    'ownerOf(uint256) view returns (address)': ({ state }, id: bigint) => ownerOf(state, collection, id),
    'tokenURI(uint256) view returns (string)': ({ state }, id: bigint) => {
      // Called only for its revert, so that an id never minted has no metadata address.
      ownerOf(state, collection, id)
      return collection.tokenUri(id)
    },
    'getApproved(uint256) view returns (address)': ({ state }, id: bigint) =>
      state.text(spenderKey(collection, id)) || NOBODY,
    'isApprovedForAll(address, address) view returns (bool)': ({ state }, owner: string, operator: string) =>
      state.amount(operatorKey(collection, owner, operator)) === 1n,
    'supportsInterface(bytes4) view returns (bool)': (_, id: string) =>
      id === '0x80ac58cd' || id === '0x01ffc9a7',
    'transferFrom(address, address, uint256)': (call, from: string, to: string, id: bigint) => {
      const owner = ownerOf(call.state, collection, id)
      if (owner !== from) throw new Revert('transfer from incorrect owner')
      if (!mayMove(call, owner, id)) throw new Revert('caller is not token owner or approved')
      call.state.set(ownerKey(collection, id), to)
      // The approval came from the former owner. Left in place, it would let that spender move the
      // token again, away from its new owner.
      call.state.set(spenderKey(collection, id), '')
      NftTransfer.emit(call, from, to, id)
    },
    'approve(address, uint256)': (call, spender: string, id: bigint) => {
      const owner = ownerOf(call.state, collection, id)
      if (!mayMove(call, owner, id)) throw new Revert('caller is not token owner or approved')
      call.state.set(spenderKey(collection, id), spender)
      Approval.emit(call, owner, spender, id)
    },
    'setApprovalForAll(address, bool)': (call, operator: string, approved: boolean) => {
      // Stored as a number because the checks read it back as an amount and compare it with 1.
      call.state.set(operatorKey(collection, call.caller, operator), approved ? 1n : 0n)
      ApprovalForAll.emit(call, call.caller, operator, approved)
    },
    'mint(address)': (call, to: string) => {
      // The mint runs while the arguments are evaluated, so the event carries the new id.
      NftTransfer.emit(call, NOBODY, to, mintNft(call.state, collection, to))
    },
  })
}
