/*
 * Drives the wallet's token screens in a browser against a local network: the chart, sending,
 * hiding a token, adding one by address, by code or from what the account holds, and a swap in the
 * history. One page with the wallet of `DEVNET_PHRASE` serves every test, so each has to leave the
 * app where the next one begins, and changes to the token list carry over. `control('reset')` runs
 * before each test, so that a fault set by one doesn't reach the next.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { DEVNET_CONTRACTS, DEVNET_PHRASE } from '@/constants/devnet'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import { atRest, importWallet, press, proceedToStranger, sees, seesText, swipe, typeInto } from './steps'

const ACCOUNT = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
/**
 * Forty hex digits, so a well-formed address. It serves as a recipient and also as an address that
 * is refused as a token.
 */
const STRANGER = `0x${'5e'.repeat(20)}`
const { dollar, lantern } = DEVNET_CONTRACTS.main
/**
 * Four fixed and 36 padded hex digits make a full address. The index is written in hex: `stray(2)`
 * ends in 0002 and is shown shortened as 0x57a4…0002.
 */
const stray = (index: number) => `0x57a4${index.toString(16).padStart(36, '0')}`
const DRIFTWOOD = stray(1)
const FALSE_DOLLAR = stray(2)

let page: Page
/**
 * Grows for as long as the page lives, so a test has to compare against the length it found.
 */
const chartRequests: string[] = []

const back = async () => {
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  // The page that leaves would take the next tap.
  await atRest(page)
}
/**
 * One entry per line: `toContain('Overall')` therefore needs a whole line with that text, and
 * `toHaveLength` counts lines.
 */
const bannerText = async () => (await page.getByTestId('AssetPriceBanner').last().innerText()).split('\n')

/** Rows of a long list are there once they come near. */
async function scrollTo(testID: string, list = page.getByTestId('HomeScreen_ScrollView')) {
  const box = await list.boundingBox()
  if (!box) throw new Error('there is no list')
  // The wheel turns what lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(box.x + 100, box.y + box.height / 2)
  // At most 40 turns of 300 pixels, 12,000 in all. If the row never turns up, the loop ends
  // quietly and the last line of this function fails while it waits for it.
  for (let step = 0; step < 40 && (await page.getByTestId(testID).count()) === 0; step++) {
    await page.mouse.wheel(0, 300)
    await atRest(page)
  }
  // The loop stops as soon as the row exists, which may still be outside the visible part.
  await page.getByTestId(testID).last().scrollIntoViewIfNeeded()
}

async function openManageTokens() {
  await page.getByTestId('EditTokensBar_BaseIcon_manageToken').scrollIntoViewIfNeeded()
  await press(page, 'EditTokensBar_BaseIcon_manageToken')
  await sees(page, 'ManageTokenScreen')
}

beforeAll(async () => {
  ;({ page } = await openPhone({ colorScheme: 'dark' }))
  // Listens before the import, so that chart requests made while the home screen first loads are
  // recorded too.
  page.on('request', request => {
    if (request.url().includes('market_chart')) chartRequests.push(request.url())
  })
  await importWallet(page, DEVNET_PHRASE)
})
beforeEach(() => control('reset'))
afterAll(closeBrowser)

test('a finger on the chart reads price, date and change; the other timeframes need no request', async () => {
  await press(page, 'QSK_card')
  await sees(page, 'AssetChart')
  await atRest(page)
  const whole = await bannerText()
  expect(whole).toContain('Overall')
  const chart = await page.getByTestId('AssetChart').boundingBox()
  if (!chart) throw new Error('there is no chart')
  const y = chart.y + 70
  await page.mouse.move(chart.x + 40, y)
  await page.mouse.down()
  // Moves in steps with the button held down, as a finger that is dragged: the banner must then
  // describe a point instead of the whole period.
  await page.mouse.move(chart.x + 120, y, { steps: 5 })
  await expect.poll(bannerText).not.toContain('Overall')
  const first = await bannerText()
  await shoot(page, 'token-chart')
  await page.mouse.move(chart.x + 250, y, { steps: 5 })
  // Another place on the chart has to give another reading.
  await expect.poll(bannerText).not.toEqual(first)
  await page.mouse.up()
  await expect.poll(bannerText).toContain('Overall')

  // Leaves time for chart requests that are still to come. One that started after the count was
  // taken would look as if a timeframe had caused it.
  await page.waitForTimeout(1500)
  const before = chartRequests.length
  for (const label of ['1W', '1M', '3M', '6M']) {
    const shown = await bannerText()
    await press(page, `PressableWithUnderline-${label}`)
    // The text has to change first: the banner of the former timeframe could satisfy the line
    // count by itself.
    await expect.poll(bannerText).not.toEqual(shown)
    await expect.poll(bannerText).toHaveLength(4)
  }
  expect(chartRequests.slice(before)).toEqual([])
  await back()
})

