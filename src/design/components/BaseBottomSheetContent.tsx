import { BottomSheetScrollView, BottomSheetView } from '@gorhom/bottom-sheet'
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { isAndroid } from '@/platform/os'
import { BaseSpacer } from './BaseSpacer'
import { BaseText } from './BaseText'
import { BaseView } from './BaseView'

/** On a phone without a bottom inset a footer would stand on the screen's edge. */
const LEAST_UNDER_FOOTER = 16

export type BaseBottomSheetContentProps = {
  bottomSafeArea: boolean
  bottomSafeAreaSize: number
  contentViewStyle?: StyleProp<ViewStyle>
  dynamicHeight: boolean
  footer?: ReactNode
  footerStyle?: StyleProp<ViewStyle>
  snapPoints?: string[]
  title?: string
  children?: ReactNode
}

export function BaseBottomSheetContent({
  bottomSafeArea,
  bottomSafeAreaSize,
  contentViewStyle,
  dynamicHeight,
  footer,
  footerStyle,
  snapPoints,
  title,
  children,
}: BaseBottomSheetContentProps) {
  const blankBelow = footer ? Math.max(bottomSafeAreaSize, LEAST_UNDER_FOOTER) : bottomSafeAreaSize
  const content = (
    <>
      <View style={contentViewStyle}>
        {title ? (
          <BaseText typographyFont="title" role="heading">
            {title}
          </BaseText>
        ) : null}
        {children}
        {dynamicHeight && isAndroid() ? <BaseSpacer height={16} /> : null}
      </View>
      {footer ? (
        <BaseView w={100} px={24} alignItems="center" justifyContent="center" style={footerStyle}>
          {footer}
        </BaseView>
      ) : null}
      {bottomSafeArea ? <BaseSpacer height={blankBelow} /> : null}
    </>
  )
  // The widget sizes a sheet by its own content view alone: a footer beside that view would be cut off.
  if (dynamicHeight) {
    return (
      // On a small phone, or with large letters, there is more than the highest sheet holds.
      <BottomSheetScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        {content}
      </BottomSheetScrollView>
    )
  }
  return snapPoints ? content : <BottomSheetView>{content}</BottomSheetView>
}
