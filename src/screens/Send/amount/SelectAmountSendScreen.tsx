/*
 * Puts together the amount step: it takes the token and the recipient from the route, looks up the
 * price and feeds them to useAmountEntry, whose result drives the rest. The balance line, the
 * input card and the Next button read that one entry, so they agree at each render. Next hands
 * token, amount and address on to the summary.
 */
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useTokenRate } from '@/chain/market/useTokenRate'
import { useLeaveOnSwitch } from '@/components/hooks/useLeaveOnSwitch'
import { DismissKeyboardView } from '@/components/Layout/DismissKeyboardView'
import { Layout } from '@/components/Layout/Layout'
import { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseCardGroup } from '@/design/components/BaseCardGroup'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { SendRouteParams } from '../routeParams'
import { AmountField } from './AmountField'
import { BalanceWarningView } from './BalanceWarningView'
import { CounterValue } from './CounterValue'
import { useAmountEntry } from './useAmountEntry'
import { useUI } from './useUI'

/** Third step of a send. */
export function SelectAmountSendScreen() {
  const theme = useTheme()
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<SendRouteParams, typeof Routes.SELECT_AMOUNT_SEND>>()
  const { token, address } = params
  // May be undefined or 0 while no price is known; the checks below treat both alike.
  const rate = useTokenRate(token)
  // popTo goes back to the home route in the stack instead of pushing a second one, which takes
  // the send steps away with it.
  useLeaveOnSwitch(() => navigation.dispatch(StackActions.popTo(Routes.HOME)))
  const entry = useAmountEntry({ token, address, rate })
  const { amount, isFiat, isError, paysItsFee } = entry
  // Comes after the entry, since the font size follows the length of the text as shown and the
  // colour follows `isError`.
  const look = useUI({ isError, theme, input: entry.shownText })

  const note = (
    <BaseText typographyFont="captionRegular" color={theme.colors.textLight} flexShrink={1}>
      {paysItsFee ? LL.SEND_ZEMT_WARNING_MAX() : LL.SEND_ZEMT_WARNING_TOKEN()}
    </BaseText>
  )
  // Without a price this is null and its row is left out of the card, which then has two rows
  // instead of three.
  const counterValue = rate ? (
    <CounterValue {...{ token, amount, rate, isFiat }} color={look.inputColorNotAnimated} />
  ) : null
  // The amount passed on is in token units even in fiat mode, so the summary needs no rate to read
  // it. If the price goes while a fiat text stands, the amount becomes "0" and Next is disabled,
  // unless "Max" was pressed.
  return (
    <Layout
      safeAreaTestID="Select_Amount_Send_Screen"
      title={LL.SEND_TOKEN_TITLE()}
      body={
        <DismissKeyboardView>
          <BaseView gap={24}>
            <BaseView gap={8}>
              <BaseText typographyFont="bodySemiBold">{LL.SEND_CURRENT_BALANCE()}</BaseText>
              <BaseView flexDirection="row" justifyContent="space-between" flexWrap="wrap" gap={8}>
                <BaseText typographyFont="subTitleBold" flexShrink={1} testID="SendScreen_balance">
                  {`${entry.balanceText} ${token.symbol}`}
                </BaseText>
                {isError ? <BalanceWarningView /> : null}
              </BaseView>
            </BaseView>
            <BaseCardGroup
              views={[
                {
                  // Without a price nobody could leave the fiat mode any more.
                  children: <AmountField {...{ token, entry, look }} canToggle={Boolean(rate) || isFiat} />,
                },
                ...(counterValue ? [{ children: counterValue }] : []),
                { children: note },
              ]}
            />
          </BaseView>
        </DismissKeyboardView>
      }
      footer={
        <BaseButton
          testID="next-button"
          w={100}
          haptics="Medium"
          title={LL.COMMON_BTN_NEXT()}
          disabled={!entry.isReady}
          action={() => navigation.navigate(Routes.TRANSACTION_SUMMARY_SEND, { token, amount, address })}
        />
      }
    />
  )
}
