/*
 * Adds the sender's signature to a transaction, after the fee's payer, if there is one, has given
 * theirs. A payer's failure comes back as a status, the sender's own problems as errors.
 */
import { concatBytes } from '@noble/hashes/utils.js'
import { secp256k1 } from '@/chainkit/secp256k1'
import { Transaction } from '@/chainkit/transaction'
import { delegateTransaction, type SigningContext } from './delegateTransaction'
import { getPrivateKey } from './getPrivateKey'
import { SignStatus } from './SignStatus'

/**
 * Signs with the sender's key, behind whoever pays the fee. Fails when the sender's secret can't be opened;
 * needs no screen.
 */
export async function signTransaction(
  unsigned: Transaction,
  context: SigningContext,
): Promise<Transaction | SignStatus.DELEGATION_FAILURE> {
  const { sender, decryptWallet } = context
  if (!sender.device) throw new Error('Sender device not found')
  if (!sender.device.wallet) throw new Error('Hardware wallet not supported yet')
  // Opened before the payer is asked: if it fails, nobody has signed yet.
  const secret = await decryptWallet(sender.device.wallet)

  const delegated = await delegateTransaction(unsigned, context)
  if (delegated === SignStatus.DELEGATION_FAILURE) return delegated
  const { transaction, signature } = delegated
  // From here on the returned transaction counts, not `unsigned`: the generic delegator adds its
  // payment clause, and both signatures must cover that.
  const key = await getPrivateKey(secret, sender)
  const own = secp256k1.sign(transaction.getTransactionHash(), key)
  // The sender's 65 bytes come first, then the payer's: 130 in all when delegated.
  return Transaction.of(transaction.body, signature ? concatBytes(own, signature) : own)
}
