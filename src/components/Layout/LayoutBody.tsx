import { lazy, type ReactElement, type ReactNode, type Ref, Suspense, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent, RefreshControlProps, ScrollView } from 'react-native'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { BaseView } from '@/design/components/BaseView'
import { isIOS } from '@/platform/os'

export type LayoutBodyProps = {
  noMargin?: boolean
  _iosOnlyTabBarBottomMargin?: number
  scrollViewTestID?: string
  refreshControl?: ReactElement<RefreshControlProps>
  scrollViewRef?: Ref<ScrollView>
  /** Told which part of the body is on view, for a body that draws no more than that. */
  onScrollTo?: (top: number, height: number) => void
}

type Props = LayoutBodyProps & {
  androidOnlyTabBarBottomMargin: number
  /** The body ends at a footer, and shows there when it goes on. */
  hasFooter: boolean
  children: ReactNode
}

// The first screens of the application need none.
const BodyFade = lazy(async () => ({ default: (await import('./BodyFade')).BodyFade }))

/** Less than this is no content, only the padding under it. */
const LEAST_HIDDEN = 16

export function LayoutBody({
  noMargin = false,
  _iosOnlyTabBarBottomMargin = 0,
  androidOnlyTabBarBottomMargin,
  hasFooter,
  scrollViewTestID = 'Layout_ScrollView',
  refreshControl,
  scrollViewRef,
  onScrollTo,
  children,
}: Props) {
  const [viewHeight, setViewHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)
  const [offset, setOffset] = useState(0)
  const padding = noMargin ? 0 : 16
  const aboveTabBar = isIOS() ? _iosOnlyTabBarBottomMargin : androidOnlyTabBarBottomMargin
  const isCut = hasFooter && viewHeight > 0 && contentHeight - viewHeight - offset > LEAST_HIDDEN
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    setOffset(nativeEvent.contentOffset.y)
    onScrollTo?.(nativeEvent.contentOffset.y, viewHeight)
  }
  return (
    <BaseView flex={1}>
      <BaseScrollView
        ref={scrollViewRef}
        testID={scrollViewTestID}
        refreshControl={refreshControl}
        keyboardShouldPersistTaps="handled"
        // A list that can't scroll can't be pulled down either.
        scrollEnabled={contentHeight > viewHeight || refreshControl !== undefined}
        onLayout={({ nativeEvent }) => {
          setViewHeight(nativeEvent.layout.height)
          onScrollTo?.(offset, nativeEvent.layout.height)
        }}
        onScroll={hasFooter || onScrollTo ? follow : undefined}
        scrollEventThrottle={100}
        onContentSizeChange={(_width, height) => setContentHeight(height)}
        // Padding of the scroll view itself would take room from the view without counting as content.
        contentContainerStyle={{ padding, paddingBottom: padding + aboveTabBar }}
        style={{ backgroundColor: 'transparent' }}
      >
        {children}
      </BaseScrollView>
      {isCut ? (
        <Suspense>
          <BodyFade />
        </Suspense>
      ) : null}
    </BaseView>
  )
}
