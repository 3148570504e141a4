/*
 * Drives the app with Ledgers that exist only in the local network: `ledger` changes their state,
 * `answer` presses their buttons and `control` cuts the connection or makes services fail. Every
 * test opens a phone of its own and imports a Ledger or tries to. Most then prepare a transfer,
 * have it signed on the device and confirm it in the app, and compare balances on the chain with
 * what was sent. What the phone itself reports, such as Bluetooth or permissions, is set on
 * `window.nembraDevice`.
 */
import { afterAll, afterEach, beforeEach, expect, test } from 'vitest'
import { DEVNET_CONTRACTS, DEVNET_PHRASE } from '@/constants/devnet'
import { ledgerAccounts } from '../localnet/ledger/phrases'
import { answer, chooseAccounts, device, isFree, ledger, startWithLedger } from './ledgerSteps'
import { services } from './network'
import {
  type BrowserContext,
  closeBrowser,
  control,
  openPhone,
  type Page,
  type PhoneOptions,
  shoot,
} from './phone'
import {
  atRest,
  coinsOf,
  payThroughSponsor,
  prepareTransfer,
  press,
  pressBack,
  proceedToStranger,
  sees,
  seesText,
  tokensOf,
  typeInto,
  typePin,
} from './steps'

/**
 * Amounts on the chain are whole numbers with 18 decimals, so 1.5 coins are 1500000000000000000.
 */
const ONE = 10n ** 18n
const MINED = { timeout: 30_000 }
/** Chosen first, and so the selected account is the second. */
const [, SENDER = ''] = ledgerAccounts(2)

let context: BrowserContext
let page: Page

async function open(options?: PhoneOptions) {
  ;({ context, page } = await openPhone(options))
}

beforeEach(async () => {
  await control('reset')
})
afterEach(async () => {
  // `context` is still unset if the very first test fails before its phone is open.
  await context?.close()
})
afterAll(closeBrowser)

test.each(['android', 'ios'] as const)(
  'a new user on %s starts with nothing but a Ledger',
  async platform => {
    await open({ platform, colorScheme: platform === 'ios' ? 'dark' : 'light' })
    await startWithLedger(page)
    await isFree()
    await page.getByTestId('LedgerBadge').first().waitFor()
    await shoot(page, `ledger-home-${platform}`)
  },
)

test('a silent node keeps nobody from importing', async () => {
  // Without a status or a delay: these requests simply get no answer, and the import must not wait
  // for one.
  await control('faults', { match: '/accounts/', silent: true })
  await open()
  await startWithLedger(page)
})

test('signing asks for the permissions and the location that Android wants', async () => {
  await open()
  await startWithLedger(page)
  await prepareTransfer(page, { recipient: `0x${'a4'.repeat(20)}`, amount: '1' })
  // Set after the import, which needs both, so that the lack is first met when signing.
  await page.evaluate(() =>
    Object.assign(window.nembraDevice ?? {}, { nearbyDevices: 'blocked', isLocationOn: false }),
  )
  await press(page, 'confirm-send-button')
  // The location is asked for first; the request for the permission shows only after it.
  await press(page, 'LocationStatusBottomSheet-button')
  await page.getByTestId('LocationStatusBottomSheet').waitFor({ state: 'detached' })
  await sees(page, 'ledger-give-permissions')
  await shoot(page, 'ledger-signing-permission')
  await page.evaluate(() => Object.assign(window.nembraDevice ?? {}, { nearbyDevices: 'granted' }))
  await press(page, 'ledger-give-permissions')
  await answer(page, 'approve')

  // Meanwhile the fee has risen.
  const body = 'gas price is less than block base fee'
  // Fails once only, so the second attempt below reaches the node.
  await control('faults', { match: '/transactions', method: 'POST', status: 403, body, times: 1 })
  await press(page, 'ledger-confirm')
  await page.getByText('gas fee used was too low').waitFor()
  // The signing screen closes and the summary stays, from where the transfer can be signed again.
  await page.getByTestId('LedgerSignTransaction').waitFor({ state: 'detached' })
  await shoot(page, 'ledger-fee-too-low')
  await press(page, 'confirm-send-button')
  await answer(page, 'approve')
  await sendIt()
})

