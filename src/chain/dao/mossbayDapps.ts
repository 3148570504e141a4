/*
 * Reads the DAO's apps from a contract and the metadata of one app over HTTP. The two are linked
 * by `metadataURI`, which callers pass on to the metadata request. The contract answer is checked
 * strictly, so one malformed app rejects the list, whereas the metadata is read leniently.
 */
import { z } from 'zod'
import type { MorvekClient } from '@/chainkit/client'
import { abis } from '@/constants/abis'
import { MOSSBAY_DAO_DAPPS_HTTP_TIMEOUT } from '@/constants/endpoints'
import { IPFS_GATEWAY_URL } from '@/constants/settings'
import { URIUtils } from '@/utils/URIUtils'
import { requestJson } from '../http'

export const dappsSchema = z.array(
  z.object({
    id: z.string(),
    teamWalletAddress: z.string(),
    name: z.string(),
    /** The content id of its metadata. */
    metadataURI: z.string(),
    /** Seconds, as decimal text. */
    createdAtTimestamp: z.bigint().transform(String),
    appAvailableForAllocationVoting: z.boolean(),
  }),
)
export type MossbayDaoDApp = z.infer<typeof dappsSchema>[number]

/** The apps of the ecosystem's DAO. */
export async function getMossbayDaoDapps(client: MorvekClient, address: string): Promise<MossbayDaoDApp[]> {
  const [apps] = (await client.contracts.load(address, [abis.MossbayDao.GreendeedDapps]).read.apps?.()) ?? []
  return dappsSchema.parse(apps)
}

/**
 * A wrong type gives undefined here instead of failing the whole metadata.
 */
const text = z.string().optional().catch(undefined)
/**
 * One bad item empties its list: the fallback covers the array, not the single item.
 */
const list = <Item extends z.ZodType>(item: Item) => z.array(item).catch([])

/**
 * Only `name` can make an object fail; the other listed fields have fallbacks. Unlisted fields are
 * kept.
 */
const metadataSchema = z.looseObject({
  name: z.string(),
  description: text,
  logo: text,
  banner: text,
  external_url: text,
  screenshots: list(z.string()),
  app_urls: list(z.unknown()),
  social_urls: list(z.object({ name: z.string(), url: z.string() })),
  tweets: list(z.string()),
  nembra: z.looseObject({ banner: text }).optional().catch(undefined),
})
export type MossbayDaoDAppMetadata = z.infer<typeof metadataSchema>

export function getMossbayDaoDAppMetadata(uri: string): Promise<MossbayDaoDAppMetadata> {
  const url = URIUtils.convertUriToUrl(uri)
  // The project header goes only to the configured gateway, not to other hosts that a URI may lead
  // to.
  const isOwnGateway = url.startsWith(`${IPFS_GATEWAY_URL}/ipfs`)
  return requestJson(url, metadataSchema, {
    timeout: MOSSBAY_DAO_DAPPS_HTTP_TIMEOUT,
    ...(isOwnGateway ? { headers: { 'x-project-id': 'nembra-mobile' } } : {}),
  })
}
