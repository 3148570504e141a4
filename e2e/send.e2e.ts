/*
 * Sends payments and checks on the chain what arrived and who bore the fee. Most tests share the
 * phone from the setup; a payment is led to its summary by prepare, may get another fee token from
 * payFeeIn, and is signed by confirm, which returns at home, where the next one starts. These
 * helpers act on the shared page and recipient. Each test gets a new recipient, so that exact sums
 * can be expected there. Two tests open a phone of their own: one lends its page to the shared
 * variable for a while, the other keeps it in a local one.
 */
import { HDNodeWallet, Mnemonic } from 'ethers'
import type { Locator } from 'playwright-core'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { DEVNET_CONTRACTS, DEVNET_PHRASE } from '@/constants/devnet'
import { tables } from '@/i18n/allTables'
import { services } from './network'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import {
  atRest,
  coinsOf,
  importWallet,
  payThroughSponsor,
  prepareTransfer,
  press,
  pressText,
  proceedToStranger,
  sees,
  seesText,
  tokensOf,
  typeInto,
  typePin,
} from './steps'

const FRIEND = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
/** Added last, and so the selected account. */
const SENDER = '0x435933c8064b4ae76be665428e0307ef2ccfbd68'
const ONE = 10n ** 18n
/** Longer than a block takes. */
const MINED = { timeout: 15_000 }

let page: Page
let count = 0
let recipient = ''

/**
 * Writes the counter as four hex digits and repeats them ten times, which makes the 40 digits of
 * an address. The first call gives 0001 ten times over.
 */
const newAddress = () => `0x${(++count).toString(16).padStart(4, '0').repeat(10)}`

const textOf = (testID: string) => page.getByTestId(testID).last().innerText()

/**
 * Looks up page and recipient at each call, so it follows when a test replaces the page.
 */
const prepare = (token: string, amount: string | 'max') => prepareTransfer(page, { token, recipient, amount })

/** The second tap comes when another screen may lie there already. */
async function doubleTap(button: Locator) {
  await button.click()
  // Without a box the button is gone already and there is no place for a second tap. Otherwise
  // that tap goes to the coordinates and hits whatever lies there by then.
  const box = await button.boundingBox()
  if (!box) return
  await page.waitForTimeout(120)
  await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2)
}

async function payFeeIn(token: string) {
  await press(page, 'GAS_FEE_TOKEN_SELECTOR')
  await press(page, `GAS_FEE_TOKEN_${token}`)
  await shoot(page, `send-fee-in-${token}`)
  await press(page, 'GAS_FEE_TOKEN_APPLY')
  await atRest(page)
}

async function confirm() {
  // Tapped twice on purpose: the second tap must neither start another payment nor disturb the PIN
  // prompt.
  await doubleTap(page.getByTestId('confirm-send-button').last())
  await typePin(page)
  // Back on the home screen, with nothing left above it that was sent already.
  await page.getByTestId('confirm-send-button').waitFor({ state: 'detached' })
  await page.getByText('Send', { exact: true }).last().click({ trial: true })
}

beforeAll(async () => {
  ;({ page } = await openPhone())
  await importWallet(page, DEVNET_PHRASE)
  await press(page, 'HomeScreen_WalletManagementButton')
  await page
    .getByTestId(/^wallet-0x/)
    .last()
    .click()
  await press(page, 'Plus-HeaderIcon')
  await seesText(page, 'Account 2')
  // Once from the wallet to the list of wallets, and once from there to home.
  for (let i = 0; i < 2; i++) {
    await atRest(page)
    await press(page, 'BackButtonHeader-BaseIcon-backButton')
  }
  await atRest(page)
})
beforeEach(async () => {
  recipient = newAddress()
  await control('reset')
})
afterAll(closeBrowser)

test('coins go to an address typed by hand, in the notation of either continent', async () => {
  // Typed with a comma, yet the summary below shows a point: the comma is taken for a decimal sign
  // here too.
  await prepare('QSK', '1,5')
  expect(await textOf('SEND_SUMMARY_AMOUNT')).toBe('1.5 QSK')
  await shoot(page, 'send-summary')
  await confirm()
  await expect.poll(async () => (await coinsOf(recipient)).QSK, MINED).toBe((ONE * 3n) / 2n)
})

