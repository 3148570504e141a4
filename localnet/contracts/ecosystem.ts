import { encodeBytes32String } from 'ethers'
import { type Contract, defineContract, defineEvent } from '../chain/contract'
import { BASE_GAS_PRICE } from '../chain/fees'

/** The 14 characters stand at the end of the 32-byte key. */
const BASE_GAS_PRICE_KEY = `0x${Buffer.from('base-gas-price').toString('hex').padStart(64, '0')}`

export const chainParams: Contract = defineContract({
  'get(bytes32) view returns (uint256)': (_, key: string) =>
    key === BASE_GAS_PRICE_KEY ? BASE_GAS_PRICE : 0n,
})

const NftReported = defineEvent('NFTReported(address indexed nft, uint256 signalCount, address reporter)')
const signalsKey = (nft: string) => `nft-reports:${nft}`
const SIGNALS_TO_BLACKLIST = 10n

export const nftBlacklist: Contract = defineContract({
  'report(address)': (call, nft: string) => {
    call.state.add(signalsKey(nft), 1n)
    NftReported.emit(call, nft, call.state.amount(signalsKey(nft)), call.caller)
  },
  'isBlacklisted(address) view returns (bool)': ({ state }, nft: string) =>
    state.amount(signalsKey(nft)) >= SIGNALS_TO_BLACKLIST,
  'getSignalCount(address) view returns (uint256)': ({ state }, nft: string) => state.amount(signalsKey(nft)),
})

/** Names of the apps; their metadata lies at the content gateway under `dao-app-N`. */
export const DAO_APPS = ['Green Commute', 'Reusable Cup', 'Solar Share', 'Tree Keeper']

/** Their identifiers, by which the catalogue of dApps names them too. */
export const daoAppId = (index: number) => encodeBytes32String(`app-${index + 1}`)

const CURRENT_ROUND = 12n

/** In hundredths of a percent, one for each app. */
const SHARES = [1000, 4000, 2000, 3000]

const MONTH = 30 * 86_400
const now = Math.floor(Date.now() / 1000)

const apps = DAO_APPS.map((name, index) => ({
  id: daoAppId(index),
  teamWalletAddress: `0x${String(index + 1).padStart(40, 'a')}`,
  name,
  metadataURI: `dao-app-${index + 1}`,
  createdAtTimestamp: now - (DAO_APPS.length - index) * MONTH,
  appAvailableForAllocationVoting: true,
}))

const APP_LIST = `(tuple(bytes32 id, address teamWalletAddress, string name, string metadataURI,
  uint256 createdAtTimestamp, bool appAvailableForAllocationVoting)[])`

/** The DAO's registry, allocation voting and allocation pool in one. */
export const daoContract: Contract = defineContract({
  [`apps() view returns ${APP_LIST}`]: () => apps,
  'currentRoundId() view returns (uint256)': () => CURRENT_ROUND,
  [`getAppsOfRound(uint256) view returns ${APP_LIST}`]: () => apps,
  'getMaxAppAllocation(uint256) view returns (uint256)': () => 100_000n * 10n ** 18n,
  'getAppShares(uint256, bytes32) view returns (uint256, uint256)': (_, _round: bigint, id: string) => {
    const share = SHARES[apps.findIndex(app => app.id === id)] ?? 0
    return [share, 0]
  },
})
