import { QSK, R3AP, TEST_R3AP_ADDRESS, ZEMT } from '@/constants/tokens'
import { NETWORK_TYPE } from '@/types'

/** Tokens that fees are paid in, in the order in which they are offered. */
export const FEE_TOKENS = [ZEMT.symbol, R3AP.symbol, QSK.symbol]

/** Any contract can call itself by one of these symbols: balances and payments go by address. */
export function feeTokenAddress(symbol: string, networkType: NETWORK_TYPE): string | undefined {
  if (symbol === ZEMT.symbol) return ZEMT.address
  if (symbol === QSK.symbol) return QSK.address
  if (symbol !== R3AP.symbol) return undefined
  return networkType === NETWORK_TYPE.MAIN ? R3AP.address : TEST_R3AP_ADDRESS
}