test('each page sends its own token', async () => {
  // Test ID of the row at home, title of the token's page, and the symbol expected beside the
  // amount.
  for (const [card, title, symbol] of [
    ['R3AP_card', 'Mossbay', 'R3AP'],
    ['ZEMT_card', 'Zemtor', 'ZEMT'],
    ['USDC', 'Bridged USDC', 'USDC'],
  ] as const) {
    await scrollTo(card)
    await press(page, card)
    await seesText(page, title)
    await shoot(page, `token-${symbol}`)
    // Looks only inside the token's page, so that no send button elsewhere is hit.
    await page.getByTestId('AssetPage').getByTestId('sendButton').click()
    await typeInto(page, 'InsertAddressSendScreen_addressInput', STRANGER)
    await press(page, 'next-button')
    await proceedToStranger(page)
    await sees(page, 'SendScreen_amountInput')
    // Shows that the token of the page was carried along to the last step.
    await seesText(page, symbol)
    // From the amount over the address and the token's page to home. The counter hides the outer
    // `page` only inside this loop; `back` still works on the shared one.
    for (let page = 0; page < 3; page++) await back()
  }
})

test('a token is swiped away, and comes back with its amount', async () => {
  await scrollTo('USDC')
  // A locator looks the row up anew at each use, so it stays usable after the cancelled attempt.
  const row = page.getByTestId('USDC').last()
  const amount = await page.getByTestId('USDC_balance').last().innerText()
  // Cancelling comes first and must leave the row in place, or the second swipe would find
  // nothing.
  for (const answer of ['cancel', 'remove']) {
    await swipe(page, row)
    await row.getByTestId('DeleteUnderlay_DeleteIcon').click()
    await press(page, `delete-confirmation-${answer}`)
    // With either answer the question has to be gone before the row can be swiped again.
    await page.getByTestId('delete-confirmation-remove').waitFor({ state: 'detached' })
  }
  await row.waitFor({ state: 'detached' })
  await openManageTokens()
  await press(page, 'OfficialTokenCard-USDC')
  await back()
  await scrollTo('USDC')
  await expect.poll(() => page.getByTestId('USDC_balance').last().innerText()).toBe(amount)
})

test('custom tokens are added by address and by code, and refused with a reason', async () => {
  await openManageTokens()
  await press(page, 'Plus-HeaderIcon')
  const field = 'AddCustomTokenBottomSheet-address'
  // An official token and an address without a token are refused, each with its own reason. The
  // sheet stays open, and the field is simply filled again.
  for (const [address, reason] of [
    [dollar, 'This is an official token, please select it from the previous list'],
    [STRANGER, "The address entered is incorrect or can't be added to this network"],
  ] as const) {
    await typeInto(page, field, address)
    await seesText(page, reason)
  }
  await shoot(page, 'token-refused')
  // Upper case also turns the prefix into 0X, which is put back: only the digits differ, as in
  // 0x57A4….
  await typeInto(page, field, DRIFTWOOD.toUpperCase().replace('0X', '0x'))
  await seesText(page, 'Driftwood')
  await press(page, 'AddCustomTokenBottomSheet-add')
  await page.getByTestId('AddCustomTokenBottomSheet-add').waitFor({ state: 'detached' })

  await press(page, 'Plus-HeaderIcon')
  // The same address in lower case counts as present, so the spelling makes no difference.
  await typeInto(page, field, DRIFTWOOD)
  await seesText(page, 'This custom token is already present')
  await press(page, 'AddCustomTokenBottomSheet-icon')
  // The icon is pressed once before the camera is granted and once after.
  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.camera = 'granted'
  })
  await press(page, 'AddCustomTokenBottomSheet-icon')
  await atRest(page)
  // Holds the address before the simulated camera, which needs the scanner to be on view by then.
  await page.evaluate(address => window.nembraDevice?.showCode(address), FALSE_DOLLAR)
  await seesText(page, '0x57a4…0002')
  await press(page, 'AddCustomTokenBottomSheet-add')
  await page.getByTestId('AddCustomTokenBottomSheet-add').waitFor({ state: 'detached' })
  await back()

  await scrollTo('DRFT')
  await expect.poll(() => page.getByTestId('DRFT_balance').innerText()).toBe('7')
  // The false dollar has neither the name nor the price of the true one.
  await expect.poll(() => page.getByTestId('USDC').allInnerTexts()).toEqual([expect.stringContaining('$')])
  // Without a dollar sign the row shows no price, although the true dollar's row has one.
  expect(await page.getByTestId('0x57a4…0002').innerText()).not.toContain('$')
  await shoot(page, 'token-list')
})

