import type { FlashListRef } from '@shopify/flash-list'
import { useCallback, useRef } from 'react'
import { useReducedMotion } from 'react-native-reanimated'

/** As long as the way down takes. Until then a second tap isn't meant for what it led to. */
const WAY_DOWN = 700
/** Layouts are rounded. */
const SLACK = 2

type Options = {
  /** How many entries of the list are what gets signed. Others may follow in its footer. */
  count: number
  /** Points at the list's lower edge that lie under the buttons. */
  covered?: number
  /** What is shown: another one is read anew. */
  key?: string
}

/** Nobody signs what has not been on view to its end: until then the button leads there. */
export function useReadFirst<Row>({ count, covered = 0, key }: Options) {
  const list = useRef<FlashListRef<Row>>(null)
  const offset = useRef(0)
  const readKey = useRef<{ key?: string }>(undefined)
  const leadingUntil = useRef(0)
  const isMotionReduced = useReducedMotion()

  /** Nothing while the last entry has not been drawn. */
  const findEnd = useCallback((): number | undefined => {
    const { current } = list
    const last = current?.getLayout(count - 1)
    return current && last?.isHeightMeasured ? current.getFirstItemOffset() + last.y + last.height : undefined
  }, [count])

  const look = useCallback(() => {
    const end = findEnd()
    const height = list.current?.getWindowSize().height ?? 0
    if (end !== undefined && offset.current + height - covered >= end - SLACK) readKey.current = { key }
  }, [findEnd, covered, key])

  const onScroll = useCallback(
    (y: number) => {
      offset.current = y
      look()
    },
    [look],
  )

  const isLeading = useCallback(() => Date.now() < leadingUntil.current, [])

  /** To where `place` says, once the last entry is drawn: what is far away is only estimated. */
  const lead = async (place: (end: number, height: number) => number) => {
    const { current } = list
    if (!current) return
    leadingUntil.current = Date.now() + WAY_DOWN
    if (findEnd() === undefined) await current.scrollToIndex({ index: count - 1, animated: false })
    const end = findEnd()
    if (end === undefined) return
    leadingUntil.current = Date.now() + WAY_DOWN
    const target = Math.max(0, place(end, current.getWindowSize().height))
    current.scrollToOffset({ offset: target, animated: !isMotionReduced })
  }

  /** Runs `sign` if everything has been on view. */
  const confirm = (sign: () => void) => {
    if (isLeading()) return
    look()
    if (readKey.current && readKey.current.key === key) sign()
    else void lead((end, height) => end - height + covered)
  }
  /** To what follows the request: why it can't be signed, and what can be done about it. */
  const showRest = () => void lead(end => end)
  const showEnd = () => {
    leadingUntil.current = Date.now() + WAY_DOWN
    void list.current?.scrollToEnd({ animated: !isMotionReduced })
  }

  return { list, onScroll, isLeading, confirm, showRest, showEnd }
}
