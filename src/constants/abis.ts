/*
 * Holds contract interfaces as plain data. The helpers of abiFragments expand the short signatures
 * once, when the module loads, and the results are gathered in the exported record abis. Where a
 * contract has both functions and events, the events sit beside the function fragments or in a
 * record of their own. A signature with two entries becomes a view function, so one that changes
 * state has to say nonpayable.
 */
import { event, functions } from './abiFragments'
import { RouterV2, UniswapRouterV2 } from './routerAbis'

/**
 * The spread puts the function fragments on the same level as the events. For example, transfer
 * becomes a fragment with the inputs to (address) and amount (uint256) and one unnamed bool
 * output.
 */
const QXP180 = {
  ...functions({
    name: ['', 'string'],
    symbol: ['', 'string'],
    decimals: ['', 'uint8'],
    totalSupply: ['', 'uint256'],
    balanceOf: ['address account', 'uint256'],
    allowance: ['address owner, address spender', 'uint256'],
    transfer: ['address to, uint256 amount', 'bool', 'nonpayable'],
    transferFrom: ['address from, address to, uint256 amount', 'bool', 'nonpayable'],
    approve: ['address spender, uint256 amount', 'bool', 'nonpayable'],
    supportsInterface: ['bytes4 interfaceId', 'bool'],
  }),
  TransferEvent: event('Transfer', 'address indexed from, address indexed to, uint256 value'),
  ApprovalEvent: event('Approval', 'address indexed owner, address indexed spender, uint256 value'),
}

/**
 * Transfer and Approval have the same names and parameter types here as in QXP180, and therefore
 * the same topic hash. The difference is that tokenId is indexed: such a log carries four topics,
 * against three for QXP180, where the value lies in the data. Dropping the indexed mark would make
 * these logs decode wrongly.
 */
const QXP181 = {
  ...functions({
    name: ['', 'string'],
    symbol: ['', 'string'],
    totalSupply: ['', 'uint256'],
    balanceOf: ['address owner', 'uint256'],
    ownerOf: ['uint256 tokenId', 'address'],
    tokenURI: ['uint256 tokenId', 'string'],
    getApproved: ['uint256 tokenId', 'address'],
    isApprovedForAll: ['address owner, address operator', 'bool'],
    supportsInterface: ['bytes4 interfaceId', 'bool'],
    transferFrom: ['address from, address to, uint256 tokenId', 'bool', 'nonpayable'],
    approve: ['address to, uint256 tokenId', 'bool', 'nonpayable'],
    setApprovalForAll: ['address operator, bool approved', 'bool', 'nonpayable'],
    mint: ['address to', '', 'nonpayable'],
  }),
  TransferEvent: event('Transfer', 'address indexed from, address indexed to, uint256 indexed tokenId'),
  ApprovalEvent: event('Approval', 'address indexed owner, address indexed spender, uint256 indexed tokenId'),
  ApprovalForAllEvent: event(
    'ApprovalForAll',
    'address indexed owner, address indexed operator, bool approved',
  ),
}

/**
 * Events only, for reading the logs of a pair. The order of the four amounts in Swap is the order
 * in which they are decoded, so it must not change.
 */
const UniswapPairV2 = {
  SwapEvent: event(
    'Swap',
    'address indexed sender, uint256 amount0In, uint256 amount1In, uint256 amount0Out, uint256 amount1Out, address indexed to',
  ),
  MintEvent: event('Mint', 'address indexed sender, uint256 amount0, uint256 amount1'),
  BurnEvent: event('Burn', 'address indexed sender, uint256 amount0, uint256 amount1, address indexed to'),
  SyncEvent: event('Sync', 'uint112 reserve0, uint112 reserve1'),
}

/** Written in the older form of the standard. */
const paramsGet = {
  constant: true,
  inputs: [{ name: '_key', type: 'bytes32' }],
  name: 'get',
  outputs: [{ name: '', type: 'uint256' }],
  payable: false,
  stateMutability: 'view',
  type: 'function',
} as const

/**
 * Given as a list because the text form holds just a type and a name, while a tuple also needs its
 * components. Both apps and getAppsOfRound use it as their output, so a change here affects the
 * decoding of both.
 */
const daoApps = [
  {
    name: '',
    type: 'tuple[]',
    internalType: 'struct GreendeedAppsDataTypes.AppWithDetailsReturnType[]',
    components: [
      { name: 'id', type: 'bytes32', internalType: 'bytes32' },
      { name: 'teamWalletAddress', type: 'address', internalType: 'address' },
      { name: 'name', type: 'string', internalType: 'string' },
      { name: 'metadataURI', type: 'string', internalType: 'string' },
      { name: 'createdAtTimestamp', type: 'uint256', internalType: 'uint256' },
      { name: 'appAvailableForAllocationVoting', type: 'bool', internalType: 'bool' },
    ],
  },
] as const

/**
 * GreendeedDapps is the apps fragment itself, taken out of its record; the other entries are
 * records with fragments under their function names.
 */
const MossbayDao = {
  R3apAbis: functions({ approve: ['address spender, uint256 value', 'bool', 'nonpayable'] }),
  B4ltAbis: functions({
    convertToR3AP: ['uint256 amount', '', 'nonpayable'],
    convertToB4LT: ['uint256 amount', '', 'nonpayable'],
  }),
  GreendeedDapps: functions({ apps: ['', daoApps] }).apps,
  RoundshareVoting: functions({
    currentRoundId: ['', 'uint256'],
    getAppsOfRound: ['uint256 roundId', daoApps],
  }),
  RoundsharePool: functions({
    getMaxAppAllocation: ['uint256 roundId', 'uint256'],
    getAppShares: ['uint256 roundId, bytes32 appId', 'uint256, uint256'],
  }),
}

/**
 * The inputs of claim are a list so that resolver can keep its own internalType. Written as text,
 * internalType would merely repeat the type, address; the call is encoded as an address either
 * way.
 */
const QskDomains = functions({
  getAddresses: ['string[] names', 'address[] addresses'],
  getNames: ['address[] addresses', 'string[] names'],
  claim: [
    [
      { name: 'name', type: 'string', internalType: 'string' },
      { name: 'resolver', type: 'address', internalType: 'contract PublicResolver' },
    ],
    '',
    'nonpayable',
  ],
  setName: ['string name', '', 'nonpayable'],
})

/**
 * In NFTReported just nft is indexed, so a log filter can select by collection but not by
 * reporter.
 */
const NFTBlacklist = {
  NFTBlacklistAbis: functions({
    report: ['address nft', '', 'nonpayable'],
    isBlacklisted: ['address nft', 'bool'],
    getSignalCount: ['address nft', 'uint256'],
  }),
  NFTBlacklistEvents: {
    NFTReported: event('NFTReported', 'address indexed nft, uint256 signalCount, address reporter'),
  },
}

/** Contract interfaces by standard or contract, in the JSON form of the ABI. */
export const abis = {
  QXP180,
  QXP181,
  RouterV2,
  UniswapRouterV2,
  UniswapPairV2,
  paramsGet,
  MossbayDao,
  QskDomains,
  NFTBlacklist,
}
