/*
 * Draws a header row with a back arrow at its start and whatever the caller puts beside it. A
 * press hands the caller's options and the navigator's own way back to goBack, which decides
 * whether and how the screen is left. The remaining props style the outer view.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseView, type BaseViewProps } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { type GoBackOptions, goBack } from './goBack'
import { HeaderStyle } from './HeaderStyle'

export type BackButtonGenericHeaderProps = GoBackOptions &
  Omit<BaseViewProps, 'children'> & {
    iconTestID?: string
    hasBottomSpacer?: boolean
    iconColor?: string
    iconStyle?: StyleProp<ViewStyle>
    rightElement?: ReactNode
  }

export function BackButtonGenericHeader({
  iconTestID = 'BackButtonGenericHeader-BaseIcon-backButton',
  hasBottomSpacer = true,
  iconColor,
  iconStyle,
  beforeNavigating,
  action,
  onGoBack,
  preventGoBack,
  rightElement,
  ...rest
}: BackButtonGenericHeaderProps) {
  const { colors } = useTheme()
  const navigation = useNavigation()
  // With preventGoBack nothing runs, not even beforeNavigating. Otherwise that is awaited first,
  // then either action runs alone, or the screen is left and onGoBack follows. The catch is needed
  // because goBack is async: a failing beforeNavigating rejects its promise, which is logged here
  // while the screen stays.
  const onPress = () => {
    goBack({ beforeNavigating, action, onGoBack, preventGoBack }, navigation.goBack).catch(cause =>
      warn(ERROR_EVENTS.APP, 'The screen was not left', cause),
    )
  }
  return (
    <BaseView {...rest}>
      <BaseView w={100} style={HeaderStyle}>
        <BaseIcon
          name="icon-arrow-left"
          size={24}
          color={iconColor ?? colors.title}
          action={onPress}
          haptics="Light"
          style={iconStyle}
          testID={iconTestID}
        />
        {rightElement}
      </BaseView>
      {hasBottomSpacer ? <BaseSpacer height={24} /> : null}
    </BaseView>
  )
}