test('"Max" of the gas token leaves what its own fee may cost', async () => {
  const before = (await coinsOf(SENDER)).ZEMT
  await prepare('ZEMT', 'max')
  await sees(page, 'SEND_SUMMARY_TOTAL')
  await page.waitForFunction(
    () => !document.querySelector('[data-testid=confirm-send-button]')?.hasAttribute('disabled'),
  )
  await confirm()
  // What the fee may cost isn't known exactly, so the check is a bound: less than 10 ZEMT may be
  // missing from the former balance.
  await expect.poll(async () => (await coinsOf(recipient)).ZEMT, MINED).toBeGreaterThan(before - 10n * ONE)
  // Gives the sender ZEMT again, since later tests pay from the same account.
  await control('main/fund', { address: SENDER, amounts: { ZEMT: String(before) } })
})

test('the notice tells of the payment, not of the tokens that paid its fee', async () => {
  await prepare('USDC', '50')
  await payFeeIn('R3AP')
  await confirm()
  // The pattern fits both tokens, so that a notice about the R3AP of the fee would be found as
  // well and fail the comparison.
  const notice = page.getByText(/^Transfer sent: .* (USDC|R3AP)$/)
  expect(await notice.first().innerText()).toBe('Transfer sent: 50 USDC')
  await shoot(page, 'send-notice')
})

test('another account, a sponsor or another token pays the fee', async () => {
  await prepare('QSK', '1')
  await press(page, 'DELEGATE_OPEN')
  await press(page, 'button-ACCOUNT')
  await press(page, 'DELEGATE_ACCOUNT_CARD_RADIO')
  await shoot(page, 'send-delegate-account')
  await press(page, 'RENDERED_OPTION_BUTTON_BAR_APPLY')
  await atRest(page)
  // Read when the payment is ready but not yet sent, so that a lower balance afterwards can be put
  // down to this fee.
  const second = (await coinsOf(FRIEND)).ZEMT
  await confirm()
  await expect.poll(async () => (await coinsOf(FRIEND)).ZEMT, MINED).toBeLessThan(second)

  await prepare('QSK', '1')
  await payThroughSponsor(page, services.sponsors.main)
  await atRest(page)
  const first = (await coinsOf(SENDER)).ZEMT
  await confirm()
  // Two payments of 1 QSK have gone to this recipient by now. The next check shows that the
  // sponsored one took no ZEMT from the sender.
  await expect.poll(async () => (await coinsOf(recipient)).QSK, MINED).toBe(2n * ONE)
  expect((await coinsOf(SENDER)).ZEMT).toBe(first)

  const { rewardToken } = DEVNET_CONTRACTS.main
  const before = await tokensOf(SENDER, rewardToken)
  await prepare('R3AP', 'max')
  await payFeeIn('QSK')
  await confirm()
  // The fee is taken from the QSK, so the whole balance of R3AP arrives, and the sender's ZEMT
  // stay as they were.
  await expect.poll(() => tokensOf(recipient, rewardToken), MINED).toBe(before)
  expect((await coinsOf(SENDER)).ZEMT).toBe(first)
})

test('a payment that no node answers is said to be open, and waits in the history', async () => {
  await prepare('QSK', '1.25')
  // Ordered only when the summary is ready, so that it meets the sending of the payment and not
  // its preparation.
  await control('faults', { match: '/transactions', method: 'POST', drop: true })
  // The helper confirm would not do here: it waits to be back at home, but an alert comes first.
  await press(page, 'confirm-send-button')
  await typePin(page)
  await seesText(page, 'Not confirmed yet')
  await shoot(page, 'send-unconfirmed')
  await press(page, 'phone-alert-Ok')
  await press(page, 'history-tab')
  await seesText(page, 'Pending')
  await shoot(page, 'send-unconfirmed-history')
})

