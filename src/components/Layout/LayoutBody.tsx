import { type ReactElement, type ReactNode, type Ref, useState } from 'react'
import type { RefreshControlProps, ScrollView } from 'react-native'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { isIOS } from '@/platform/os'

export type LayoutBodyProps = {
  noMargin?: boolean
  _iosOnlyTabBarBottomMargin?: number
  scrollViewTestID?: string
  refreshControl?: ReactElement<RefreshControlProps>
  scrollViewRef?: Ref<ScrollView>
}

type Props = LayoutBodyProps & { androidOnlyTabBarBottomMargin: number; children: ReactNode }

export function LayoutBody({
  noMargin = false,
  _iosOnlyTabBarBottomMargin = 0,
  androidOnlyTabBarBottomMargin,
  scrollViewTestID = 'Layout_ScrollView',
  refreshControl,
  scrollViewRef,
  children,
}: Props) {
  const [viewHeight, setViewHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)
  const padding = noMargin ? 0 : 16
  const aboveTabBar = isIOS() ? _iosOnlyTabBarBottomMargin : androidOnlyTabBarBottomMargin
  return (
    <BaseScrollView
      ref={scrollViewRef}
      testID={scrollViewTestID}
      refreshControl={refreshControl}
      keyboardShouldPersistTaps="handled"
      // A list that can't scroll can't be pulled down either.
      scrollEnabled={contentHeight > viewHeight || refreshControl !== undefined}
      onLayout={({ nativeEvent }) => setViewHeight(nativeEvent.layout.height)}
      onContentSizeChange={(_width, height) => setContentHeight(height)}
      // Padding of the scroll view itself would take room from the view without counting as content.
      contentContainerStyle={{ padding, paddingBottom: padding + aboveTabBar }}
      style={{ backgroundColor: 'transparent' }}
    >
      {children}
    </BaseScrollView>
  )
}
