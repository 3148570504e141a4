/*
 * Makes the transfers that fill a wallet's history in the benchmarks, each derived from its index
 * and sender alone, so that every run works on the same data.
 */
import { genesisesId } from '@/constants/networks'
import { type Activity, ActivityStatus, ActivityType } from '@/types'

/**
 * Pads but never shortens: hex(255, 4) is 0x00ff.
 */
export const hex = (number: number, digits: number) => `0x${number.toString(16).padStart(digits, '0')}`

/** The higher the index, the older. */
export function transferRecord(index: number, from: string): Activity {
  // The 1000 keeps recipients clear of the generated accounts, whose numbers end at 100.
  const to = hex(index + 1000, 40)
  return {
    id: hex(index, 64),
    txId: hex(index, 64),
    type: ActivityType.TRANSFER_QSK,
    status: ActivityStatus.SUCCESS,
    isTransaction: true,
    timestamp: 1_700_000_000_000 - index * 60_000,
    blockNumber: 20_000_000 - index,
    from,
    to: [to],
    genesisId: genesisesId.main,
    gasUsed: 21_000,
    gasPayer: from,
    delegated: false,
    clauses: [{ to, value: hex(index * 10 ** 9, 18), data: '0x' }],
    amount: String(index * 10 ** 9),
  }
}
