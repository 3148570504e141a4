/*
 * Waits at the network's current node for the receipt of a transaction. A poll that gives up
 * becomes null, while other errors are logged and thrown on.
 */
import { MorvekClient, PollError } from '@/chainkit/client'
import type { NodeReceipt } from '@/chainkit/nodeApi'
import { ERROR_EVENTS, type Network } from '@/types'
import { error } from '@/utils/logger'

/**
 * Milliseconds. useWaitTransaction also takes it as its pause before a settled wait starts anew.
 */
export const WAIT_TRANSACTION_DEFAULT_INTERVAL = 3000
export const WAIT_TRANSACTION_DEFAULT_TIMEOUT = 50_000

export interface WaitOptions {
  network: Pick<Network, 'currentUrl'>
  intervalMs?: number
  timeoutMs?: number
}

/** The receipt, or null when none came in time. */
export async function waitTransaction(
  txId: string,
  {
    network,
    intervalMs = WAIT_TRANSACTION_DEFAULT_INTERVAL,
    timeoutMs = WAIT_TRANSACTION_DEFAULT_TIMEOUT,
  }: WaitOptions,
): Promise<NodeReceipt | null> {
  try {
    const { transactions } = MorvekClient.at(network.currentUrl)
    return await transactions.waitForTransaction(txId, { intervalMs, timeoutMs })
  } catch (cause) {
    // Nothing has failed yet, so it isn't logged: on null useWaitTransaction asks whether the
    // transaction has expired.
    if (cause instanceof PollError) return null
    error(ERROR_EVENTS.SEND, cause)
    throw cause
  }
}
