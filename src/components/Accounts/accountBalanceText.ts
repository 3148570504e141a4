import { QSK, ZEMT } from '@/constants/tokens'
import { BigNutils } from '@/utils/BigNutils'
import { tokenText } from '@/utils/tokenText'

type Options = {
  /** In base units; absent while it was never read. */
  balance?: string
  isZemtBalance?: boolean
  isBalanceVisible?: boolean
  /** Ready to show, in whole coins. */
  formattedBalance?: string
  /** Of numbers. */
  locale: string
}

/** Nothing for a balance that was never read: it need not be zero. */
export function accountBalanceText({
  balance,
  isZemtBalance = false,
  isBalanceVisible = true,
  formattedBalance,
  locale,
}: Options): string | undefined {
  const token = isZemtBalance ? ZEMT : QSK
  if (!isBalanceVisible) return `•••• ${token.symbol}`
  if (!isZemtBalance && formattedBalance) return `${formattedBalance} ${token.symbol}`
  if (balance === undefined) return undefined
  return `${tokenText(BigNutils(balance).toHuman(token.decimals), 2, locale)} ${token.symbol}`
}
