/*
 * Checks the notification thunks with a real store against a local push service. The tags live in
 * that service and outlive a store, so each test begins with the tags removed and a new store. The
 * tests cover the start, a change of mind during a slow read, and the counting of visits.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import { oskaneNewsAndUpdates } from '@/constants/ecosystem'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { createAppStore } from '../createAppStore'
import { getTags, removeAllTags } from '../pushService'
import { changeSelectedNetwork } from '../slices/networkSlice'
import { setDappNotifications, updateNotificationFeatureFlag } from '../slices/notificationSlice'
import {
  addDAppTag,
  addTag,
  increaseDappCounter,
  initNotifications,
  removeDAppTag,
  removeTag,
  syncDAppTags,
} from './notificationActions'

/**
 * vi.hoisted runs before the imports are evaluated, so the local service is connected by the time
 * the push code loads.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())

const APP = `0x${'a'.repeat(64)}`
const OTHER = `0x${'b'.repeat(64)}`
const unending = new AbortController().signal
let store: ReturnType<typeof createAppStore>

/**
 * Sorted, so that the order in which the service lists the tags doesn't matter.
 */
const tagKeys = async () => Object.keys(await getTags()).sort()
const visits = () => store.getState().notification.dappVisitCounter
async function start(apps: string[], signal = unending) {
  await store.dispatch(initNotifications(apps, signal))
  // The tags of apps aren't waited for.
  await getTags()
  await getTags()
}

beforeEach(async () => {
  // A fault that a test left unused would otherwise slow down the next one.
  localnet.faults.clear()
  await removeAllTags()
  store = createAppStore()
  store.dispatch(updateNotificationFeatureFlag(true))
})

it('subscribes a new user to the news, and never again to what they removed', async () => {
  await start([APP, OTHER])
  expect(await tagKeys()).toEqual([APP, OTHER, oskaneNewsAndUpdates])
  // Nobody visited these apps: addDAppTag sets the counter straight to the number at which an app
  // is followed.
  expect(visits()).toEqual({ [APP]: 2, [OTHER]: 2 })
  store.dispatch(removeTag(oskaneNewsAndUpdates))
  store.dispatch(removeDAppTag(APP))
  // The same two apps are offered again, but the removed app and the news stay away.
  await start([APP, OTHER])
  expect(await tagKeys()).toEqual([OTHER])
  store.dispatch(addTag(oskaneNewsAndUpdates, 'true'))
  store.dispatch(addDAppTag(APP))
  // Adding a tag by hand also takes it off the list of removed ones.
  expect(store.getState().userPreferences.removedNotificationTags).toEqual([])
  expect(await tagKeys()).toEqual([APP, OTHER, oskaneNewsAndUpdates])
})

it('sets no tag that the user switched off while the tags were read', async () => {
  localnet.faults.add({ match: '/tags', method: 'GET', delayMs: 200, times: 1 })
  const started = start([APP])
  // The permission is written before the app tags are read, so the switch below falls into the 200
  // ms delay.
  await vi.waitFor(() => expect(store.getState().notification.permissionEnabled).toBe(false))
  store.dispatch(setDappNotifications(false))
  await started
  // The news tag stands, since the switch concerns the tags of apps only.
  expect(await tagKeys()).toEqual([oskaneNewsAndUpdates])
})

it('follows an app after the second visit on the main network, while app news are wanted', async () => {
  const visit = () => store.dispatch(increaseDappCounter(APP))
  store.dispatch(changeSelectedNetwork(defaultTestNetwork))
  visit()
  expect(visits()).toEqual({})
  store.dispatch(changeSelectedNetwork(defaultMainNetwork))
  visit()
  await store.dispatch(syncDAppTags())
  // One visit counts so far, as the one on the test network was ignored.
  expect(await tagKeys()).toEqual([])
  visit()
  visit()
  // The third counted visit leaves the counter at 2.
  expect(visits()).toEqual({ [APP]: 2 })
  store.dispatch(setDappNotifications(false))
  await store.dispatch(syncDAppTags())
  expect(await tagKeys()).toEqual([])
  store.dispatch(setDappNotifications(true))
  await store.dispatch(syncDAppTags())
  // The count was kept while app news were off, so the next sync follows the app without another
  // visit.
  expect(await tagKeys()).toEqual([APP])
  store.dispatch(updateNotificationFeatureFlag(false))
  store.dispatch(increaseDappCounter(OTHER))
  expect(visits()).toEqual({ [APP]: 2 })
})
