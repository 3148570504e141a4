/*
 * Gives stored settings the members that later versions of the state expect. Each migration takes
 * a tree and returns a new one, or the same one when its slice isn't fit for the change. Members
 * set here overwrite stored ones of the same name.
 */
import { MAIN_GENESIS_ID, TEST_GENESIS_ID } from '@/constants/settings'
import { isRecord, mapValues, type StoredTree, setMembers, setMembersIfFilled } from './tree'

/**
 * Replaces the delegation slice whatever it held, and makes it when it is missing.
 */
export const Migration2 = (tree: StoredTree): StoredTree => ({
  ...tree,
  delegation: {
    [MAIN_GENESIS_ID]: { urls: [], defaultDelegationOption: 'NONE' },
    [TEST_GENESIS_ID]: { urls: [], defaultDelegationOption: 'NONE' },
  },
})

/**
 * An empty slice gains a key here, though its value is undefined. isFilled counts keys, so the
 * slice then passes as filled for the migrations that run after this one.
 */
export const Migration5 = (tree: StoredTree): StoredTree =>
  setMembers(tree, 'userPreferences', { appResetTimestamp: undefined })

export const Migration7 = (tree: StoredTree): StoredTree =>
  setMembersIfFilled(tree, 'userPreferences', { language: 'en' })

export const Migration8 = (tree: StoredTree): StoredTree =>
  setMembersIfFilled(tree, 'userPreferences', { lastNotificationReminder: null })

export const Migration9 = (tree: StoredTree): StoredTree =>
  setMembersIfFilled(tree, 'userPreferences', { showJailbrokeWarning: true })

export const Migration10 = (tree: StoredTree): StoredTree =>
  setMembersIfFilled(tree, 'userPreferences', { currencyFormat: 'system' })

export const Migration15 = (tree: StoredTree): StoredTree => setMembers(tree, 'networks', { hardfork: {} })

export const Migration18 = (tree: StoredTree): StoredTree =>
  setMembers(tree, 'userPreferences', {
    hideIronwellBannerHomeScreen: false,
    hideIronwellBannerQSKScreen: false,
  })

export const Migration19 = (tree: StoredTree): StoredTree =>
  setMembersIfFilled(tree, 'versionUpdate', {
    majorVersion: '',
    latestVersion: '',
    isUpToDate: null,
    lastManifestCheck: null,
    updateRequest: { dismissCount: 0, lastDismissedDate: null },
  })

/**
 * Walks the entries by network, as Migration2 lays them out; an entry that is no record stays
 * untouched.
 */
export function Migration21(tree: StoredTree): StoredTree {
  if (!isRecord(tree.delegation)) return tree
  const withToken = (entry: unknown) => (isRecord(entry) ? { ...entry, defaultToken: 'ZEMT' } : entry)
  return { ...tree, delegation: mapValues(tree.delegation, withToken) }
}

export const Migration22 = (tree: StoredTree): StoredTree =>
  setMembersIfFilled(tree, 'notification', { dappNotifications: true })