test('whoever has one fee token alone sends all of it, also while fees rise', async () => {
  // The helpers work on the shared page, so this test puts its own phone there and restores the
  // former page at the end.
  const own = page
  const { phrase } = Mnemonic.fromEntropy(`0x${'a1'.repeat(16)}`)
  // The path has to be the one used by the app. Otherwise the coins would go to another account
  // than the one that the import opens.
  const account = HDNodeWallet.fromPhrase(phrase, undefined, "m/44'/818'/0'/0/0").address.toLowerCase()
  const { rewardToken } = DEVNET_CONTRACTS.main
  const balances = {
    QSK: async (address: string) => (await coinsOf(address)).QSK,
    R3AP: (address: string) => tokensOf(address, rewardToken),
  }
  // Takes the number from a text such as "9.5 QSK".
  const shown = async () => Number((await textOf('SEND_SUMMARY_AMOUNT')).split(' ')[0])
  await control('main/fund', { address: account, amounts: { QSK: String(10n * ONE) } })
  const phone = await openPhone()
  page = phone.page
  await importWallet(page, phrase)

  for (const token of ['QSK', 'R3AP'] as const) {
    await prepare(token, 'max')
    await sees(page, 'NO_ZEMT_BALANCE')
    await shoot(page, `send-only-${token}`)
    await payFeeIn(token)
    // All 10 tokens were asked for, but the fee now comes out of the same 10, so the amount has to
    // drop below that.
    await expect.poll(shown).toBeLessThan(10)
    const settled = await shown()

    // Behind the prompt the fee doubles: the amount gives way once more, and is confirmed anew.
    await press(page, 'confirm-send-button')
    // The digit shows that the PIN prompt is up. The fee must not rise before that, or the amount
    // would change on the summary already.
    await page.getByRole('button', { name: '0', exact: true }).last().waitFor()
    await control('main/fees', { baseFee: String(2n * 10n ** 13n) })
    await expect.poll(shown).toBeLessThan(settled)
    await typePin(page)
    await shoot(page, `send-risen-${token}`)

    // The service may charge a little more than it has quoted.
    await control('main/fees', { baseFee: String(206n * 10n ** 11n) })
    await confirm()
    // Of the 10 tokens more than 9 arrive and less than 0.1 stays behind, so the fee took less
    // than 1 and hardly anything is left over.
    await expect.poll(() => balances[token](recipient), MINED).toBeGreaterThan(9n * ONE)
    expect(await balances[token](account)).toBeLessThan(ONE / 10n)
    // Ends the raised fees. The QSK are all but spent by now, so in the second round the R3AP are
    // the one token that can pay.
    await control('reset')
    await control('main/fund', { address: account, amounts: { R3AP: String(10n * ONE) } })
  }
  await phone.context.close()
  page = own
})

test('an amount is typed and shown in the notation of the phone, with any digits', async () => {
  // This local page hides the shared one, so prepare and confirm, which act on the other phone,
  // can't be used here.
  const { context, page } = await openPhone({ locale: 'de-DE', width: 360, height: 640, colorScheme: 'dark' })
  await importWallet(page, DEVNET_PHRASE)
  // The button is labelled in German here, so its text comes from the translations.
  await pressText(page, tables.de.BTN_SEND)
  await press(page, 'SEND_TOKEN_QSK')
  await typeInto(page, 'InsertAddressSendScreen_addressInput', recipient)
  await press(page, 'next-button')
  await proceedToStranger(page)
  await sees(page, 'SendScreen_amountInput')
  const field = page.getByTestId('SendScreen_amountInput')
  // A comma, a point, and Arabic and Persian digits all have to end as the same German number. A
  // single typed point counts as a decimal sign.
  for (const typed of ['1,234', '1.234', '١٫٢٣٤', '۱.۲۳۴']) {
    await typeInto(page, 'SendScreen_amountInput', typed)
    expect(await field.inputValue(), typed).toBe('1,234')
  }
  await shoot(page, 'send-amount-german')
  // Puts the whole text in at once, as pasting does, instead of key by key.
  const paste = async (text: string) => {
    await field.press('ControlOrMeta+A')
    await page.keyboard.insertText(text)
    return field.inputValue()
  }
  // The comma after the point shows that the point only groups digits, so it is dropped, and so is
  // the unit.
  expect(await paste('1.234,5 QSK')).toBe('1234,5')
  // A thousand, or a little more than one: nobody can tell.
  expect(await paste('7.654')).toBe('1234,5')
  await press(page, 'SendScreen_toggleButton')
  await typeInto(page, 'SendScreen_amountInput', '1,5')
  expect(await page.getByTestId('SendScreen_unit').innerText()).toContain('USD')
  await shoot(page, 'send-amount-german-fiat')
  await press(page, 'SendScreen_toggleButton')
  await typeInto(page, 'SendScreen_amountInput', '2,75')
  await press(page, 'next-button')
  await sees(page, 'GAS_FEE')
  expect(await page.getByTestId('SEND_SUMMARY_AMOUNT').innerText()).toBe('2,75 QSK')
  await context.close()
})
