import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'

type Props = { onClose: () => void }

export function CameraHeader({ onClose }: Props) {
  const { LL } = useI18nContext()
  return (
    <BaseView
      w={100}
      flexDirection="row"
      justifyContent="center"
      style={{ position: 'absolute', top: isIOS() ? 60 : 20 }}
    >
      <BaseIcon
        name="icon-x"
        color={COLORS.WHITE}
        action={onClose}
        haptics="Light"
        testID="CameraHeader-close"
        aria-label="Close"
        style={{ position: 'absolute', left: 24 }}
      />
      <BaseText typographyFont="subTitle" color={COLORS.WHITE} role="heading">
        {LL.TITLE_SCAN_QRCODE()}
      </BaseText>
    </BaseView>
  )
}
