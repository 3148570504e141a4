/*
 * Takes a wallet through its settings end to end: backup, biometrics, contacts, custom nodes, the
 * default payer of fees, and the look of the app. Tests open phones of their own and close the
 * contexts when done, while the browser is shared and closed after the last test. Within a test
 * the order of steps matters, because a tab keeps the screen it was left on and later steps begin
 * there. Screenshots wait for `atRest` where a screen may still be moving.
 */
import { afterAll, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { services } from './network'
import { closeBrowser, control, openPhone, type Page, type PhoneOptions, shoot } from './phone'
import {
  atRest,
  createWallet,
  importWallet,
  press,
  pressText,
  proceedToStranger,
  restart,
  sees,
  seesText,
  swipe,
  typeInto,
  typePin,
} from './steps'

const ANN = '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045'
const BOB = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed'
const FIRST_ADDRESS = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
// From the published test vectors.
const LONG_PHRASE =
  'void come effort suffer camp survey warrior heavy shoot primary clutch crush ' +
  'open amazing screen patrol group space point ten exist slush involve unfold'
const PRIVATE_KEY = `0x${'4c0883a69102937d'.repeat(4)}`

const addressOf = (page: Page) => page.getByTestId('AccountCard_addressButton').last().innerText()

/** By its place, since pages of other tabs have such a button too. Toasts and sheets can lie over it. */
async function goBack(page: Page, times = 1) {
  const [x, y] = [28, 36] as const
  for (let i = 0; i < times; i++) {
    // A tap at a place is lost while a screen is still on its way.
    await atRest(page)
    // The topmost element at the point has to be a back button or lie within one. A toast or sheet
    // above it thus delays the tap instead of taking it.
    await page.waitForFunction(
      ([left, top]) => document.elementFromPoint(left, top)?.closest('[data-testid*=backButton]'),
      [x, y] as const,
    )
    await page.mouse.click(x, y)
    await atRest(page)
  }
}

async function openWith(phrase: string, options?: PhoneOptions) {
  const phone = await openPhone(options)
  await importWallet(phone.page, phrase)
  return phone
}

/**
 * Ends at the request for a PIN or biometrics, not at the words, so the caller has to answer it.
 * The settings tab must be on its menu beforehand.
 */
async function openBackup(page: Page) {
  await press(page, 'settings-tab')
  await pressText(page, 'Privacy & Security')
  await press(page, 'deviceBackupStateRow_0')
}

/** What the owner writes down. */
async function readWords(page: Page, count: number) {
  // The words stay covered until the card is pressed. They are then read by index, since the
  // joined string must be the phrase in its order.
  await press(page, 'backup-details-card')
  const words = []
  for (let i = 0; i < count; i++) words.push(await page.getByTestId(`word-${i}`).innerText())
  return words.join(' ')
}

afterAll(closeBrowser)

test('a new phrase is backed up and restored on another phone', async () => {
  const { context, page } = await openPhone({ platform: 'ios' })
  await createWallet(page)
  const address = await addressOf(page)
  await press(page, 'settings-tab')
  await seesText(page, 'Backup your wallet')
  await shoot(page, 'settings-menu')
  await openBackup(page)
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  // Without the PIN the page closes.
  await sees(page, 'PrivacyScreen')
  await atRest(page)
  expect(await page.getByTestId('DetailsBackupScreen').count()).toBe(0)

  await press(page, 'deviceBackupStateRow_0')
  await typePin(page)
  await sees(page, 'backup-details-card')
  expect(await page.getByTestId('word-0').innerText()).not.toMatch(/[a-z]/)
  await shoot(page, 'backup-covered')
  const phrase = await readWords(page, 12)
  await shoot(page, 'backup-revealed')
  // A phrase handed over through the route would stay in the browser's history. Its first word is
  // enough to notice that.
  expect(await page.evaluate(() => JSON.stringify(history.state) + location.href)).not.toContain(
    phrase.split(' ')[0],
  )
  await press(page, 'Copy_To_Clipboard_Btn')
  await seesText(page, 'Backup phrase copied to clipboard!')
  expect(await page.evaluate(() => window.nembraDevice?.clipboard)).toBe(phrase)
  // Two steps back lead through Privacy & Security to the settings menu, where the reminder seen
  // at the start must have gone now that the phrase was backed up.
  await goBack(page, 2)
  expect(await page.getByText('Backup your wallet', { exact: true }).count()).toBe(0)

  const other = await openWith(phrase)
  expect(await addressOf(other.page)).toBe(address)
  await other.context.close()
  await context.close()
})

test('a phrase of 24 words is shown whole', async () => {
  const { context, page } = await openWith(LONG_PHRASE, { colorScheme: 'dark' })
  await openBackup(page)
  await typePin(page)
  expect(await readWords(page, 24)).toBe(LONG_PHRASE)
  await atRest(page)
  await shoot(page, 'backup-24-words')
  await seesText(
    page,
    'In case you lose your device or the app is uninstalled, you can use the 24 words below to recover this wallet and all of your assets.',
  )
  await context.close()
})

test('biometrics open the app after a restart, and the backup of a private key', async () => {
  const { context, page } = await openWith(PRIVATE_KEY, { platform: 'ios' })
  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.biometric = 'face'
  })
  // The phone is asked what it offers when the app comes back.
  await restart(page)
  await typePin(page)
  await press(page, 'settings-tab')
  await pressText(page, 'Privacy & Security')
  await press(page, 'button-BIOMETRIC')
  await press(page, 'security-operation-app-checkbox')
  await press(page, 'security-operation-proceed')
  await press(page, 'phone-biometric-accept')
  await typePin(page)
  await page.getByTestId('edit-pin').waitFor({ state: 'detached' })

  // No PIN is typed after this reload: the accepted biometric prompt alone has to unlock the app.
  // Had the setting not been saved, there would be no prompt to press.
  await page.reload()
  await press(page, 'phone-biometric-accept')
  await openBackup(page)
  // A refusal must close the backup page without showing the key, and must not bar a second try
  // from the same row.
  await press(page, 'phone-biometric-cancel')
  await page.getByTestId('DetailsBackupScreen').waitFor({ state: 'detached' })
  await press(page, 'deviceBackupStateRow_0')
  await press(page, 'phone-biometric-accept')
  await sees(page, 'backup-details-card')
  await atRest(page)
  await shoot(page, 'backup-key-covered')
  await press(page, 'backup-details-card')
  await seesText(page, PRIVATE_KEY)
  await shoot(page, 'backup-key')
  await context.close()
})