test('what the account holds is found page by page, a registry token with its logo', async () => {
  // Five coins with 18 decimals, which the row later shows as 5.
  await control('main/fund', { address: ACCOUNT, amounts: { LNTN: String(5n * 10n ** 18n) } })
  await openManageTokens()
  await shoot(page, 'token-manage')
  await press(page, 'ManageTokenScreen-owned')
  await press(page, 'CustomTokenBox-LNTN')
  await press(page, 'AddCustomTokenBottomSheet-add')
  // What has been added leaves the list of tokens still on offer.
  await page.getByTestId('CustomTokenBox-LNTN').waitFor({ state: 'detached' })
  await sees(page, 'CustomTokenBox-PBL1')
  // This screen scrolls in a list of its own, not in that of the home screen.
  await scrollTo('CustomTokenBox-PBL24', page.getByTestId('ManageCustomTokenScreen-list'))
  await press(page, 'CustomTokenBox-PBL24')
  await seesText(page, 'Pebble 24')
  await press(page, 'AddCustomTokenBottomSheet-add')
  await page.getByTestId('CustomTokenBox-PBL24').waitFor({ state: 'detached' })
  // Once from the list of owned tokens, once from the screen that manages them.
  await back()
  await back()
  await scrollTo('PBL24')
  // A token without a logo begins with a mark made of its symbol.
  await scrollTo('LNTN')
  await expect.poll(() => page.getByTestId('LNTN').innerText()).toMatch(/LNTN\s+5$/)
  // With the m flag the pattern matches a line of its own: LNT would be the mark drawn in place of
  // a logo, while LNTN doesn't match.
  expect(await page.getByTestId('LNTN').innerText()).not.toMatch(/^LNT$/m)
})

test('a page of contracts that cannot be read is not the end', async () => {
  // Only the first page is replaced, by a single address that is no token, with the promise of
  // more. PBL23 can thus only come from a later page.
  const body = { data: [STRANGER], pagination: { hasNext: true } }
  await control('faults', { match: 'officialTokensOnly=false&size=20&page=0', body })
  await openManageTokens()
  await press(page, 'ManageTokenScreen-owned')
  await sees(page, 'CustomTokenBox-PBL23')
  await back()
  await back()
})

test('the history offers to add an unknown token of a swap', async () => {
  // `stray(5)` is the token that the sheet calls Pebble 3.
  const swap = { inputToken: lantern, inputValue: '0x1', outputToken: stray(5), outputValue: '0x2' }
  await control('main/history', { eventName: 'SWAP_FT_TO_FT', from: ACCOUNT, ...swap })
  await press(page, 'history-tab')
  await page.getByText('Token swap').first().click()
  await press(page, 'swap-RECEIVED-add')
  await seesText(page, 'Pebble 3')
  // `count` doesn't wait, so it is read once the sheet is there. Only the received token offers to
  // be added.
  expect(await page.getByTestId('swap-PAID-add').count()).toBe(0)
  await shoot(page, 'token-swap')
  await press(page, 'AddCustomTokenBottomSheet-add')
  await page.getByTestId('swap-RECEIVED-add').waitFor({ state: 'detached' })
})
