import { useNavigation } from '@react-navigation/native'
import { memo, useMemo } from 'react'
import { FastActionsBar } from '@/components/FastActions/FastActionsBar'
import { AlertInline } from '@/components/Notices/AlertInline'
import { DisabledBuySwapIosBottomSheet } from '@/components/Sheets/DisabledBuySwapIosBottomSheet'
import { Routes } from '@/constants/routes'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { AccountUtils } from '@/utils/AccountUtils'
import { AccountCard } from './AccountCard'
import { ChainTokens } from './ChainTokens'
import { ClaimUsernameBanner } from './ClaimUsernameBanner'
import { EditTokensBar } from './EditTokensBar'

type Props = {
  balanceVisible: boolean
  openSelectAccountBottomSheet: () => void
  openQRCodeSheet: () => void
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
  const { ref: notice, onOpen: openNotice, onClose: closeNotice } = useBottomSheetModal()
  const isObserved = AccountUtils.isObservedAccount(account)

  const actions = useMemo(() => {
    const send = {
      name: LL.BTN_SEND(),
      icon: <BaseIcon name="icon-arrow-up" size={20} color={colors.text} />,
      action: () => navigation.navigate(Routes.SELECT_TOKEN_SEND),
      testID: 'sendButton',
    }
    const swap = {
      name: LL.BTN_SWAP(),
      icon: <BaseIcon name="icon-arrow-left-right" size={20} color={colors.text} />,
      action: () => (isIOS() ? openNotice() : navigation.navigate(Routes.SWAP)),
      testID: 'swapButton',
    }
    return isObserved ? [] : [send, swap]
  }, [LL, colors, navigation, isObserved, openNotice])

  return (
    <BaseView gap={12} pb={8}>
      <ClaimUsernameBanner />
      <AccountCard account={account} {...card} />
      {hasFailed ? (
        <BaseTouchable action={onRetry} testID="HomeScreen_retry">
          <AlertInline status="error" variant="banner" message={LL.ERROR_GENERIC_WITH_RETRY_SUBTITLE()} />
        </BaseTouchable>
      ) : null}
      <FastActionsBar actions={actions} />
      <EditTokensBar />
      <ChainTokens isBalanceVisible={card.balanceVisible} />
      <DisabledBuySwapIosBottomSheet ref={notice} onConfirm={closeNotice} />
    </BaseView>
  )
})
