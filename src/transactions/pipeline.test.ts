/*
 * Takes transactions from a plan through signing and submission to a mined receipt, then compares
 * the balances of sender, fee payer and recipient with those before. `prepare` turns a plan into
 * an unsigned transaction, its signing context and a fee quote. The second group lets the
 * delegator or the sponsor misbehave and expects `DELEGATION_FAILURE` instead of a signed
 * transaction. One local chain serves both groups, so its faults, fork and state are put back
 * after each test.
 */
import { afterAll, afterEach, describe, expect, it, vi } from 'vitest'
import { MorvekClient } from '@/chainkit/client'
import { secp256k1 } from '@/chainkit/secp256k1'
import { QSK } from '@/constants/tokens'
import { type AccountWithDevice, DelegationType, GasPriceCoefficient } from '@/types'
import { encodeTransferFungibleTokenClause } from '@/utils/TransactionUtils/transferClauses'
import { submitTransaction } from './sending/submitTransaction'
import { getPrivateKey } from './signing/getPrivateKey'
import { SignStatus } from './signing/SignStatus'
import { signTransaction } from './signing/signTransaction'
import {
  AMOUNT,
  type ChainName,
  decryptWallet,
  friend,
  networks,
  type Plan,
  prepare,
  RECIPIENT,
  sender,
  tokenAddress,
} from './testing/plan'

