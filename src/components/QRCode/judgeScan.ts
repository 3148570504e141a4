import { WalletConnectUtils } from '@/dapps/walletConnect/WalletConnectUtils'
import { withoutLogin } from '@/platform/webAddress'
import { ScanTarget } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import { URIUtils } from '@/utils/URIUtils'

/** What a scanned text gives to a caller who wants one of the targets; nothing when it doesn't fit. */
export function judgeScan(text: string, targets: readonly ScanTarget[]): string | undefined {
  const wants = (target: ScanTarget) => targets.includes(target)
  if (wants(ScanTarget.QNS) && text.includes('.qsk')) return text
  if (wants(ScanTarget.WALLET_CONNECT) && WalletConnectUtils.validateUri(text).isValid) return text
  if (wants(ScanTarget.HTTPS_URL) && URIUtils.isHttps(text)) return withoutLogin(text)
  if (!wants(ScanTarget.ADDRESS)) return undefined
  const address = AddressUtils.coinbaseQRcodeAddress(text)
  return AddressUtils.isValid(address) ? HexUtils.addPrefix(address) : undefined
}
