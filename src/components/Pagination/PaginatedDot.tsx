import { useEffect, useRef } from 'react'
import { ScrollView, View } from 'react-native'
import { Dot, EmptyDot } from './Dot'
import { clampPage, FEWEST_TO_SCROLL, stripOffset } from './dotStyle'

/** The window is narrower than so many dots on either side: of a thousand only these are drawn. */
const NEAR = 10
/** Of a far dot with its margins. */
const SMALLEST_WIDTH = 9

type Props = {
  pageIdx: number
  maxPage: number
  activeDotColor: string
  inactiveDotColor?: string
  /** Values below 1 count as 1. */
  sizeRatio?: number
}

/** The page dots under a carousel; many pages scroll through a window of fixed width. */
export function PaginatedDot({ pageIdx, maxPage, activeDotColor, inactiveDotColor, sizeRatio = 1 }: Props) {
  const ratio = Math.max(1, sizeRatio || 1)
  const strip = useRef<ScrollView>(null)
  const page = clampPage(pageIdx, maxPage)
  const offset = stripOffset(page, ratio)
  useEffect(() => {
    strip.current?.scrollTo({ x: offset, animated: true })
  }, [offset])

  const first = Math.max(0, page - NEAR)
  const end = Math.min(maxPage, page + NEAR + 1)
  const dots = Array.from({ length: end - first }, (_, position) => {
    const idx = first + position
    return (
      <Dot key={idx} idx={idx} pageIdx={page} {...{ maxPage, activeDotColor, inactiveDotColor, ratio }} />
    )
  })
  return (
    <View
      aria-hidden
      onLayout={() => strip.current?.scrollTo({ x: offset, animated: false })}
      style={{ flexDirection: 'row', alignItems: 'center', maxHeight: 15 * ratio, maxWidth: 95 * ratio }}
    >
      {maxPage < FEWEST_TO_SCROLL ? (
        dots
      ) : (
        <ScrollView
          ref={strip}
          horizontal
          scrollEnabled={false}
          bounces={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={{ alignItems: 'center' }}
        >
          <EmptyDot ratio={ratio} />
          <EmptyDot ratio={ratio} />
          <View style={{ width: first * SMALLEST_WIDTH * ratio }} />
          {dots}
          <View style={{ width: (maxPage - end) * SMALLEST_WIDTH * ratio }} />
          <EmptyDot ratio={ratio} />
          <EmptyDot ratio={ratio} />
        </ScrollView>
      )}
    </View>
  )
}
