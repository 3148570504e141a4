import { afterAll, afterEach, describe, expect, it, vi } from 'vitest'
import { MorvekClient } from '@/chainkit/client'
import { bytesToHex } from '@/chainkit/hex'
import { secp256k1 } from '@/chainkit/secp256k1'
import type { Transaction } from '@/chainkit/transaction'
import { DEVNET_CONTRACTS, DEVNET_PHRASE } from '@/constants/devnet'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { QSK, ZEMT } from '@/constants/tokens'
import {
  type AccountWithDevice,
  type Clause,
  DelegationType,
  GasPriceCoefficient,
  type Network,
} from '@/types'
import { encodeTransferFungibleTokenClause } from '@/utils/TransactionUtils/transferClauses'
import { toDelegatorFeeOptions } from './delegation/delegatorFees'
import { estimateGenericDelegatorFees } from './delegation/genericDelegator'
import { legacyTxOptions } from './fees/legacyFees'
import { calculateFeeHistory, getFees, pelagonTxOptions } from './fees/pelagonFees'
import { GasUtils } from './gas/GasUtils'
import { describeSendFailure } from './sending/describeSendFailure'
import { submitTransaction } from './sending/submitTransaction'
import { buildTransaction } from './signing/buildTransaction'
import type { FeePayment } from './signing/delegateTransaction'
import { getPrivateKey } from './signing/getPrivateKey'
import { SignStatus } from './signing/SignStatus'
import { signTransaction } from './signing/signTransaction'
import { developmentWallet } from './testWallet'

