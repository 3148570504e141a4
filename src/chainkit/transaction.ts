import { address } from './address'
import { blake2b256 } from './hash'
import {
  DELEGATION_FEATURE,
  decodeTransaction,
  delegatorHash,
  encodeTransaction,
  intrinsicGas,
  type TransactionBody,
  transactionId,
} from './protocol'
import { secp256k1 } from './secp256k1'

export type { TransactionBody, TransactionClause } from './protocol'

const SIGNATURE_LENGTH = 65

/**
 * Everything is worked out from the body at the moment it is asked for, because callers may still
 * replace `body.reserved`.
 */
export class Transaction {
  readonly body: TransactionBody
  /** 65 bytes, or 130 with the fee delegator's behind the sender's. */
  readonly signature?: Uint8Array

  constructor(body: TransactionBody, signature?: Uint8Array) {
    this.body = { ...body }
    if (signature) this.signature = signature
  }

  static of(body: TransactionBody, signature?: Uint8Array): Transaction {
    return new Transaction(body, signature)
  }

  static decode(bytes: Uint8Array, signed: boolean): Transaction {
    const { body, signature } = decodeTransaction(bytes, signed)
    return new Transaction(body, signature)
  }

  static intrinsicGas = intrinsicGas

  /** Signed or unsigned, as the transaction is. */
  get encoded(): Uint8Array {
    return encodeTransaction(this.body, this.signature)
  }

  encode(): Uint8Array {
    return this.encoded
  }

  get isDelegated(): boolean {
    return ((this.body.reserved?.features ?? 0) & DELEGATION_FEATURE) !== 0
  }

  /** What the sender signs; with the sender's address, what the fee delegator signs for that sender. */
  getTransactionHash(sender?: string): Uint8Array {
    const hash = blake2b256(encodeTransaction(this.body))
    return sender === undefined ? hash : delegatorHash(hash, sender)
  }

  /** The sender; absent while unsigned. Throws for a signature that no key can have made. */
  get origin(): string | undefined {
    const signature = this.checkedSignature()
    if (!signature) return undefined
    return signerOf(this.getTransactionHash(), signature.subarray(0, SIGNATURE_LENGTH))
  }

  /** Whoever pays the fee: the delegator, else the sender; absent while unsigned. */
  get gasPayer(): string | undefined {
    const { origin } = this
    const signature = this.checkedSignature()
    if (!origin || !signature || !this.isDelegated) return origin
    return signerOf(this.getTransactionHash(origin), signature.subarray(SIGNATURE_LENGTH))
  }

  /** Absent while unsigned. */
  get id(): string | undefined {
    const { origin } = this
    return origin && transactionId(this.getTransactionHash(), origin)
  }

  private checkedSignature(): Uint8Array | undefined {
    const expected = this.isDelegated ? 2 * SIGNATURE_LENGTH : SIGNATURE_LENGTH
    if (this.signature && this.signature.length !== expected) {
      throw new Error(`Expected a signature of ${expected} bytes`)
    }
    return this.signature
  }
}

const signerOf = (hash: Uint8Array, signature: Uint8Array): string =>
  address.fromPublicKey(secp256k1.recover(hash, signature))
