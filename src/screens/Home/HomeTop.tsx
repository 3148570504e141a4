/*
 * Draws what scrolls above the token rows: warnings, the account card, quick actions, banners and
 * the chain's own tokens. It reads the selected account from the store and hands it to AccountCard
 * together with the props gathered in card. The quick actions are worked out here from the kind of
 * account, the routes that lead somewhere, a feature flag and the platform; on iOS two of them
 * open a notice in place of a screen.
 */
import { useNavigation } from '@react-navigation/native'
import { memo, useMemo } from 'react'
import { useFeatureFlags } from '@/chain/featureFlags/FeatureFlagsProvider'
import { BannersCarousel } from '@/components/Banners/BannersCarousel'
import { FastActionsBar } from '@/components/FastActions/FastActionsBar'
import { useLeadsTo } from '@/components/hooks/useLeadsTo'
import { AlertInline } from '@/components/Notices/AlertInline'
import { DisabledBuySwapIosBottomSheet } from '@/components/Sheets/DisabledBuySwapIosBottomSheet'
import { Routes } from '@/constants/routes'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { isJailBroken } from '@/platform/deviceIntegrity'
import { isIOS } from '@/platform/os'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { AnalyticsEvent } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AccountCard } from './AccountCard'
import { ChainTokens } from './ChainTokens'
import { ClaimUsernameBanner } from './ClaimUsernameBanner'
import { EditTokensBar } from './EditTokensBar'
import { DeviceJailBrokenAlert } from './prompts/DeviceJailBrokenAlert'

type Props = {
  balanceVisible: boolean
  openSelectAccountBottomSheet: () => void
  openQRCodeSheet: () => void
  /** More tokens may turn up. */
  isSearching: boolean
  /** The balances shown may be old. */
  hasFailed: boolean
  onRetry: () => void
}

/** What stands above the account's further tokens. */
export const HomeTop = memo(function HomeTop({ hasFailed, onRetry, ...card }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const account = useAppSelector(selectSelectedAccount)
  const track = useAnalyticTracking()
  const leadsTo = useLeadsTo()
  const { paymentProvidersFeature } = useFeatureFlags()
  const { ref: notice, onOpen: openNotice, onClose: closeNotice } = useBottomSheetModal()
  const isObserved = AccountUtils.isObservedAccount(account)

  const hasBuying = leadsTo(Routes.BUY_FLOW)
  // Selling needs both a route that leads somewhere and the flag of the platform at hand: with the
  // iOS flag off and the Android one on, the button can show on Android alone.
  const hasSelling = leadsTo(Routes.SELL_FLOW) && paymentProvidersFeature.coinify[isIOS() ? 'iOS' : 'android']

  // Rebuilt when the language, the colours, the kind of account or the available flows change,
  // since names, icons and the choice of buttons depend on them.
  const actions = useMemo(() => {
    const iconOf = (name: IconName) => <BaseIcon name={name} size={20} color={colors.text} />
    const send = {
      name: LL.BTN_SEND(),
      icon: iconOf('icon-arrow-up'),
      action: () => navigation.navigate(Routes.SELECT_TOKEN_SEND),
      testID: 'sendButton',
    }
    const swap = {
      name: LL.BTN_SWAP(),
      icon: iconOf('icon-arrow-left-right'),
      action: () => (isIOS() ? openNotice() : navigation.navigate(Routes.SWAP)),
      testID: 'swapButton',
    }
    const buy = {
      name: LL.BTN_BUY(),
      icon: iconOf('icon-plus-circle'),
      action: () => {
        // Returns before the tracking call, so the event counts presses that went on to the buy
        // flow and not those that met the notice.
        if (isIOS()) return openNotice()
        navigation.navigate(Routes.BUY_FLOW)
        track(AnalyticsEvent.BUY_CRYPTO_BUTTON_CLICKED)
      },
      testID: 'buyButton',
    }
    const sell = {
      name: LL.BTN_SELL(),
      icon: iconOf('icon-minus-circle'),
      // No platform check here: the flag in hasSelling has already settled whether this platform
      // gets the button.
      action: () => {
        navigation.navigate(Routes.SELL_FLOW)
        track(AnalyticsEvent.SELL_CRYPTO_BUTTON_CLICKED)
      },
      testID: 'sellButton',
    }
    // An observed account gets no actions. Otherwise send and swap come first, then buy and sell
    // if available: with buying but no selling the row is send, swap, buy.
    return isObserved ? [] : [send, swap, ...(hasBuying ? [buy] : []), ...(hasSelling ? [sell] : [])]
  }, [LL, colors, navigation, isObserved, openNotice, track, hasBuying, hasSelling])

  // AccountCard gets the members of card as separate props, so its memo compares their values and
  // the new card object of each render makes no difference.
  return (
    <BaseView gap={12} pb={8}>
      {isJailBroken() ? <DeviceJailBrokenAlert /> : null}
      <ClaimUsernameBanner />
      <AccountCard account={account} {...card} />
      {hasFailed ? (
        <BaseTouchable action={onRetry} testID="HomeScreen_retry">
          <AlertInline status="error" variant="banner" message={LL.ERROR_GENERIC_WITH_RETRY_SUBTITLE()} />
        </BaseTouchable>
      ) : null}
      <FastActionsBar actions={actions} />
      <BannersCarousel location="home_screen" />
      <EditTokensBar />
      <ChainTokens isBalanceVisible={card.balanceVisible} />
      <DisabledBuySwapIosBottomSheet ref={notice} onConfirm={closeNotice} />
    </BaseView>
  )
})