test('contacts are added, edited, sent to and removed', async () => {
  const { context, page } = await openWith(DEVNET_PHRASE)
  await control('main/names', { name: 'ann.qsk', address: ANN })
  await press(page, 'settings-tab')
  await pressText(page, 'My Contacts')
  await press(page, 'create-contact-button')
  await typeInto(page, 'Contact-Name-Input', 'Ann')
  // A whole address has 42 characters, 0x and 40 digits. Cut to 41 it lacks a digit, and here the
  // error is awaited after the button is pressed.
  await typeInto(page, 'Contact-Address-Input', ANN.slice(0, 41))
  await press(page, 'Add_Contact_Button')
  await seesText(page, 'The operation went wrong. Please, try again.')
  await typeInto(page, 'Contact-Address-Input', 'ann.qsk')
  // The lookup takes a while, so the field is polled until the name has given way to its address,
  // which arrives in lower case.
  await expect
    .poll(() => page.getByTestId('Contact-Address-Input').last().inputValue())
    .toBe(ANN.toLowerCase())
  await press(page, 'Add_Contact_Button')
  await seesText(page, 'ann.qsk')
  await atRest(page)
  await shoot(page, 'contacts')

  await press(page, 'Ann-contact-box')
  await typeInto(page, 'Contact-Name-Input', 'Bob')
  await typeInto(page, 'Contact-Address-Input', '0x12')
  await seesText(page, 'Please enter a valid Oskane address')
  await atRest(page)
  await shoot(page, 'contact-invalid')
  await typeInto(page, 'Contact-Address-Input', BOB)
  await press(page, 'save-contact-btn')
  await sees(page, 'Bob-contact-box')
  await atRest(page)
  // Leaves the settings tab on its menu, where the removal further down looks for My Contacts
  // again.
  await goBack(page)

  await press(page, 'wallet-tab')
  await pressText(page, 'Send')
  await press(page, 'SEND_TOKEN_QSK')
  // A saved contact leads straight on to the amount. Tests that type BOB's address without having
  // him as a contact must pass `proceedToStranger` first.
  await press(page, 'Bob-contact-box')
  await press(page, 'next-button')
  await sees(page, 'SendScreen_amountInput')

  await press(page, 'settings-tab')
  await pressText(page, 'My Contacts')
  await atRest(page)
  await swipe(page, page.getByTestId('contact-row-0').last())
  await press(page, 'DeleteUnderlay_DeleteIcon')
  await seesText(page, '0x5aAe…eAed')
  await atRest(page)
  await shoot(page, 'contact-remove')
  await press(page, 'delete-confirmation-remove')
  await sees(page, 'create-new-contact')
  await context.close()
})

