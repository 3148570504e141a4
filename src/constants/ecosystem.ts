/*
 * Collects the fixed names, addresses and keys of the services around the wallet, such as the DAO,
 * the name service, fee delegation and push-notification tags. Contract addresses come from the
 * CONTRACTS record of the settings, so they are changed there and not here. Values that depend on
 * the selected network pass through perNetwork, which yields a record to be indexed by network
 * type.
 */
import { DerivationPath, NETWORK_TYPE } from '@/types'
import { CONTRACTS, NAME_SERVICE_URL, TEST_SPONSOR_URL } from './settings'

export { APPLE_STORE_URL, GOOGLE_STORE_URL, IRONWELL_DAPP_URL } from './settings'

/**
 * An alias of the enum member, so a change to DerivationPath takes effect here too.
 */
export const QSK_DERIVATION_PATH = DerivationPath.QSK
export const ETH_DERIVATION_PATH = DerivationPath.ETH

// The DAO lives on the main network: its data is read there whatever network is selected.
export const MOSSBAY_DAO_DAPPS_MAIN_ADDRESS = CONTRACTS.main.daoApps
/**
 * The apps contract is the one DAO contract with a test address here; voting, pool and emissions
 * exist for the main network alone.
 */
export const MOSSBAY_DAO_DAPPS_TEST_ADDRESS = CONTRACTS.test.daoApps
export const MOSSBAY_DAO_ROUNDSHARE_VOTING_CONTRACT = CONTRACTS.main.daoVoting
export const MOSSBAY_DAO_ALLOCATION_POOL_CONTRACT = CONTRACTS.main.daoPool
export const MOSSBAY_DAO_EMISSION_CONTRACT = CONTRACTS.main.daoEmissions

/** The suffix of claimed usernames. */
export const DOMAIN_BASE = '.nembra.qsk'

/**
 * SOLO and OTHER get an empty string, so callers must check for it before they use the value as an
 * address or URL. The Record type demands an entry for each network type, which makes a new one a
 * compile error until it is added here.
 */
const perNetwork = (main: string, test: string): Record<NETWORK_TYPE, string> => ({
  [NETWORK_TYPE.MAIN]: main,
  [NETWORK_TYPE.TEST]: test,
  [NETWORK_TYPE.SOLO]: '',
  [NETWORK_TYPE.OTHER]: '',
})

/**
 * The three name service contracts work as a set: look them all up with the same network type.
 */
export const QNS_SUBDOMAIN_CONTRACT = perNetwork(CONTRACTS.main.nameSubdomains, CONTRACTS.test.nameSubdomains)
export const QNS_PUBLIC_RESOLVER = perNetwork(CONTRACTS.main.nameResolver, CONTRACTS.test.nameResolver)
export const QNS_REGISTRAR_CONTRACT = perNetwork(CONTRACTS.main.nameRegistrar, CONTRACTS.test.nameRegistrar)
/**
 * The two networks draw on differently named settings: the name service's URL for main, the test
 * sponsor's for test.
 */
export const DELEGATOR_URL = perNetwork(NAME_SERVICE_URL, TEST_SPONSOR_URL)

// Keys of push-notification tags
export const oskaneNewsAndUpdates = 'oskaneNewsAndUpdates'
/**
 * The tag is the value, VoteReminder, and not the name of the constant.
 */
export const voteReminderTagKey = 'VoteReminder'
export const newDappsListedTagKey = 'NewDappsListed'

/** From an app's id in the app hub to its id in the DAO. */
export const ecosystemDappIdToMossbayDappId: Record<string, string | undefined> = {
  'com.proxenta.app': '0x3c98689067beff0056e6b6ad320aad3775b7a70666c82b1abf14ade681d7974c',
  'com.ironwell.stake': '0xa9e5f8523b8158d7657dada06603acaf7068a32e7efff000766eb8ffcf6357ea',
  'com.tamsel.pay': '0x810856f9742aec99b8e3a2ad0e16605890ceef4bac70fc51ac96cf9d09156057',
  'org.mossbay.governance': '0x8f182a85aebc48cf5e624b83cb44f470a2a3c42d817ff63254b3b4ed40848262',
  'app.greencart.www': '0xfd4c4028ebe10b9d5a7a68ba1981c08c9f7f8c2c58490582b34673bacd198926',
  'app.pedalmint.www': '0x3371db1bc7b75fd402d15ed88394578945da82f752a85a8009e1e8f7bc3005f4',
  'com.refillhub.app': '0x24cdce06d62422e268d67d575a5a3e1513a6175dbfbee886fcf416f3256ace4f',
  'com.solarshare.app': '0x08892c68fdbac28f06e82ccfdfad8675949eeda911444645d0cd254d01c042b7',
  'earth.treeline.app': '0x65a4760cf9ac17ec11a642bd44c7605cb04889815645a6d8db74568cee3e8a02',
  'eco.bringback.app': '0x8b871c367d79b1b4509c8dd7b940394b1493e724034be4cb8e49ac410f5d39ff',
  'io.cleanwave.app': '0x37239a88f84fe00fb6933af3ef0ad7b0ead5f1f7a3be09f1fd18fa2e106890d8',
  'io.lendloop.app': '0xda61779903d592a37f371a23c1c29fab757427eb052171fa9231f9ea7fc67fc1',
  'net.secondlife.market': '0xb0e2e5ffbf753ca37d67fe3c3f1334468e4406dc5ae9c5422a48d4f124a64743',
  'org.seedvault.www': '0x14496ebb5dfefb88fff81f2d5e4551715e8da29cf9557492ec2a0bed095009bd',
  'org.waterwatch.app': '0x4286d309ce5c86033cefe2955439a184cb63e9858e2874895b8d0e9e664a8e10',
  mugshare: '0x34a660fb7d56c103cc5b549e894b14a3a5c3531e1ae7e4bec26c40a846606079',
}
