/*
 * Shows the choice of an import from text; a press records it, calls the parent's onClose and
 * opens the import screen. The subtitle names the cloud service only where a cloud is offered, and
 * otherwise uses the same text as the import screen itself.
 */
import { useNavigation } from '@react-navigation/native'
import { useIsCloudOffered } from '@/components/Cloud/useCloudBackup'
import { useCloudName } from '@/components/Cloud/useCloudName'
import { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent } from '@/types'
import { WalletChoiceRow } from '../WalletChoiceRow'

type Props = { onClose: () => void }

/** Leads to the import of a phrase, key or file. */
export function LocalImportRow({ onClose }: Props) {
  const { LL } = useI18nContext()
  const { navigate } = useNavigation()
  const isCloudOffered = useIsCloudOffered()
  const cloudName = useCloudName()
  const track = useAnalyticTracking()
  const open = () => {
    track(AnalyticsEvent.SELECT_WALLET_IMPORT_MNEMONIC)
    // The sheet is told to close first, so that it doesn't stay over the screen that opens next.
    onClose()
    navigate(Routes.IMPORT_MNEMONIC)
  }
  return (
    <WalletChoiceRow
      testID="import-local-wallet"
      icon="icon-file-spreadsheet"
      title={LL.SB_IMPORT_WALLET_TYPE_SEED()}
      subtitle={
        isCloudOffered ? LL.BD_IMPORT_WALLET_TYPE_SEED({ cloud: cloudName }) : LL.BD_WALLET_IMPORT_LOCAL()
      }
      action={open}
    />
  )
}
