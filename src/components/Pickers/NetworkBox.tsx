/*
 * Shows a network's name and node on a card, which hands the whole network back when pressed.
 * Whether it is selected is up to the caller: that comes in as a prop and shows in the border.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { Network } from '@/types'
import { StringUtils } from '@/utils/StringUtils'

type Props = {
  network: Network
  /**
   * Left out, the card is disabled but keeps its full opacity, so it can serve for display alone.
   */
  onPress?: (network: Network) => void
  rightIcon?: IconName
  isSelected?: boolean
  testID?: string
}

/** The card of a network: its name and the node in use. */
export function NetworkBox({
  network,
  onPress,
  rightIcon,
  isSelected = false,
  testID = 'NetworkBox',
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // Only the name is capitalised; the translated word that marks a default network is added behind
  // it, in brackets.
  const name = StringUtils.capitalize(network.name)
  // The border is equally wide in both states and merely takes the card's colour when unselected,
  // so nothing shifts as the selection moves.
  return (
    <BaseTouchableBox
      testID={testID}
      haptics="Light"
      action={onPress && (() => onPress(network))}
      disabled={!onPress}
      showOpacityWhenDisabled={false}
      aria-selected={isSelected}
      justifyContent="space-between"
      innerContainerStyle={{
        borderWidth: 1.5,
        borderRadius: 16,
        borderColor: isSelected ? colors.text : colors.card,
      }}
    >
      <BaseView flex={1} pr={8} gap={4}>
        <BaseText typographyFont="bodyBold">
          {network.defaultNet ? `${name} (${LL.COMMON_LBL_DEFAULT()})` : name}
        </BaseText>
        <BaseText typographyFont="captionRegular">{network.currentUrl}</BaseText>
      </BaseView>
      {rightIcon ? <BaseIcon name={rightIcon} size={16} color={colors.text} /> : null}
    </BaseTouchableBox>
  )
}
