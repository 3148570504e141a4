import { DEVNET_BUILT_IN, DEVNET_CONTRACTS, DEVNET_GENESIS_ID, DEVNET_PHRASE, devnetServices } from './devnet'
import webDomains from './webDomains.json'

/**
 * Everything that a build can be told from outside; `.env.example` lists the variables.
 * Each is read in literal form, because the bundler replaces only that. An empty value counts as
 * unset, and without any value the app talks to the local network.
 */
const list = (text: string | undefined, standard: string[]): string[] => {
  const entries = (text ?? '')
    .split(',')
    .map(entry => entry.trim())
    .filter(Boolean)
  return entries.length > 0 ? entries : standard
}

const local = devnetServices(process.env.EXPO_PUBLIC_LOCALNET_URL || undefined)
const { main, test } = DEVNET_CONTRACTS

// Chain nodes and explorers
export const MAIN_NODE_URLS = list(process.env.EXPO_PUBLIC_MAIN_NODE_URLS, local.nodes.main)
export const TEST_NODE_URLS = list(process.env.EXPO_PUBLIC_TEST_NODE_URLS, local.nodes.test)
export const MAIN_EXPLORER_URL = process.env.EXPO_PUBLIC_MAIN_EXPLORER_URL || local.explorers.main
export const TEST_EXPLORER_URL = process.env.EXPO_PUBLIC_TEST_EXPLORER_URL || local.explorers.test
export const MAIN_GENESIS_ID = process.env.EXPO_PUBLIC_MAIN_GENESIS_ID || DEVNET_GENESIS_ID.main
export const TEST_GENESIS_ID = process.env.EXPO_PUBLIC_TEST_GENESIS_ID || DEVNET_GENESIS_ID.test

// Services, without a trailing slash unless said otherwise
export const MAIN_INDEXER_URL = process.env.EXPO_PUBLIC_MAIN_INDEXER_URL || local.indexers.main
export const TEST_INDEXER_URL = process.env.EXPO_PUBLIC_TEST_INDEXER_URL || local.indexers.test
export const TOKEN_REGISTRY_URL = process.env.EXPO_PUBLIC_TOKEN_REGISTRY_URL || local.tokenRegistry
export const NFT_REGISTRY_URL = process.env.EXPO_PUBLIC_NFT_REGISTRY_URL || local.nftRegistry
export const APP_HUB_URL = process.env.EXPO_PUBLIC_APP_HUB_URL || local.appHub
/** The wallet's own market-data proxy. Ends in a slash, like the next. */
export const MARKETS_PROXY_URL = process.env.EXPO_PUBLIC_MARKETS_PROXY_URL || local.marketData
/** The public market-data service, used when the proxy is switched off. */
export const MARKETS_PUBLIC_URL = process.env.EXPO_PUBLIC_MARKETS_PUBLIC_URL || local.marketData
export const MAIN_DELEGATOR_URL = process.env.EXPO_PUBLIC_MAIN_DELEGATOR_URL || local.delegators.main
export const TEST_DELEGATOR_URL = process.env.EXPO_PUBLIC_TEST_DELEGATOR_URL || local.delegators.test
/** These two sponsor username claims, on the main and on the test network. */
export const NAME_SERVICE_URL = process.env.EXPO_PUBLIC_NAME_SERVICE_URL || local.sponsors.main
export const TEST_SPONSOR_URL = process.env.EXPO_PUBLIC_TEST_SPONSOR_URL || local.sponsors.test
export const FEATURE_FLAGS_URL = process.env.EXPO_PUBLIC_FEATURE_FLAGS_URL || local.featureFlags
/** Followed by "/releases/<platform>/manifest.json". */
export const RELEASES_URL = process.env.EXPO_PUBLIC_RELEASES_URL || local.releases
/** Followed by "/ipfs/<content id>". */
export const IPFS_GATEWAY_URL = process.env.EXPO_PUBLIC_IPFS_GATEWAY_URL || local.ipfsGateway
/** Followed by "/<transaction id>". A host name alone is asked over HTTPS. */
export const ARWEAVE_GATEWAY_URL = process.env.EXPO_PUBLIC_ARWEAVE_GATEWAY_HOST
  ? process.env.EXPO_PUBLIC_ARWEAVE_GATEWAY_HOST.replace(/^(?!https?:)/, 'https://')
  : local.arweaveGateway
