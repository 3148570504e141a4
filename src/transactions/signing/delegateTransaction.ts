import { sponsorTransaction } from '@/chain/sponsor/sponsorTransaction'
import { bytesToHex, hexToBytes } from '@/chainkit/hex'
import { secp256k1 } from '@/chainkit/secp256k1'
import { Transaction } from '@/chainkit/transaction'
import { ZEMT } from '@/constants/tokens'
import {
  type AccountWithDevice,
  DEVICE_TYPE,
  DelegationType,
  ERROR_EVENTS,
  type NETWORK_TYPE,
  type WalletSecret,
} from '@/types'
import type { BigNumberUtils } from '@/utils/BigNutils'
import { debug, warn } from '@/utils/logger'
import { feeTokenAddress } from '../delegation/feeTokens'
import { delegateGenericDelegator } from '../delegation/genericDelegator'
import { validateGenericDelegatorTx } from '../delegation/validateGenericDelegatorTx'
import { getPrivateKey } from './getPrivateKey'
import { SignStatus } from './SignStatus'

/** Who pays the fee, and in which token. */
export interface FeePayment {
  selectedDelegationOption: DelegationType
  selectedDelegationAccount?: AccountWithDevice
  selectedDelegationUrl?: string
  /** Symbol of the fee token. Any other than ZEMT goes through the generic delegator. */
  selectedDelegationToken: string
  /** The generic delegator's quote in base units of that token; absent until it has loaded. */
  genericDelegatorFee?: BigNumberUtils
}

export interface SigningContext extends FeePayment {
  sender: AccountWithDevice
  networkType: NETWORK_TYPE
  /** Opens the encrypted secret of a wallet. */
  decryptWallet: (encryptedWallet: string) => Promise<WalletSecret>
}

export interface DelegatedTransaction {
  /** What the sender is to sign: the generic delegator changes the transaction. */
  transaction: Transaction
  /** The payer's 65 bytes; absent when the sender pays. */
  signature?: Uint8Array
}

const requestOf = (transaction: Transaction, { sender }: SigningContext) => ({
  origin: sender.address.toLowerCase(),
  raw: bytesToHex(transaction.encoded),
})

/** Fails for anything that no key can have signed, which the node would only refuse later. */
function readSignature(text: string | undefined, transaction: Transaction, sender: string): Uint8Array {
  if (!text) throw new Error('Error getting delegator signature')
  const signature = hexToBytes(text)
  secp256k1.recover(transaction.getTransactionHash(sender), signature)
  return signature
}

async function askSponsor(transaction: Transaction, context: SigningContext): Promise<DelegatedTransaction> {
  const { selectedDelegationUrl: url, sender } = context
  if (!url) throw new Error('Delegation url not found when requesting delegation signature')
  const reply = await sponsorTransaction(url, requestOf(transaction, context))
  return { transaction, signature: readSignature(reply, transaction, sender.address) }
}

async function askOwnAccount(
  transaction: Transaction,
  context: SigningContext,
): Promise<DelegatedTransaction> {
  const { selectedDelegationAccount: account, sender, decryptWallet } = context
  if (!account?.device) throw new Error('Delegation device not found when sending transaction')
  const { type, wallet } = account.device
  if (type === DEVICE_TYPE.LEDGER || !wallet) throw new Error('Delegated hardware wallet not supported yet')
  const key = await getPrivateKey(await decryptWallet(wallet), account)
  return { transaction, signature: secp256k1.sign(transaction.getTransactionHash(sender.address), key) }
}

async function askGenericDelegator(
  transaction: Transaction,
  context: SigningContext,
): Promise<DelegatedTransaction> {
  const { selectedDelegationToken: token, genericDelegatorFee, networkType, sender } = context
  const address = feeTokenAddress(token, networkType)
  if (!address || !genericDelegatorFee) throw new Error('[GENERIC DELEGATOR]: No fee was quoted')
  const reply = await delegateGenericDelegator({ ...requestOf(transaction, context), token, networkType })
  const returned = Transaction.decode(hexToBytes(reply.raw), false)
  const validation = validateGenericDelegatorTx(transaction, returned, { address }, genericDelegatorFee)
  if (!validation.valid) {
    debug(ERROR_EVENTS.SIGN, validation.reason, validation.metadata)
    throw new Error(`[GENERIC DELEGATOR]: ${validation.reason}`)
  }
  return { transaction: returned, signature: readSignature(reply.signature, returned, sender.address) }
}

function chooseRoute({ selectedDelegationOption: option, selectedDelegationToken: token }: FeePayment) {
  if (token !== ZEMT.symbol) return askGenericDelegator
  if (option === DelegationType.URL) return askSponsor
  return option === DelegationType.ACCOUNT ? askOwnAccount : undefined
}

/** Has the fee's payer sign. Never throws: without that signature the sender must sign nothing. */
export async function delegateTransaction(
  transaction: Transaction,
  context: SigningContext,
): Promise<DelegatedTransaction | SignStatus.DELEGATION_FAILURE> {
  const ask = chooseRoute(context)
  if (!ask) return { transaction }
  try {
    return await ask(transaction, context)
  } catch (cause) {
    warn(ERROR_EVENTS.SIGN, 'Error getting delegator signature', cause)
    return SignStatus.DELEGATION_FAILURE
  }
}
