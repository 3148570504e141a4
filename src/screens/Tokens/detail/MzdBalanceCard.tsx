/*
 * Shows the two DAO tokens as one holding: a joint worth with buttons on top, then a row for each
 * token. useMossbayActions decides what can be done and gets callbacks instead of refs, so how a
 * sheet is opened stays in this card. The button row opens the convert sheet at once, whereas the
 * "More" sheet opens it with a delay, because it has to slide away first.
 */
import { memo } from 'react'
import { FastActionsBottomSheet } from '@/components/FastActions/FastActionsBottomSheet'
import { FiatBalance } from '@/components/Fiat/FiatBalance'
import { useTokenCardFiatInfo } from '@/components/Fiat/useTokenCardFiatInfo'
import { useTokenWithCompleteInfo } from '@/components/Fiat/useTokenWithCompleteInfo'
import { DisabledBuySwapIosBottomSheet } from '@/components/Sheets/DisabledBuySwapIosBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import type { BottomSheetRef } from '@/design/hooks/useBottomSheetRef'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import { ConvertMossbayBottomSheet } from '../conversion/ConvertMossbayBottomSheet'
import { ActionsButtonGroup } from './ActionsButtonGroup'
import { BalanceView } from './BalanceView'
import { useMossbayActions } from './useMossbayActions'

type Props = {
  /**
   * Goes to the joint worth and to both rows, so that they are hidden together.
   */
  isBalanceVisible: boolean
  /**
   * The card is memoised, so a function made anew on each render of the parent would make it
   * render each time too.
   */
  openQRCodeSheet: () => void
  isObserved: boolean
  /** The page opens the convert sheet too. */
  convertR3apBottomSheetRef: BottomSheetRef
}

/** Two sheets can't pass each other. */
const SHEET_CLOSING = 350

/** The DAO's reward and voting tokens as one holding. */
export const MzdBalanceCard = memo(function MzdBalanceCard({
  isBalanceVisible,
  openQRCodeSheet,
  isObserved,
  convertR3apBottomSheetRef,
}: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // Taken from the store for the selected network; the card itself gets no token as a prop.
  const { R3AP, B4LT } = useAppSelector(selectNetworkMZDTokens)
  const r3ap = useTokenWithCompleteInfo(R3AP)
  const b4lt = useTokenWithCompleteInfo(B4LT)
  // The loading state, the rate and the change are those of R3AP and stand for the whole holding.
  // B4LT adds just its fiat balance to the joint worth.
  const { isLoading, exchangeRate, change24h, isPositive24hChange } = useTokenCardFiatInfo(r3ap)
  // Built on the page's ref instead of a new one, so that the page can bring up this same sheet
  // after a failed conversion.
  const convert = useBottomSheetModal({ externalRef: convertR3apBottomSheetRef })
  const more = useBottomSheetModal()
  // Opened by the swap action in place of the swap screen on iOS.
  const notice = useBottomSheetModal()
  const { hasFunds, rowOf, sheetOf } = useMossbayActions({
    isObserved,
    openQRCodeSheet,
    openIosNotice: notice.onOpen,
  })

  // Same order as in BalanceView: loading first, then a missing rate, then the figures. An
  // undefined rate means an error only once loading is over.
  const worth = () => {
    if (isLoading) return <BaseSkeleton width={60} height={14} borderRadius={4} />
    if (exchangeRate === undefined) {
      return <BaseText typographyFont="captionMedium">{LL.ERROR_PRICE_FEED_NOT_AVAILABLE()}</BaseText>
    }
    // The change hangs on hasFunds, which looks at token amounts. Without either token the worth
    // stands alone, since a percentage of nothing would mislead.
    return (
      <BaseView gap={2}>
        <FiatBalance
          balances={[r3ap.fiatBalance, b4lt.fiatBalance]}
          isVisible={isBalanceVisible}
          typographyFont="subSubTitleSemiBold"
        />
        {hasFunds ? (
          <BaseText
            typographyFont="captionRegular"
            color={isPositive24hChange ? colors.positive : colors.negative}
          >
            {change24h}
          </BaseText>
        ) : null}
      </BaseView>
    )
  }
  // Shared by both rows so that they line up. They get no change24h, as the change is told once
  // above. The const assertion keeps 'row' a literal type; as a plain string it wouldn't fit the
  // style.
  const row = { isBalanceVisible, containerStyle: { flex: 1, flexDirection: 'row', gap: 12 } as const }
  return (
    <BaseView gap={16} testID="MzdBalanceCard">
      <BaseView flexDirection="row" alignItems="center" gap={8}>
        <BaseView w={40}>{worth()}</BaseView>
        <BaseView flex={1}>
          <ActionsButtonGroup actions={rowOf(convert.onOpen)} />
        </BaseView>
      </BaseView>
      <BaseView style={{ height: 1, backgroundColor: colors.cardDivider }} />
      <BaseView flexDirection="row" alignItems="center" gap={12}>
        <BalanceView {...row} tokenWithInfo={r3ap} />
        <BaseIcon
          name="icon-more-vertical"
          size={18}
          color={colors.text}
          action={more.onOpen}
          aria-label={LL.COMMON_BTN_MORE()}
          testID="moreOptionsButton"
          style={{ width: 34, height: 34, borderRadius: 8, borderWidth: 1, borderColor: colors.cardBorder }}
        />
      </BaseView>
      <BalanceView {...row} tokenWithInfo={b4lt} />
      <FastActionsBottomSheet
        ref={more.ref}
        actions={sheetOf(() => convert.openWithDelay(SHEET_CLOSING))}
        closeBottomSheet={more.onClose}
      />
      <ConvertMossbayBottomSheet ref={convert.ref} onClose={convert.onClose} />
      <DisabledBuySwapIosBottomSheet ref={notice.ref} onConfirm={notice.onClose} />
    </BaseView>
  )
})
