/*
 * Talks to a local node over HTTP for tests, with keys derived from the devnet phrase. A body from
 * buildBody, which reads the node through call, goes to sign, and the result is the encoded
 * transaction as hex.
 */
import { randomBytes } from 'node:crypto'
import { getBytes, HDNodeWallet } from 'ethers'
import { bytesToHex } from '@/chainkit/hex'
import { secp256k1 } from '@/chainkit/secp256k1'
import { Transaction, type TransactionBody } from '@/chainkit/transaction'
import { DEVNET_PHRASE } from '@/constants/devnet'

const parent = HDNodeWallet.fromPhrase(DEVNET_PHRASE, undefined, "m/44'/818'/0'/0")

export const wallet = (index: number) => {
  const { address, privateKey } = parent.deriveChild(index)
  return { address: address.toLowerCase(), key: getBytes(privateKey) }
}

/**
 * An HTTP error status doesn't throw, so callers have to look at status. A null body still counts
 * as a body and is posted as "null".
 */
export async function call(url: string, body?: unknown, method = body === undefined ? 'GET' : 'POST') {
  const response = await fetch(url, {
    method,
    ...(body === undefined
      ? {}
      : { body: JSON.stringify(body), headers: { 'content-type': 'application/json' } }),
  })
  const text = await response.text()
  const json = response.headers.get('content-type')?.includes('json') ? JSON.parse(text) : undefined
  return { status: response.status, headers: response.headers, text, json }
}

/** A body with fees that suffice under either scheme, unless told otherwise. */
export async function buildBody(
  node: string,
  changes: Partial<TransactionBody> = {},
): Promise<TransactionBody> {
  const [{ json: head }, { json: genesis }] = await Promise.all([
    call(`${node}/blocks/best`),
    call(`${node}/blocks/0`),
  ])
  // The tag is the last byte of the genesis id: an ending of "f6" gives 246. The 18 characters of
  // blockRef are "0x" and the first eight bytes of the best block's id.
  return {
    chainTag: Number.parseInt(genesis.id.slice(-2), 16),
    blockRef: head.id.slice(0, 18),
    expiration: 100,
    clauses: [],
    gas: 100_000,
    dependsOn: null,
    nonce: bytesToHex(randomBytes(8)),
    ...(changes.maxFeePerGas === undefined ? { gasPriceCoef: 0 } : {}),
    ...changes,
  }
}

export function sign(body: TransactionBody, key: Uint8Array, delegatorSignature?: string): string {
  const signature = bytesToHex(secp256k1.sign(Transaction.of(body).getTransactionHash(), key))
  // The second "0x" is cut off, so that both signatures form one hex string, the sender's first.
  const whole = getBytes(signature + (delegatorSignature?.slice(2) ?? ''))
  return bytesToHex(Transaction.of(body, whole).encoded)
}
