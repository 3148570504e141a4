/*
 * Lays the scanner's title and a close icon over the top of its container; pressing the icon calls
 * `onClose`.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'

type Props = { onClose: () => void }

export function CameraHeader({ onClose }: Props) {
  const { LL } = useI18nContext()
  const { top } = useSafeAreaInsets()
  // The icon is positioned absolutely and takes no space in the row, which leaves the title
  // centred. iOS gets a fixed 60 from the top, other platforms their inset plus 20, so 24 gives
  // 44. The white comes from the palette and not from the theme, so it stays the same over the
  // camera picture.
  return (
    <BaseView
      w={100}
      flexDirection="row"
      justifyContent="center"
      style={{ position: 'absolute', top: isIOS() ? 60 : top + 20 }}
    >
      <BaseIcon
        name="icon-x"
        color={COLORS.WHITE}
        action={onClose}
        haptics="Light"
        testID="CameraHeader-close"
        aria-label={LL.BTN_DISMISS()}
        style={{ position: 'absolute', left: 24 }}
      />
      <BaseText typographyFont="subTitle" color={COLORS.WHITE} role="heading">
        {LL.TITLE_SCAN_QRCODE()}
      </BaseText>
    </BaseView>
  )
}
