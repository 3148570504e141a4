/**
 * What the chain fixes but no published document gives: the order of a transaction's fields in its
 * bytes, what its id is made of, and the numbers of the intrinsic gas. The local network reads them
 * from here too, so the two agree; nothing here has been tried against a real node yet. If one
 * disagrees, this is the only file to change.
 */
import { RLP } from '@ethereumjs/rlp'
import { concatBytes } from '@noble/hashes/utils.js'
import { blake2b256 } from './hash'
import { bytesToHex, hexToBytes, type Numeric, toBigInt, toHexNumber, toMinimalBytes } from './hex'

export interface TransactionClause {
  /** Null deploys a contract. */
  to: string | null
  value: string | number
  data: string
}

export interface TransactionBody {
  chainTag: number
  /** The first 8 bytes of a recent block's id. */
  blockRef: string
  /** In blocks after the reference block. */
  expiration: number
  clauses: TransactionClause[]
  gas: string | number
  dependsOn: string | null
  /** Text is hexadecimal, with or without its "0x". */
  nonce: string | number
  reserved?: { features?: number }
  /** Legacy fees: 0 to 255. Never together with the two maxima below. */
  gasPriceCoef?: number
  /** Dynamic fees: always both. */
  maxFeePerGas?: string | number
  maxPriorityFeePerGas?: string | number
}

/** The bit of `reserved.features` that lets another account pay the fee. */
export const DELEGATION_FEATURE = 1

/** Stands before the fields of a transaction with dynamic fees. A legacy one has no such byte. */
const DYNAMIC_FEE_TYPE = 0x02

const UINT8 = 1
const UINT32 = 4
const UINT64 = 8
const UINT256 = 32

type Item = Uint8Array | Item[]

const COMMON_FIELDS = 8

/** Without a signature these are the bytes that get signed. */
export function encodeTransaction(body: TransactionBody, signature?: Uint8Array): Uint8Array {
  const dynamic = hasDynamicFees(body)
  const items: Item[] = [
    uint(body.chainTag, UINT8, 'chainTag'),
    fixed(body.blockRef, 8, 'blockRef'),
    uint(body.expiration, UINT32, 'expiration'),
    body.clauses.map(encodeClause),
    uint(body.gas, UINT64, 'gas'),
    body.dependsOn == null ? new Uint8Array() : fixed(body.dependsOn, 32, 'dependsOn'),
    uint(nonceNumber(body.nonce), UINT64, 'nonce'),
    body.reserved?.features ? [uint(body.reserved.features, UINT32, 'reserved.features')] : [],
  ]
  if (dynamic) {
    items.push(
      uint(body.maxFeePerGas ?? 0, UINT256, 'maxFeePerGas'),
      uint(body.maxPriorityFeePerGas ?? 0, UINT256, 'maxPriorityFeePerGas'),
    )
  } else {
    items.push(uint(body.gasPriceCoef ?? 0, UINT8, 'gasPriceCoef'))
  }
  if (signature) items.push(signature)
  const list = RLP.encode(items)
  return dynamic ? concatBytes(Uint8Array.of(DYNAMIC_FEE_TYPE), list) : list
}

/** Refuses every byte string that `encodeTransaction` would not have written itself. */
export function decodeTransaction(
  bytes: Uint8Array,
  signed: boolean,
): { body: TransactionBody; signature?: Uint8Array } {
  const dynamic = bytes[0] === DYNAMIC_FEE_TYPE
  const items = RLP.decode(dynamic ? bytes.subarray(1) : bytes)
  const length = COMMON_FIELDS + (dynamic ? 2 : 1) + (signed ? 1 : 0)
  if (!Array.isArray(items) || items.length !== length) throw malformed()

  const [chainTag, blockRef, expiration, clauses, gas, dependsOn, nonce, reserved, fee, priorityFee] = items
  const features = list(reserved)
  const body: TransactionBody = {
    chainTag: small(chainTag),
    blockRef: bytesToHex(leaf(blockRef)),
    expiration: small(expiration),
    clauses: list(clauses).map(decodeClause),
    gas: small(gas),
    dependsOn: leaf(dependsOn).length ? bytesToHex(leaf(dependsOn)) : null,
    nonce: number(nonce),
    ...(features.length ? { reserved: { features: small(features[0]) } } : {}),
    ...(dynamic
      ? { maxFeePerGas: number(fee), maxPriorityFeePerGas: number(priorityFee) }
      : { gasPriceCoef: small(fee) }),
  }
  const signature = signed ? leaf(items[length - 1]) : undefined
  if (bytesToHex(encodeTransaction(body, signature)) !== bytesToHex(bytes)) throw malformed()
  return signature ? { body, signature } : { body }
}

