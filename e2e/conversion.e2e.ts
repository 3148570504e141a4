/*
 * Converts R3AP into B4LT and back, and checks balances, history, fees and failures on the way. A
 * conversion runs through `openConvertSheet`, `convert` and `confirm` in that order, and `control`
 * holds back or reverts the transaction in between so that the waiting, late and failed states can
 * be seen. Amounts depend on the order of the tests, because all of them use one account and each
 * starts from the balances left before. The last test opens a second phone for the same account.
 */
import { HDNodeWallet, Mnemonic } from 'ethers'
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import { atRest, importWallet, press, sees, seesText, typeInto, typePin } from './steps'

/** Nobody has used it: the account holds what the test gives it. */
const { phrase } = Mnemonic.fromEntropy(`0x${'c0'.repeat(16)}`)
/**
 * Derived apart from the app, so the path has to match the one by which the wallet makes its first
 * account; otherwise the funds would land elsewhere.
 */
const ACCOUNT = HDNodeWallet.fromPhrase(phrase, undefined, "m/44'/818'/0'/0/0").address.toLowerCase()
/**
 * Whole tokens only: BigInt throws on a fraction such as 1.5.
 */
const units = (tokens: number) => String(BigInt(tokens) * 10n ** 18n)

let page: Page

const CONVERTED = 'Tokens converted succesfully!'

/**
 * R3AP comes first and B4LT second. The texts are read once, without waiting for a change, so
 * callers poll.
 */
async function balances(): Promise<string[]> {
  const texts = await page.getByTestId('MzdBalanceCard').getByTestId('BalanceView-amount').allInnerTexts()
  return texts.map(text => text.trim())
}

const back = async () => {
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  await atRest(page)
}

async function openConvertSheet() {
  await press(page, 'convertButton')
  await sees(page, 'Convert_Action_BTN')
  await atRest(page)
}

async function confirm() {
  await page.getByTestId('confirm-send-button').click()
  await typePin(page)
}

/**
 * Replaces what stands in the field and stops at the summary; nothing is sent until `confirm`.
 */
async function convert(amount: string) {
  await typeInto(page, 'ConvertMossbay_input', amount)
  await press(page, 'Convert_Action_BTN')
  await sees(page, 'ConvertTransactionScreen-amount')
}

beforeAll(async () => {
  ;({ page } = await openPhone({ colorScheme: 'dark' }))
  // Funded before the import, so that the wallet finds the tokens when it first loads.
  await control('main/fund', { address: ACCOUNT, amounts: { R3AP: units(1234), ZEMT: units(500) } })
  await importWallet(page, phrase)
  await press(page, 'R3AP_card')
  await sees(page, 'MzdBalanceCard')
})
beforeEach(() => control('reset'))
afterEach(() => shoot(page, 'convert-last'))
afterAll(closeBrowser)

const SOON = { timeout: 10_000 }

test('reward tokens become voting tokens and turn back, and the page follows by itself', async () => {
  await shoot(page, 'convert-page')
  await openConvertSheet()
  // The field waits for the amount, and takes no more digits than the tokens have.
  await page.keyboard.type('0.1234567890123456789')
  const field = page.getByTestId('ConvertMossbay_input')
  // Nineteen decimals were typed and eighteen remain. The last digit is cut off, not rounded:
  // rounding would have ended in 679.
  expect(await field.inputValue()).toBe('0.123456789012345678')
  await shoot(page, 'convert-sheet')
  await convert('1.5')
  await shoot(page, 'convert-summary')
  // Held back so that the waiting state lasts long enough to be seen.
  await control('main/take-transactions', { on: false })
  await confirm()
  await seesText(page, 'Converting...')
  await shoot(page, 'convert-waiting')
  await control('main/take-transactions', { on: true })
  await seesText(page, CONVERTED)
  await atRest(page)
  await shoot(page, 'convert-success')
  await press(page, 'ConvertedMossbay_ok')
  await atRest(page)
  // 1,234 less 1.5 is exactly 1,232.5, so no fee was taken from the reward tokens.
  await expect.poll(balances, SOON).toEqual(['1,232.5', '1.5'])

  await openConvertSheet()
  await press(page, 'ConvertMossbay_switch-wrapper')
  await atRest(page)
  await shoot(page, 'convert-reversed')
  // A comma is taken for the decimal sign here too: the same 1.5 goes back and restores 1,234 and
  // 0.
  await convert('1,5')
  await confirm()
  await seesText(page, CONVERTED)
  await press(page, 'ConvertedMossbay_ok')
  await atRest(page)
  await expect.poll(balances, SOON).toEqual(['1,234', '0'])
})

test('the history has both', async () => {
  await back()
  await press(page, 'history-tab')
  await expect.poll(() => page.getByText('Token Conversion').count(), SOON).toBe(2)
  await shoot(page, 'convert-history')
  await press(page, 'wallet-tab')
  await press(page, 'R3AP_card')
  await atRest(page)
})

