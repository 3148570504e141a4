import type { GenesisBlock } from '@/types'

/**
 * What the app and the local network (`localnet/`) must agree on during development.
 *
 * The local network listens on two neighbouring ports: everything on the first, the generic fee
 * delegators on the second, because the app recognises a delegator by its origin and a sponsor URL
 * must not look like one. When the first port is not the default, the app follows the environment
 * variable EXPO_PUBLIC_LOCALNET_URL (for instance http://127.0.0.1:9100), which the settings module
 * reads and passes to `devnetServices`.
 */
export const DEVNET_PORT = 8669
export const DEVNET_URL = `http://127.0.0.1:${DEVNET_PORT}`

export type DevnetChain = 'main' | 'test' | 'third'

/** The well-known development phrase, whose first accounts start with funds. */
export const DEVNET_PHRASE = 'denial kitchen pet squirrel other broom bar gas better priority spoil cross'

/** Every service address, given where the local network listens (no trailing slash). */
export function devnetServices(url: string = DEVNET_URL) {
  // Plain text work: the URL class of some mobile engines cannot change a port.
  const delegators = url.replace(/:(\d+)$/, (_, port: string) => `:${Number(port) + 1}`)
  const nodes = (chain: DevnetChain) => [1, 2, 3, 4].map(n => `${url}/node/${chain}/${n}`)
  return {
    nodes: { main: nodes('main'), test: nodes('test'), third: nodes('third') },
    explorers: { main: `${url}/explorer/main`, test: `${url}/explorer/test` },
    indexers: { main: `${url}/indexer/main/api/v1`, test: `${url}/indexer/test/api/v1` },
    /** Joined with "//main.json" by the token client. */
    tokenRegistry: `${url}/token-registry`,
    nftRegistry: `${url}/nft-registry`,
    /** Ends in a slash: the price paths follow directly. */
    marketData: `${url}/market/`,
    appHub: `${url}/app-hub`,
    delegators: { main: `${delegators}/delegator/main`, test: `${delegators}/delegator/test` },
    sponsors: { main: `${url}/sponsor/main`, test: `${url}/sponsor/test` },
    featureFlags: `${url}/feature-flags.json`,
    /** Followed by "/releases/<platform>/manifest.json". */
    releases: url,
    /** Followed by "/ipfs/<content id>". */
    ipfsGateway: url,
    /** Followed by "/<transaction id>". */
    arweaveGateway: `${url}/arweave`,
    /** Sites to open in the browser of the app. */
    pages: `${url}/pages`,
    /** Followed by "/<name>": pages that stand in for sites. */
    sites: `${url}/sites`,
    /** Between the wallet and dApps outside of it. */
    relay: `${url.replace(/^http/, 'ws')}/relay`,
    /** Followed by "/scan" or "/link/<device id>". */
    ledgers: `${url.replace(/^http/, 'ws')}/ledger`,
    /** Followed by Google Drive's own paths. */
    googleDrive: `${url}/google-drive`,
    icloud: `${url}/icloud`,
    /** Followed by "/<user>/tags" and others. */
    push: `${url}/push`,
    control: `${url}/control`,
  }
}

export type DevnetServices = ReturnType<typeof devnetServices>

const ZERO_32 = `0x${'0'.repeat(64)}`
const ZERO_20 = `0x${'0'.repeat(40)}`

function genesisBlock(id: string, timestamp: number): GenesisBlock {
  return {
    number: 0,
    id,
    size: 170,
    parentID: `0xffffffff${'0'.repeat(56)}`,
    timestamp,
    gasLimit: 40_000_000,
    beneficiary: ZERO_20,
    gasUsed: 0,
    totalScore: 0,
    txsRoot: ZERO_32,
    txsFeatures: 0,
    stateRoot: ZERO_32,
    receiptsRoot: ZERO_32,
    signer: ZERO_20,
    isTrunk: true,
    transactions: [],
  }
}

/** The last byte of an id is the chain's tag in transactions: 0x4a, 0x27 and 0xf6. */
export const DEVNET_GENESIS_ID: Record<DevnetChain, string> = {
  main: '0x0000000098eeb07e4dfd156c5ee4e39b8c56f323cec70f99dc329262e782654a',
  test: '0x00000000f7e91edac2e97570ef94b180f4ca51e3fe9807e393e6bfb3d7f18427',
  third: '0x0000000094951b895cdfa65b3f9b30065c5c69b58b3a537e2c27f706cedd8bf6',
}

/** A fresh record at each call, so that no caller can change another's copy. */
export function devnetGenesis(chain: DevnetChain): GenesisBlock {
  const timestamp = { main: 1_700_000_000, test: 1_690_000_000, third: 1_710_000_000 }[chain]
  return genesisBlock(DEVNET_GENESIS_ID[chain], timestamp)
}

/** Built into the chain itself: the same on every network. */
export const DEVNET_BUILT_IN = {
  gasToken: '0x0000000000000000000000000000456e65726779',
  params: '0x0000000000000000000000000000506172616d73',
} as const

export const DEVNET_CONTRACTS = {
  main: {
    rewardToken: '0x5ef79995fe8a89e0812330e4378eb2660cede699',
    votingToken: '0x76ca782b59c74d088c7d2cce2f211bc00836c602',
    proxenta: '0xd3f7b82df5705d34f64c634d2def6b1cb3116950',
    /** A registry token with 6 decimals. */
    dollar: '0xc682073c71d2f9f4bc7d004066344ca1180605e5',
    /** A registry token of the chain itself, which nobody holds at first. */
    lantern: '0x1a47e4200000000000000000000000000001a47e',
    nfts: '0x7620ead3081c9e109ad8d05dd3d081de49a811cf',
    nftBlacklist: '0x0f9b01618cd5e0030f8e26ff61bc1349cb9eb8d5',
    daoApps: '0x8392b7ccc763db03b47afcd8e8f5e24f9cf0554d',
    daoVoting: '0x3eee44253a25f5495ff80b6701095a0555a07ee1',
    daoPool: '0xf26f98425f2c1fd829ebdf86d169a4cd6b18ff14',
    daoEmissions: '0x954f56c7806ab52c0bd35aa21e3ffd7de37c572f',
    nameSubdomains: '0x257a53ad2b39d0b3c9e0bd7c3c37dba4b834e3c1',
    nameResolver: '0x260e4c520f12d0726bbc8f13af87a6fbf2a093e0',
    nameRegistrar: '0x23397961c4c024e86f9f76de846ad9987390ef2f',
    nameUtility: '0x67b8699a03d19f8e00da0f3e12ded3c7d06233fd',
  },
  test: {
    rewardToken: '0xbf64cf86894ee0877c4e7d03936e35ee8d8b864f',
    votingToken: '0xa704c45971995467696ee9544da77dd42bc9706e',
    dollar: '0x9a41b686037052901dec1fe14bb50a5f37c5f4cc',
    nfts: '0x0d087af7eed2c7625353646433872f3615beb647',
    nftBlacklist: '0x9405c18c384dd448f82c11136e188a147186ea3a',
    daoApps: '0x1ba7ff13ec395a171ac44e4e7a8ffbe2278b6100',
    nameSubdomains: '0xcf9a662ca4c5887d7eaa3a31fc6001afb9511323',
    nameResolver: '0xdf1f3a9a6062456c3f058199548574fd37868d51',
    nameRegistrar: '0x2e120a0fd7cf9947be6b99616fff540abf86b27d',
    nameUtility: '0x5ddff256a466dcf8388d0d8217eee937cb73531d',
  },
} as const
