/*
 * Shows slides in a paging carousel with optional dots under it. The carousel writes its position
 * to the shared value progress, which moves the dots and from which scrollTo works out how far to
 * go when a dot is pressed. Each slide is drawn by BaseCarouselItem, which handles its link and
 * close button. When the system asks for reduced motion, slides don't advance by themselves and
 * jumps to a dot aren't animated.
 */
import { type ReactNode, useRef } from 'react'
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native'
import { useReducedMotion, useSharedValue } from 'react-native-reanimated'
import Carousel, { type ICarouselInstance, Pagination } from 'react-native-reanimated-carousel'
import { useTheme } from '@/design/theme/useTheme'
import { BaseCarouselItem, type PressActivation } from './BaseCarouselItem'
import { BaseView } from './BaseView'

export type CarouselSlide = {
  testID?: string
  name?: string
  /**
   * Without it a press on the slide does nothing and isn't reported.
   */
  href?: string
  isExternalLink?: boolean
  content: ReactNode
  closable?: boolean
  onClose?: () => void
  closeButtonStyle?: StyleProp<ViewStyle>
}

export type BaseCarouselProps = {
  data: CarouselSlide[]
  w?: number
  h?: number
  /**
   * Takes effect only with more than one slide and without reduced motion.
   */
  autoPlay?: boolean
  /**
   * In milliseconds, so the default of 10_000 is ten seconds.
   */
  autoPlayInterval?: number
  loop?: boolean
  paginationAlignment?: ViewStyle['alignSelf']
  showPagination?: boolean
  testID?: string
  onSlidePress?: (name: string) => void
  onSlidePressActivation?: PressActivation
}

export function BaseCarousel({
  data,
  w,
  h = 108,
  autoPlay = true,
  autoPlayInterval = 10_000,
  loop = true,
  paginationAlignment = 'center',
  showPagination = true,
  testID,
  onSlidePress,
  onSlidePressActivation,
}: BaseCarouselProps) {
  const { colors } = useTheme()
  const { width } = useWindowDimensions()
  const isMotionReduced = useReducedMotion()
  const carousel = useRef<ICarouselInstance>(null)
  // A shared value, so that the dots follow a swipe without rendering this component again.
  const progress = useSharedValue(0)

  // The carousel is told how many slides to move, not where to end: from slide 1, dot 3 gives a
  // count of 2 and dot 0 a count of -1.
  const scrollTo = (index: number) => {
    carousel.current?.scrollTo({ count: index - progress.value, animated: !isMotionReduced })
  }

  return (
    <BaseView flex={1} gap={8} testID={testID}>
      <Carousel
        ref={carousel}
        data={data}
        width={w ?? width}
        height={h}
        autoPlay={autoPlay && !isMotionReduced && data.length > 1}
        autoPlayInterval={autoPlayInterval}
        loop={loop}
        pagingEnabled
        snapEnabled
        style={{ width }}
        containerStyle={styles.container}
        mode="parallax"
        modeConfig={{
          parallaxScrollingScale: 1,
          parallaxAdjacentItemScale: 0.8,
          parallaxScrollingOffset: width / 6.5,
        }}
        onProgressChange={progress}
        renderItem={({ item: { content, ...slide } }) => (
          <BaseCarouselItem {...slide} onPress={onSlidePress} onPressActivation={onSlidePressActivation}>
            {content}
          </BaseCarouselItem>
        )}
      />
      {showPagination ? (
        <Pagination.Basic
          progress={progress}
          data={data}
          size={8}
          carouselName={testID ?? 'carousel'}
          onPress={scrollTo}
          dotStyle={{ borderRadius: 50, backgroundColor: colors.defaultCarousel.dotBg }}
          activeDotStyle={{ borderRadius: 50, backgroundColor: colors.defaultCarousel.activeDotBg }}
          containerStyle={[styles.dots, { alignSelf: paginationAlignment }]}
        />
      ) : null}
    </BaseView>
  )
}

const styles = StyleSheet.create({
  container: { width: '100%' },
  dots: { gap: 6, paddingHorizontal: 16 },
})
