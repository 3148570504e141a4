/*
 * Puts two balances in one row and adds one worth for both. Both tokens are read from the selected
 * network's set and completed with further info, but only R3AP's goes through the fiat hook; its
 * rate also prices B4LT. The two fiat amounts then go as a list to the component that shows the
 * worth. Symbol widths are measured after layout and shared, so that the two balances line up.
 */
import { memo, useState } from 'react'
import { View } from 'react-native'
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useAppSelector } from '@/store/hooks'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import { useTokenCardFiatInfo } from '../Fiat/useTokenCardFiatInfo'
import { useTokenWithCompleteInfo } from '../Fiat/useTokenWithCompleteInfo'
import { HIDDEN_BALANCE } from './hiddenBalance'
import { PricedBalance } from './PricedBalance'
import { TokenCardBalanceInfo } from './TokenCardBalanceInfo'
import { TokenImage } from './TokenImage'

type Props = { isBalanceVisible: boolean }

/** Unlike on other cards there is no line below to put it on. */
const LONG_BALANCE = 12

/** The DAO's reward and voting tokens on one card, worth what they are worth together. */
export const OskR3apTokenCard = memo(function OskR3apTokenCard({ isBalanceVisible }: Props) {
  const { colors } = useTheme()
  const { R3AP, B4LT } = useAppSelector(selectNetworkMZDTokens)
  const r3ap = useTokenWithCompleteInfo(R3AP)
  const b4lt = useTokenWithCompleteInfo(B4LT)
  // What is left in change, isLoading among it, drives the balance skeletons and is spread onto
  // the right side, so one token's change stands for the card.
  const { isTokensOwnedLoading, fiatBalance, exchangeRate, ...change } = useTokenCardFiatInfo(r3ap)
  // Undefined until the first layout, which lets each symbol take its natural width.
  const [symbolWidth, setSymbolWidth] = useState<number>()

  // A plain function that returns elements, so it must not call hooks. Each layout can only raise
  // the shared width: symbols 40 and 52 wide both end up at 52, and the balances start at the same
  // x. A balance of 12 characters keeps the larger font; one of 13 gets the smaller.
  const line = ({ symbol, tokenUnitBalance }: typeof r3ap) => (
    <BaseView key={symbol} flexDirection="row" alignItems="center" gap={8}>
      <View
        style={{ minWidth: symbolWidth }}
        onLayout={({ nativeEvent: { layout } }) =>
          setSymbolWidth(widest => Math.max(widest ?? 0, layout.width))
        }
      >
        <BaseText typographyFont="bodySemiBold">{symbol}</BaseText>
      </View>
      {change.isLoading ? (
        <BaseSkeleton width={40} height={14} borderRadius={4} />
      ) : (
        <BaseText
          typographyFont={tokenUnitBalance.length > LONG_BALANCE ? 'captionMedium' : 'bodyMedium'}
          color={colors.tokenCardText}
          numberOfLines={1}
          flexShrink={1}
          testID={`${symbol}_balance`}
        >
          {isBalanceVisible ? tokenUnitBalance : HIDDEN_BALANCE}
        </BaseText>
      )}
    </BaseView>
  )

  // A missing balance or rate counts as 0 here. That zero isn't shown as a worth when the rate is
  // missing, since the undefined exchangeRate is passed on too and brings up the message instead.
  const b4ltFiat = BalanceUtils.getFiatBalance(b4lt.balance?.balance ?? '0', exchangeRate ?? 0, B4LT.decimals)
  return (
    <BaseView w={100} flexDirection="row" justifyContent="space-between" alignItems="flex-start" gap={12}>
      <BaseView flexDirection="row" alignItems="flex-start" flexShrink={1} gap={12}>
        <TokenImage icon={R3AP.icon} symbol={R3AP.symbol} isOskaneToken iconSize={26} />
        <BaseView gap={4} flexShrink={1}>
          {[r3ap, b4lt].map(line)}
        </BaseView>
      </BaseView>
      <TokenCardBalanceInfo
        {...change}
        renderFiatBalance={
          <PricedBalance
            balances={[fiatBalance, b4ltFiat]}
            exchangeRate={exchangeRate}
            isLoading={isTokensOwnedLoading}
            isVisible={isBalanceVisible}
            messageFont="bodyMedium"
          />
        }
      />
    </BaseView>
  )
})
