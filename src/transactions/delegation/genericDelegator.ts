/*
 * Talks to the service that pays gas in exchange for another token: it lists the accepted tokens,
 * quotes a fee for some clauses and has a transaction signed. All three requests take their base
 * URL from the network type through serviceOf and pass a schema for the reply. A network counts as
 * supported when it has an entry in the URL table.
 */
import { z } from 'zod'
import { requestJson } from '@/chain/http'
import { MAIN_DELEGATOR_URL, TEST_DELEGATOR_URL } from '@/constants/settings'
import { NETWORK_TYPE } from '@/types'
import { URIUtils } from '@/utils/URIUtils'
import type { PartialClause } from '../gas/GasUtils'

/** The service that pays a transaction's gas and takes its fee in another token. */
export const GENERIC_DELEGATOR_BASE_URL: Partial<Record<NETWORK_TYPE, string>> = {
  [NETWORK_TYPE.MAIN]: MAIN_DELEGATOR_URL,
  [NETWORK_TYPE.TEST]: TEST_DELEGATOR_URL,
}

/**
 * Zero is allowed, a negative price is not.
 */
const cost = z.record(z.string(), z.number().nonnegative())

/** By speed, then by token symbol in lower case, in whole tokens. */
const estimateSchema = z.object({
  transactionCost: z.object({
    legacy: cost.optional(),
    regular: cost.optional(),
    medium: cost.optional(),
    high: cost.optional(),
  }),
})
/**
 * Any speed may be absent; toDelegatorFeeOptions then leaves out the tokens that it can't price.
 */
export type GenericDelegatorEstimate = z.infer<typeof estimateSchema>

const signedSchema = z.object({ signature: z.string(), raw: z.string() })
export type GenericDelegatorReply = z.infer<typeof signedSchema>

export const isValidGenericDelegatorNetwork = (type: NETWORK_TYPE): boolean =>
  GENERIC_DELEGATOR_BASE_URL[type] !== undefined

/**
 * Looks at the services of all networks, not just the selected one, and compares base URLs on both
 * sides. toSponsor relies on it to keep the service from being taken as a sponsor for fees in
 * ZEMT.
 */
export const isGenericDelegatorUrl = (url: string): boolean =>
  Object.values(GENERIC_DELEGATOR_BASE_URL).some(base =>
    URIUtils.compareURLs(URIUtils.getBaseURL(base), URIUtils.getBaseURL(url)),
  )

/**
 * Throws on a network without a service. The callers are async, so for them it becomes a rejected
 * promise and no request goes out.
 */
function serviceOf(type: NETWORK_TYPE): string {
  const url = GENERIC_DELEGATOR_BASE_URL[type]
  if (!url) throw new Error('[GENERIC DELEGATOR]: Invalid Network')
  return url
}

/** Symbols of the tokens that it takes, in upper case. */
export async function getGenericDelegatorCoins({
  networkType,
}: {
  networkType: NETWORK_TYPE
}): Promise<string[]> {
  const coins = await requestJson(`${serviceOf(networkType)}/api/v1/deposit/tokens`, z.array(z.string()))
  // toFeeTokens matches symbols exactly, so a reply of "r3ap" has to become "R3AP" to be found.
  return coins.map(coin => coin.toUpperCase())
}

export async function estimateGenericDelegatorFees({
  networkType,
  clauses,
  signer,
}: {
  networkType: NETWORK_TYPE
  clauses: readonly PartialClause[]
  signer: string
}): Promise<GenericDelegatorEstimate> {
  // Sends just these three fields; whatever else a clause object carries stays here.
  const data = { signer, clauses: clauses.map(({ to, value, data }) => ({ to, value, data })) }
  return requestJson(`${serviceOf(networkType)}/api/v1/estimate/clauses/`, estimateSchema, {
    method: 'POST',
    data,
  })
}

/** Gives back a changed transaction: check it before anyone signs. */
export async function delegateGenericDelegator({
  networkType,
  raw,
  origin,
  token,
}: {
  networkType: NETWORK_TYPE
  raw: string
  origin: string
  token: string
}): Promise<GenericDelegatorReply> {
  // The token is part of the path, in lower case like the keys of the estimate: R3AP ends the URL
  // with "r3ap".
  const url = `${serviceOf(networkType)}/api/v1/sign/transaction/${token.toLowerCase()}`
  return requestJson(url, signedSchema, { method: 'POST', data: { raw, origin } })
}