const localnet = await vi.hoisted(async () => (await import('../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())
afterEach(() => {
  localnet.faults.clear()
  for (const chain of ['main', 'test'] as const) {
    localnet.control[chain].reset()
    localnet.control[chain].setFork(true)
  }
})

type ChainName = 'main' | 'test'
const networks: Record<ChainName, Network> = { main: defaultMainNetwork, test: defaultTestNetwork }
const { REGULAR, MEDIUM, HIGH } = GasPriceCoefficient
const RECIPIENT = `0x${'7e'.repeat(20)}`
const AMOUNT = 5n * 10n ** 18n

const balanceOf = {
  type: 'function',
  name: 'balanceOf',
  inputs: [{ name: 'account', type: 'address' }],
  outputs: [{ name: '', type: 'uint256' }],
}

const { accountAt, decryptWallet } = developmentWallet(DEVNET_PHRASE)
const sender = accountAt(0)
const friend = accountAt(1)

const tokenAddress = (chain: ChainName, symbol: string) =>
  ({ QSK: QSK.address, ZEMT: ZEMT.address, R3AP: DEVNET_CONTRACTS[chain].rewardToken })[symbol] ?? ''

async function balancesOf(chain: ChainName, address: string): Promise<Record<string, bigint>> {
  const url = networks[chain].currentUrl
  const { balance, energy } = await (await fetch(`${url}/accounts/${address}`)).json()
  const token = MorvekClient.at(url).contracts.load(tokenAddress(chain, 'R3AP'), [balanceOf])
  const [reward] = await token.read.balanceOf(address)
  return { QSK: BigInt(balance), ZEMT: BigInt(energy), R3AP: BigInt(String(reward)) }
}

interface Plan extends Partial<FeePayment> {
  chain?: ChainName
  token?: string
  /** Absent before the fork. */
  speed?: GasPriceCoefficient
  isForked?: boolean
  clauses?: Clause[]
}

/** What a transaction screen does, without one. */
async function prepare(plan: Plan) {
  const { chain = 'main', token = 'QSK', speed = MEDIUM, isForked = true, ...payment } = plan
  const network = networks[chain]
  const client = MorvekClient.at(network.currentUrl)
  const clauses = plan.clauses ?? [
    encodeTransferFungibleTokenClause(RECIPIENT, AMOUNT, tokenAddress(chain, token)),
  ]
  const feeToken = payment.selectedDelegationToken ?? ZEMT.symbol
  const payer = payment.selectedDelegationAccount ?? sender
  const gas = await GasUtils.estimateGas(network.currentUrl, clauses, 0, sender.address, payer.address)
  const fees = await getFees(client)
  const perGas = isForked ? calculateFeeHistory(fees.feeHistory, fees.maxPriorityFee) : undefined
  const txOptions = perGas ? pelagonTxOptions(perGas) : legacyTxOptions
  const quote =
    feeToken === ZEMT.symbol
      ? undefined
      : toDelegatorFeeOptions(
          await estimateGenericDelegatorFees({ networkType: network.type, clauses, signer: sender.address }),
          isForked,
        )[feeToken]?.[speed].maxFee
  const option = payment.selectedDelegationOption ?? DelegationType.NONE
  const head = await client.blocks.getBlockCompressed('best')
  const unsigned = buildTransaction(
    { genesisId: network.genesis.id, headId: head?.id ?? '' },
    {
      clauses,
      gas,
      isDelegated: option !== DelegationType.NONE || feeToken !== ZEMT.symbol,
      ...txOptions[speed],
    },
  )
  const context = {
    selectedDelegationToken: feeToken,
    selectedDelegationOption: option,
    ...payment,
    genericDelegatorFee: quote,
    sender,
    networkType: network.type,
    decryptWallet,
  }
  return { network, unsigned, context, quote: quote?.toBigInt ?? 0n }
}

const decryptedKey = async (account: AccountWithDevice) =>
  getPrivateKey(await decryptWallet(account.device?.wallet ?? ''), account)
const hasSameBytes = (a: Uint8Array, b: Uint8Array) => a.every((byte, i) => byte === b[i])

async function signed(plan: Plan): Promise<Transaction> {
  const { unsigned, context } = await prepare(plan)
  const transaction = await signTransaction(unsigned, context)
  if (transaction === SignStatus.DELEGATION_FAILURE) throw new Error(transaction)
  return transaction
}

const byFriend = {
  selectedDelegationOption: DelegationType.ACCOUNT,
  selectedDelegationAccount: friend,
} satisfies Plan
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
    control.mine()
    const addresses = [sender.address, friend.address, RECIPIENT]
    const readAll = () => Promise.all(addresses.map(address => balancesOf(chain, address)))
    const before = await readAll()

    const { network, unsigned, context, quote } = await prepare(plan)
    const transaction = await signTransaction(unsigned, context)
    if (transaction === SignStatus.DELEGATION_FAILURE) throw new Error(transaction)
    const { id, isAccepted } = await submitTransaction(transaction, network.urls)
    expect({ id, isAccepted }).toEqual({ id: transaction.id, isAccepted: true })
    control.mine()
    const receipt = await MorvekClient.at(network.currentUrl).transactions.waitForTransaction(id)
    expect(receipt.reverted).toBe(false)
    expect(transaction.body.gasPriceCoef).toBe(isForked ? undefined : (plan.speed ?? MEDIUM))

    const after = await readAll()
    const [spent, lent, got] = after.map((balances, i) =>
      Object.fromEntries(
        Object.entries(balances).map(([symbol, left]) => [symbol, left - before[i][symbol]]),
      ),
    )
    const expected: Record<string, bigint> = { QSK: 0n, ZEMT: 0n, R3AP: 0n, [token]: -AMOUNT }
    const feeToken = plan.selectedDelegationToken ?? 'ZEMT'
    const isSender = feeToken === 'ZEMT' && !plan.selectedDelegationOption
    if (isSender) expected.ZEMT -= BigInt(receipt.paid)
    if (feeToken !== 'ZEMT') {
      const fee = expected[feeToken] - spent[feeToken]
      expect(fee > 0n && fee * 10n <= quote * 11n).toBe(true)
      expected[feeToken] -= fee
    }
    expect(spent).toEqual(expected)
    expect(lent.ZEMT).toBe(plan.selectedDelegationAccount ? -BigInt(receipt.paid) : 0n)
    expect(got).toEqual({ QSK: 0n, ZEMT: 0n, R3AP: 0n, [token]: AMOUNT })
  })
})

