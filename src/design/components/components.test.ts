/*
 * Checks the pure helpers behind the design components: sheet heights, button colours, the search
 * for the tab navigator, touch margins and safe-area padding. Nothing is rendered; the tests pass
 * plain objects for what a device or a navigator would supply, and compare the results with
 * numbers worked out by hand.
 */
import { describe, expect, test } from 'vitest'
import { colors } from '@/design/theme/colors'
import { buttonColors } from './buttonStyle'
import { getTabbar, type NavigationHandle } from './getTabbar'
import { touchMargin } from './press'
import { safeAreaPadding } from './safeAreaPadding'
import { effectiveSnapPoints, validateStringPercentages } from './snapPoints'

describe('heights of sheets', () => {
  // The empty list needs its own case, because `every` is true for a list without entries. One bad
  // entry is enough to fail a list, as '120%' does beside a valid '40%'.
  test.each([
    [['0%', '33.5%', '100%'], true],
    [[], false],
    [['50'], false],
    [['%'], false],
    [['ab%'], false],
    [['40%', '120%'], false],
    [['-5%'], false],
  ])('%j is a list of percentages: %s', (list, valid) => {
    expect(validateStringPercentages(list)).toBe(valid)
  })

  // On a small screen a first height under 60 is swapped for the fixed 55%, so even 58% becomes
  // 55%, while exactly 60% stays. '120%' never gets that far: it fails validation, and the
  // fallback of 60% is returned.
  test.each([
    { snapPoints: ['40%'], isSmallScreen: false, expected: ['40%'] },
    { snapPoints: ['40%'], isSmallScreen: true, expected: ['55%'] },
    { snapPoints: ['40%'], isSmallScreen: true, ignoreMinimumSnapPoint: true, expected: ['40%'] },
    { snapPoints: ['58%'], isSmallScreen: true, expected: ['55%'] },
    { snapPoints: ['60%'], isSmallScreen: true, expected: ['60%'] },
    { snapPoints: ['50%', '90%'], isSmallScreen: true, expected: ['55%', '90%'] },
    { snapPoints: ['120%'], isSmallScreen: true, expected: ['60%'] },
    { snapPoints: undefined, isSmallScreen: false, expected: ['60%'] },
  ])('%j', ({ expected, ...options }) => {
    expect(effectiveSnapPoints(options)).toEqual(expected)
  })
})

test('a disabled button keeps its label colour, and its fill where only the text is disabled', () => {
  // `as const` keeps `variant` as the literal 'solid'; widened to a string, it would not fit
  // `ButtonVariant`.
  const look = { variant: 'solid', disabled: true, isDisabledTextOnly: false } as const
  const { light } = colors
  expect(buttonColors(look, light)).toMatchObject({
    background: light.disabledButton,
    label: light.background,
  })
  expect(buttonColors({ ...look, isDisabledTextOnly: true }, light).background).toBe(light.button)
  expect(buttonColors({ ...look, variant: 'outline', disabled: false, bgColor: 'red' }, light)).toEqual({
    background: light.transparent,
    border: 'red',
    label: 'red',
  })
})

test('the tab navigator is found above the own navigator only', () => {
  // `getState` gives the type of the handle's own navigator, and `getParent` leads to the one
  // around it.
  const handle = (type: string, parent?: NavigationHandle): NavigationHandle => ({
    getParent: () => parent,
    getState: () => ({ type }),
  })
  // From the inside out the chain is stack, stack, tab, stack. The walk from the innermost passes
  // one stack and stops at `tabs`. Started at `tabs` itself, it sees only the outer stack and ends
  // in null.
  const tabs = handle('tab', handle('stack'))
  expect(getTabbar(handle('stack', handle('stack', tabs)))).toBe(tabs)
  expect(getTabbar(tabs)).toBeNull()
})

test('touch margins help small controls and stay off those beside them', () => {
  // A control of 24 lacks 20 to reach 44, which makes 10 on each side, but sideways the margin is
  // held at 8. At 34 by 64 the height lacks 10, hence 5 above and below, and the width is ample,
  // which gives 0 and not a negative margin.
  expect(touchMargin(24)).toEqual({ top: 10, bottom: 10, left: 8, right: 8 })
  expect(touchMargin(34, 64)).toEqual({ top: 5, bottom: 5, left: 0, right: 0 })
})

test('content stays clear of the bars that Android draws over it', () => {
  // On Android the top is 30 + 12 = 42, and the bottom is 0 within a tab but the inset of 24
  // outside one. On iOS there is no top padding at all, and the bottom equals the tab bar's height
  // of 80.
  const insets = { top: 30, bottom: 24, left: 0, right: 0 }
  const android = { isAndroid: true, isInTab: true, tabBarHeight: 80 }
  expect(safeAreaPadding(insets, android)).toEqual({ paddingTop: 42, paddingBottom: 0 })
  expect(safeAreaPadding(insets, { ...android, isInTab: false }).paddingBottom).toBe(24)
  expect(safeAreaPadding(insets, { ...android, isAndroid: false })).toEqual({ paddingBottom: 80 })
})