const localnet = await vi.hoisted(async () => (await import('../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())
afterEach(() => {
  localnet.faults.clear()
  for (const chain of ['main', 'test'] as const) {
    localnet.control[chain].reset()
    // Legacy plans switch the fork off, and the second group calls `prepare` without choosing a
    // scheme, so it must be on again here.
    localnet.control[chain].setFork(true)
  }
})

const { REGULAR, MEDIUM, HIGH } = GasPriceCoefficient

const balanceOf = {
  type: 'function',
  name: 'balanceOf',
  inputs: [{ name: 'account', type: 'address' }],
  outputs: [{ name: '', type: 'uint256' }],
}

async function balancesOf(chain: ChainName, address: string): Promise<Record<string, bigint>> {
  const url = networks[chain].currentUrl
  // Amounts can pass 2^53, where a number loses digits, so they become bigint straight from the
  // node's reply.
  const { balance, energy } = await (await fetch(`${url}/accounts/${address}`)).json()
  const token = MorvekClient.at(url).contracts.load(tokenAddress(chain, 'R3AP'), [balanceOf])
  const [reward] = await token.read.balanceOf(address)
  return { QSK: BigInt(balance), ZEMT: BigInt(energy), R3AP: BigInt(String(reward)) }
}

const decryptedKey = async (account: AccountWithDevice) =>
  getPrivateKey(await decryptWallet(account.device?.wallet ?? ''), account)
/**
 * Compares over the length of `a` alone: an empty `a` would match anything. Here both sides are
 * private keys.
 */
const hasSameBytes = (a: Uint8Array, b: Uint8Array) => a.every((byte, i) => byte === b[i])

const byFriend = {
  selectedDelegationOption: DelegationType.ACCOUNT,
  selectedDelegationAccount: friend,
} satisfies Plan
/**
 * Each network has its own sponsor, so the argument must agree with the plan's `chain`, which is
 * main when absent.
 */
const bySponsor = (chain: ChainName) => ({
  selectedDelegationOption: DelegationType.URL,
  selectedDelegationUrl: localnet.services.sponsors[chain],
})

describe('a transfer ends in the balances of the chain', () => {
  const plans: [string, Plan][] = [
    ['coins, slow', { speed: REGULAR }],
    ['coins, normal', { speed: MEDIUM }],
    ['coins, fast', { speed: HIGH }],
    ['the gas token itself', { token: 'ZEMT' }],
    ['tokens on the test network', { chain: 'test', token: 'R3AP' }],
    ['coins under the legacy scheme, slow', { isForked: false, speed: REGULAR }],
    ['tokens under the legacy scheme, fast', { isForked: false, speed: HIGH, chain: 'test', token: 'R3AP' }],
    ['coins, the fee from another own account', { ...byFriend }],
    ['tokens, the fee from another own account', { ...byFriend, token: 'R3AP', isForked: false }],
    ['coins, the fee from a sponsor', { ...bySponsor('main') }],
    [
      'tokens, the fee from a sponsor',
      { ...bySponsor('test'), chain: 'test', token: 'R3AP', isForked: false },
    ],
    ['coins, the fee in coins', { selectedDelegationToken: 'QSK' }],
    ['tokens, the fee in the same tokens', { selectedDelegationToken: 'R3AP', token: 'R3AP', speed: HIGH }],
    ['coins, the fee in tokens', { selectedDelegationToken: 'R3AP', chain: 'test', isForked: false }],
  ]

  it.each(plans)('%s', async (_name, plan) => {
    const { chain = 'main', token = 'QSK', isForked = true } = plan
    const control = localnet.control[chain]
    control.setFork(isForked)
    // Adds a block after the switch, so the head is newer than the chosen scheme when `prepare`
    // runs.
    control.mine()
    const addresses = [sender.address, friend.address, RECIPIENT]
    const readAll = () => Promise.all(addresses.map(address => balancesOf(chain, address)))
    const before = await readAll()

    const { network, unsigned, context, quote } = await prepare(plan)
    const transaction = await signTransaction(unsigned, context)
    // Signing reports a failed delegation as a value. Throwing here names it in the test's output
    // and leaves `transaction` as a real one for the type checker.
    if (transaction === SignStatus.DELEGATION_FAILURE) throw new Error(transaction)
    const { id, isAccepted } = await submitTransaction(transaction, network.urls)
    expect({ id, isAccepted }).toEqual({ id: transaction.id, isAccepted: true })
    // The submission has only handed the transaction over; the receipt needs a block.
    control.mine()
    const receipt = await MorvekClient.at(network.currentUrl).transactions.waitForTransaction(id)
    expect(receipt.reverted).toBe(false)
    // Only the legacy scheme carries the speed as a coefficient in the body. A plan without a
    // speed counts as MEDIUM there, and under the newer scheme the field stays undefined.
    expect(transaction.body.gasPriceCoef).toBe(isForked ? undefined : (plan.speed ?? MEDIUM))

    const after = await readAll()
    // The order is that of `addresses`: sender, friend, recipient. Differences are after minus
    // before, so what was spent is negative.
    const [spent, lent, got] = after.map((balances, i) =>
      Object.fromEntries(
        Object.entries(balances).map(([symbol, left]) => [symbol, left - before[i][symbol]]),
      ),
    )
    // The computed key comes last and replaces the zero of its token. For R3AP this gives QSK 0,
    // ZEMT 0 and R3AP -AMOUNT.
    const expected: Record<string, bigint> = { QSK: 0n, ZEMT: 0n, R3AP: 0n, [token]: -AMOUNT }
    const feeToken = plan.selectedDelegationToken ?? 'ZEMT'
    const isSender = feeToken === 'ZEMT' && !plan.selectedDelegationOption
    // When the gas token itself is sent, the amount and the fee add up in the same entry: -AMOUNT
    // minus what was paid.
    if (isSender) expected.ZEMT -= BigInt(receipt.paid)
    if (feeToken !== 'ZEMT') {
      // If 100 should leave and the balance falls by 103, the fee is -100 - (-103) = 3. It may
      // exceed the quote by a tenth: a quote of 50 allows 55. Multiplying both sides avoids a
      // bigint division, which would round.
      const fee = expected[feeToken] - spent[feeToken]
      expect(fee > 0n && fee * 10n <= quote * 11n).toBe(true)
      // Takes the fee as measured, since its exact size isn't known beforehand. The comparison
      // below still holds the other tokens to exact amounts.
      expected[feeToken] -= fee
    }
    expect(spent).toEqual(expected)
    // The friend pays just when the plan names that account; with a sponsor or a fee in tokens its
    // balance stays as it was.
    expect(lent.ZEMT).toBe(plan.selectedDelegationAccount ? -BigInt(receipt.paid) : 0n)
    expect(got).toEqual({ QSK: 0n, ZEMT: 0n, R3AP: 0n, [token]: AMOUNT })
  })
})

describe('a delegator that is not to be trusted', () => {
  // Two clauses with different amounts, so that dropping one or swapping them makes a difference
  // that can be noticed.
  const clauses = [1n, 2n].map(amount => encodeTransferFungibleTokenClause(RECIPIENT, amount, QSK.address))

  it.each([
    'drop-clause',
    'swap-clauses',
    'change-clause',
    'add-clause',
    'overcharge',
    'no-signature',
  ] as const)('gets nothing signed: %s', async mode => {
    for (const selectedDelegationToken of ['QSK', 'R3AP']) {
      const { unsigned, context } = await prepare({ clauses, selectedDelegationToken })
      localnet.control.main.setDelegator(mode)
      // Set after `prepare`, so the recorded calls are those made during `signTransaction`.
      const sign = vi.spyOn(secp256k1, 'sign')
      expect(await signTransaction(unsigned, context)).toBe(SignStatus.DELEGATION_FAILURE)
      // The local delegator signs with the same module: none of the hashes may be the sender's to sign.
      const ownKey = await decryptedKey(sender)
      expect(sign.mock.calls.some(([, key]) => hasSameBytes(key, ownKey))).toBe(false)
      sign.mockRestore()
      // The next round calls `prepare` before it sets the mode, and that needs an honest
      // delegator.
      localnet.control.main.setDelegator('honest')
    }
  })

  it('signs nothing before the fee is known, nor for a sponsor that fails', async () => {
    const { unsigned, context } = await prepare({ selectedDelegationToken: 'R3AP' })
    // The last entry overrides the fee that `prepare` found. The token is still R3AP, so a working
    // sponsor alone must not be enough.
    const request = { ...context, ...bySponsor('main'), genericDelegatorFee: undefined }
    expect(await signTransaction(unsigned, request)).toBe(SignStatus.DELEGATION_FAILURE)

    const sponsored = await prepare(bySponsor('main'))
    // Without `times` the fault stays until `afterEach`, so asking the sponsor again wouldn't
    // help.
    localnet.faults.add({ match: '/sponsor/', status: 500 })
    expect(await signTransaction(sponsored.unsigned, sponsored.context)).toBe(SignStatus.DELEGATION_FAILURE)
  })
})
