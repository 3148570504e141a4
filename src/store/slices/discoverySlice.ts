/*
 * Holds the state of the dApp browser: bookmarks, featured dApps, connected apps, tabs and banner
 * counters. `isCustom` decides whether a bookmark belongs to `custom` or `favorites`. Bookmarks
 * are removed and counted by site, through `hasSameOrigin`, whereas connected apps go by exact
 * `href`. Tabs go by id, and opening or closing one also sets `currentTabId`.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { BrowserTab, ConnectedDiscoveryApp, DiscoveryDApp } from '@/types'
import { hasSameOrigin } from './origin'

export interface DiscoveryState {
  featured: DiscoveryDApp[]
  favorites: DiscoveryDApp[]
  custom: DiscoveryDApp[]
  hasOpenedDiscovery: boolean
  connectedApps: ConnectedDiscoveryApp[]
  tabsManager: {
    currentTabId: string | null
    tabs: BrowserTab[]
  }
  bannerInteractions: Record<string, { amountOfInteractions: number }>
}

/**
 * Enough to find a bookmark: `isCustom` picks the list and `href` the site.
 */
type Bookmark = Pick<DiscoveryDApp, 'href' | 'isCustom'>

export const initialDiscoverState: DiscoveryState = {
  featured: [],
  favorites: [],
  custom: [],
  hasOpenedDiscovery: false,
  connectedApps: [],
  tabsManager: { currentTabId: null, tabs: [] },
  bannerInteractions: {},
}

function countNavigation(dapps: DiscoveryDApp[], href: string): void {
  // Counts for the first match alone. A missing counter is read as 0, so the first navigation
  // gives 1.
  const dapp = dapps.find(hasSameOrigin(href))
  if (dapp) dapp.amountOfNavigations = (dapp.amountOfNavigations ?? 0) + 1
}

export const DiscoverySlice = createSlice({
  name: 'discovery',
  initialState: initialDiscoverState,
  reducers: {
    addBookmark: (state, { payload }: PayloadAction<DiscoveryDApp>) => {
      const list = payload.isCustom ? state.custom : state.favorites
      // A second bookmark of the same site is appended too; `removeBookmark` later drops both at
      // once.
      list.push(payload)
    },
    removeBookmark: (state, { payload }: PayloadAction<Bookmark>) => {
      const list = payload.isCustom ? 'custom' : 'favorites'
      const isRemoved = hasSameOrigin(payload.href)
      // Without the `some` check, `filter` would put a new array in the state even if nothing
      // matched.
      if (state[list].some(isRemoved)) state[list] = state[list].filter(dapp => !isRemoved(dapp))
    },
    reorderBookmarks: (state, { payload }: PayloadAction<DiscoveryDApp[]>) => {
      // Both lists are replaced, each in the payload's order, so a bookmark missing from the
      // payload is gone.
      state.favorites = payload.filter(({ isCustom }) => !isCustom)
      state.custom = payload.filter(({ isCustom }) => isCustom)
    },
    setFeaturedDApps: (state, { payload }: PayloadAction<DiscoveryDApp[]>) => {
      state.featured = payload
    },
    addNavigationToDApp: (state, { payload }: PayloadAction<Bookmark>) => {
      if (payload.isCustom) {
        countNavigation(state.custom, payload.href)
      } else {
        countNavigation(state.favorites, payload.href)
        // A site can be a favorite and featured at once, and each list has its own counter.
        countNavigation(state.featured, payload.href)
      }
    },
    addConnectedDiscoveryApp: (state, { payload }: PayloadAction<ConnectedDiscoveryApp>) => {
      // Stored states of earlier versions lack the list.
      state.connectedApps ??= []
      if (!state.connectedApps.some(app => app.href === payload.href)) state.connectedApps.push(payload)
    },
    removeConnectedDiscoveryApp: (state, { payload }: PayloadAction<{ href: string }>) => {
      // `?.` also ends this for stored states that lack the list.
      if (!state.connectedApps?.some(app => app.href === payload.href)) return
      state.connectedApps = state.connectedApps.filter(app => app.href !== payload.href)
    },
    setDiscoverySectionOpened: state => {
      state.hasOpenedDiscovery = true
    },
    openTab: ({ tabsManager }, { payload }: PayloadAction<BrowserTab>) => {
      tabsManager.tabs.push(payload)
      tabsManager.currentTabId = payload.id
    },
    updateTab: (
      { tabsManager },
      { payload }: PayloadAction<Pick<BrowserTab, 'id'> & Partial<BrowserTab>>,
    ) => {
      const tab = tabsManager.tabs.find(({ id }) => id === payload.id)
      if (!tab) return
      // Empty values are skipped, so an update can't blank a field: `title: undefined` keeps the
      // old title.
      if (payload.href) tab.href = payload.href
      if (payload.title) tab.title = payload.title
      if (payload.preview) tab.preview = payload.preview
    },
    setCurrentTab: ({ tabsManager }, { payload }: PayloadAction<string>) => {
      // The list isn't consulted, so the caller must pass the id of an open tab.
      tabsManager.currentTabId = payload
    },
    closeTab: ({ tabsManager }, { payload }: PayloadAction<string>) => {
      const index = tabsManager.tabs.findIndex(({ id }) => id === payload)
      if (index >= 0) tabsManager.tabs.splice(index, 1)
      // The last remaining tab becomes current, whichever was shown before: with 1, 2, 3 open and
      // 2 current, closing 1 shows 3. With none left it is null.
      tabsManager.currentTabId = tabsManager.tabs.at(-1)?.id ?? null
    },
    closeAllTabs: state => {
      // The initial object can be reused, because Immer changes copies and not the object itself.
      state.tabsManager = initialDiscoverState.tabsManager
    },
    incrementBannerInteractions: ({ bannerInteractions }, { payload }: PayloadAction<string>) => {
      // Starts a new banner at 0, so that the line below makes it 1.
      bannerInteractions[payload] ??= { amountOfInteractions: 0 }
      bannerInteractions[payload].amountOfInteractions += 1
    },
    resetDiscoveryState: () => initialDiscoverState,
  },
})

export const {
  addBookmark,
  removeBookmark,
  reorderBookmarks,
  setFeaturedDApps,
  addNavigationToDApp,
  addConnectedDiscoveryApp,
  removeConnectedDiscoveryApp,
  setDiscoverySectionOpened,
  openTab,
  updateTab,
  setCurrentTab,
  closeTab,
  closeAllTabs,
  incrementBannerInteractions,
  resetDiscoveryState,
} = DiscoverySlice.actions
