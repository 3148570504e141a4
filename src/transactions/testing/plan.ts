/*
 * Builds and signs real transactions against a node for tests. `prepare` fills the gaps of a
 * partial plan, asks the node for gas, fees and the newest head, and returns the unsigned
 * transaction with the context that signing needs; `signed` goes on from there to the signature.
 * Neither of them submits the transaction.
 */
import { MorvekClient } from '@/chainkit/client'
import type { Transaction } from '@/chainkit/transaction'
import { DEVNET_CONTRACTS, DEVNET_PHRASE } from '@/constants/devnet'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { QSK, ZEMT } from '@/constants/tokens'
import { type Clause, DelegationType, GasPriceCoefficient, type Network } from '@/types'
import { encodeTransferFungibleTokenClause } from '@/utils/TransactionUtils/transferClauses'
import { toDelegatorFeeOptions } from '../delegation/delegatorFees'
import { estimateGenericDelegatorFees } from '../delegation/genericDelegator'
import { legacyTxOptions } from '../fees/legacyFees'
import { calculateFeeHistory, getFees, pelagonTxOptions } from '../fees/pelagonFees'
import { GasUtils } from '../gas/GasUtils'
import { buildTransaction } from '../signing/buildTransaction'
import type { FeePayment } from '../signing/delegateTransaction'
import { SignStatus } from '../signing/SignStatus'
import { signTransaction } from '../signing/signTransaction'
import { developmentWallet } from './developmentWallet'

export type ChainName = 'main' | 'test'
export const networks: Record<ChainName, Network> = { main: defaultMainNetwork, test: defaultTestNetwork }
export const RECIPIENT = `0x${'7e'.repeat(20)}`
export const AMOUNT = 5n * 10n ** 18n

export const { accountAt, decryptWallet } = developmentWallet(DEVNET_PHRASE)
export const sender = accountAt(0)
export const friend = accountAt(1)

/**
 * Only the reward token has an address of its own on each chain.
 */
export const tokenAddress = (chain: ChainName, symbol: string) =>
  ({ QSK: QSK.address, ZEMT: ZEMT.address, R3AP: DEVNET_CONTRACTS[chain].rewardToken })[symbol] ?? ''

export interface Plan extends Partial<FeePayment> {
  chain?: ChainName
  token?: string
  speed?: GasPriceCoefficient
  isForked?: boolean
  clauses?: Clause[]
}

/** What a transaction screen does, without one. */
export async function prepare(plan: Plan) {
  const {
    chain = 'main',
    token = 'QSK',
    speed = GasPriceCoefficient.MEDIUM,
    isForked = true,
    ...payment
  } = plan
  const network = networks[chain]
  const client = MorvekClient.at(network.currentUrl)
  const clauses = plan.clauses ?? [
    encodeTransferFungibleTokenClause(RECIPIENT, AMOUNT, tokenAddress(chain, token)),
  ]
  const feeToken = payment.selectedDelegationToken ?? ZEMT.symbol
  // Without a paying account in the plan, gas is estimated as if the sender paid, whatever the
  // delegation option says.
  const payer = payment.selectedDelegationAccount ?? sender
  const gas = await GasUtils.estimateGas(network.currentUrl, clauses, 0, sender.address, payer.address)
  const fees = await getFees(client)
  // Before the fork `perGas` stays undefined, which makes the next line take the legacy fee
  // fields.
  const perGas = isForked ? calculateFeeHistory(fees.feeHistory, fees.maxPriorityFee) : undefined
  const txOptions = perGas ? pelagonTxOptions(perGas) : legacyTxOptions
  // The most the delegator may take at the chosen speed. It stays undefined for ZEMT, and for a
  // token that the service doesn't quote.
  const quote =
    feeToken === ZEMT.symbol
      ? undefined
      : toDelegatorFeeOptions(
          await estimateGenericDelegatorFees({ networkType: network.type, clauses, signer: sender.address }),
          isForked,
        )[feeToken]?.[speed].maxFee
  const option = payment.selectedDelegationOption ?? DelegationType.NONE
  const head = await client.blocks.getBlockCompressed('best')
  // Another fee token makes the transaction delegated by itself: R3AP without an option gives
  // NONE, yet `isDelegated` is true.
  const unsigned = buildTransaction(
    { genesisId: network.genesis.id, headId: head?.id ?? '' },
    {
      clauses,
      gas,
      isDelegated: option !== DelegationType.NONE || feeToken !== ZEMT.symbol,
      ...txOptions[speed],
    },
  )
  // The order matters: the plan's choices override the two defaults above them, but can't replace
  // quote, sender or network below. A key that is present with the value undefined overrides a
  // default too.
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

export async function signed(plan: Plan): Promise<Transaction> {
  const { unsigned, context } = await prepare(plan)
  const transaction = await signTransaction(unsigned, context)
  // A refused delegation becomes an exception, so that callers get a transaction without checking
  // for a status.
  if (transaction === SignStatus.DELEGATION_FAILURE) throw new Error(transaction)
  return transaction
}
