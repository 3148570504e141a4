/*
 * Merges favourite, custom and featured dapps into lists, and reads the state of tabs and browser.
 * Addresses are compared after `URIUtils.clean`, and an added entry is skipped if its address is
 * already there, so the order of merging decides which entry is kept.
 */
import { createSelector } from '@reduxjs/toolkit'
import type { DiscoveryDApp } from '@/types'
import { URIUtils } from '@/utils/URIUtils'
import type { RootState } from '../types'
import { createListSelector, NO_ITEMS } from './createListSelector'

export const selectFavoritesDapps = (state: RootState) => state.discovery.favorites
export const selectFeaturedDapps = (state: RootState) => state.discovery.featured
export const selectCustomDapps = (state: RootState) => state.discovery.custom

/** `list` followed by those of `added` whose address isn't in it yet. */
function withNew(list: DiscoveryDApp[], added: DiscoveryDApp[]): DiscoveryDApp[] {
  const known = new Set(list.map(({ href }) => URIUtils.clean(href)))
  return [
    ...list,
    ...added.filter(({ href }) => {
      const address = URIUtils.clean(href)
      // `Set.add` returns the set, which is truthy, so this keeps the entry and records its
      // address in one go. Repeats within `added` fall out too: with A in `list`, adding B, B, A
      // gives A, B.
      return !known.has(address) && known.add(address)
    }),
  ]
}

/** Dapps of the catalogue first, in the user's order, then pages of the user's own choice. */
export const selectBookmarkedDapps = createListSelector(
  [selectFavoritesDapps, selectCustomDapps],
  (favorites, custom) => withNew(withNew([], favorites), custom),
)

/**
 * A favourite takes precedence over a custom dapp with the same address, and a custom dapp over a
 * featured one.
 */
export const selectAllDapps = createListSelector(
  [selectFavoritesDapps, selectCustomDapps, selectFeaturedDapps],
  (favorites, custom, featured) => withNew(withNew(favorites, custom), featured),
)

export const selectHasUserOpenedDiscovery = (state: RootState) => state.discovery.hasOpenedDiscovery
export const selectConnectedDiscoverDApps = (state: RootState) => state.discovery.connectedApps ?? NO_ITEMS

function hostOf(href: string): string | undefined {
  try {
    // `host` includes a port if the address names one, so a lookup in the images must use `host`
    // too, not `hostname`.
    return new URL(href).host
  } catch {
    // `new URL` throws on a malformed address; with undefined the caller skips that one entry and
    // the rest of the map is still built.
    return undefined
  }
}

/** By host of the dApp. */
export const selectFeaturedImages = createSelector([selectFeaturedDapps], featured => {
  const images: Record<string, string> = {}
  for (const { href, image } of featured) {
    const host = image && hostOf(href)
    // An entry without an image or a readable address adds nothing. Of two on the same host, the
    // later one's image stays.
    if (host) images[host] = image
  }
  return images
})

/**
 * The tag's case is ignored, and a dapp without tags is left out.
 */
export const selectSwapFeaturedDapps = createListSelector([selectFeaturedDapps], featured =>
  featured.filter(({ tags }) => tags?.some(tag => tag.toLowerCase() === 'swap')),
)

export const selectTabs = (state: RootState) => state.discovery.tabsManager.tabs
export const selectCurrentTabId = (state: RootState) => state.discovery.tabsManager.currentTabId
export const selectCurrentTab = createSelector([selectTabs, selectCurrentTabId], (tabs, id) =>
  tabs.find(tab => tab.id === id),
)

export const selectBannerInteractions = (state: RootState) => state.discovery.bannerInteractions

export const selectBrowserState = (state: RootState) => state.browser
export const selectVisitedUrls = (state: RootState) => state.browser.visitedUrls
