/*
 * Checks signing without a node or a screen: how bodies are built, which changes by the generic
 * delegator are accepted, and whether keys and signatures belong to the right account. The
 * delegation tests share one sent transaction and hand `check` altered copies of it. The key tests
 * use a development wallet, with ethers as an independent second opinion.
 */
import { verifyTypedData, Wallet } from 'ethers'
import { expect, it } from 'vitest'
import { address } from '@/chainkit/address'
import { secp256k1 } from '@/chainkit/secp256k1'
import { Transaction, type TransactionBody } from '@/chainkit/transaction'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { QSK, R3AP } from '@/constants/tokens'
import { type Clause, DEVICE_TYPE, DerivationPath } from '@/types'
import { encodeTransferFungibleTokenClause } from '@/utils/TransactionUtils/transferClauses'
import { validateGenericDelegatorTx } from '../delegation/validateGenericDelegatorTx'
import { developmentWallet } from '../testing/developmentWallet'
import { buildTransaction } from './buildTransaction'
import { getPrivateKey } from './getPrivateKey'
import { signMessage, signTypedData } from './signMessage'

/**
 * Mixed case on purpose: a later test returns it in lower case and still expects a match.
 */
const A = `0x${'Aa'.repeat(20)}`
const B = `0x${'bb'.repeat(20)}`
/**
 * The last byte of the genesis id, 0x4a, gives chain tag 74. The first 8 bytes of the head id
 * become the block reference.
 */
const chain = { genesisId: `0x${'0'.repeat(62)}4a`, headId: `0x${'0123456789abcdef'.repeat(4)}` }

it('builds a body for either fee scheme', () => {
  const build = (changes: object) =>
    buildTransaction(chain, { clauses: [], isDelegated: false, ...changes }).body
  // One of the two dynamic fees alone doesn't count, so the body falls back to the price
  // coefficient. The empty `dependsOn` must turn into null.
  const plain = build({ gas: { gas: 5 }, dependsOn: '', maxFeePerGas: '255' })
  expect(plain).toMatchObject({
    chainTag: 74,
    blockRef: '0x0123456789abcdef',
    expiration: 100,
    gas: 5,
    dependsOn: null,
    gasPriceCoef: 0,
  })
  expect(plain).not.toHaveProperty('reserved')
  expect(plain).not.toHaveProperty('maxFeePerGas')

  // The text '0' is a given fee, not an absent one, so the dynamic scheme applies and the
  // coefficient 127 is dropped. Without an estimate the gas is 0.
  const dynamic = build({
    isDelegated: true,
    maxFeePerGas: '255',
    maxPriorityFeePerGas: '0',
    gasPriceCoef: 127,
  })
  expect(dynamic).toMatchObject({ gas: 0, reserved: { features: 1 }, maxFeePerGas: '0xff' })
  expect(dynamic).not.toHaveProperty('gasPriceCoef')
  // Equal options must still give two different transactions.
  expect(build({}).nonce).not.toBe(build({}).nonce)
})

const coins = (to: string, amount: bigint) => encodeTransferFungibleTokenClause(to, amount, QSK.address)
const tokens = (amount: bigint) => encodeTransferFungibleTokenClause(B, amount, R3AP.address)

/**
 * One clause in coins and one in tokens, so that a fee in either has to be told apart from a
 * transfer of the same kind.
 */
const [first, second] = [coins(A, 1n), tokens(2n)]
const sent = buildTransaction(chain, { clauses: [first, second], isDelegated: true })
const FEE = 1000n

/**
 * Gives true, or the reason for the refusal, so that one comparison covers both outcomes.
 * `changes` comes last in the spread and overrides the sent body.
 */
const check = (feeToken: { address: string }, clauses: Clause[], changes: Partial<TransactionBody> = {}) => {
  const returned = Transaction.of({ ...sent.body, clauses, ...changes })
  const result = validateGenericDelegatorTx(sent, returned, feeToken, FEE)
  return result.valid || result.reason
}

it('accepts the sent clauses and one payment near the quote', () => {
  // The quote is 1000, and a tenth either way is still accepted, limits included: 900 and 1100
  // pass here, 899 and 1101 fail below. The payment may stand before or after the sent clauses.
  for (const paid of [900n, 1000n, 1100n]) {
    expect(check(QSK, [coins(B, paid), first, second])).toBe(true)
    expect(check(R3AP, [first, second, tokens(paid)])).toBe(true)
  }
  // The same clause in another notation is no change, and the delegator may set gas and price
  // coefficient anew.
  const rewritten = { ...first, to: A.toLowerCase(), value: '1' }
  expect(check(QSK, [rewritten, second, coins(B, FEE)], { gas: 9, gasPriceCoef: 255 })).toBe(true)
})

