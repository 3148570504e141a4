/*
 * Serves fixed catalogues: the token and collection lists of both chains, the app hub, and
 * pictures for them. The lists are built on request from constants and the devnet contract
 * addresses, and the routes store nothing. `getPages` is a function, so its value is asked for
 * only when a request for the hub comes, not while the routes are set up.
 */
import { DEVNET_CONTRACTS } from '@/constants/devnet'
import { type Routes, reply } from '../http/router'
import { hubApps } from './hubApps'
import { drawPicture } from './png'

/**
 * The name from the path or query goes straight to the drawing code, with no list of known files
 * to keep in step.
 */
const picture = (name: string) =>
  reply(200, drawPicture(name), { 'content-type': 'image/png', 'cache-control': 'max-age=3600' })

const lantern = {
  name: 'Lantern',
  symbol: 'LNTN',
  decimals: 18,
  address: DEVNET_CONTRACTS.main.lantern,
  desc: 'Lights the way',
  icon: 'lntn.png',
  totalSupply: 'Infinity',
}

/**
 * Both chains list the dollar, each with its own address; main has the lantern token as well, so
 * two entries against one.
 */
const tokenList = (chain: 'main' | 'test') => [
  {
    name: 'Bridged USDC',
    symbol: 'USDC',
    decimals: 6,
    address: DEVNET_CONTRACTS[chain].dollar,
    desc: 'A dollar of another chain',
    icon: 'usdc.png',
    totalSupply: 'Infinity',
    crossChainProvider: { name: 'Wanchain', url: 'https://bridge.example' },
  },
  ...(chain === 'main' ? [lantern] : []),
]

const collectionList = (chain: 'main' | 'test') => [
  {
    address: DEVNET_CONTRACTS[chain].nfts,
    name: 'Harbor Lights',
    creator: 'Local network',
    description: 'Lanterns along a quiet harbour.',
    icon: 'icons/harbor-lights.png',
    chainTag: chain,
  },
]

/** Static lists and pictures: registries of tokens and collections, the dApp hub. */
export const catalogueRoutes = (getPages: () => string): Routes => ({
  // The token client joins its base and the file with two slashes.
  'GET /token-registry//main.json': () => tokenList('main'),
  'GET /token-registry//test.json': () => tokenList('test'),
  'GET /token-registry//assets/:file': ({ params }) => picture(params.file ?? ''),

  'GET /nft-registry/main.json': () => collectionList('main'),
  'GET /nft-registry/test.json': () => collectionList('test'),
  'GET /nft-registry/icons/:file': ({ params }) => picture(params.file ?? ''),

  'GET /app-hub/index.json': () => hubApps(getPages()),
  'GET /app-hub/imgs/:file': ({ params }) => picture(params.file ?? ''),
  'GET /app-hub/faviconV2': ({ query }) => picture(query.get('url') ?? ''),
  'GET /market/images/:file': ({ params }) => picture(params.file ?? ''),
})
