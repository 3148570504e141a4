/*
 * Follows push notifications from the offer on the home screen through permission, topics and taps
 * to a reset of the app. Messages are sent through the local network's control interface, and each
 * step is checked on two sides: what the page shows, and which tags the push service holds for the
 * phone. The long test is one chain in which later steps build on the tab, topics and lock state
 * left by earlier ones. Its clock can be moved forward, so that the app locks without a real wait.
 */
import { afterAll, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { collectionsOf } from '../localnet/contracts/collections'
import { localnetUrl, services } from './network'
import { closeBrowser, control, openPhone, type Page, type PhoneOptions, shoot } from './phone'
import {
  atRest,
  importWallet,
  prepareTransfer,
  press,
  pressText,
  restart,
  sees,
  seesText,
  typePin,
} from './steps'

const NEWS = 'oskaneNewsAndUpdates'
const VOTES = 'VoteReminder'
/**
 * A tag of this form, 0x and 64 hex digits, stands for one connected app.
 */
const APPS = /^0x[0-9a-f]{64}$/

const isOn = (page: Page, testID: string) => page.getByTestId(testID).last().getByRole('switch').isChecked()
const isInTab = (page: Page, tab: string) =>
  page.locator(`[data-testid=${tab}][aria-selected=true]`).waitFor()
const banner = (page: Page) => page.getByTestId('phone-notification')

interface PushUser {
  id: string
  optedIn: boolean
  tags: string[]
}
const pushUsers = async (): Promise<PushUser[]> => (await fetch(`${localnetUrl}/control/push`)).json()
/** Of the phone that asked for notifications last, with one entry for the apps. */
async function topics() {
  // A phone that is not registered yet, or has no tags, gives an empty list and no error, so the
  // function can be polled.
  const tags = (await pushUsers()).at(-1)?.tags ?? []
  // With two app tags and the news tag this gives ['apps', 'oskaneNewsAndUpdates']. Sorting makes
  // the comparison independent of the order in which the tags were added.
  return [...new Set(tags.map(tag => (APPS.test(tag) ? 'apps' : tag)))].sort()
}

const send = (tag: string, additionalData?: unknown, more = {}) =>
  control('push', { tag, text: `About ${tag}`, additionalData, ...more })
/**
 * The parameters travel as a JSON string inside the data. Without any, the key is left out
 * altogether.
 */
const leadTo = (route: string, params?: object) => ({
  route,
  ...(params && { navParams: JSON.stringify(params) }),
})

/** Puts the app away for long enough that it locks; on Android the system has ended it by then. */
async function lock(page: Page, { platform }: PhoneOptions) {
  if (platform === 'android') return restart(page)
  await page.evaluate(() => {
    window.nembraDevice?.leave()
    // The skips add up: after two locks the clock is 2,000,000 ms ahead, about 33 minutes. Session
    // storage outlives a reload, so the app's time never jumps back.
    const skipped = Number(sessionStorage.getItem('skipped') ?? 0)
    sessionStorage.setItem('skipped', String(skipped + 1_000_000))
    window.nembraDevice?.comeBack()
  })
  await sees(page, 'StandaloneLockScreen')
}

async function openPhoneWithClock(options: PhoneOptions) {
  const phone = await openPhone(options)
  // An init script runs only on pages loaded after it was added, hence the reload below. It shifts
  // Date.now; a plain new Date() keeps the real time.
  await phone.page.addInitScript(() => {
    const now = Date.now
    Date.now = () => now() + Number(sessionStorage.getItem('skipped') ?? 0)
  })
  await phone.page.reload()
  await importWallet(phone.page, DEVNET_PHRASE)
  return phone
}

async function resetApp(page: Page) {
  await press(page, 'settings-tab')
  await pressText(page, 'General settings')
  await press(page, 'Reset')
  await press(page, 'reset-app-checkbox')
  await press(page, 'reset-app-button')
  await sees(page, 'WelcomeScreen')
}

afterAll(closeBrowser)

test('without the flag there is no row, no word to the service, and a reset as ever', async () => {
  const { context, page } = await openPhone()
  const asked: string[] = []
  page.on('request', request => request.url().includes('/push/') && asked.push(request.url()))
  await importWallet(page, DEVNET_PHRASE)
  await press(page, 'settings-tab')
  await seesText(page, 'Connected apps')
  expect(await page.getByText('Notifications', { exact: true }).count()).toBe(0)
  await resetApp(page)
  expect(asked).toEqual([])
  await context.close()
})

const phones: PhoneOptions[] = [
  { platform: 'android', colorScheme: 'light' },
  { platform: 'ios', colorScheme: 'dark' },
]

test.each(phones)('notifications are allowed, chosen, tapped and forgotten: %o', async options => {
  // Nothing in this file takes the flag back, so the test that needs it unset has to stay above
  // this one.
  await control('feature-flags', { pushNotificationFeature: { enabled: true } })
  const { context, page } = await openPhoneWithClock(options)
  const name = (shot: string) => `notifications-${shot}-${options.platform}`

  // Home offers them, and opts in; the system is asked from the settings.
  await sees(page, 'button_notifications_enable')
  await atRest(page)
  await shoot(page, name('offer'))
  await press(page, 'button_notifications_enable')
  await page.getByTestId('EnableNotificationsBottomSheet').waitFor({ state: 'detached' })
  await press(page, 'settings-tab')
  await pressText(page, 'Notifications')
  await press(page, 'allow-notifications')
  await press(page, 'phone-notifications-refuse')
  // A refusal by the system must turn the switch back, and the next press must be able to ask
  // again.
  await expect.poll(() => isOn(page, 'allow-notifications')).toBe(false)
  await press(page, 'allow-notifications')
  await shoot(page, name('settings-of-phone'))
  await press(page, 'phone-notifications-allow')
  await expect.poll(() => isOn(page, `topic-${NEWS}`)).toBe(true)
  await expect.poll(topics).toEqual(['apps', NEWS])
  await atRest(page)
  await shoot(page, name('topics'))
  // What the start writes must not start it again.
  const asked: string[] = []
  // Kept under a name so that page.off can remove this very listener after the quiet period.
  const listen = (request: { url(): string }) => asked.push(request.url())
  page.on('request', listen)
  await page.waitForTimeout(2500)
  page.off('request', listen)
  expect(asked.filter(url => /\/push\/.*\/(tags|subscription)$/.test(url))).toEqual([])

  // The second finds the browser open with the first page.
  for (const site of ['One', 'Two']) {
    await send(NEWS, leadTo('Browser', { url: `${services.sites}/${site.toLowerCase()}` }))
    await banner(page).click()
    const shown = page.frameLocator('[data-testid=browser-page]').last()
    await shown.getByRole('heading', { name: site, exact: true }).waitFor()
  }
  // The second page came into a tab of its own and did not replace the first.
  await expect.poll(() => page.getByTestId('TABS_ICON_SVG_LENGTH').last().textContent()).toBe('2')

  // Each opens in its own tab.
  await send(NEWS, leadTo('NFTs'))
  await banner(page).waitFor()
  await shoot(page, name('banner'))
  await banner(page).click()
  await isInTab(page, 'nft-tab')

  // Nothing else than what is meant to be opened does.
  const token = { symbol: 'QSK', address: '0x' }
  // Each entry holds the data and, where needed, further fields of the message. "constructor" is a
  // name that any plain object inherits, so a careless lookup of routes would find it; the
  // navParams '{' is not valid JSON. The app is on the NFT tab from the step before, and has to be
  // there still after each tap.
  for (const [data, more] of [
    [leadTo('Nowhere')],
    [leadTo('constructor')],
    [leadTo('Reset_App')],
    [leadTo('Transaction_Summary_Send', { token, amount: '5', address: `0x${'5e'.repeat(20)}` })],
    [leadTo('NFT_Details')],
    [leadTo('Browser', { url: 'javascript:alert(1)' })],
    [{ route: 'History', navParams: '{' }],
    [leadTo('History'), { launchURL: 'https://nembra.example' }],
  ] as const) {
    await send(NEWS, data, more)
    await banner(page).click()
    await atRest(page)
    await isInTab(page, 'nft-tab')
  }

  // Nor does anything move a payment that is being confirmed out of the way.
  await press(page, 'wallet-tab')
  await atRest(page)
  await prepareTransfer(page, { recipient: `0x${'5e'.repeat(20)}`, amount: '1' })
  await press(page, 'confirm-send-button')
  // The keypad has to be open before the message arrives, or the tap would not fall into the
  // middle of a confirmation.
  await page.getByRole('button', { name: '0', exact: true }).last().waitFor()
  await send(NEWS, leadTo('NFTs'))
  await banner(page).click()
  await atRest(page)
  await isInTab(page, 'wallet-tab')
  // The tap was kept, not lost: the PIN finishes the payment, and then the app goes where the
  // message led.
  await typePin(page)
  await isInTab(page, 'nft-tab')

  await lock(page, options)
  await send(NEWS, leadTo('History'))
  await banner(page).click()
  await typePin(page)
  await isInTab(page, 'history-tab')
  // A kept tap is used once. The second unlock has to end on the wallet, not in the history again.
  await lock(page, options)
  await typePin(page)
  await sees(page, 'wallet-tab')
  await atRest(page)
  await isInTab(page, 'wallet-tab')

  // No list of NFTs is loaded yet, and the first page wouldn't hold these.
  const { address: collectionAddress } = collectionsOf('main').find(({ name }) => name === 'Night Market')!
  // With an undefined token, JSON.stringify drops the key and only the collection is sent. Token
  // 999 can't be shown by itself, so the user ends where Harbor Lights is listed.
  for (const [route, nftTokenId, shown] of [
    ['NFT_Collection_Details', undefined, '#12'],
    ['NFT_Details', '1', 'Lantern #1'],
    ['NFT_Details', '999', 'Harbor Lights'],
  ] as const) {
    await restart(page)
    await send(NEWS, leadTo(route, { collectionAddress, nftTokenId }))
    // Tapped while the app still waits for the PIN, so the target has to survive the unlocking.
    await banner(page).click()
    await typePin(page)
    await seesText(page, shown)
    await shoot(page, name(`nft-${nftTokenId}`))
  }

  await restart(page)
  await send(NEWS, leadTo('Settings_Notifications'))
  await banner(page).click()
  await typePin(page)
  await sees(page, 'Notification_Screen')
  await expect.poll(() => isOn(page, `topic-${NEWS}`)).toBe(true)

  for (const [testID, tag] of [
    [`topic-${NEWS}`, NEWS],
    [`topic-${VOTES}`, VOTES],
    ['topic-apps', 'apps'],
  ] as const) {
    const wasOn = await isOn(page, testID)
    // Three presses leave each topic the opposite of how it was: one that was on goes off, on,
    // off. News and apps therefore end off and votes on, which is what the restart below expects.
    for (const wanted of [!wasOn, wasOn, !wasOn]) {
      await press(page, testID)
      await expect.poll(() => isOn(page, testID)).toBe(wanted)
      // The switch and the service are polled apart, since either could change without the other.
      await expect.poll(async () => (await topics()).includes(tag)).toBe(wanted)
    }
  }
  await restart(page)
  await typePin(page)
  await press(page, 'settings-tab')
  await pressText(page, 'Notifications')
  await expect.poll(() => isOn(page, `topic-${VOTES}`)).toBe(true)
  expect([await isOn(page, `topic-${NEWS}`), await isOn(page, 'topic-apps')]).toEqual([false, false])
  await atRest(page)
  expect(await topics()).toEqual([VOTES])
  // The tag is gone at the service too, so the message reaches nobody.
  expect(await send(NEWS)).toEqual({ receivers: 0 })
  await shoot(page, name('one-topic'))

  // The service is down: what is on view stays, and nothing claims to have worked.
  const { id } = await control('faults', { match: '/push/', status: 500 })
  await press(page, 'topic-apps')
  await atRest(page)
  await press(page, 'topic-apps')
  await seesText(page, 'An error occurred while trying to load your preferences. Please try again.')
  await shoot(page, name('service-down'))
  expect(await isOn(page, `topic-${VOTES}`)).toBe(true)
  await press(page, 'wallet-tab')
  await sees(page, 'AccountCard_addressButton')
  // control() can only POST, so the fault is deleted directly. It has to go before the reset,
  // which must reach the service to clear the tags.
  await fetch(`${localnetUrl}/control/faults/${id}`, { method: 'DELETE' })

  // The first press comes back to the topics, the second leaves them.
  await press(page, 'settings-tab')
  await sees(page, 'Notification_Screen')
  await resetApp(page)
  await expect.poll(topics).toEqual([])
  await context.close()
})
