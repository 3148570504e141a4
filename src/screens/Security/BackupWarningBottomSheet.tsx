/*
 * Asks the user to confirm a backup of the recovery phrase before a change of PIN or unlock method
 * goes on. The parent opens the sheet through `ref`; ticking the box enables the button, and the
 * button reports to `onConfirm` and then to `onClose`. The tick is the only state held here, and
 * it is cleared on both ways out, so each opening asks again.
 */
import { useState } from 'react'
import { CheckBoxWithText } from '@/components/Inputs/CheckBoxWithText'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { BottomSheetRef } from '@/design/hooks/useBottomSheetRef'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { isAndroid } from '@/platform/os'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent } from '@/types'

interface Props {
  /**
   * The parent holds the sheet and opens it through this; the sheet has no `isOpen` of its own.
   */
  ref: BottomSheetRef
  /**
   * Called before `onClose` and not awaited, so whatever it starts may still be running while the
   * sheet closes.
   */
  onConfirm: () => void
  onClose: () => void
  /** The unlock method changes, not only the PIN. */
  isUpgradeSecurity?: boolean
}

/** Makes the user state that the phrase is backed up, before the keys are rewritten. */
export function BackupWarningBottomSheet({ ref, onConfirm, onClose, isUpgradeSecurity = false }: Props) {
  const { LL } = useI18nContext()
  const track = useAnalyticTracking()
  // Lives as long as the component, which stays mounted while the sheet is closed; that is why it
  // has to be cleared by hand.
  const [isBackedUp, setIsBackedUp] = useState(false)

  // Reachable only with the box ticked, since the button is disabled otherwise.
  const proceed = () => {
    track(AnalyticsEvent.NEW_WALLET_PROCEED_TO_VERIFY)
    onConfirm()
    onClose()
    // Without this the next opening could show the box still ticked, and the user could proceed
    // without stating anything.
    setIsBackedUp(false)
  }

  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight
      title={LL.TITLE_BACKUP_YOUR_PHRASE()}
      contentStyle={{ gap: 16 }}
      onDismiss={() => setIsBackedUp(false)}
      footer={
        <BaseButton
          w={100}
          testID="security-operation-proceed"
          title={LL.COMMON_PROCEED()}
          haptics="Light"
          disabled={!isBackedUp}
          action={proceed}
        />
      }
    >
      <BaseView>
        <BaseText typographyFont="body">{LL.SB_BACKUP_YOUR_PHRASE()}</BaseText>
        <BaseText typographyFont="bodyBold">{LL.SB_BACKUP_YOUR_PHRASE_2()}</BaseText>
      </BaseView>
      <BaseView alignItems="center">
        <BaseIcon
          name="icon-alert-triangle"
          size={80}
          color={COLORS.MEDIUM_ORANGE}
          bg={COLORS.PASTEL_ORANGE}
          borderRadius={16}
          iconPadding={16}
        />
      </BaseView>
      {isUpgradeSecurity && isAndroid() ? (
        <BaseText typographyFont="body">{LL.SB_UPGRADE_SECURITY_WARNING_ANDROID()}</BaseText>
      ) : null}
      <CheckBoxWithText
        testID="security-operation-app-checkbox"
        text={LL.BTN_SECURITY_OPERATION_CHECKBOX()}
        isChecked={isBackedUp}
        checkAction={setIsBackedUp}
      />
    </BaseBottomSheet>
  )
}
