import { Interface } from 'ethers'
import { z } from 'zod'
import { address } from '@/chainkit/address'
import { blake2b256 } from '@/chainkit/hash'
import { bytesToHex, hexToBytes } from '@/chainkit/hex'
import { secp256k1 } from '@/chainkit/secp256k1'
import { Transaction, type TransactionClause } from '@/chainkit/transaction'
import { BASE_GAS_PRICE } from '../chain/fees'
import { toHex } from '../chain/records'
import type { World } from '../chain/world'
import { HttpError, type Routes } from '../http/router'
import { addressSchema, clauseSchema, parseBody } from '../http/schemas'

/** What the generic delegator does to the transactions that it is sent, beside adding its payment. */
export const DELEGATOR_MODES = [
  'honest',
  'drop-clause',
  'swap-clauses',
  'change-clause',
  'add-clause',
  'overcharge',
  'bad-signature',
  'no-signature',
] as const
export type DelegatorMode = (typeof DELEGATOR_MODES)[number]

/** Tokens for one unit of the gas token. */
const FEE_TOKENS = { qsk: 0.08, r3ap: 0.022 }
type FeeToken = keyof typeof FEE_TOKENS
const isFeeToken = (symbol: string): symbol is FeeToken => symbol in FEE_TOKENS

/** Close together, so that a fee quoted for one speed is a fair price for any. */
const SPEEDS = { legacy: 1, regular: 1.01, medium: 1.02, high: 1.04 }

const transfer = new Interface(['function transfer(address to, uint256 amount) returns (bool)'])
/** For the payment clause, which the sender's estimate doesn't know. */
const PAYMENT_GAS = 80_000
const MARGIN_GAS = 15_000

const estimateSchema = z.object({ signer: addressSchema, clauses: z.array(clauseSchema) })
const signSchema = z.object({ raw: z.string(), origin: addressSchema })

export class Delegator {
  mode: DelegatorMode = 'honest'
  readonly address: string
  private readonly key: Uint8Array

  constructor(private readonly world: World) {
    this.key = blake2b256(`fee delegator of the ${world.name} chain`)
    this.address = address.fromPrivateKey(this.key)
  }

  routes(): Routes {
    return {
      'GET /api/v1/deposit/tokens': () => Object.keys(FEE_TOKENS),
      'POST /api/v1/estimate/clauses/': ({ body }) => {
        const { clauses, signer } = parseBody(estimateSchema, body)
        return { transactionCost: this.costs(clauses, signer) }
      },
      'POST /api/v1/sign/transaction/:token': ({ body, params }) => {
        const { raw, origin } = parseBody(signSchema, body)
        return this.sign(decode(raw), origin, params.token ?? '')
      },
    }
  }

  /** What a sponsor does: signs as it is asked to, and charges nothing. */
  sponsor(body: unknown): { signature?: string } {
    const { raw, origin } = parseBody(signSchema, body)
    if (this.mode === 'no-signature') return {}
    return { signature: this.signatureOf(decode(raw), origin) }
  }

  /** Whole tokens by speed and token. */
  private costs(clauses: z.output<typeof clauseSchema>[], signer: string) {
    const written = clauses.map(clause => ({ ...clause, value: toHex(clause.value) }))
    const results = this.world.chain.simulate(clauses, signer, 40_000_000)
    const gas =
      Transaction.intrinsicGas(written) +
      results.reduce((total, { gasUsed }) => total + gasUsed, 0) +
      PAYMENT_GAS +
      MARGIN_GAS
    const { baseFee, forked } = this.world.chain
    const price = forked && baseFee > BASE_GAS_PRICE ? baseFee : BASE_GAS_PRICE
    const gasTokens = Number(price * BigInt(gas)) / 1e18
    return Object.fromEntries(
      Object.entries(SPEEDS).map(([speed, factor]) => [
        speed,
        Object.fromEntries(
          Object.entries(FEE_TOKENS).map(([token, rate]) => [
            token,
            Number((gasTokens * rate * factor).toFixed(8)),
          ]),
        ),
      ]),
    )
  }

  private sign(transaction: Transaction, origin: string, token: string) {
    if (!isFeeToken(token)) throw new HttpError(400, 'token not supported')
    const { body } = transaction
    const clauses = body.clauses.map(clause => parseBody(clauseSchema, clause))
    const speed = body.maxFeePerGas === undefined ? 'legacy' : 'regular'
    const cost = this.costs(clauses, origin)[speed]?.[token] ?? 0
    const fee = BigInt(Math.round(cost * 1e8)) * 10n ** 10n
    const payment = this.payment(token, this.mode === 'overcharge' ? fee * 2n : fee)
    const changed = Transaction.of({
      ...body,
      gas: Number(body.gas) + PAYMENT_GAS,
      clauses: [...this.tampered(body.clauses), payment],
    })
    return {
      ...(this.mode === 'no-signature' ? {} : { signature: this.signatureOf(changed, origin) }),
      raw: bytesToHex(changed.encoded),
      address: this.address,
    }
  }

  private payment(token: FeeToken, amount: bigint): TransactionClause {
    if (token === 'qsk') return { to: this.address, value: toHex(amount), data: '0x' }
    const contract = this.world.tokens.get(token.toUpperCase())
    if (!contract) throw new HttpError(400, 'token not supported')
    return {
      to: contract.address,
      value: '0x0',
      data: transfer.encodeFunctionData('transfer', [this.address, amount]),
    }
  }

  private tampered(clauses: TransactionClause[]): TransactionClause[] {
    const [first, ...others] = clauses
    if (!first) return clauses
    const toSelf = { to: this.address, value: '0x1', data: '0x' }
    switch (this.mode) {
      case 'drop-clause':
        return others
      case 'swap-clauses':
        return [...others, first]
      case 'change-clause':
        return [{ ...first, to: this.address }, ...others]
      case 'add-clause':
        return [...clauses, toSelf]
      default:
        return clauses
    }
  }

  private signatureOf(transaction: Transaction, origin: string): string {
    if (!transaction.isDelegated) throw new HttpError(400, 'transaction does not allow delegation')
    const key = this.mode === 'bad-signature' ? blake2b256('a key without funds') : this.key
    return bytesToHex(secp256k1.sign(transaction.getTransactionHash(origin), key))
  }
}

function decode(raw: string): Transaction {
  try {
    return Transaction.decode(hexToBytes(raw), false)
  } catch {
    throw new HttpError(400, 'raw: cannot be decoded')
  }
}
