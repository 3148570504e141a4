/*
 * Checks which mode is drawn for a stored choice and a device, and that light and dark match key
 * for key.
 */
import { expect, test } from 'vitest'
import { ThemeEnum } from '@/types'
import { ColorTheme } from './ColorTheme'
import { effectiveMode } from './effectiveMode'

test.each([
  [ThemeEnum.SYSTEM, 'dark', 'dark'],
  [ThemeEnum.SYSTEM, 'light', 'light'],
  [ThemeEnum.DARK, 'light', 'dark'],
  [ThemeEnum.LIGHT, 'dark', 'light'],
  [ThemeEnum.SYSTEM, undefined, 'light'],
  [undefined, 'dark', 'dark'],
])('stored %s on a device in %s draws %s', (stored, device, mode) => {
  expect(effectiveMode(stored, device)).toBe(mode)
})

test('both modes offer the same colours, and share their maps between records', () => {
  // Nested keys are joined by dots and arrays count by index, as in gradientBackground.0.
  const keys = (map: object): string[] =>
    Object.entries(map).flatMap(([key, value]) =>
      typeof value === 'object' ? keys(value).map(inner => `${key}.${inner}`) : [key],
    )
  const [light, dark] = [ColorTheme('light'), ColorTheme('dark')]
  expect(keys(light.colors)).toEqual(keys(dark.colors))
  // toBe asks for the very same object, so a copy made on each call would fail.
  expect(ColorTheme('dark').colors).toBe(dark.colors)
  expect(dark.shadows.card).toEqual({})
})
