/*
 * Asks for the password of a keystore file and hands it to onUnlock; the decryption and its errors
 * are the parent's concern. The password lives in this component's state only until the sheet is
 * dismissed.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'

type Props = {
  /**
   * Gets the password exactly as typed, untrimmed, since blanks may belong to it. It isn't called
   * with an empty one, as the button is disabled then.
   */
  onUnlock: (password: string) => void
  onHide?: () => void
  ref?: Ref<BottomSheetModal>
}

export function UnlockKeystoreBottomSheet({ onUnlock, onHide, ref }: Props) {
  const { LL, toUpper } = useI18nContext()
  const [password, setPassword] = useState('')
  // Runs on dismissal, however that came about, so the next opening starts with an empty field.
  const forget = () => {
    setPassword('')
    onHide?.()
  }
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight
      ignoreMinimumSnapPoint
      title={LL.TITLE_UNLOCK_KEYSTORE()}
      contentStyle={{ gap: 16 }}
      onDismiss={forget}
    >
      <BaseText typographyFont="body">{LL.SB_INSERT_KEYSTORE_PASSWORD()}</BaseText>
      <BaseBottomSheetTextInput
        testID="keystore-password"
        value={password}
        setValue={setPassword}
        placeholder={LL.COMMON_LBL_INSERT_PASSWORD()}
        secureTextEntry
        autoCapitalize="none"
        autoComplete="off"
      />
      <BaseButton
        testID="keystore-unlock"
        w={100}
        haptics="Medium"
        disabled={!password}
        title={toUpper(LL.COMMON_BTN_UNLOCK())}
        action={() => onUnlock(password)}
      />
    </BaseBottomSheet>
  )
}
