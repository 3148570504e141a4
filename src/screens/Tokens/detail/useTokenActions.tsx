/*
 * Works out which actions a token allows and returns a function that turns a list of names into
 * drawable actions. Each action is either a description or false, depending on the app's routes,
 * the feature flags and the context for opening links. Callers choose names, order and icon size;
 * names whose action is false drop out, while those that merely can't be used now stay and are
 * greyed.
 */
import { useNavigation } from '@react-navigation/native'
import { useContext } from 'react'
import { useFeatureFlags } from '@/chain/featureFlags/FeatureFlagsProvider'
import type { FastAction } from '@/components/FastActions/FastAction'
import type { TokenWithCompleteInfo } from '@/components/Fiat/useTokenWithCompleteInfo'
import { useLeadsTo } from '@/components/hooks/useLeadsTo'
import { Routes } from '@/constants/routes'
import { IRONWELL_DAPP_URL } from '@/constants/settings'
import { BaseIcon } from '@/design/components/BaseIcon'
import type { IconName } from '@/design/components/Icon'
import { InAppLinkContext } from '@/design/components/InAppLinkContext'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import type { TokenWithBalance } from '@/types'

export type ActionName = 'send' | 'swap' | 'receive' | 'buy' | 'sell' | 'stake'

/**
 * Holds the icon's name instead of an element, because size and colour are known only when the
 * list is built.
 */
type Action = Omit<FastAction, 'icon'> & { icon: IconName }

export type TokenActionProps = {
  token: TokenWithCompleteInfo
  /** The token as it can be sent; absent when the account has none. */
  foundToken?: TokenWithBalance
  /** Nothing can be signed for a watched account. */
  isObserved: boolean
  openQRCodeSheet: () => void
}

/** In base units. */
const LEAST_TO_STAKE = 10_000n

/** What can be done with a token. Actions that lead to a part which the app lacks are left out. */
export function useTokenActions(
  { token, foundToken, isObserved, openQRCodeSheet }: TokenActionProps,
  openIosNotice: () => void,
) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const navigation = useNavigation()
  const leadsTo = useLeadsTo()
  const openInApp = useContext(InAppLinkContext)
  const { paymentProvidersFeature, discoveryFeature } = useFeatureFlags()
  // A bigint, since base units soon pass what a number holds exactly: one token with 18 decimals
  // is 10^18, beyond 2^53. A missing balance counts as 0. Staking needs more than the least
  // amount, so 10000 is still disabled and 10001 is not.
  const amount = BigInt(token.balance?.balance ?? 0)
  const cannotSend = isObserved || !foundToken
  // The flag is kept per platform, so selling may be offered on one and absent on the other.
  const hasSelling = paymentProvidersFeature.coinify[isIOS() ? 'iOS' : 'android']

  // The Record type makes the compiler ask for an entry here whenever a name is added to
  // ActionName.
  const actions: Record<ActionName, Action | false> = {
    send: {
      name: LL.BTN_SEND(),
      icon: 'icon-arrow-up',
      testID: 'sendButton',
      disabled: cannotSend,
      // The check narrows the type for the route and makes the press do nothing without a sendable
      // token.
      action: () => foundToken && navigation.navigate(Routes.INSERT_ADDRESS_SEND, { token: foundToken }),
    },
    swap: leadsTo(Routes.SWAP) && {
      name: LL.BTN_SWAP(),
      icon: 'icon-arrow-left-right',
      testID: 'swapButton',
      disabled: cannotSend,
      // iOS gets the caller's notice instead of the swap screen.
      action: () => (isIOS() ? openIosNotice() : navigation.navigate(Routes.SWAP)),
    },
    receive: {
      name: LL.COMMON_RECEIVE(),
      icon: 'icon-arrow-down',
      testID: 'reciveButton',
      action: openQRCodeSheet,
    },
    buy: leadsTo(Routes.BUY_FLOW) && {
      name: LL.BTN_BUY(),
      icon: 'icon-plus-circle',
      testID: 'buyButton',
      // Carries no disabled flag, so it can be pressed with an empty balance as well.
      action: () => (isIOS() ? openIosNotice() : navigation.navigate(Routes.BUY_FLOW)),
    },
    sell: leadsTo(Routes.SELL_FLOW) &&
      hasSelling && {
        name: LL.BTN_SELL(),
        icon: 'icon-minus-circle',
        testID: 'sellButton',
        disabled: isObserved || amount === 0n,
        action: () => navigation.navigate(Routes.SELL_FLOW),
      },
    stake: discoveryFeature.showIronwellBanner &&
      openInApp !== undefined && {
        name: LL.BTN_STAKE(),
        icon: 'icon-coins',
        testID: 'stakeRewardsButton',
        disabled: amount <= LEAST_TO_STAKE,
        action: () => openInApp({ title: 'Ironwell', url: IRONWELL_DAPP_URL }),
      },
  }

  const disabledColor = colors.actionBottomSheet.disabledText
  return (names: readonly ActionName[], iconSize: number): FastAction[] =>
    names.flatMap(name => {
      // False means left out altogether: the empty array vanishes in flatMap. Asked for send, sell
      // and receive without selling, the result is send and receive, in that order.
      const action = actions[name]
      if (!action) return []
      const color = action.disabled ? disabledColor : colors.text
      // The spread comes first so that the drawn element replaces the icon's name.
      return { ...action, icon: <BaseIcon name={action.icon} size={iconSize} color={color} /> }
    })
}
