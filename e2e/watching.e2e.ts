/*
 * Follows watched addresses through the whole application: adding them by text, by name and by
 * camera, then renaming and removing one. The chain is steered from outside through control calls,
 * which give an address its balance and slow down answers. Steps run in one long session, so the
 * wallet numbers expected later depend on what was added before.
 */
import { afterAll, expect, test } from 'vitest'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import { atRest, createWallet, press, sees, seesText, swipe, typeInto, typePin } from './steps'

/**
 * Base units in one coin, with 18 decimals: 12n * ONE is funded below and shown as "12 QSK".
 */
const ONE = 10n ** 18n
/**
 * Twenty repeated bytes make the 40 hex digits of an address. Nobody needs its key, since it is
 * only watched.
 */
const GRANDMOTHER = `0x${'9a'.repeat(20)}`
const FRIEND = 'friend.nembra.qsk'
const SHOP = `0x${'5b'.repeat(20)}`

const openObserving = async (page: Page) => {
  await press(page, 'Plus-HeaderIcon')
  await press(page, 'observe-wallet')
  await sees(page, 'Observe_Wallet_Screen')
}
/**
 * Takes the last match, as a screen can be in the document more than once.
 */
const aliasAtHome = (page: Page) => page.getByTestId('HomeScreen_accountAlias').last()

afterAll(closeBrowser)

test('addresses of others are watched: typed, by name and scanned, and nothing can be sent from them', async () => {
  const { context, page } = await openPhone({ platform: 'ios', colorScheme: 'dark' })
  await createWallet(page)
  await control('main/fund', { address: GRANDMOTHER, amounts: { QSK: String(12n * ONE) } })

  await press(page, 'HomeScreen_WalletManagementButton')
  await openObserving(page)
  await shoot(page, 'observe-empty')
  await typeInto(page, 'observe-address', GRANDMOTHER)
  await press(page, 'observe-confirm')
  // Confirming the address first shows the account with its balance; pressing that account is what
  // adds it.
  await page.getByTestId('watched-account').getByText('12 QSK').waitFor()
  await shoot(page, 'observe-sheet')
  await press(page, 'watched-account')
  await page.getByTestId('WalletManagementScreen').last().getByText('Observed').waitFor()
  await shoot(page, 'observe-list')

  await openObserving(page)
  await typeInto(page, 'observe-address', 'nobody.qsk')
  await seesText(page, 'Address not found for domain name')
  await shoot(page, 'observe-unknown')
  await typeInto(page, 'observe-address', GRANDMOTHER)
  await press(page, 'observe-confirm')
  await seesText(page, 'Wallet already exists')
  // Length and digits are right here. What is wrong is the mix of capitals and small letters,
  // which serves as a checksum in such addresses.
  await typeInto(page, 'observe-address', '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96046')
  await press(page, 'observe-confirm')
  await seesText(page, 'Invalid address')
  // The name's lookup now takes a second, and the text is replaced while it is under way. After
  // 1500 ms the late answer has arrived, and it must not enable the button for "friend", which it
  // does not belong to.
  await control('faults', { match: '/accounts/', delayMs: 1000 })
  await typeInto(page, 'observe-address', FRIEND)
  await typeInto(page, 'observe-address', 'friend')
  await page.waitForTimeout(1500)
  expect(await page.getByTestId('observe-confirm').last().isDisabled()).toBe(true)
  // Lifts the delay, so that the same name can now be looked up and confirmed normally.
  await control('reset')
  await typeInto(page, 'observe-address', FRIEND)
  await press(page, 'observe-confirm')
  await press(page, 'watched-account')
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  expect(await aliasAtHome(page).innerText()).toBe('Wallet 2')
  await shoot(page, 'observe-home')
  // Home now stands at a watched wallet, for which there is no key to sign with, so the send
  // button must be missing.
  expect(await page.getByTestId('sendButton').count()).toBe(0)

  await press(page, 'settings-tab')
  await seesText(page, 'Manage wallets')
  await page.getByText('Manage wallets', { exact: true }).last().click()
  await openObserving(page)
  // Permission is given before the scanner opens, so no question about the camera comes between.
  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.camera = 'granted'
  })
  await press(page, 'observe-address-icon')
  await atRest(page)
  // The code carries a scheme before the address, which the scanner has to take off.
  await page.evaluate(code => window.nembraDevice?.showCode(code), `oskane:${SHOP}`)
  await press(page, 'watched-account')
  const row = page.getByTestId('wallets').last().getByText('Wallet 3', { exact: true })
  await row.click()
  // The test id holds the address, so this press also proves that Wallet 3 is the scanned one.
  await press(page, `rename-${SHOP}`)
  await typeInto(page, 'rename-input', 'Shop')
  await press(page, 'sheet-confirm')
  await shoot(page, 'observe-detail')
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  // A locator searches anew at each use, so the same one serves for the swipe and for seeing the
  // row disappear.
  const shop = page.getByTestId('wallets').last().getByText('Shop', { exact: true })
  await swipe(page, shop)
  await press(page, 'DeleteUnderlay_DeleteIcon_observable')
  await press(page, 'sheet-confirm')
  await typePin(page)
  await shop.waitFor({ state: 'detached' })
  await context.close()
})
