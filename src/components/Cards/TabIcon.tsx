/*
 * Draws a tab's icon on a rounded background that is filled while the tab is focused, and adds a
 * small red dot when the settings tab has to point to a missing backup. As it is memoised, it is
 * drawn again only for changed props or a change in what useTheme gives.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { BaseView } from '@/design/components/BaseView'
import { Icon, type IconName } from '@/design/components/Icon'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'

type Props = {
  focused: boolean
  title: IconName
  /**
   * The dot needs both flags: isShowBackupModal has no effect on a tab that isn't the settings
   * one.
   */
  isSettings?: boolean
  /** A backup is missing. */
  isShowBackupModal?: boolean
}

export const TabIcon = memo(function TabIcon({
  focused,
  title,
  isSettings = false,
  isShowBackupModal = false,
}: Props) {
  const { colors, isDark } = useTheme()
  // Used only on the dark purple of a focused tab; an unfocused icon takes colors.text.
  const focusedColor = isDark ? COLORS.WHITE : colors.textReversed
  return (
    <BaseView
      borderRadius={8}
      px={20}
      py={10}
      alignItems="center"
      justifyContent="center"
      bg={focused ? COLORS.DARK_PURPLE : COLORS.TRANSPARENT}
    >
      <Icon name={title} size={20} color={focused ? focusedColor : colors.text} />
      {isSettings && isShowBackupModal ? (
        <View
          testID="TabIcon-backup-dot"
          style={{
            position: 'absolute',
            top: 8,
            right: 10,
            width: 5,
            height: 5,
            borderRadius: 4,
            backgroundColor: COLORS.RED_500,
          }}
        />
      ) : null}
    </BaseView>
  )
})
