import { createHash } from 'node:crypto'
import { DEVNET_CONTRACTS, type DevnetChain } from '@/constants/devnet'
import type { CollectionInfo } from './nft'

/** A collection, and how many of its NFTs the first development account holds at the start. */
type Holding = CollectionInfo & { held: number }

const addressOf = (name: string) => `0x${createHash('sha256').update(name).digest('hex').slice(0, 40)}`

const inFolder = (folder: string) => (id: bigint) => `ipfs://${folder}/${id}.json`

const harborLights = (address: string): Holding => ({
  address,
  name: 'Harbor Lights',
  symbol: 'LIGHT',
  held: 3,
  tokenUri: inFolder('harbor-lights'),
})

const unlisted = (name: string, symbol: string, held: number, tokenUri?: CollectionInfo['tokenUri']) => ({
  address: addressOf(name),
  name,
  symbol,
  held,
  tokenUri: tokenUri ?? inFolder(name.toLowerCase().replace(/\W+/g, '-')),
})

const ON_CHAIN = {
  Name: 'Written on the chain',
  Description: 'Neither its text nor its picture is kept anywhere else.',
  Image: `data:image/svg+xml;base64,${Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><path fill="#0b0043" d="M0 0h9v9H0z"/><circle cx="4.5" cy="4.5" r="3" fill="#74e291"/></svg>',
  ).toString('base64')}`,
}

/** Each NFT comes in another way; the first six are files of the gateway, in the order of `gateway.ts`. */
const mixedMedia = (id: bigint): string => {
  switch (id) {
    case 8n:
      return 'ar://arweave-metadata'
    case 9n:
      return `data:application/json;base64,${Buffer.from(JSON.stringify(ON_CHAIN)).toString('base64')}`
    case 10n:
      return `data:application/json,${encodeURIComponent(JSON.stringify(ON_CHAIN))}`
    default:
      return `ipfs://mixed-media/${id}.json`
  }
}

/** What the first development account holds, the registry's collection first. */
export function collectionsOf(chain: DevnetChain): Holding[] {
  if (chain === 'third') return []
  const listed = harborLights(DEVNET_CONTRACTS[chain].nfts)
  if (chain === 'test') return [listed]
  return [
    listed,
    unlisted('Night Market', 'NIGHT', 12),
    unlisted('Mixed Media', 'MEDIA', 10, mixedMedia),
    // Its metadata tries whatever a stranger could try.
    unlisted('<img src=x onerror=alert(1)> Free coins', 'HOSTILE', 14, id =>
      id === 8n ? 'http://192.168.1.1/metadata.json' : `ipfs://hostile/${id}.json`,
    ),
    ...['Tide Pools', 'Paper Boats', 'Quiet Rooms', 'Rooftops', 'Ferns', 'Stairways'].map(name =>
      unlisted(name, name.slice(0, 4).toUpperCase(), 1),
    ),
  ]
}