test('a node of another chain is added, sent through, edited and removed', async () => {
  const { context, page } = await openWith(DEVNET_PHRASE)
  // Without encryption only a node of this machine is taken.
  const node = (services.nodes.third[0] ?? '').replace('127.0.0.1', 'localhost')
  await press(page, 'settings-tab')
  await pressText(page, 'Networks')
  await press(page, 'add-custom-node-button')
  await typeInto(page, 'node-name', 'Third')
  await typeInto(page, 'node-url', 'http://node.example')
  await seesText(page, 'URL must be https or localhost')
  // This address has a permitted form, unlike the one before, so the failure comes later, when the
  // node is about to be added.
  await typeInto(page, 'node-url', 'http://localhost:1')
  await press(page, 'add-network')
  await seesText(page, 'Failed to add custom network')
  await typeInto(page, 'node-url', node)
  await press(page, 'add-network')
  await seesText(page, 'Manage nodes')
  await atRest(page)
  await shoot(page, 'networks-custom')

  await press(page, 'wallet-tab')
  // This chain has no names.
  expect(await page.getByTestId('claimUsernameBtn').count()).toBe(0)
  await pressText(page, 'Send')
  await press(page, 'SEND_TOKEN_QSK')
  await typeInto(page, 'InsertAddressSendScreen_addressInput', BOB)
  await press(page, 'next-button')
  await proceedToStranger(page)
  await typeInto(page, 'SendScreen_amountInput', '2')
  await press(page, 'next-button')
  await sees(page, 'GAS_FEE')
  await press(page, 'confirm-send-button')
  await typePin(page)
  await seesText(page, 'The operation went well!')
  // Asks the node and not the app, so the transfer is shown to have reached the chain of the node
  // just added. Amounts have 18 decimals: the 2 sent above arrive as 2000000000000000000. The
  // whole balance is compared, so BOB must hold nothing on this chain beforehand.
  const balance = async () => BigInt((await (await fetch(`${node}/accounts/${BOB}`)).json()).balance)
  await expect.poll(balance).toBe(2n * 10n ** 18n)

  await press(page, 'settings-tab')
  await press(page, 'manage-nodes-button')
  await press(page, 'node-row-Third')
  await typeInto(page, 'node-name', 'Renamed')
  await atRest(page)
  await shoot(page, 'node-edit')
  await press(page, 'edit-network')
  await sees(page, 'node-row-Renamed')
  await atRest(page)
  await swipe(page, page.getByTestId('node-row-Renamed').last())
  await shoot(page, 'node-swiped')
  await press(page, 'DeleteUnderlay_DeleteIcon')
  await atRest(page)
  await shoot(page, 'node-remove')
  await press(page, 'delete-confirmation-remove')
  await atRest(page)
  await goBack(page)
  await seesText(page, 'Mainnet (Default)')
  await sees(page, 'add-custom-node-button')
  await context.close()
})

