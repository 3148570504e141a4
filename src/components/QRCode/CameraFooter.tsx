/*
 * Puts a button near the bottom of its container that reads the clipboard and hands the text to
 * `onPaste`. It doesn't judge the text; that is left to the receiver.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { readClipboard } from '@/platform/clipboard'
import { isIOS } from '@/platform/os'

type Props = { onPaste: (text: string) => void }

export function CameraFooter({ onPaste }: Props) {
  const { LL } = useI18nContext()
  const { bottom } = useSafeAreaInsets()
  const paste = async () => {
    const text = await readClipboard()
    // An empty clipboard ends here, so `onPaste` never gets an empty string.
    if (text) onPaste(text)
  }
  // On iOS the distance from the bottom is fixed. Elsewhere the safe area is added to 40, so an
  // inset of 24 gives 64.
  return (
    <BaseTouchable
      action={paste}
      testID="CameraFooter-paste"
      style={{ position: 'absolute', bottom: isIOS() ? 120 : bottom + 40, padding: 12 }}
    >
      <BaseText typographyFont="subTitle" color={COLORS.WHITE}>
        {LL.BTN_PASTE_FROM_CLIPBOARD()}
      </BaseText>
    </BaseTouchable>
  )
}
