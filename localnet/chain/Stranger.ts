/*
 * Sends assets to a given address from an account that it controls itself. `sendAll` first gives
 * the account what it needs, builds one clause per symbol, then signs the transaction and passes
 * it to `chain.submit`. Nothing reaches the recipient until a block takes the transaction in.
 */
import { randomBytes } from 'node:crypto'
import { Interface } from 'ethers'
import { address } from '@/chainkit/address'
import { blake2b256 } from '@/chainkit/hash'
import { bytesToHex } from '@/chainkit/hex'
import { secp256k1 } from '@/chainkit/secp256k1'
import { Transaction, type TransactionClause } from '@/chainkit/transaction'
import { mintNft } from '../contracts/nft'
import { toHex } from './records'
import { fund, type World } from './world'

const token = new Interface([
  'function transfer(address to, uint256 amount) returns (bool)',
  'function transferFrom(address from, address to, uint256 tokenId)',
])

const GAS = 200_000
const UNIT = 10n ** 18n

/** Someone outside the wallet, who sends it coins, tokens and NFTs in ordinary transactions. */
export class Stranger {
  readonly address: string
  private readonly key: Uint8Array

  constructor(private readonly world: World) {
    // Derived from the world's name, so a chain of the same name meets the same address every
    // time.
    this.key = blake2b256(`stranger of the ${world.name} chain`)
    this.address = address.fromPrivateKey(this.key)
  }

  /** By symbol; "NFT", or the symbol of a collection, makes and sends a new NFT. Gives the id of the waiting transaction. */
  send(to: string, symbol: string, amount: bigint): string {
    return this.sendAll(to, { [symbol]: amount })
  }

  /** Several amounts, by symbol, in one transaction. */
  sendAll(to: string, amounts: Record<string, bigint>): string {
    const { chain } = this.world
    fund(this.world, this.address, { ZEMT: 1_000n * UNIT })
    const clauses = Object.entries(amounts).map(([symbol, amount]) =>
      this.clause(to, symbol.toUpperCase(), amount),
    )
    // Twice the base fee leaves room for it to grow while the transaction waits: 100 with a
    // priority fee of 5 allows 205.
    const maxFee = chain.baseFee * 2n + chain.priorityFee
    // Valid up to 100 blocks past the head, so block 120 with the head at 20. The random nonce
    // gives two equal sends different ids; otherwise the second would be refused as known.
    const body = {
      chainTag: chain.tag,
      blockRef: chain.head.id.slice(0, 18),
      expiration: 100,
      clauses,
      gas: GAS * clauses.length,
      dependsOn: null,
      nonce: bytesToHex(randomBytes(8)),
      ...(chain.forked
        ? { maxFeePerGas: toHex(maxFee), maxPriorityFeePerGas: toHex(chain.priorityFee) }
        : { gasPriceCoef: 0 }),
    }
    const signature = secp256k1.sign(Transaction.of(body).getTransactionHash(), this.key)
    return chain.submit(bytesToHex(Transaction.of(body, signature).encoded))
  }

  private clause(to: string, symbol: string, amount: bigint): TransactionClause {
    const { chain, collections, tokens } = this.world
    const collection = symbol === 'NFT' ? collections[0] : collections.find(known => known.symbol === symbol)
    if (symbol === 'NFT' && !collection) throw new Error('There are no NFTs on this chain')
    if (collection) {
      // Minted straight into the state, before any block, so that the transaction has something to
      // transfer. One NFT is made whatever the amount.
      const id = mintNft(chain.state, collection, this.address)
      const data = token.encodeFunctionData('transferFrom', [this.address, to, id])
      return { to: collection.address, value: '0x0', data }
    }
    fund(this.world, this.address, { [symbol]: amount })
    if (symbol === 'QSK') return { to, value: toHex(amount), data: '0x' }
    const data = token.encodeFunctionData('transfer', [to, amount])
    return { to: tokens.get(symbol)!.address, value: '0x0', data }
  }
}
