import { ScanTarget } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'

/** What a scanned text gives to a caller who wants one of the targets; nothing when it doesn't fit. */
export function judgeScan(text: string, targets: readonly ScanTarget[]): string | undefined {
  if (targets.includes(ScanTarget.QNS) && text.includes('.qsk')) return text
  if (!targets.includes(ScanTarget.ADDRESS)) return undefined
  const address = AddressUtils.coinbaseQRcodeAddress(text)
  return AddressUtils.isValid(address) ? HexUtils.addPrefix(address) : undefined
}
