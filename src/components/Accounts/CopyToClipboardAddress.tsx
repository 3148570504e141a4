/*
 * Shows a shortened address beside a copy icon, both in one touchable row. The two lengths shape
 * only the text on show: a press copies the address in full.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { AddressUtils } from '@/utils/AddressUtils'

/**
 * The lengths go to humanAddress as they come. When left out they arrive there as undefined, so
 * how much of the address shows is then decided there.
 */
type Props = { address: string; lenghtBefore?: number; lenghtAfter?: number }

export function CopyToClipboardAddress({ address, lenghtBefore, lenghtAfter }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const { onCopyToClipboard } = useCopyClipboard()
  return (
    <BaseTouchable
      testID="CopyToClipboardAddress"
      haptics="Light"
      hitSlop={13}
      action={() => onCopyToClipboard(address, LL.COMMON_LBL_ADDRESS())}
      style={{ flexDirection: 'row', alignItems: 'center' }}
    >
      <BaseText typographyFont="bodyMedium" fontWeight="600" color={colors.text} pr={4}>
        {AddressUtils.humanAddress(address, lenghtBefore, lenghtAfter)}
      </BaseText>
      <BaseIcon name="icon-copy" size={14} color={colors.text} />
    </BaseTouchable>
  )
}
