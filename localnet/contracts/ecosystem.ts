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

const CURRENT_ROUND = 12n

const apps = DAO_APPS.map((name, index) => ({
  id: encodeBytes32String(`app-${index + 1}`),
  teamWalletAddress: `0x${String(index + 1).padStart(40, 'a')}`,
  name,
  metadataURI: `dao-app-${index + 1}`,
  createdAtTimestamp: 1_720_000_000 + index * 1_000_000,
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
    const share = Math.floor(10_000 / apps.length)
    return apps.some(app => app.id === id) ? [share, 0] : [0, 0]
  },
})
