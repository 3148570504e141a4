/*
 * Draws the bottom sheet that offers a backup, with its icon, texts and test id handed in by the
 * caller. Both buttons call `onAnswer`, and the main one then leads on to the privacy settings.
 * The sheet never opens or closes itself: that stays with the caller, who holds the `ref` and
 * decides what an answer changes.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { useOpenInTab } from '@/components/hooks/useOpenInTab'
import { DefaultBottomSheet, type DefaultBottomSheetProps } from '@/components/Sheets/DefaultBottomSheet'
import { NoticeButton } from '@/components/Sheets/NoticeButton'
import { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'

type Props = Pick<DefaultBottomSheetProps, 'icon' | 'title' | 'description' | 'testId'> & {
  /** Either button was pressed. */
  onAnswer: () => void
  ref: Ref<BottomSheetModal>
}

/** A sheet that leads to where the phrase is backed up, now or later. */
export function BackupOffer({ onAnswer, ...sheet }: Props) {
  const { LL } = useI18nContext()
  const openInTab = useOpenInTab()
  const backUp = () => {
    // The answer goes first, so the caller has already asked its sheet to close when the settings
    // come up.
    onAnswer()
    openInTab('SettingsStack', Routes.SETTINGS_PRIVACY)
  }
  return (
    <DefaultBottomSheet
      {...sheet}
      mainButton={
        <NoticeButton
          testID="Backup_now_button"
          haptics="Medium"
          title={LL.BTN_BACKUP_ALERT_CONFIRM()}
          action={backUp}
        />
      }
      secondaryButton={
        <NoticeButton
          testID="Backup_later_button"
          haptics="Medium"
          variant="outline"
          title={LL.BTN_BACKUP_ALERT_CLOSE()}
          action={onAnswer}
        />
      }
    />
  )
}
