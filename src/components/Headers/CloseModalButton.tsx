/*
 * Draws a chevron at the start of its parent that asks the caller to close something, with an
 * optional gap below.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { useTheme } from '@/design/theme/useTheme'

/**
 * The flag that onPress receives is false on each press, so a setter for a visible state can be
 * passed as it is.
 */
type Props = { iconTestID?: string; hasBottomSpacer?: boolean; onPress: (flag: boolean) => void }

export function CloseModalButton({
  iconTestID = 'CloseModalButton-BaseIcon-closeModal',
  hasBottomSpacer = true,
  onPress,
}: Props) {
  const { colors } = useTheme()
  return (
    <>
      <BaseIcon
        name="icon-chevron-left"
        size={36}
        color={colors.text}
        action={() => onPress(false)}
        px={16}
        style={{ alignSelf: 'flex-start' }}
        testID={iconTestID}
      />
      {hasBottomSpacer ? <BaseSpacer height={16} /> : null}
    </>
  )
}