/**
 * Takes a signed transfer to its end. It expects the signing screen with the signature already
 * given, and leaves the page where the next transfer can be prepared and the device is free for
 * it.
 */
async function sendIt() {
  await press(page, 'ledger-confirm')
  await page.getByTestId('LedgerSignTransaction').waitFor({ state: 'detached' })
  // A trial click waits until the button is visible, at rest and not covered, but does not press
  // it. Without it the next step could begin while the old screen is still closing.
  await page.getByText('Send', { exact: true }).last().click({ trial: true })
  await isFree()
}

test('coins are signed on the device, which may say no, go away and come back', async () => {
  await open()
  await startWithLedger(page)
  const recipient = `0x${'a1'.repeat(20)}`
  await prepareTransfer(page, { recipient, amount: '1.5' })
  await shoot(page, 'ledger-summary')
  await press(page, 'confirm-send-button')
  await shoot(page, 'ledger-connecting')
  await sees(page, 'ledger-error-waiting_signature')
  await shoot(page, 'ledger-waiting')
  await answer(page, 'reject')
  await sees(page, 'ledger-retry')
  await shoot(page, 'ledger-rejected')
  await press(page, 'ledger-retry')
  // The question has to be on the device before the connection is cut, or the cut would hit
  // nothing.
  await expect.poll(async () => (await device()).question, MINED).toBeTruthy()
  await control('ledgers/ledger-1/drop')
  // The app has connected and asked again by itself; nobody pressed retry after the cut.
  await answer(page, 'approve')
  await sees(page, 'ledger-confirm')
  await shoot(page, 'ledger-done')
  // The signature is already in the app, so sending has to work although the device is gone.
  await control('ledgers/ledger-1/drop')
  await sendIt()
  await shoot(page, 'ledger-sent')
  // Multiplied before it is divided, as `3n / 2n` alone would be cut down to `1n`.
  await expect.poll(async () => (await coinsOf(recipient)).QSK, MINED).toBe((ONE * 3n) / 2n)
  await press(page, 'history-tab')
  await seesText(page, 'Sent tokens')
  await shoot(page, 'ledger-history')
})