/** The address before "/drive/v3/files" and "/upload/drive/v3/files". */
export const GOOGLE_DRIVE_URL = process.env.EXPO_PUBLIC_GOOGLE_DRIVE_URL || local.googleDrive
/** Stands in for iCloud in the browser build. */
export const DEVELOPMENT_ICLOUD_URL = local.icloud
/** Sends the notifications of the browser build. */
export const DEVELOPMENT_PUSH_URL = local.push
/** Ends in the path "/faviconV2". */
export const FAVICON_SERVICE_URL = process.env.EXPO_PUBLIC_FAVICON_SERVICE_URL || `${local.appHub}/faviconV2`

// Pages that the app opens
export const WEBSITE_URL = process.env.EXPO_PUBLIC_WEBSITE_URL || 'https://nembra.example'
/** Host names whose links open the app: `app.config.js` registers the same ones. */
export const PRIMARY_WEB_DOMAIN = process.env.EXPO_PUBLIC_PRIMARY_WEB_DOMAIN || webDomains.primary
export const SECONDARY_WEB_DOMAIN = process.env.EXPO_PUBLIC_SECONDARY_WEB_DOMAIN || webDomains.secondary
export const APP_ICON_URL = process.env.EXPO_PUBLIC_APP_ICON_URL || `${WEBSITE_URL}/icon.png`
export const PRIVACY_POLICY_URL =
  process.env.EXPO_PUBLIC_PRIVACY_POLICY_URL || `${WEBSITE_URL}/privacy-policy`
export const SUPPORT_URL = process.env.EXPO_PUBLIC_SUPPORT_URL || `${local.pages}/help.html`
export const FEEDBACK_URL = process.env.EXPO_PUBLIC_FEEDBACK_URL || `${local.pages}/help.html`
export const APPLE_STORE_URL = process.env.EXPO_PUBLIC_APPLE_STORE_URL || `${WEBSITE_URL}/ios`
export const GOOGLE_STORE_URL = process.env.EXPO_PUBLIC_GOOGLE_STORE_URL || `${WEBSITE_URL}/android`
/** The catalogue page that the in-app browser starts from. */
export const DISCOVER_HOME_URL = process.env.EXPO_PUBLIC_DISCOVER_HOME_URL || `${WEBSITE_URL}/apps`
export const IRONWELL_DAPP_URL = process.env.EXPO_PUBLIC_IRONWELL_DAPP_URL || `${local.sites}/ironwell`
export const MOSSBAY_DAO_GOVERNANCE_URL =
  process.env.EXPO_PUBLIC_MOSSBAY_DAO_GOVERNANCE_URL || `${local.sites}/mossbay`
export const TAMSEL_BANNER_URL = process.env.EXPO_PUBLIC_TAMSEL_BANNER_URL || `${local.sites}/tamsel`

// Keys and ids of outside services. Empty: the service stays off.
export const SENTRY_DSN = process.env.EXPO_PUBLIC_SENTRY_DSN || ''
export const MIXPANEL_TOKEN = process.env.EXPO_PUBLIC_MIXPANEL_TOKEN || ''
export const ONE_SIGNAL_APP_ID = process.env.EXPO_PUBLIC_ONE_SIGNAL_APP_ID || ''
export const WALLET_CONNECT_PROJECT_ID = process.env.EXPO_PUBLIC_WALLET_CONNECT_PROJECT_ID || ''
export const WALLET_CONNECT_RELAY_URL = process.env.EXPO_PUBLIC_WALLET_CONNECT_RELAY_URL || local.relay
/** Tells the chain's app on a Ledger from others, for old kinds of connection. */
export const LEDGER_SCRAMBLE_KEY = process.env.EXPO_PUBLIC_LEDGER_SCRAMBLE_KEY || 'QSK'
/** Ledgers for the browser build, which has no Bluetooth of its own. */
export const LEDGER_SIMULATOR_URL = local.ledgers
/** Where the providers of purchases and sales have their pages. */
export const COINBASE_PAY_URL = process.env.EXPO_PUBLIC_COINBASE_PAY_URL || `${local.pages}/coinbase.html`
export const TRANSAK_URL = process.env.EXPO_PUBLIC_TRANSAK_URL || `${local.pages}/transak.html`
export const COINIFY_URL = process.env.EXPO_PUBLIC_COINIFY_URL || `${local.pages}/coinify.html`
/** What they call the chain. */
export const OSKANE_BLOCKCHAIN = process.env.EXPO_PUBLIC_PAYMENT_CHAIN_NAME || 'oskane'
export const COINIFY_PARTNER_ID = process.env.EXPO_PUBLIC_COINIFY_PARTNER_ID || ''
export const COINBASE_APP_ID = process.env.EXPO_PUBLIC_COINBASE_APP_ID || ''
export const TRANSAK_API_KEY = process.env.EXPO_PUBLIC_TRANSAK_API_KEY || ''

