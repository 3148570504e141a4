/*
 * Shows the choice of a hardware wallet; a press records it for analytics, calls the parent's
 * onClose and moves on to the screen that looks for Ledger devices.
 */
import { useNavigation } from '@react-navigation/native'
import { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent } from '@/types'
import { WalletChoiceRow } from '../WalletChoiceRow'

type Props = { onClose: () => void }

/** Leads to the import of a Ledger. */
export function HardwareImportRow({ onClose }: Props) {
  const { LL } = useI18nContext()
  const { navigate } = useNavigation()
  const track = useAnalyticTracking()
  const open = () => {
    track(AnalyticsEvent.SELECT_WALLET_IMPORT_HARDWARE)
    // Comes before the navigation, so that the sheet holding this row isn't left open over the
    // next screen.
    onClose()
    navigate(Routes.IMPORT_HW_LEDGER_SELECT_DEVICE)
  }
  return (
    <WalletChoiceRow
      testID="import-hardware-wallet"
      icon="icon-bluetooth-connected"
      title={LL.SB_IMPORT_WALLET_TYPE_HARDWARE()}
      subtitle={LL.BD_IMPORT_WALLET_TYPE_HARDWARE()}
      action={open}
    />
  )
}
