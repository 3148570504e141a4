import type { FlashListRef } from '@shopify/flash-list'
import { useCallback, useEffect, useRef } from 'react'
import { useReducedMotion } from 'react-native-reanimated'
import { heightOf, keepRead, placeAt, type Rows, readOn, START, stepOf } from './readMark'

/** As long as the way down takes. Until then a second tap isn't meant for what it led to. */
const WAY_DOWN = 700
/** A sheet that says nothing of its arrival has arrived by then. */
const WAY_IN = 3000
/** Without news for so long, the list has arrived. */
const STANDSTILL = 100

type Options<Row> = {
  /** What gets signed, as the list shows it. Other things may follow in its footer. */
  asked: readonly Row[]
  /** Points at the list's lower edge that lie under the buttons. */
  covered?: number
  /** What is shown: another one is read anew, in a new list. */
  key?: string
}

/**
 * Nobody signs what has not been on view from its start to its end: until then the button leads on, one view at a
 * time. Only the user's own finger goes faster.
 */
export function useReadFirst<Row>({ asked, covered = 0, key }: Options<Row>) {
  const list = useRef<FlashListRef<Row>>(null)
  const offset = useRef(0)
  const contentHeight = useRef(Number.POSITIVE_INFINITY)
  const lastTop = useRef(START)
  const lastWidth = useRef<number>(undefined)
  const turningUntil = useRef(0)
  const mark = useRef(START)
  const shown = useRef({ key, asked })
  const leadingUntil = useRef(0)
  const isMotionReduced = useReducedMotion()

  useEffect(() => {
    const before = shown.current
    shown.current = { key, asked }
    if (before.key !== key) {
      offset.current = 0
      lastTop.current = START
      mark.current = START
      // Its sheet is still on the way in: a tap then would lead on from what nobody has seen at rest.
      leadingUntil.current = Date.now() + WAY_IN
      return
    }
    const kept = keepRead(mark.current, before.asked, asked)
    if (kept === mark.current) return
    mark.current = kept
    // Who was about to press has not seen it yet.
    leadingUntil.current = Date.now() + WAY_DOWN
  }, [key, asked])

  const count = asked.length
  const measure = useCallback(() => {
    const { current } = list
    const start = current?.getFirstItemOffset() ?? 0
    const rows: Rows = {
      count,
      at: row => {
        const layout = row >= 0 && row < count ? current?.getLayout(row) : undefined
        return layout && { y: start + layout.y, height: layout.height, isDrawn: !!layout.isHeightMeasured }
      },
    }
    const { width = 0, height = 0 } = current?.getWindowSize() ?? {}
    return { rows, width, height, view: { top: offset.current, bottom: offset.current + height - covered } }
  }, [count, covered])

  const look = useCallback(() => {
    const measured = measure()
    const { rows, width, view } = measured
    const top = placeAt(rows, view.top)
    if (width !== (lastWidth.current ?? width)) turningUntil.current = Date.now() + WAY_DOWN
    lastWidth.current = width
    // When the window turns, other rows come to stand at the same offset: no finger has moved past those between.
    const isTurning = Date.now() < turningUntil.current
    mark.current = readOn(mark.current, rows, view, isTurning ? top : lastTop.current)
    lastTop.current = top
    return measured
  }, [measure])

  const onArrived = useCallback(() => {
    leadingUntil.current = 0
  }, [])
  const isLeading = useCallback(() => Date.now() < leadingUntil.current, [])

  const onScroll = useCallback(
    (y: number) => {
      offset.current = y
      look()
      if (isLeading()) leadingUntil.current = Math.max(leadingUntil.current, Date.now() + STANDSTILL)
    },
    [look, isLeading],
  )
  const onContentSizeChange = useCallback((_: number, height: number) => {
    contentHeight.current = height
  }, [])

  /** One view on, but not past `goal`, nor past what has not been on view. */
  const lead = (goalIn: (end: number, height: number) => number) => {
    if (isLeading()) return
    const { rows, height, view } = look()
    const last = rows.at(count - 1)
    const end = last?.isDrawn ? last.y + last.height : Number.POSITIVE_INFINITY
    const goal = goalIn(end, height)
    const unread = heightOf(rows, mark.current) ?? Number.POSITIVE_INFINITY
    // Nothing is skipped by leaving behind what is on view to its end.
    const step = end <= view.bottom ? Math.max(stepOf(rows, view), end - view.top) : stepOf(rows, view)
    const next = Math.min(goal, view.top + step, unread)
    leadingUntil.current = Date.now() + WAY_DOWN
    list.current?.scrollToOffset({ offset: Math.max(0, next), animated: !isMotionReduced })
  }

  /** Runs `sign` if everything has been on view. */
  const confirm = (sign: () => void) => {
    if (isLeading()) return
    look()
    if (mark.current.row >= count) sign()
    else lead((end, height) => end - height + covered)
  }
  /** To what follows the request: why it can't be signed, and what can be done about it. */
  const showRest = () => lead(end => end)
  const showEnd = () => lead((_, height) => contentHeight.current - height)

  return { list, onArrived, onScroll, onContentSizeChange, isLeading, confirm, showRest, showEnd }
}
