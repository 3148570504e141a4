import { z } from 'zod'
import { AddressUtils } from '@/utils/AddressUtils'

const word = z.string().catch('')

/** Of a request, or as the history stored it. */
export const typedDataSchema = z
  .object({
    domain: z.object({ name: word, version: word, verifyingContract: word }).partial().catch({}),
    value: z.unknown(),
  })
  .catch({ domain: {}, value: undefined })

/** What fits the heading. */
export const LONGEST_IN_HEADING = 60

/** What is signed of a domain and the heading doesn't show, or not whole. */
export function domainRest(domain: object): Record<string, unknown> {
  const rest = Object.entries(domain).filter(([name, value]) => {
    if (value === undefined || value === null) return false
    if (name === 'verifyingContract') return !AddressUtils.isValid(String(value))
    return !['name', 'version'].includes(name) || String(value).length > LONGEST_IN_HEADING
  })
  return Object.fromEntries(rest)
}
