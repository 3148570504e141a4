import { z } from 'zod'
import { NETWORK_TYPE, type Network } from '@/types'
import { type HttpRequest, requestJson } from './http'

export const DEFAULT_PAGE_SIZE = 20
export const MAX_PAGE_SIZE = 100

/** Other chains have none: what an indexer says of an address there is about another chain. */
export const hasIndexer = ({ type }: Pick<Network, 'type'>): boolean =>
  type === NETWORK_TYPE.MAIN || type === NETWORK_TYPE.TEST

const pagination = z.object({
  totalElements: z.number().optional(),
  totalPages: z.number().optional(),
  countLimit: z.number().optional(),
  hasNext: z.boolean(),
  hasCount: z.boolean().optional(),
})

/** One page of the indexer's answers; callers go on while `pagination.hasNext` holds. */
export const pageOf = <Item extends z.ZodType>(item: Item) => z.object({ data: z.array(item), pagination })

export interface IndexerPage<Item> {
  data: Item[]
  pagination: z.infer<typeof pagination>
}

export const fetchFromEndpoint = <T>(url: string, schema: z.ZodType<T>): Promise<T> =>
  requestJson(url, schema)

export const requestFromEndpoint = <T>(
  { url, ...request }: Pick<HttpRequest, 'data' | 'method'> & { url: string },
  schema: z.ZodType<T>,
): Promise<T> => requestJson(url, schema, request)

/** "What failed: Error: why", in the form that logs and callers know. */
export function failure(message: string, cause: unknown): Error {
  return new Error(`${message}: ${String(cause)}`, { cause })
}
