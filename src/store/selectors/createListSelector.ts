import { createSelectorCreator, weakMapMemoize } from '@reduxjs/toolkit'

const isSameList = (a: unknown, b: unknown): boolean =>
  Array.isArray(a) && Array.isArray(b) && a.length === b.length && a.every((item, i) => Object.is(item, b[i]))

/**
 * Like `createSelector`, but a list that comes out with the same items as the last one keeps its
 * identity: a change elsewhere in the slice doesn't draw its readers again.
 */
export const createListSelector = createSelectorCreator({
  memoize: weakMapMemoize,
  memoizeOptions: { resultEqualityCheck: isSameList },
})

/** One empty list for all readers of an absent one. */
export const NO_ITEMS = Object.freeze([]) as unknown as never[]