test('the fee is paid by the Ledger, another account, a sponsor or in another token', async () => {
  await open({ colorScheme: 'dark' })
  await startWithLedger(page)
  const recipient = `0x${'a2'.repeat(20)}`
  // Sends 2 of a token with the fee set up by `pay`, which runs on the summary before anything is
  // signed.
  const send = async (token: string, pay: () => Promise<unknown>) => {
    await prepareTransfer(page, { token, recipient, amount: '2' })
    await pay()
    await atRest(page)
    await press(page, 'confirm-send-button')
    await answer(page, 'approve')
    await sendIt()
  }
  const { rewardToken } = DEVNET_CONTRACTS.main
  // Nothing is chosen, so the fee is taken as the app proposes it, from the Ledger's own account.
  await send('R3AP', async () => {})
  await expect.poll(() => tokensOf(recipient, rewardToken), MINED).toBe(2n * ONE)

  // Read only after the first transfer has arrived, so that its fee, which the Ledger did pay, is
  // not counted.
  const before = (await coinsOf(SENDER)).ZEMT
  await send('QSK', async () => {
    await payThroughSponsor(page, services.sponsors.main)
  })
  await send('QSK', async () => {
    await press(page, 'GAS_FEE_TOKEN_SELECTOR')
    await press(page, 'GAS_FEE_TOKEN_QSK')
    await press(page, 'GAS_FEE_TOKEN_APPLY')
  })
  // Two transfers of 2 QSK so far; the one of R3AP does not count here.
  await expect.poll(async () => (await coinsOf(recipient)).QSK, MINED).toBe(4n * ONE)

  // Another own account pays with a key of this phone, which takes the PIN.
  await press(page, 'HomeScreen_WalletManagementButton')
  await press(page, 'Plus-HeaderIcon')
  await press(page, 'import-local-wallet')
  await typeInto(page, 'import-input', DEVNET_PHRASE)
  await press(page, 'import-verify')
  await typePin(page)
  await page.getByTestId('import-verify').waitFor({ state: 'detached' })
  await shoot(page, 'ledger-wallets')
  await atRest(page)
  // Back from the list of wallets to home, where the account is chosen.
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  await press(page, 'AccountCard_changeAccountButton')
  await shoot(page, 'ledger-pick-account')
  // Looked for inside the dialog, as the same name may also stand on the screen behind it.
  await page.getByRole('dialog').getByText('Account 2', { exact: true }).first().click()
  await atRest(page)
  await prepareTransfer(page, { recipient, amount: '2' })
  await press(page, 'DELEGATE_OPEN')
  await press(page, 'button-ACCOUNT')
  await shoot(page, 'ledger-payer')
  await press(page, 'DELEGATE_ACCOUNT_CARD_RADIO')
  await press(page, 'RENDERED_OPTION_BUTTON_BAR_APPLY')
  await atRest(page)
  // The order is fixed: the PIN for the payer's key comes first, and only then the question on the
  // device.
  await press(page, 'confirm-send-button')
  await typePin(page)
  await answer(page, 'approve')
  await sendIt()
  // The 4 from before and these 2.
  await expect.poll(async () => (await coinsOf(recipient)).QSK, MINED).toBe(6n * ONE)
  // The Ledger paid none of these fees itself.
  expect((await coinsOf(SENDER)).ZEMT).toBe(before)
})

test('whatever the device or the phone lacks is told, and the telling goes with its cause', async () => {
  await open()
  await startWithLedger(page)
  await prepareTransfer(page, { recipient: `0x${'a3'.repeat(20)}`, amount: '1' })
  // Locked before the signing starts, so the first message needs no further change.
  await ledger({ isLocked: true })
  await press(page, 'confirm-send-button')
  // Changes the device while the signing screen is open and waits for the matching message.
  // Changes add up: what a step doesn't name stays as the steps before left it, so their order
  // matters.
  const shows = async (code: string, change: object) => {
    await ledger(change)
    await sees(page, `ledger-error-${code}`)
  }
  await shows('off_or_locked', {})
  await shoot(page, 'ledger-locked')
  // Unlocked, but no app is open on the device.
  await shows('no_qsk_app', { isLocked: false, app: 'none' })
  await shows('contracts_and_clauses_disabled', {
    app: 'oskane',
    isContractDataOn: false,
    isMultiClauseOn: false,
  })
  await shoot(page, 'ledger-settings')
  // Contract data is still off from the step before, so this is the one thing left to complain
  // about.
  await shows('contract_disabled', { isMultiClauseOn: true })
  // The other way round: contract data is on and several clauses are off.
  await shows('clauses_disabled', { isContractDataOn: true, isMultiClauseOn: false })
  // With both on nothing is lacking any more, and the question goes to the device without a press
  // in the app.
  await shows('waiting_signature', { isMultiClauseOn: true })

  await page.evaluate(() => Object.assign(window.nembraDevice ?? {}, { bluetooth: 'PoweredOff' }))
  await sees(page, 'BluetoothStatusBottomSheet')
  await shoot(page, 'ledger-bluetooth')
  await page.evaluate(() => Object.assign(window.nembraDevice ?? {}, { bluetooth: 'PoweredOn' }))
  // The sheet has to go by itself once Bluetooth is back.
  await page.getByTestId('BluetoothStatusBottomSheet').waitFor({ state: 'detached' })
  await answer(page, 'reject')
  await sees(page, 'ledger-retry')

  // Left by the phone's own back button.
  await pressBack(page)
  await sees(page, 'confirm-send-button')
  await isFree()
})

/** From the list of wallets to the first screen of the import. */
async function addAnother() {
  await press(page, 'Plus-HeaderIcon')
  await press(page, 'import-hardware-wallet')
}

