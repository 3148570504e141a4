/*
 * Checks that a second start replaces the first and that a second stop changes nothing.
 */
import { expect, test } from 'vitest'
import { holdOne } from './holdOne'

test('a sheet that reports its opening twice leaves no listener behind when it closes', () => {
  const listeners = new Set<object>()
  const held = holdOne(() => {
    // A new object each time, so a listener left behind would make the set's size 2.
    const listener = {}
    listeners.add(listener)
    return () => listeners.delete(listener)
  })
  held.start()
  held.start()
  expect(listeners.size).toBe(1)
  held.stop()
  held.stop()
  expect(listeners.size).toBe(0)
})
