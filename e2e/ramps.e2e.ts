/*
 * Drives buying and selling through the pages that payment providers show inside the app. One
 * phone and one imported wallet serve the whole run, so each test starts on the home screen and
 * has to end there. Helpers press buttons in the provider's frame that post events, and the tests
 * compare what follows: balances on the chain, recorded analytics events, and whether the button
 * for signing a sale is shown. Balances carry over from step to step, so sums are measured against
 * a starting value.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import {
  atRest,
  coinsOf,
  importWallet,
  press,
  pressBack,
  pressOnPage,
  sees,
  seesText,
  typePin,
} from './steps'

const ACCOUNT = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
const ONE = 10n ** 18n
const SOON = { timeout: 15_000 }

let page: Page

/**
 * Takes the last matching frame, so that a provider page left on a screen beneath is not the one
 * pressed.
 */
const inside = () => page.frameLocator('[data-testid=provider-page] >> nth=-1')
/** A button of the provider's page, named after the event that it posts. */
const pressInside = (event: string) =>
  pressOnPage(page, inside().getByRole('button', { name: event, exact: true }))
const back = async () => {
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  await atRest(page)
}
/**
 * A trial click makes the checks of a real one, such as being visible and uncovered, but presses
 * nothing. It passes once no other screen lies over the button.
 */
const seesHome = () => page.getByTestId('buyButton').last().click({ trial: true })

/**
 * Empties the array in place, so whoever holds a reference to it goes on with the same one.
 */
const forgetEvents = () => page.evaluate(() => window.nembraDevice?.analyticsEvents.splice(0))
/** Names of what was reported since then, about buying and selling. */
async function events(): Promise<string[]> {
  const all = await page.evaluate(() => window.nembraDevice?.analyticsEvents ?? [])
  return all.map(({ name }) => name).filter(name => /^(BUY|SELL)_/.test(name))
}

async function openProvider(id: string) {
  await press(page, 'buyButton')
  await press(page, `PaymentProvider-${id}`)
  // The heading belongs to the provider's page, so the frame has loaded before a button in it is
  // pressed.
  await inside().getByRole('heading', { name: 'Opened with' }).waitFor()
  await atRest(page)
}

beforeAll(async () => {
  ;({ page } = await openPhone({ colorScheme: 'dark' }))
  await importWallet(page, DEVNET_PHRASE)
})
beforeEach(() => control('reset'))
afterEach(() => shoot(page, 'ramps-last'))
afterAll(closeBrowser)

test('coins are bought at each provider', async () => {
  // Each of the three purchases adds 3 QSK, hence the 3, 6 and 9 more than this that are polled
  // for below.
  const before = (await coinsOf(ACCOUNT)).QSK
  await forgetEvents()
  await shoot(page, 'buy-home')
  await press(page, 'buyButton')
  await sees(page, 'PaymentProvider-transak')
  await atRest(page)
  await shoot(page, 'buy-list')
  await back()

  await openProvider('coinbase-pay')
  await shoot(page, 'buy-coinbase')
  for (const event of ['open', 'transition_view', 'success']) await pressInside(event)
  await expect.poll(async () => (await coinsOf(ACCOUNT)).QSK, SOON).toBe(before + 3n * ONE)
  await pressInside('exit')
  await seesHome()
  // The list that was opened and left again accounts for the first click; the second one comes
  // from openProvider.
  await expect
    .poll(events, SOON)
    .toEqual([
      'BUY_CRYPTO_BUTTON_CLICKED',
      'BUY_CRYPTO_BUTTON_CLICKED',
      'BUY_CRYPTO_PROVIDER_SELECTED',
      'BUY_CRYPTO_INITIALISED',
      'BUY_CRYPTO_CREATED_ORDER',
      'BUY_CRYPTO_SUCCESSFULLY_COMPLETED',
      'BUY_CRYPTO_CLOSED',
    ])
  await forgetEvents()

  await openProvider('transak')
  for (const event of ['ORDER_CREATED', 'ORDER_PROCESSING', 'ORDER_COMPLETED']) await pressInside(event)
  await expect.poll(async () => (await coinsOf(ACCOUNT)).QSK, SOON).toBe(before + 6n * ONE)
  await atRest(page)
  await shoot(page, 'buy-transak')
  await press(page, 'Transak-backToApp')
  await atRest(page)
  await press(page, 'PaymentProvider-coinify')
  await pressInside('trade.trade-placed')
  await expect.poll(async () => (await coinsOf(ACCOUNT)).QSK, SOON).toBe(before + 9n * ONE)
  // One click for two providers: Coinify is chosen from the list to which the Transak page led
  // back. Its single event completes the purchase without a created order before it.
  await expect
    .poll(events, SOON)
    .toEqual([
      'BUY_CRYPTO_BUTTON_CLICKED',
      'BUY_CRYPTO_PROVIDER_SELECTED',
      'BUY_CRYPTO_CREATED_ORDER',
      'BUY_CRYPTO_SUCCESSFULLY_COMPLETED',
      'BUY_CRYPTO_PROVIDER_SELECTED',
      'BUY_CRYPTO_SUCCESSFULLY_COMPLETED',
    ])
  await atRest(page)
  // Once from the provider's page to the list, and once more from the list to home.
  await back()
  await back()
  await seesHome()
})

