/*
 * Remembers visited pages, one entry per exact `href`, and forgets them by site. Recording
 * compares whole hrefs, while deletion compares the origins that `originOf` gets from them.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { VisitedUrl } from '@/types'
import { originOf } from './origin'

export interface BrowserState {
  /** The most recent visit last. */
  visitedUrls: VisitedUrl[]
}

const initialBrowserState: BrowserState = { visitedUrls: [] }

export const BrowserSlice = createSlice({
  name: 'browser',
  initialState: initialBrowserState,
  reducers: {
    setVisitedUrl: (state, { payload }: PayloadAction<VisitedUrl>) => {
      // A repeated visit drops the older entry first, so visits to 1, 2, 1 end as 2, 1.
      state.visitedUrls = [...state.visitedUrls.filter(({ href }) => href !== payload.href), payload]
    },
    /** Forgets the whole site, and entries that are no URL at all. */
    deleteVisitedUrl: (state, { payload }: PayloadAction<string>) => {
      const removed = originOf(payload)
      if (removed === undefined) return
      const kept = state.visitedUrls.filter(({ href }) => {
        const origin = originOf(href)
        return origin !== undefined && origin !== removed
      })
      // `filter` makes a new array even if nothing went, and assigning that would count as a
      // change.
      if (kept.length < state.visitedUrls.length) state.visitedUrls = kept
    },
    resetBrowserState: () => initialBrowserState,
  },
})

export const { setVisitedUrl, deleteVisitedUrl, resetBrowserState } = BrowserSlice.actions
