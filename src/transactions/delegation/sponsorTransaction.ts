/*
 * Posts a raw transaction with its origin to a sponsor and gives its signature, or undefined
 * without one.
 */
import { z } from 'zod'
import { requestJson } from '@/chain/http'

const schema = z.object({ signature: z.string().optional() })

export const sponsorTransaction = async (
  url: string,
  data: { origin: string; raw: string },
): Promise<string | undefined> => (await requestJson(url, schema, { method: 'POST', data })).signature
