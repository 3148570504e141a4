/*
 * Offers the ways to add a wallet: create one, import one from a phrase or file or from hardware,
 * or watch an address. Creation is left to the parent, and the two import rows receive no more
 * than the means to close the sheet. Watching is handled here, by closing the sheet first and
 * navigating after a delay.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useNavigation } from '@react-navigation/native'
import type { Ref } from 'react'
import { Routes } from '@/constants/routes'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectHasOnboarded } from '@/store/selectors/deviceSelectors'
import { AnalyticsEvent } from '@/types'
import { HardwareImportRow } from '../import/HardwareImportRow'
import { LocalImportRow } from '../import/LocalImportRow'
import { WalletChoiceRow } from '../WalletChoiceRow'

/**
 * In milliseconds. The screen that follows focuses its address field as it opens, so a shorter
 * wait risks losing the keyboard to the closing sheet.
 */
const SHEET_CLOSES_IN = 400

/**
 * `handleOnCreateWallet` has to close the sheet itself, since the create row doesn't call
 * `onClose`.
 */
type Props = { handleOnCreateWallet: () => void; onClose: () => void; ref?: Ref<BottomSheetModal> }

export function CreateOrImportWalletBottomSheet({ handleOnCreateWallet, onClose, ref }: Props) {
  const { LL } = useI18nContext()
  const { navigate } = useNavigation()
  const track = useAnalyticTracking()
  // Until onboarding is done the watch-only choice stays hidden, because a watched account doesn't
  // count as a wallet.
  const hasOnboarded = useAppSelector(selectHasOnboarded)
  const observe = () => {
    onClose()
    track(AnalyticsEvent.SELECT_WALLET_OBSERVE_WALLET)
    // A sheet on its way out would take the keyboard from the screen.
    setTimeout(() => navigate(Routes.OBSERVE_WALLET), SHEET_CLOSES_IN)
  }
  return (
    <BaseBottomSheet ref={ref} dynamicHeight title={LL.TITLE_CREATE_WALLET_TYPE()} contentStyle={{ gap: 16 }}>
      <BaseText typographyFont="body">{LL.BD_CREATE_WALLET_TYPE()}</BaseText>
      <WalletChoiceRow
        testID="create-new-wallet"
        icon="icon-plus-circle"
        title={LL.BTN_CREATE_WALLET_TYPE_CREATE_NEW()}
        subtitle={LL.BTN_CREATE_WALLET_TYPE_CREATE_NEW_SUBTITLE()}
        action={handleOnCreateWallet}
      />
      <LocalImportRow onClose={onClose} />
      <HardwareImportRow onClose={onClose} />
      {hasOnboarded ? (
        <WalletChoiceRow
          testID="observe-wallet"
          icon="icon-users"
          title={LL.BTN_OBSERVE_WALLET()}
          subtitle={LL.BTN_OBSERVE_WALLET_SUBTITLE()}
          action={observe}
        />
      ) : null}
    </BaseBottomSheet>
  )
}