test('the default payer of fees is the one that the next send starts with', async () => {
  const { context, page } = await openWith(DEVNET_PHRASE)
  await press(page, 'HomeScreen_WalletManagementButton')
  await page.getByTestId('wallets').getByText('Wallet 1').last().click()
  await press(page, 'Plus-HeaderIcon')
  await seesText(page, 'Account 2')
  await goBack(page, 2)

  // Prepares a send of 1 to BOB and reads the payer preselected at the confirmation. Nothing is
  // confirmed, so it can run repeatedly without moving funds. Four steps back undo confirmation,
  // amount, address and token, which leaves the wallet tab where the next call finds Send. It ends
  // on the settings tab, ready for the next choice of payer.
  const startsWith = async (payer: string) => {
    await press(page, 'wallet-tab')
    await pressText(page, 'Send')
    await press(page, 'SEND_TOKEN_QSK')
    await typeInto(page, 'InsertAddressSendScreen_addressInput', BOB)
    await press(page, 'next-button')
    await proceedToStranger(page)
    await typeInto(page, 'SendScreen_amountInput', '1')
    await press(page, 'next-button')
    await expect.poll(() => page.getByTestId('SELECTED_DELEGATION').last().innerText()).toContain(payer)
    await atRest(page)
    await goBack(page, 4)
    await press(page, 'settings-tab')
  }
  await press(page, 'settings-tab')
  await pressText(page, 'Transactions')
  await press(page, 'button-ACCOUNT')
  // The account just made is the selected one, so the first is the other.
  await press(page, 'selectAccount')
  await sees(page, 'Selected_Delegation_Account')
  await atRest(page)
  await shoot(page, 'delegation-account')
  // The last four characters, 77fa, are enough to recognise the account where its address is
  // shortened.
  await startsWith(FIRST_ADDRESS.slice(-4))

  await press(page, 'button-URL')
  await typeInto(page, 'AddUrl_input', 'http://sponsor.example')
  await seesText(page, 'URL must be https or localhost')
  await typeInto(page, 'AddUrl_input', services.sponsors.main.replace('127.0.0.1', 'localhost'))
  await press(page, 'Add_URL_Submit')
  await sees(page, 'Selected_Delegation_Url')
  // The two kinds of payer exclude each other: setting a URL drops the account chosen before.
  expect(await page.getByTestId('Selected_Delegation_Account').count()).toBe(0)
  await atRest(page)
  await shoot(page, 'delegation-url')
  await startsWith('localhost')
  await context.close()
})

test('currency, number format, symbol position and theme change at once and stay', async () => {
  const { context, page } = await openPhone()
  await createWallet(page)
  await press(page, 'settings-tab')
  await pressText(page, 'General settings')
  await press(page, 'button-EUR')
  await press(page, 'button-,')
  // The label of the position choice contains a sample amount, so it proves that the euro and the
  // decimal comma took effect without a restart.
  await seesText(page, 'After amount \n(100,00 €)')
  await press(page, 'button-after')
  await press(page, 'button-dark')
  // The page under the app follows its theme, the lock screen included.
  const background = () =>
    page.evaluate(() => {
      // Climbs from the element at this point towards the root and takes the first background that
      // paints something. Transparent layers report rgba(0, 0, 0, 0) and are passed over, since
      // the colour on view then comes from an ancestor.
      const element = document.elementFromPoint(2, 300)
      const colors = []
      for (let node = element; node; node = node.parentElement)
        colors.push(getComputedStyle(node).backgroundColor)
      return colors.find(color => color !== 'rgba(0, 0, 0, 0)')
    })
  const isChosen = (id: string) => page.getByTestId(`button-${id}`).last().getAttribute('aria-checked')
  const dark = await background()
  await shoot(page, 'general-changed')
  await restart(page)
  // Compared before the PIN is typed, so this is the colour of the lock screen.
  expect(await background()).toBe(dark)
  await typePin(page)
  await press(page, 'settings-tab')
  await pressText(page, 'General settings')
  for (const id of ['EUR', ',', 'after', 'dark']) expect(await isChosen(id), id).toBe('true')
  await press(page, 'button-light')
  await expect.poll(background).not.toBe(dark)
  await context.close()
})