test('another one is added from home or the settings; what is there already is refused before the PIN', async () => {
  await open()
  await startWithLedger(page)
  await press(page, 'HomeScreen_WalletManagementButton')
  await addAnother()
  await chooseAccounts(page, [4])
  await press(page, 'ledger-import-accounts')
  // Shown right after the accounts are chosen; no PIN has been typed up to here.
  await seesText(page, 'This appears to be a duplicate of an existing wallet')
  await shoot(page, 'ledger-duplicate')
  // Back through the screens of the import, each at rest before the next press, until the tabs can
  // be reached again.
  for (let i = 0; i < 3; i++) {
    await pressBack(page)
    await atRest(page)
  }
  await isFree()

  // From here two devices are in range, and the new one has to be chosen by its id.
  await ledger({ isInRange: true, localName: '' }, 'ledger-2')
  await press(page, 'settings-tab')
  await page.getByText('Manage wallets', { exact: true }).last().click()
  await addAnother()
  await sees(page, 'ledger-device-ledger-2')
  // The Ledger that was imported already is still listed and counted.
  await seesText(page, '2 devices found')
  await chooseAccounts(page, [0], 'ledger-2')
  await press(page, 'ledger-import-accounts')
  await typePin(page)
  await page.getByTestId('SelectLedgerAccounts').waitFor({ state: 'detached' })
  await seesText(page, 'Ledger Nano X')
  await shoot(page, 'ledger-two')
  await isFree()
})

test('without permission or location nothing is found; both are asked for', async () => {
  await open()
  await page.evaluate(() =>
    Object.assign(window.nembraDevice ?? {}, { nearbyDevices: 'blocked', isLocationOn: false }),
  )
  await press(page, 'import-wallet')
  await press(page, 'import-hardware-wallet')
  await sees(page, 'LocationStatusBottomSheet')
  await shoot(page, 'ledger-location')
  await press(page, 'LocationStatusBottomSheet-button')
  await page.getByTestId('LocationStatusBottomSheet').waitFor({ state: 'detached' })
  await shoot(page, 'ledger-permission')
  await press(page, 'ledger-give-permissions')
  const opened = () => page.evaluate(() => window.nembraDevice?.openedLinks)
  // A blocked permission can't be asked for in the app, so the button leads to the system's
  // settings instead.
  await expect.poll(opened).toEqual(['app-settings:'])
  // Allowed in the settings.
  await page.evaluate(() => Object.assign(window.nembraDevice ?? {}, { nearbyDevices: 'granted' }))
  // The same button again; now that the permission is granted, the search starts and finds the
  // device.
  await press(page, 'ledger-give-permissions')
  await sees(page, 'ledger-device-ledger-1')
  await pressBack(page)
  await isFree()
})

test('an NFT goes out from its tab, and the way back leads there', async () => {
  // Sent before the app is opened, so that the NFT is there at its first look.
  await control('main/send', { to: SENDER, token: 'NFT' })
  await open()
  await startWithLedger(page)
  await press(page, 'nft-tab')
  await page.getByText('Harbor Lights').last().click()
  // The digit keeps 'nft-tab' from matching.
  await page
    .getByTestId(/^nft-\d/)
    .last()
    .click()
  await press(page, 'confirm-send-button')
  await typeInto(page, 'InsertAddressSendScreen_addressInput', `0x${'a6'.repeat(20)}`)
  await press(page, 'next-button')
  await proceedToStranger(page)
  await sees(page, 'Send_NFT_Recap_Screen')
  await atRest(page)
  await press(page, 'confirm-send-button')
  await answer(page, 'approve')
  await press(page, 'ledger-confirm')
  await page.getByTestId('Send_NFT_Recap_Screen').waitFor({ state: 'detached' })
  await shoot(page, 'ledger-nft')
  // The title of the NFT tab, not the home screen, where transfers of coins begin.
  await sees(page, 'nfts_title')
  await isFree()
})
