/*
 * Adds the members that later versions of the `discovery` slice hold, and thins out its favourites
 * by site.
 */
import { asList, isRecord, type StoredTree, setMembers, setMembersIfFilled } from './tree'

export const Migration6 = (tree: StoredTree): StoredTree =>
  setMembersIfFilled(tree, 'discovery', { featured: [] })

/** Favourites lose the user's own pages, and all but the first entry of each site. */
export function Migration13(tree: StoredTree): StoredTree {
  const favorites = asList(isRecord(tree.discovery) ? tree.discovery.favorites : undefined)
  if (favorites.length === 0) return tree
  const seen = new Set<string>()
  const kept = favorites.filter(favorite => {
    // An address that can't be parsed has no origin, and its entry is dropped.
    const origin = isRecord(favorite) ? originOf(favorite.href) : undefined
    if (!isRecord(favorite) || origin === undefined || seen.has(origin)) return false
    seen.add(origin)
    return !favorite.isCustom
  })
  return setMembers(tree, 'discovery', { favorites: kept })
}

function originOf(href: unknown): string | undefined {
  try {
    const { protocol, host } = new URL(String(href))
    // `host` includes a port other than the default, so another port or protocol makes another
    // site.
    return `${protocol}//${host}`
  } catch {
    return undefined
  }
}

export const Migration14 = (tree: StoredTree): StoredTree =>
  setMembers(tree, 'discovery', { bannerInteractions: {}, custom: [] })

export const Migration16 = (tree: StoredTree): StoredTree =>
  setMembers(tree, 'discovery', { tabsManager: { currentTabId: null, tabs: [] } })
