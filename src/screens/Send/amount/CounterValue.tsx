/*
 * Shows the entered amount in the unit that is not being typed. The amount arrives in token units
 * in both modes, so the rate serves only the fiat text, and the token text needs no conversion
 * back.
 */
import { FiatBalance } from '@/components/Fiat/FiatBalance'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { TokenImage } from '@/components/Tokens/TokenImage'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { fiatText } from '@/utils/fiatText'
import { tokenText } from '@/utils/tokenText'

type Props = {
  token: TokenWithBalance
  /** In token units. */
  amount: string
  rate: number
  /**
   * The mode of the input field, thus the opposite of the unit shown here.
   */
  isFiat: boolean
  color: string
}

/** The entered amount in the other of token and fiat. */
export function CounterValue({ token, amount, rate, isFiat, color }: Props) {
  const { formatLocale } = useFormatFiat()
  if (!isFiat) {
    const fiat = fiatText(BigNutils(amount), rate)
    return <FiatBalance balances={[fiat]} prefix="≈ " typographyFont="captionBold" color={color} />
  }
  // In fiat mode the field above drops the token's image, so it appears here beside the token
  // amount.
  return (
    <BaseView flexDirection="row" gap={12}>
      <TokenImage
        icon={token.icon}
        symbol={token.symbol}
        iconSize={20}
        isOskaneToken={AddressUtils.isOskaneToken(token.address)}
        isCrossChainToken={Boolean(token.crossChainProvider)}
      />
      <BaseText typographyFont="captionBold" color={color} testID="SendScreen_tokenValue">
        {tokenText(BigNutils(amount), 8, formatLocale)}
      </BaseText>
    </BaseView>
  )
}
