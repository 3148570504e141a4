/*
 * Tests both PIN collectors against fake time, because completion, emptying and the turn to the
 * second entry all run on timers. Each test types digits, advances the clock and then looks at the
 * entry, the view or the reported outcomes. Advancing by 0 is a step of its own: it runs the timer
 * that reports a complete entry.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { ConfirmedPinCollector } from './ConfirmedPinCollector'
import { DigitCollector } from './DigitCollector'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

type Keys = Pick<DigitCollector, 'onDigitPress'>
/**
 * Types synchronously: no timer runs between two digits, however many there are.
 */
const type = (keys: Keys, digits: string) => {
  for (const digit of digits) keys.onDigitPress(digit)
}

describe('DigitCollector', () => {
  function open(resetPinOnFinishTimer?: number) {
    const collector = new DigitCollector({ digitNumber: 6, resetPinOnFinishTimer })
    const finished: string[] = []
    collector.onFinish = pin => finished.push(pin)
    return { collector, finished }
  }

  test('reports leading zeros, ignores a seventh digit and empties itself after the delay', () => {
    const { collector, finished } = open(300)
    // The trailing 7 arrives when six digits are already held and is dropped, so it neither
    // changes the entry nor reports it twice.
    type(collector, '0012347')
    expect(finished).toEqual([])
    vi.advanceTimersByTime(0)
    expect(finished).toEqual(['001234'])
    // The 300 ms start with the report, not with the sixth digit; at 299 the entry is still whole.
    vi.advanceTimersByTime(299)
    expect(collector.getPin()).toHaveLength(6)
    vi.advanceTimersByTime(1)
    expect(collector.getPin()).toEqual([])
  })

  // Deleting at 100 ms leaves five digits, and the 2 completes the entry again. The second report
  // also replaces the emptying timer of the first, which would otherwise cut the new entry short
  // at 300 ms.
  test('a corrected last digit within the delay completes a second entry', () => {
    const { collector, finished } = open(300)
    type(collector, '111111')
    vi.advanceTimersByTime(100)
    collector.onDigitDelete()
    type(collector, '2')
    vi.advanceTimersByTime(0)
    expect(finished).toEqual(['111111', '111112'])
  })

  test('keeps the digits without a delay, and reports nothing once closed', () => {
    const { collector, finished } = open()
    // Deleting from an empty entry does nothing.
    collector.onDigitDelete()
    type(collector, '123456')
    vi.advanceTimersByTime(10_000)
    expect(collector.getPin()).toHaveLength(6)
    collector.close()
    type(collector, '123456')
    // The second entry is complete, but its report still waits on the timer. Closing cancels that
    // timer, so only the first entry was ever reported.
    collector.close()
    vi.advanceTimersByTime(10_000)
    expect(finished).toEqual(['123456'])
    expect(collector.getPin()).toEqual([])
  })
})

describe('ConfirmedPinCollector', () => {
  function open() {
    const collector = new ConfirmedPinCollector(6)
    const outcomes: string[] = []
    collector.onFinish = pin => outcomes.push(pin)
    collector.onConfirmationError = () => outcomes.push('mismatch')
    return { collector, outcomes }
  }

  test('asks for the PIN again and reports it once both entries agree', () => {
    const { collector, outcomes } = open()
    // The 9 comes after the first entry is full and before the turn, so it is dropped and doesn't
    // become the first digit of the repetition.
    type(collector, '0123459')
    expect(collector.getView()).toEqual({ pin: [...'012345'], isPinRetype: true })
    // After the delay the display moves on to the empty second entry. `isPinRetype` stays true
    // until that entry gets its first digit.
    vi.advanceTimersByTime(300)
    expect(collector.getView()).toEqual({ pin: [], isPinRetype: true })
    type(collector, '012345')
    expect(collector.getView().isPinRetype).toBe(false)
    vi.advanceTimersByTime(0)
    expect(outcomes).toEqual(['012345'])
  })

  test('starts over after a mismatch, and no digit typed meanwhile gets lost', () => {
    const { collector, outcomes } = open()
    type(collector, '111111')
    vi.advanceTimersByTime(300)
    type(collector, '222222')
    vi.advanceTimersByTime(0)
    expect(outcomes).toEqual(['mismatch'])
    // The restart and the emptying of the second entry are both due 300 ms after the mismatch.
    // Once they have run, the next digits go into the first entry, and the new PIN needs its own
    // repetition.
    vi.advanceTimersByTime(300)
    expect(collector.getView()).toEqual({ pin: [], isPinRetype: false })
    type(collector, '333333')
    expect(collector.getView().pin).toEqual([...'333333'])
    vi.advanceTimersByTime(300)
    type(collector, '333333')
    vi.advanceTimersByTime(0)
    expect(outcomes).toEqual(['mismatch', '333333'])
  })

  // The deletion cancels the pending turn. Even 1000 ms later the 2 still lands in the first entry
  // and completes it as 111112.
  test('a digit deleted before the turn keeps the first entry open', () => {
    const { collector } = open()
    type(collector, '111111')
    vi.advanceTimersByTime(200)
    collector.onDigitDelete()
    vi.advanceTimersByTime(1000)
    type(collector, '2')
    expect(collector.getView().pin).toEqual([...'111112'])
  })
})
