/*
 * Pins down which notification taps lead to a page and which are dropped, by passing hand-made
 * payloads to notificationTarget.
 */
import { expect, it } from 'vitest'
import { notificationTarget } from './notificationTarget'

const collectionAddress = `0x${'5E'.repeat(20)}`
/**
 * navParams travels as JSON text, and the key is absent when no params are given.
 */
const tap = (route: string, params?: unknown) => ({
  additionalData: { route, ...(params !== undefined && { navParams: JSON.stringify(params) }) },
})

// Params outside the expected ones don't get through: more and returnScreen vanish, and a request
// leaves params undefined.
it.each([
  [tap('History'), 'HistoryStack', undefined],
  [tap('Settings_Notifications', { request: {} }), 'SettingsStack', undefined],
  [tap('NFT_Collection_Details', { collectionAddress, more: 1 }), 'NFTStack', { collectionAddress }],
  [
    tap('Browser', { url: 'https://a.example', returnScreen: 'Reset_App' }),
    'DiscoverStack',
    { url: 'https://a.example' },
  ],
])('opens %j', (opened, tab, params) => {
  expect(notificationTarget(opened)).toEqual({ tab, route: opened.additionalData.route, params })
})

// A tap is dropped whole if any part is wrong: a launchURL beside a good route, broken JSON, a
// missing url, or a name such as toString that plain objects inherit.
it.each([
  [{}],
  [{ additionalData: 'History' }],
  [{ additionalData: { route: 5 } }],
  [{ additionalData: { route: 'History', navParams: '{' } }],
  [{ ...tap('History'), launchURL: 'https://a.example' }],
  [tap('toString')],
  [tap('History', 'text')],
  [tap('Reset_App')],
  [tap('Icloud_Details_Backup', { rootAddress: collectionAddress })],
  [tap('Transaction_Summary_Send', { token: {}, amount: '1', address: collectionAddress })],
  [tap('Connected_App_Send_Transaction_Screen', { request: {} })],
  [tap('NFT_Details', { collectionAddress })],
  [tap('Browser', { url: 'javascript:alert(1)' })],
  [tap('Browser')],
])('drops %j', dropped => {
  expect(notificationTarget(dropped)).toBeUndefined()
})