describe('a delegator that is not to be trusted', () => {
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
      const sign = vi.spyOn(secp256k1, 'sign')
      expect(await signTransaction(unsigned, context)).toBe(SignStatus.DELEGATION_FAILURE)
      // The local delegator signs with the same module: none of the hashes may be the sender's to sign.
      const ownKey = await decryptedKey(sender)
      expect(sign.mock.calls.some(([, key]) => hasSameBytes(key, ownKey))).toBe(false)
      sign.mockRestore()
      localnet.control.main.setDelegator('honest')
    }
  })

  it('signs nothing before the fee is known, nor for a sponsor that fails', async () => {
    const { unsigned, context } = await prepare({ selectedDelegationToken: 'R3AP' })
    const request = { ...context, ...bySponsor('main'), genericDelegatorFee: undefined }
    expect(await signTransaction(unsigned, request)).toBe(SignStatus.DELEGATION_FAILURE)

    const sponsored = await prepare(bySponsor('main'))
    localnet.faults.add({ match: '/sponsor/', status: 500 })
    expect(await signTransaction(sponsored.unsigned, sponsored.context)).toBe(SignStatus.DELEGATION_FAILURE)
  })
})

describe('sending', () => {
  const send = async (transaction: Transaction) =>
    submitTransaction(transaction, defaultMainNetwork.urls, { timeout: 300, pause: 1 })
  const isOnChain = (id: string) => localnet.chains.main.pool.has(id)

  /** The node gets the request and works on it; its answer never arrives. */
  const loseReply = () => {
    const { fetch: original } = globalThis
    return vi.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
      await original(...request)
      throw new TypeError('Network request failed')
    })
  }

  it('goes on with the next node when one is down', async () => {
    const transaction = await signed({})
    localnet.control.main.setNode(1, false)
    expect(await send(transaction)).toEqual({ id: transaction.id, isAccepted: true })
    expect(isOnChain(transaction.id ?? '')).toBe(true)
  })

  it('sends the same bytes again after a lost reply, and pays once', async () => {
    const transaction = await signed({})
    const before = localnet.chains.main.pool.size
    loseReply()
    expect(await send(transaction)).toEqual({ id: transaction.id, isAccepted: true })
    expect(localnet.chains.main.pool.size).toBe(before + 1)
  })

  it('asks for the transaction when the second attempt is refused', async () => {
    const refusal = { match: '/transactions', method: 'POST', status: 403, body: 'tx rejected: expired' }
    const taken = await signed({})
    const spy = loseReply()
    const sending = send(taken)
    await vi.waitFor(() => expect(spy).toHaveBeenCalled())
    localnet.faults.add({ ...refusal, match: '/node/main/2/transactions' })
    expect(await sending).toEqual({ id: taken.id, isAccepted: true })

    localnet.faults.clear()
    localnet.faults.add({ ...refusal, times: 1, drop: true, status: undefined })
    localnet.faults.add(refusal)
    await expect(send(await signed({}))).rejects.toMatchObject({ status: 403, reply: 'tx rejected: expired' })
  })

  it.each([
    ['silence', { silent: true }],
    ['a gateway that gives up', { status: 502 }],
    ['lost connections', { drop: true }],
  ])('leaves it open whether the transaction was sent after %s', async (_name, fault) => {
    const transaction = await signed({})
    localnet.faults.add({ match: '/transactions', method: 'POST', ...fault })
    expect(await send(transaction)).toEqual({ id: transaction.id, isAccepted: false })
  })

  it("tells the node's reason for a refusal, and nothing of what was sent", async () => {
    const poor = developmentWallet('test test test test test test test test test test test junk')
    const { unsigned, context } = await prepare({})
    const request = { ...context, sender: poor.accountAt(3) }
    const transaction = await signTransaction(unsigned, request)
    if (transaction === SignStatus.DELEGATION_FAILURE) throw new Error(transaction)
    const failure = await send(transaction).catch(cause => cause)
    expect(describeSendFailure(failure)).toBe('SEND_TRANSACTION_ERROR_INSUFFICIENT_ENERGY')
    expect(`${failure}${JSON.stringify(failure)}`).not.toContain(bytesToHex(transaction.encoded).slice(2, 40))
    expect(describeSendFailure(new Error('insufficient energy'))).toBe('SEND_TRANSACTION_ERROR_GENERIC_ERROR')
  })
})