// The sent clauses stay the same, and each row spoils the returned ones in one way: payment
// missing, order swapped, a clause lost, doubled, altered or added, then a payment of the wrong
// size or form. Paying too little is refused like paying too much.
it.each([
  ['CLAUSES_DIFF', QSK, [first, second]],
  ['CLAUSES_DIFF', QSK, [second, first, coins(B, FEE)]],
  ['CLAUSES_DIFF', QSK, [second, coins(B, FEE)]],
  ['CLAUSES_DIFF', QSK, [first, first, second, coins(B, FEE)]],
  ['CLAUSES_DIFF', QSK, [coins(A, 3n), second, coins(B, FEE)]],
  ['CLAUSES_DIFF', QSK, [first, second, coins(B, FEE), coins(B, 5n)]],
  ['OVER_THRESHOLD', QSK, [first, second, coins(B, 1101n)]],
  ['OVER_THRESHOLD', QSK, [first, second, coins(B, 899n)]],
  ['OVER_THRESHOLD', R3AP, [first, second, tokens(1101n)]],
  ['SENT_DATA', QSK, [first, second, { ...coins(B, FEE), data: '0x01' }]],
  ['SENT_VALUE', R3AP, [first, second, { ...tokens(FEE), value: '0x1' }]],
  ['WRONG_TOKEN', R3AP, [first, second, { ...tokens(FEE), to: A }]],
  ['NOT_ERC20_TRANSFER', R3AP, [first, second, { ...tokens(FEE), data: '0x095ea7b3' }]],
])('refuses a returned transaction: %s', (reason, feeToken, clauses) => {
  expect(check(feeToken, clauses)).toBe(reason)
})

it('refuses another chain, and a transaction whose fee the sender would pay', () => {
  const clauses = [first, second, coins(B, FEE)]
  // The sent tag is 74, from 0x4a.
  expect(check(QSK, clauses, { chainTag: 39 })).toBe('CHAIN_TAG_DIFF')
  // An explicit undefined overrides the sent `reserved`, which marks the transaction as delegated.
  expect(check(QSK, clauses, { reserved: undefined })).toBe('NOT_DELEGATED')
})

it('refuses what could be held back and released later', () => {
  const clauses = [first, second, coins(B, FEE)]
  // A block reference starts with the block number in 8 hex digits. The head is 0x01234567, so 3
  // blocks ahead gives 0x0123456a00000000.
  const blockRef = (ahead: number) =>
    `0x${(0x01234567 + ahead).toString(16).padStart(8, '0')}${'0'.repeat(8)}`
  // The sent transaction is valid for 100 blocks from the head. Starting 3 blocks later passes, as
  // does anything that starts or ends earlier. Starting 50 later is refused even with an
  // expiration of 20, which would end at block 70, before the original does. An expiration of 150
  // is refused for its later end.
  const changes: [Partial<TransactionBody>, unknown][] = [
    [{ blockRef: blockRef(3) }, true],
    [{ blockRef: blockRef(-50) }, true],
    [{ expiration: 10 }, true],
    [{ blockRef: blockRef(50) }, 'VALID_LATER'],
    [{ blockRef: blockRef(50), expiration: 20 }, 'VALID_LATER'],
    [{ expiration: 150 }, 'VALID_LATER'],
    [{ dependsOn: `0x${'12'.repeat(32)}` }, 'DEPENDS_ON_DIFF'],
    [{ reserved: { features: 3 } }, 'FEATURES_DIFF'],
  ]
  // Compares the whole list at once, so a failure shows every outcome side by side.
  expect(changes.map(([change]) => check(QSK, clauses, change))).toEqual(changes.map(([, result]) => result))
})

const { accountAt, decryptWallet } = developmentWallet(DEVNET_PHRASE)

it("finds the account's own key, and no other account's", async () => {
  // The wallet of account 0 also opens account 3, as both come from one phrase and differ only in
  // the index.
  const secret = await decryptWallet(accountAt(0).device?.wallet ?? '')
  const account = accountAt(3)
  expect(address.fromPrivateKey(await getPrivateKey(secret, account))).toBe(account.address)
  // Same phrase and index on another path: the key is valid, but its address isn't the account's.
  const other = getPrivateKey({ ...secret, derivationPath: DerivationPath.ETH }, account)
  await expect(other).rejects.toThrow('does not hold the key')
  const { privateKey, address: own } = Wallet.createRandom()
  // Index -1 does no harm, because a bare private key is never derived. The address from ethers is
  // in mixed case, so the comparison must ignore case.
  expect(await getPrivateKey({ privateKey }, { address: own, index: -1 })).toHaveLength(32)
  await expect(getPrivateKey({}, account)).rejects.toThrow('Either mnemonic or privateKey must be provided')
})

it('signs messages and typed data as the account', async () => {
  const account = accountAt(2)
  const hash = new Uint8Array(32).fill(7)
  const signature = await signMessage(hash, account, decryptWallet)
  // Recovering the signer from the signature proves which key was used, without the test knowing
  // that key.
  expect(signature && address.fromPublicKey(secp256k1.recover(hash, signature))).toBe(account.address)

  const domain = { name: 'App', version: '1', chainId: 1 }
  const types = { Mail: [{ name: 'text', type: 'string' }] }
  const value = { text: 'hello' }
  const text = await signTypedData({ domain, types, value }, account, decryptWallet)
  // ethers hashes the typed data by itself, so both sides must agree on EIP-712. It returns a
  // mixed-case address, while the account's is in lower case.
  expect(verifyTypedData(domain, types, value, text ?? '').toLowerCase()).toBe(account.address)

  expect(await signMessage(hash, { ...account, device: undefined }, decryptWallet)).toBeUndefined()
  // Only the type differs from a usable device, so the refusal must come from the type check.
  const device = { ...accountAt(0).device!, type: DEVICE_TYPE.LEDGER }
  await expect(signMessage(hash, { ...account, device }, decryptWallet)).rejects.toThrow(
    'Ledger devices not supported',
  )
})