test('a sale is paid once, and in full', async () => {
  // The button can be in the document while it lies off the screen, so its top edge decides. At
  // 740 or more, or without a box at all, it counts as hidden.
  const sign = page.getByTestId('Coinify-sign').last()
  // It moves in from below the screen.
  const isSignShown = async () => ((await sign.boundingBox())?.y ?? 740) < 740
  await press(page, 'sellButton')
  await inside().getByLabel('QSK').fill('2')
  await pressInside('trade.trade-created')
  await atRest(page)
  await shoot(page, 'sell-sign')
  await sign.click()
  await seesText(page, '2 QSK')
  await atRest(page)
  await shoot(page, 'sell-summary')
  const confirm = async () => {
    await press(page, 'confirm-send-button')
    await typePin(page)
    await page.getByTestId('confirm-send-button').waitFor({ state: 'detached' })
    await atRest(page)
  }
  // Ordered right before the first confirmation, so that it meets this payment and not the second
  // attempt.
  await control('main/revert-next')
  await confirm()
  await back()
  // A payment that has failed is still due.
  await expect.poll(isSignShown, SOON).toBe(true)
  await atRest(page)
  await sign.click()
  await seesText(page, '2 QSK')
  await confirm()
  await inside().getByText('2 QSK received').waitFor()
  await atRest(page)
  await shoot(page, 'sell-history')
  await back()
  await inside().getByLabel('QSK').waitFor()
  await atRest(page)
  await expect.poll(isSignShown, SOON).toBe(false)

  // The same amount once more is another sale.
  await pressInside('trade.trade-placed')
  await inside().getByLabel('QSK').fill('2')
  await pressInside('trade.trade-created')
  await expect.poll(isSignShown, SOON).toBe(true)
  await atRest(page)

  // More than there is: nothing is sent in its place.
  await inside().getByLabel('QSK').fill('900000000')
  await pressInside('trade.trade-created')
  await atRest(page)
  await sign.click()
  await seesText(page, 'Insufficient balance')
  expect(await page.getByTestId('confirm-send-button').isDisabled()).toBe(true)
  await shoot(page, 'sell-too-much')
  await back()
  await pressInside('trade.trade-placed')
  await atRest(page)
  await expect.poll(isSignShown, SOON).toBe(false)

  // Once the frame has followed a link to another site, the same event must no longer bring up the
  // button for signing.
  await pressOnPage(page, inside().getByRole('link', { name: 'To another site' }))
  await atRest(page)
  await pressInside('trade.trade-created')
  // Long enough for it to come.
  await page.waitForTimeout(2000)
  // Read once after the wait: polling for false would pass at once, before a late button could
  // appear.
  expect(await isSignShown()).toBe(false)
  await back()
  await seesHome()
})

test('whoever waits for a provider in vain can leave', async () => {
  // The provider's page never comes, so the indicator stays. Both ways out are tried, first the
  // button in the header and then pressBack.
  await control('faults', { match: '/pages/', silent: true })
  await press(page, 'sellButton')
  await sees(page, 'activity-indicator')
  await atRest(page)
  await shoot(page, 'sell-waiting')
  await back()
  await seesHome()
  await press(page, 'sellButton')
  await sees(page, 'activity-indicator')
  await atRest(page)
  await pressBack(page)
  await atRest(page)
  await seesHome()
})
