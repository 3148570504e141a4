/*
 * Keeps balances, allowances and supply of fungible tokens in the chain's state, and builds the
 * contract that serves them. The exported helpers for minting, moving and spending an allowance
 * only change state: they emit no events, so other contracts can combine them and emit what fits.
 * The contract's own functions call these helpers first and emit afterwards, so a revert in a
 * helper leaves no event behind it.
 */
import { Interface } from 'ethers'
import { type Call, type Contract, defineContract, defineEvent, Revert } from '../chain/contract'
import { gasTokenKey, type State } from '../chain/State'

export interface TokenInfo {
  address: string
  name: string
  symbol: string
  decimals: number
  /** Keeps its balances where fees are charged. */
  isGasToken?: boolean
  /** Missing in the registry, and so in the indexer's list of official tokens. */
  isUnlisted?: boolean
}

export const Transfer = defineEvent('Transfer(address indexed from, address indexed to, uint256 value)')
const Approval = defineEvent('Approval(address owner, address spender, uint256 value)')

const balanceKey = (token: TokenInfo, account: string) =>
  token.isGasToken ? gasTokenKey(account) : `token:${token.address}:${account.toLowerCase()}`
/**
 * Unlike the balance key, this one takes the addresses as they come, so writer and reader must
 * spell them in the same letter case.
 */
const allowanceKey = (token: TokenInfo, owner: string, spender: string) =>
  `allowance:${token.address}:${owner}:${spender}`
const supplyKey = (token: TokenInfo) => `supply:${token.address}`

export const tokenBalance = (state: State, token: TokenInfo, account: string) =>
  state.amount(balanceKey(token, account))

/**
 * A negative amount burns: it lowers balance and supply together. Nothing here checks that the
 * balance suffices, so the caller has to.
 */
export function mintToken(state: State, token: TokenInfo, account: string, amount: bigint): void {
  state.add(balanceKey(token, account), amount)
  state.add(supplyKey(token), amount)
}

/**
 * The balance is checked before either write, and the supply stays as it is. Both writes are
 * relative, so sending 5 of 5 to oneself goes to 0 and back to 5.
 */
export function moveToken(state: State, token: TokenInfo, from: string, to: string, amount: bigint): void {
  if (tokenBalance(state, token, from) < amount) throw new Revert('transfer amount exceeds balance')
  state.add(balanceKey(token, from), -amount)
  state.add(balanceKey(token, to), amount)
}

/**
 * The spender is the caller of the given call, so a contract that spends for itself passes a copy
 * with its own address as caller. An allowance of 10 less 4 leaves 6; even the largest possible
 * allowance shrinks this way.
 */
export function spendAllowance(call: Call, token: TokenInfo, owner: string, amount: bigint): void {
  const key = allowanceKey(token, owner, call.caller)
  const allowed = call.state.amount(key)
  if (allowed < amount) throw new Revert('transfer amount exceeds allowance')
  call.state.set(key, allowed - amount)
}

export const tokenContract = (token: TokenInfo): Contract =>
  defineContract({
    'name() view returns (string)': () => token.name,
    'symbol() view returns (string)': () => token.symbol,
    'decimals() view returns (uint8)': () => token.decimals,
    'totalSupply() view returns (uint256)': ({ state }) => state.amount(supplyKey(token)),
    'balanceOf(address) view returns (uint256)': ({ state }, account: string) =>
      tokenBalance(state, token, account),
    'allowance(address, address) view returns (uint256)': ({ state }, owner: string, spender: string) =>
      state.amount(allowanceKey(token, owner, spender)),
    'transfer(address, uint256) returns (bool)': (call, to: string, amount: bigint) => {
      moveToken(call.state, token, call.caller, to, amount)
      Transfer.emit(call, call.caller, to, amount)
      return true
    },
    'transferFrom(address, address, uint256) returns (bool)': (
      call,
      from: string,
      to: string,
      amount: bigint,
    ) => {
      // Comes before the move, so a caller short of both allowance and balance is told about the
      // allowance. An owner who calls this for their own tokens needs an allowance too.
      spendAllowance(call, token, from, amount)
      moveToken(call.state, token, from, to, amount)
      Transfer.emit(call, from, to, amount)
      return true
    },
    'approve(address, uint256) returns (bool)': (call, spender: string, amount: bigint) => {
      call.state.set(allowanceKey(token, call.caller, spender), amount)
      Approval.emit(call, call.caller, spender, amount)
      return true
    },
    'supportsInterface(bytes4) view returns (bool)': () => false,
  })

const transferCall = new Interface(['function transfer(address to, uint256 amount)'])

/** What a call of the token was meant to move, whether or not it went through. */
export function readTransfer(data: string): { to: string; amount: bigint } | undefined {
  // Null when the selector isn't that of transfer, so a transferFrom call gives undefined.
  const call = transferCall.parseTransaction({ data })
  return call ? { to: String(call.args[0]).toLowerCase(), amount: BigInt(call.args[1]) } : undefined
}
