import { abi } from '@/chainkit/abi'
import { abis } from '@/constants/abis'
import { CONTRACTS } from '@/constants/settings'
import type { Clause } from '@/types'

const report = new abi.Function(abis.NFTBlacklist.NFTBlacklistAbis.report)

/** Tells the network's report contract of a collection. Other chains than the main one share the test chain's. */
export const reportClause = (collectionAddress: string, isMainnet: boolean): Clause => ({
  to: (isMainnet ? CONTRACTS.main : CONTRACTS.test).nftBlacklist,
  value: '0x0',
  data: report.encode([collectionAddress]),
})