// Only the developer features use these two: never a PIN or phrase of a real wallet.
export const DEMO_PIN = process.env.EXPO_PUBLIC_DEMO_PIN || '111111'
export const DEMO_PHRASE = process.env.EXPO_PUBLIC_DEMO_PHRASE || DEVNET_PHRASE

/** Contract addresses by network; a test network holds only some of them. */
export const CONTRACTS = {
  gasToken: process.env.EXPO_PUBLIC_GAS_TOKEN || DEVNET_BUILT_IN.gasToken,
  params: process.env.EXPO_PUBLIC_PARAMS_CONTRACT || DEVNET_BUILT_IN.params,
  main: {
    rewardToken: process.env.EXPO_PUBLIC_MAIN_REWARD_TOKEN || main.rewardToken,
    votingToken: process.env.EXPO_PUBLIC_MAIN_VOTING_TOKEN || main.votingToken,
    proxenta: process.env.EXPO_PUBLIC_MAIN_PROXENTA_TOKEN || main.proxenta,
    nftBlacklist: process.env.EXPO_PUBLIC_MAIN_NFT_BLACKLIST || main.nftBlacklist,
    daoApps: process.env.EXPO_PUBLIC_MAIN_DAO_APPS || main.daoApps,
    daoVoting: process.env.EXPO_PUBLIC_MAIN_DAO_VOTING || main.daoVoting,
    daoPool: process.env.EXPO_PUBLIC_MAIN_DAO_POOL || main.daoPool,
    daoEmissions: process.env.EXPO_PUBLIC_MAIN_DAO_EMISSIONS || main.daoEmissions,
    nameSubdomains: process.env.EXPO_PUBLIC_MAIN_NAME_SUBDOMAINS || main.nameSubdomains,
    nameResolver: process.env.EXPO_PUBLIC_MAIN_NAME_RESOLVER || main.nameResolver,
    nameRegistrar: process.env.EXPO_PUBLIC_MAIN_NAME_REGISTRAR || main.nameRegistrar,
    nameUtility: process.env.EXPO_PUBLIC_MAIN_NAME_UTILITY || main.nameUtility,
  },
  test: {
    rewardToken: process.env.EXPO_PUBLIC_TEST_REWARD_TOKEN || test.rewardToken,
    votingToken: process.env.EXPO_PUBLIC_TEST_VOTING_TOKEN || test.votingToken,
    nftBlacklist: process.env.EXPO_PUBLIC_TEST_NFT_BLACKLIST || test.nftBlacklist,
    daoApps: process.env.EXPO_PUBLIC_TEST_DAO_APPS || test.daoApps,
    nameSubdomains: process.env.EXPO_PUBLIC_TEST_NAME_SUBDOMAINS || test.nameSubdomains,
    nameResolver: process.env.EXPO_PUBLIC_TEST_NAME_RESOLVER || test.nameResolver,
    nameRegistrar: process.env.EXPO_PUBLIC_TEST_NAME_REGISTRAR || test.nameRegistrar,
    nameUtility: process.env.EXPO_PUBLIC_TEST_NAME_UTILITY || test.nameUtility,
  },
}
