import { type BottomSheetModal, useBottomSheetModalInternal } from '@gorhom/bottom-sheet'
import { usePortal } from '@gorhom/portal'
import {
  type Ref,
  useCallback,
  useEffect,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { setSheetLeaving } from '@/design/components/openSheets'
import { useLatest } from './useLatest'

type Opening<Data> = { name: string; data?: Data }

/** What the sheet does now. One that is coming can't be seen yet. */
type Phase = 'closed' | 'coming' | 'open' | 'leaving'

/** A closing that a change of size or of the keyboard has cut short never reports its end. */
const LONGEST_LEAVING_MS = 1000

/**
 * Gives the widget its orders. By itself it loses those that come at a bad time: told to close while it is closed
 * it never draws again, told so before it was measured it rises and stays. So it is there only while it is open,
 * each time anew, and one that nobody has seen yet is simply taken away.
 */
export function useSheetWidget<Data>(ref: Ref<BottomSheetModal> | undefined, onDismiss?: () => void) {
  const id = useId()
  const count = useRef(0)
  const widget = useRef<BottomSheetModal<Data>>(null)
  const [opening, setOpening] = useState<Opening<Data>>()
  const current = useRef<Opening<Data>>(undefined)
  const phase = useRef<Phase>('closed')
  const next = useRef<{ data?: Data }>(undefined)
  const latestOnDismiss = useLatest(onDismiss)
  const { hostName } = useBottomSheetModalInternal()
  const { removePortal } = usePortal(hostName)

  const show = useCallback((name: string, data?: Data) => {
    current.current = { name, data }
    setOpening(current.current)
  }, [])

  const present = useCallback(
    (data?: Data) => {
      if (phase.current === 'leaving') {
        next.current = { data }
      } else if (phase.current === 'closed') {
        phase.current = 'coming'
        count.current += 1
        show(`${id}${count.current}`, data)
      } else if (current.current && current.current.data !== data) {
        show(current.current.name, data)
      }
    },
    [id, show],
  )

  const finish = useCallback(
    (name: string) => {
      if (current.current?.name !== name) return
      const following = next.current
      next.current = undefined
      current.current = undefined
      phase.current = 'closed'
      removePortal(name)
      setOpening(undefined)
      latestOnDismiss.current?.()
      if (following) present(following.data)
    },
    [removePortal, latestOnDismiss, present],
  )

  const leave = useCallback(
    (name: string) => {
      if (phase.current === 'leaving') return
      phase.current = 'leaving'
      setSheetLeaving(name)
      setTimeout(() => finish(name), LONGEST_LEAVING_MS)
    },
    [finish],
  )

  const dismiss = useCallback<BottomSheetModal['dismiss']>(
    animation => {
      next.current = undefined
      const name = current.current?.name
      if (!name || phase.current === 'leaving') return
      if (phase.current === 'coming') return finish(name)
      leave(name)
      widget.current?.dismiss(animation)
    },
    [finish, leave],
  )

  useLayoutEffect(() => {
    if (opening) widget.current?.present(opening.data)
  }, [opening])

  // With its owner gone an open sheet still sinks by itself; one that is coming would stay.
  const name = opening?.name
  useEffect(() => {
    if (!name) return
    return () => {
      if (phase.current === 'coming') finish(name)
      else if (current.current?.name === name) leave(name)
    }
  }, [name, finish, leave])

  useImperativeHandle(
    ref,
    () => ({
      present: data => present(data as Data | undefined),
      dismiss,
      close: animation => widget.current?.close(animation),
      forceClose: animation => widget.current?.forceClose(animation),
      expand: animation => widget.current?.expand(animation),
      collapse: animation => widget.current?.collapse(animation),
      snapToIndex: (index, animation) => widget.current?.snapToIndex(index, animation),
      snapToPosition: (position, animation) => widget.current?.snapToPosition(position, animation),
    }),
    [present, dismiss],
  )

  return {
    name,
    widget,
    onDismiss: () => name && finish(name),
    onAnimate(to: number) {
      if (!name) return
      if (to < 0) leave(name)
      else if (phase.current === 'coming') phase.current = 'open'
    },
    onChange(index: number) {
      // Where the phone's owner wants less motion it stands there at once, and no rising is told.
      if (index >= 0 && phase.current === 'coming') phase.current = 'open'
      // It had only just begun to rise, and took the order for done.
      if (index >= 0 && phase.current === 'leaving') widget.current?.dismiss()
    },
  }
}
