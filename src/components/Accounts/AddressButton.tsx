/*
 * Shows a shortened address as a small rounded button. A press copies the address in full, not the
 * text on show, and passes along the translated word for what was copied.
 */
import { memo } from 'react'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { AddressUtils } from '@/utils/AddressUtils'

type Props = { address: string }

export const AddressButton = memo(function AddressButton({ address }: Props) {
  const { colors, isDark } = useTheme()
  const { LL } = useI18nContext()
  const { onCopyToClipboard } = useCopyClipboard()
  // Shared by the title and the icon, so that the two match in both themes.
  const color = isDark ? colors.text : colors.primary
  return (
    <BaseButton
      testID="AddressButton"
      size="sm"
      radius={1000}
      typographyFont="smallCaptionMedium"
      bgColor={colors.primaryReversed}
      textColor={color}
      title={AddressUtils.humanAddress(address)}
      action={() => onCopyToClipboard(address, LL.COMMON_LBL_ADDRESS())}
      rightIcon={<BaseIcon name="icon-copy" size={12} color={color} style={{ marginLeft: 8 }} />}
    />
  )
})
