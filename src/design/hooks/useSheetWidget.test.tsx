/*
 * Drives `useSheetWidget` without a real sheet: both sheet libraries are mocked, the timers are
 * fake, and a component that draws nothing reports what the hook returns. Orders go in through the
 * ref, as from an owner, while the tests play the widget's part by calling `onAnimate`. The name,
 * `removePortal` and `onDismiss` tell whether a sheet is there.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { act, createRef, type Ref } from 'react'
import { create } from 'react-test-renderer'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useSheetWidget } from './useSheetWidget'

/**
 * Vitest moves `vi.mock` above the imports, so a spy that its factories use has to be hoisted too.
 */
const removePortal = vi.hoisted(() => vi.fn())
vi.mock('@gorhom/bottom-sheet', () => ({ useBottomSheetModalInternal: () => ({ hostName: 'host' }) }))
vi.mock('@gorhom/portal', () => ({ usePortal: () => ({ removePortal }) }))

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  vi.useFakeTimers()
  removePortal.mockClear()
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

type Widget = ReturnType<typeof useSheetWidget>
type Props = { sheet: Ref<BottomSheetModal>; onDismiss: () => void; report: (widget: Widget) => void }

function Owner({ sheet, onDismiss, report }: Props) {
  report(useSheetWidget(sheet, onDismiss))
  return null
}

function mount() {
  const ref = createRef<BottomSheetModal>()
  const onDismiss = vi.fn()
  let widget!: Widget
  const report = (latest: Widget) => {
    widget = latest
  }
  // The asynchronous `act` lets state and effects settle, so the next order meets the hook as
  // redrawn.
  const order = (run: () => void) => act(async () => run())
  const tree = { unmount: () => {} }
  act(() => {
    tree.unmount = create(<Owner sheet={ref} onDismiss={onDismiss} report={report} />).unmount
  })
  return {
    ref,
    onDismiss,
    present: () => order(() => ref.current?.present()),
    dismiss: () => order(() => ref.current?.dismiss()),
    // An index of 0 or more turns a coming sheet into an open one. Without this step `dismiss`
    // takes it away at once instead of waiting for it to sink.
    rise: () => order(() => widget.onAnimate(0)),
    // As long as the hook's own limit for a closing; if that grows, this has to grow with it.
    wait: () => order(() => vi.advanceTimersByTime(1000)),
    leave: () => order(() => tree.unmount()),
    name: () => widget.name,
  }
}

it('opens after it was told to close while it was closed, and again each time', async () => {
  const sheet = mount()
  // Some owners close their sheet once more when it tells that it has closed.
  sheet.onDismiss.mockImplementation(() => sheet.ref.current?.dismiss())
  // Nothing has a name yet, so the order ends early and must not block the openings that follow.
  await sheet.dismiss()
  expect(sheet.onDismiss).not.toHaveBeenCalled()
  const names = new Set()
  // Each opening counts up and so gets a fresh name. The extra `dismiss` from the mock finds no
  // sheet any more, which keeps the calls at three.
  for (const _ of [1, 2, 3]) {
    await sheet.present()
    names.add(sheet.name())
    await sheet.dismiss()
    expect(sheet.name()).toBeUndefined()
  }
  expect(names.size).toBe(3)
  expect(sheet.onDismiss).toHaveBeenCalledTimes(3)
})

it('is taken away when it is told to close, or its owner goes, before it has risen', async () => {
  // Both ways meet a sheet that is still coming: 'dismiss' finishes it directly, 'leave' through
  // the cleanup of the effect.
  for (const close of ['dismiss', 'leave'] as const) {
    const sheet = mount()
    await sheet.present()
    const name = sheet.name()
    await sheet[close]()
    expect(removePortal).toHaveBeenLastCalledWith(name)
    expect(sheet.onDismiss).toHaveBeenCalledOnce()
  }
})

it('goes although the end of its closing is never told, and then follows the order to open again', async () => {
  const sheet = mount()
  await sheet.present()
  await sheet.rise()
  const first = sheet.name()
  await sheet.dismiss()
  // Comes while the sheet is leaving, so it is only remembered, and the name stays the first one
  // until the timer has run out.
  await sheet.present()
  expect(sheet.name()).toBe(first)
  await sheet.wait()
  expect(removePortal).toHaveBeenCalledWith(first)
  expect(sheet.onDismiss).toHaveBeenCalledOnce()
  expect(sheet.name()).not.toBe(first)
  expect(sheet.name()).toBeDefined()
})
