/*
 * Lays out a notice in a bottom sheet: icon, title and description centred, then up to two
 * buttons. The caller passes the buttons ready-made with their own actions, so nothing here closes
 * the sheet after a press. Whether the sheet can be dragged shut also decides the spacing at its
 * top.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { ReactElement, ReactNode, Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'

export type DefaultBottomSheetProps = {
  /** The name of an icon, or a picture. */
  icon: IconName | ReactElement
  /**
   * Applies to a named icon only; a picture passed as an element keeps its own size.
   */
  iconSize?: number
  title: string
  description: string
  /**
   * The 12-point gap between the buttons appears only when both are given, so either one can stand
   * alone.
   */
  mainButton?: ReactNode
  /** Below the main button. */
  secondaryButton?: ReactNode
  /**
   * When true, the content has no top padding and a 16-point spacer sits above the icon; when
   * false, the spacer goes and the padding is 24.
   */
  enablePanDownToClose?: boolean
  /**
   * Set on the view inside the sheet, not on the sheet itself.
   */
  testId?: string
  onDismiss?: () => void
  ref?: Ref<BottomSheetModal>
}

/** Tells one thing and asks for one decision. */
export function DefaultBottomSheet({
  icon,
  iconSize = 66,
  title,
  description,
  mainButton,
  secondaryButton,
  enablePanDownToClose = true,
  testId,
  onDismiss,
  ref,
}: DefaultBottomSheetProps) {
  const { colors, isDark } = useTheme()
  // Shared by the sheet's background and its content, so that colour and rounded corners match
  // where one lies over the other.
  const surface = {
    backgroundColor: isDark ? COLORS.PURPLE : COLORS.LIGHT_GRAY,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  }
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight
      noMargins
      blurBackdrop
      enablePanDownToClose={enablePanDownToClose}
      onDismiss={onDismiss}
      backgroundStyle={surface}
      // Without a handle above it the icon would touch the sheet's edge.
      contentStyle={{ ...surface, paddingHorizontal: 24, paddingTop: enablePanDownToClose ? 0 : 24 }}
    >
      <BaseView testID={testId}>
        {enablePanDownToClose ? <BaseSpacer height={16} /> : null}
        <BaseView alignItems="center">
          {typeof icon === 'string' ? <BaseIcon name={icon} size={iconSize} color={colors.text} /> : icon}
          <BaseSpacer height={24} />
          <BaseText typographyFont="subSubTitleSemiBold" align="center" role="heading">
            {title}
          </BaseText>
          <BaseSpacer height={12} />
          <BaseText typographyFont="body" lineHeight={20} align="center">
            {description}
          </BaseText>
        </BaseView>
        <BaseSpacer height={24} />
        {mainButton}
        {mainButton && secondaryButton ? <BaseSpacer height={12} /> : null}
        {secondaryButton}
        <BaseSpacer height={16} />
      </BaseView>
      <BaseSpacer height={32} />
    </BaseBottomSheet>
  )
}
