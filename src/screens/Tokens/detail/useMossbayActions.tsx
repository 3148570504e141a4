/*
 * Builds the actions for the DAO's two tokens from their balances in the store. Two lists share
 * the same handlers but differ in icon size and in when they disable sending: the row does so at a
 * zero balance, the sheet leaves it pressable and answers with a toast. Each list takes the
 * function that opens the convert sheet, as its caller may need a different way in.
 */
import { useNavigation } from '@react-navigation/native'
import type { FastAction } from '@/components/FastActions/FastAction'
import { Routes } from '@/constants/routes'
import { BaseIcon } from '@/design/components/BaseIcon'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { showWarningToast } from '@/platform/toast'
import { useAppSelector } from '@/store/hooks'
import { selectB4ltTokenWithBalance, selectR3apTokenWithBalance } from '@/store/selectors/balanceSelectors'
import { BigNutils } from '@/utils/BigNutils'

type Options = {
  /**
   * Disables sending, converting and swapping; receiving stays open.
   */
  isObserved: boolean
  openQRCodeSheet: () => void
  openIosNotice: () => void
}

/** What can be done with the DAO's tokens. What can't be done for lack of them, the sheet explains. */
export function useMossbayActions({ isObserved, openQRCodeSheet, openIosNotice }: Options) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const navigation = useNavigation()
  const r3ap = useAppSelector(selectR3apTokenWithBalance)
  const b4lt = useAppSelector(selectB4ltTokenWithBalance)
  // Prices don't count: they can be missing.
  const hasR3ap = !BigNutils(r3ap?.balance.balance).isZero
  // Either token will do. With 0 R3AP and 5 B4LT the account can convert and swap, but sending
  // still reports missing funds.
  const hasFunds = hasR3ap || !BigNutils(b4lt?.balance.balance).isZero

  // Returns the flag along with the icon, so that the colour can't disagree with the disabled
  // state.
  const draw = (icon: IconName, size: number, disabled: boolean) => ({
    disabled,
    icon: (
      <BaseIcon
        name={icon}
        size={size}
        color={disabled ? colors.actionBottomSheet.disabledText : colors.text}
      />
    ),
  })
  const tellNoFunds = () => showWarningToast({ text1: LL.ALERT_MSG_NO_FUNDS() })
  const send = () => {
    // Needs both checks: the entry can be present with a zero balance, and the route needs a
    // defined token.
    if (r3ap && hasR3ap) navigation.navigate(Routes.INSERT_ADDRESS_SEND, { token: r3ap })
    else tellNoFunds()
  }
  const swap = () => {
    // The platform comes first, so iOS gets the notice whatever the balance is.
    if (isIOS()) openIosNotice()
    else if (hasFunds) navigation.navigate(Routes.SWAP)
    else tellNoFunds()
  }
  const sendNames = { name: LL.BTN_SEND(), testID: 'sendButton', action: send }
  const convertAction = (size: number, action: () => void): FastAction => ({
    name: LL.BTN_CONVERT(),
    testID: 'convertButton',
    action,
    ...draw('icon-refresh-cw', size, isObserved || !hasFunds),
  })
  return {
    hasFunds,
    rowOf: (openConvertSheet: () => void): FastAction[] => [
      { ...sendNames, ...draw('icon-arrow-up', 16, isObserved || !hasR3ap) },
      convertAction(16, openConvertSheet),
    ],
    // Send and swap need only a token entry to be enabled here. With an entry of zero the press
    // goes through, and the handler tells why nothing happens.
    sheetOf: (openConvertSheet: () => void): FastAction[] => [
      { ...sendNames, ...draw('icon-arrow-up', 18, isObserved || !r3ap) },
      convertAction(18, openConvertSheet),
      {
        name: LL.BTN_SWAP(),
        testID: 'swapButton',
        action: swap,
        ...draw('icon-arrow-left-right', 18, isObserved || !(r3ap || b4lt)),
      },
      {
        name: LL.COMMON_RECEIVE(),
        testID: 'reciveButton',
        action: openQRCodeSheet,
        ...draw('icon-arrow-down', 18, false),
      },
    ],
  }
}
