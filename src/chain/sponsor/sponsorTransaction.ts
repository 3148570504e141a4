import { z } from 'zod'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { requestJson } from '../http'

export interface SponsorRequest {
  /** The sender, in lower case. */
  origin: string
  /** The transaction to sign, as 0x text. */
  raw: string
}

const replySchema = z.object({ signature: z.string().optional() })

/** The signature of a sponsor who pays the fee; nothing when the reply has none. */
export async function sponsorTransaction(url: string, data: SponsorRequest): Promise<string | undefined> {
  try {
    return (await requestJson(url, replySchema, { method: 'POST', data })).signature
  } catch (cause) {
    // Holds the status and the sponsor's words, never the transaction.
    error(ERROR_EVENTS.SEND, cause)
    throw cause
  }
}