test('a fee in reward tokens needs its part of them', async () => {
  await openConvertSheet()
  // Converting everything leaves no R3AP for a fee, so that choice must be disabled.
  await press(page, 'ConvertMossbay_max')
  await press(page, 'Convert_Action_BTN')
  await seesText(page, '1,234 R3AP')
  await atRest(page)
  await press(page, 'GAS_FEE_TOKEN_SELECTOR')
  await expect
    .poll(() => page.getByTestId('GAS_FEE_TOKEN_R3AP').getAttribute('aria-disabled'), SOON)
    .toBe('true')
  await atRest(page)
  await shoot(page, 'convert-fee-token')
  await press(page, 'GAS_FEE_TOKEN_CANCEL')
  await atRest(page)
  await back()

  await press(page, 'R3AP_card')
  await openConvertSheet()
  await convert('1000')
  await atRest(page)
  await press(page, 'GAS_FEE_TOKEN_SELECTOR')
  await press(page, 'GAS_FEE_TOKEN_R3AP')
  await press(page, 'GAS_FEE_TOKEN_APPLY')
  await atRest(page)
  await confirm()
  await seesText(page, CONVERTED)
  await press(page, 'ConvertedMossbay_ok')
  await atRest(page)
  // This side is exact, while the other also pays the fee and ends below 1,234 - 1,000 = 234.
  // Until it is refreshed, `1,234` turns into NaN, which is not less, and the poll goes on.
  await expect.poll(async () => (await balances())[1], SOON).toBe('1,000')
  // Each balance comes when it is read.
  await expect.poll(async () => Number((await balances())[0]), SOON).toBeLessThan(234)
})

test('a reverted conversion can be entered again; one that is only late is waited for', async () => {
  await openConvertSheet()
  await convert('2')
  await control('main/revert-next')
  await confirm()
  await seesText(page, 'Conversion failed. Please try again.')
  await atRest(page)
  await shoot(page, 'convert-failed')
  await press(page, 'ConvertedMossbay_tryAgain')
  await sees(page, 'ConvertMossbay_input')
  await atRest(page)

  await convert('3')
  await control('main/take-transactions', { on: false })
  await confirm()
  // The link comes when it takes longer than it should.
  await page.getByTestId('ConvertedMossbay_explorer').waitFor({ timeout: 80_000 })
  await seesText(page, 'Converting...')
  // A late transaction can still succeed, so offering another try could convert twice.
  expect(await page.getByTestId('ConvertedMossbay_tryAgain').count()).toBe(0)
  await shoot(page, 'convert-late')
  await control('main/take-transactions', { on: true })
  await seesText(page, CONVERTED)
})

test('without prices, and with a comma for the fraction, all can be converted', async () => {
  await control('faults', { match: '/market/', status: 500 })
  const other = await openPhone()
  // Hides the shared `page`. Helpers such as `convert`, `confirm` and `balances` would still act
  // on the first phone, so the steps are written out here.
  const { page } = other
  await importWallet(page, phrase)
  await press(page, 'settings-tab')
  await page.getByText('General settings', { exact: true }).click()
  await press(page, 'button-,')
  // Funding adds to what is there: 1,000 and 3 from the tests before, plus 231, make 1,234. With
  // the comma as decimal sign it is shown as `1.234`.
  await control('main/fund', { address: ACCOUNT, amounts: { B4LT: units(231) } })
  await press(page, 'wallet-tab')
  await press(page, 'R3AP_card')
  await sees(page, 'MzdBalanceCard')
  const amounts = page.getByTestId('BalanceView-amount')
  await expect.poll(() => amounts.last().innerText(), SOON).toBe('1.234')
  await shoot(page, 'convert-no-prices')
  await press(page, 'convertButton')
  await atRest(page)
  await press(page, 'ConvertMossbay_switch-wrapper')
  await press(page, 'ConvertMossbay_max')
  expect(await page.getByTestId('ConvertMossbay_input').inputValue()).toBe('1234')
  // One hundredth more than the balance: both fields show it, since the rate is one to one, but
  // the button must stay disabled.
  await typeInto(page, 'ConvertMossbay_input', '1234,01')
  for (const side of ['input', 'output'])
    expect(await page.getByTestId(`ConvertMossbay_${side}`).inputValue()).toBe('1234,01')
  await expect.poll(() => page.getByTestId('Convert_Action_BTN').isDisabled(), SOON).toBe(true)
  await atRest(page)
  await shoot(page, 'convert-too-much')
  await press(page, 'ConvertMossbay_max')
  await press(page, 'Convert_Action_BTN')
  await seesText(page, '1.234 B4LT')
  await atRest(page)
  await shoot(page, 'convert-summary-light')
  await press(page, 'confirm-send-button')
  await typePin(page)
  await seesText(page, CONVERTED)
  await shoot(page, 'convert-success-light')
  await other.context.close()
})