/** What a fee delegator signs: the sender's signing hash, bound to the sender. */
export const delegatorHash = (signingHash: Uint8Array, origin: string): Uint8Array =>
  blake2b256(signingHash, fixed(origin, 20, 'origin'))

/** The signatures are no part of it, so the id is known as soon as the sender is. */
export const transactionId = (signingHash: Uint8Array, origin: string): string =>
  bytesToHex(blake2b256(signingHash, fixed(origin, 20, 'origin')))

/**
 * The prices that the contract machine's own paper gives for one call, taken for every clause. Where
 * a node asks for less, the surplus is only a higher limit: unused gas is not charged.
 */
export const INTRINSIC_GAS = {
  call: 21_000,
  deployment: 53_000,
  zeroByte: 4,
  otherByte: 68,
} as const

/** A transaction without clauses costs as much as one empty call. */
export function intrinsicGas(clauses: Partial<TransactionClause>[]): number {
  if (clauses.length === 0) return INTRINSIC_GAS.call
  return clauses.reduce((total, { to, data }) => {
    const bytes = hexToBytes(data ?? '0x')
    const zeros = bytes.filter(byte => byte === 0).length
    return (
      total +
      (to == null ? INTRINSIC_GAS.deployment : INTRINSIC_GAS.call) +
      zeros * INTRINSIC_GAS.zeroByte +
      (bytes.length - zeros) * INTRINSIC_GAS.otherByte
    )
  }, 0)
}

export function hasDynamicFees(body: TransactionBody): boolean {
  const maxima = [body.maxFeePerGas, body.maxPriorityFeePerGas].filter(fee => fee !== undefined).length
  if (maxima === 1 || (maxima === 2 && body.gasPriceCoef !== undefined)) {
    throw new Error('A transaction carries both fee maxima, or a gas price coefficient')
  }
  return maxima === 2
}

// dApps may leave out what a clause doesn't need, whatever its type says.
const encodeClause = ({ to, value, data }: Partial<TransactionClause>): Item => [
  to == null ? new Uint8Array() : fixed(to, 20, 'clause.to'),
  uint(value ?? 0, UINT256, 'clause.value'),
  hexToBytes(data ?? '0x'),
]

function decodeClause(item: Item): TransactionClause {
  const [to, value, data, ...rest] = list(item)
  if (rest.length) throw malformed()
  return {
    to: leaf(to).length ? bytesToHex(leaf(to)) : null,
    value: number(value),
    data: bytesToHex(leaf(data)),
  }
}

function uint(value: Numeric, size: number, field: string): Uint8Array {
  const bytes = toMinimalBytes(toBigInt(value))
  if (bytes.length > size) throw new Error(`${field} does not fit ${size} bytes`)
  return bytes
}

function fixed(text: string, size: number, field: string): Uint8Array {
  const bytes = hexToBytes(text)
  if (bytes.length !== size) throw new Error(`${field} is not ${size} bytes long`)
  return bytes
}

const nonceNumber = (nonce: string | number): Numeric =>
  typeof nonce === 'string' ? `0x${nonce.replace(/^0x/i, '')}` : nonce

const malformed = () => new Error('Malformed transaction')

function leaf(item: Item | undefined): Uint8Array {
  if (!(item instanceof Uint8Array)) throw malformed()
  return item
}

function list(item: Item | undefined): Item[] {
  if (!Array.isArray(item)) throw malformed()
  return item
}

const number = (item: Item | undefined): string => toHexNumber(leaf(item).length ? bytesToHex(leaf(item)) : 0)

function small(item: Item | undefined): number {
  const value = Number(number(item))
  if (!Number.isSafeInteger(value)) throw malformed()
  return value
}
