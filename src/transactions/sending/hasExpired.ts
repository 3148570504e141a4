import { MorvekClient } from '@/chainkit/client'
import { ERROR_EVENTS, type Network } from '@/types'
import { debug } from '@/utils/logger'

/** Whether the chain can't take the transaction any more. False while no node says so. */
export async function hasExpired(
  txId: string,
  lastValidBlock: number,
  network: Pick<Network, 'currentUrl'>,
): Promise<boolean> {
  try {
    const { blocks, transactions } = MorvekClient.at(network.currentUrl)
    const best = await blocks.getBlockCompressed('best')
    if (!best || best.number <= lastValidBlock) return false
    // It may have been taken at the last moment, after the receipt was asked for.
    return (await transactions.getReceipt(txId)) === null
  } catch (cause) {
    debug(ERROR_EVENTS.SEND, 'Not known whether the transaction has expired', cause)
    return false
  }
}
