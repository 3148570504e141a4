/*
 * Stacks rows so that they read as one card: only the group's outer corners are rounded, and a
 * thin line and a gap part the rows.
 */
import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'
import { BaseView, type BaseViewProps } from './BaseView'

type Props = { views: BaseViewProps[]; containerStyle?: StyleProp<ViewStyle> }

const RADIUS = 16

/**
 * memo compares by reference, so a changed row needs a new views array; one altered in place isn't
 * drawn again.
 */
export const BaseCardGroup = memo(function BaseCardGroup({ views, containerStyle }: Props) {
  const { colors } = useTheme()
  return (
    <BaseView style={containerStyle}>
      {views.map(({ style, ...row }, index) => {
        // Three rows get top and bottom radii of 16/0, 0/0 and 0/16; a single row is both first
        // and last and gets 16/16.
        const top = index === 0 ? RADIUS : 0
        const isLast = index === views.length - 1
        const bottom = isLast ? RADIUS : 0
        return (
          <BaseView
            key={index}
            w={100}
            flexDirection="row"
            p={12}
            style={[
              {
                marginBottom: isLast ? 0 : 2,
                borderBottomWidth: isLast ? 0 : 1,
                borderBottomColor: colors.background,
                borderTopLeftRadius: top,
                borderTopRightRadius: top,
                borderBottomLeftRadius: bottom,
                borderBottomRightRadius: bottom,
                backgroundColor: colors.card,
              },
              style,
            ]}
            {...row}
          />
        )
      })}
    </BaseView>
  )
})
