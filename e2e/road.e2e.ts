/*
 * Follows whole journeys on two phones, one Android in light and one iOS in dark colours: from the
 * first start through payments and a reset to the wallet restored from its phrase, and with
 * several wallets and a second chain. The journeys run at the same time, so each opens its own
 * phone, creates its own wallet and closes its own context. That is also why the helpers take the
 * page as an argument, and why the platform is part of each screenshot's name. Complaints of the
 * console are gathered along the way, and there must be none at the end.
 */
import { encryptKeystoreJson, HDNodeWallet } from 'ethers'
import { afterAll, expect, test, vi } from 'vitest'
import { closeBrowser, control, openPhone, type Page, type PhoneOptions, shoot } from './phone'
import {
  atRest,
  copyAddress,
  createWallet,
  importWallet,
  prepareTransfer,
  press,
  pressText,
  restart,
  sees,
  seesText,
  swipe,
  typeInto,
  typePin,
} from './steps'

const ONE = 10n ** 18n
/**
 * Sixteen hex digits four times over make the 64 digits of a private key.
 */
const KEY = '4c0883a69102937d'.repeat(4)
const OTHER_KEY = '7a28b5ba57c53603b0b07b56bba752f7784bf506fa95edc395f5cf6c7514fe9d'
/**
 * Has to belong to OTHER_KEY, since the two go into one keystore below.
 */
const OTHER_ADDRESS = '0x008aeeda4d805471df9b2a5b0f38a0c3bcba786b'

/** What the browser itself says of a refused request: the app deals with those. */
const REFUSED = /^Failed to load resource/

const phones: PhoneOptions[] = [
  { platform: 'android', colorScheme: 'light' },
  { platform: 'ios', colorScheme: 'dark' },
]

const walletRow = (page: Page, name: string) => page.getByTestId('wallets').getByText(name, { exact: true })

/**
 * Returns the array at once and goes on filling it, so the check at the end of a journey covers
 * everything since this call. Uncaught errors count as well as errors and warnings that are
 * logged.
 */
function watchConsole(page: Page) {
  const complaints: string[] = []
  page.on('pageerror', error => complaints.push(String(error.stack)))
  page.on('console', message => {
    if (['error', 'warning'].includes(message.type()) && !REFUSED.test(message.text())) {
      complaints.push(message.text())
    }
  })
  return complaints
}

/**
 * Leaves by the wallet tab, so that the journey goes on at home. The words are joined with single
 * spaces, the form in which the phrase is imported again later.
 */
async function readPhrase(page: Page) {
  await press(page, 'settings-tab')
  await pressText(page, 'Privacy & Security')
  await press(page, 'deviceBackupStateRow_0')
  await typePin(page)
  await press(page, 'backup-details-card')
  const words = await page.getByTestId(/^word-/).allInnerTexts()
  await press(page, 'wallet-tab')
  return words.join(' ')
}

/** The amount beside the symbol on its card at home. */
const holds = (page: Page, symbol: string, amount: string) =>
  vi.waitFor(
    async () =>
      expect(await page.getByTestId('HomeScreen_ScrollView').last().innerText()).toMatch(
        new RegExp(`(^|\\n)${symbol}\\s*\\n\\s*${amount}\\s*(\\n|$)`),
      ),
    { timeout: 15_000, interval: 200 },
  )

/**
 * Sends what the summary on the screen holds, not the whole balance; prepareTransfer has to come
 * first. The wait lets the caller go on only when the summary is gone.
 */
async function sendAll(page: Page) {
  await press(page, 'confirm-send-button')
  await typePin(page)
  await page.getByTestId('confirm-send-button').waitFor({ state: 'detached' })
}

/**
 * With a password the text is a keystore, which is unlocked before the PIN is asked for. A phrase
 * or a plain key leads there directly.
 */
async function importSecond(page: Page, text: string, password?: string) {
  await press(page, 'Plus-HeaderIcon')
  await press(page, 'import-local-wallet')
  await typeInto(page, 'import-input', text)
  await press(page, 'import-verify')
  if (password) {
    await typeInto(page, 'keystore-password', password)
    await press(page, 'keystore-unlock')
  }
  await seesText(page, 'Insert your 6-digit PIN')
  await typePin(page)
}

afterAll(closeBrowser)

// Side by side, since much of a journey is waiting for blocks.

test.concurrent.each(phones)(
  'from the first start to a settled payment, and back from the phrase: %o',
  async options => {
    const { context, page } = await openPhone(options)
    const complaints = watchConsole(page)
    const name = (step: string) => `road-${options.platform}-${step}`
    await createWallet(page)
    const phrase = await readPhrase(page)
    expect(phrase.split(' ')).toHaveLength(12)
    const address = await copyAddress(page)

    // Amounts are given in the smallest unit, as text, because a bigint can't be written as JSON.
    const amounts = { QSK: String(10n * ONE), ZEMT: String(50n * ONE), R3AP: String(7n * ONE) }
    await control('main/fund', { address, amounts })
    await page.getByText(/^Transfer received: /).waitFor()
    await shoot(page, name('received'))
    await holds(page, 'QSK', '10')
    await holds(page, 'R3AP', '7')

    const recipient = `0x${'70ad'.repeat(10)}`
    await prepareTransfer(page, { recipient, amount: '1.5' })
    await sendAll(page)
    // 10 less 1.5 leaves 8.5, so no fee was taken from the QSK. In the same way "max" of R3AP
    // leaves 0 further down.
    await holds(page, 'QSK', '8.5')
    await prepareTransfer(page, { token: 'R3AP', recipient, amount: 'max' })
    await shoot(page, name('max'))
    await sendAll(page)
    await holds(page, 'R3AP', '0')
    await press(page, 'history-tab')
    // The newest comes first, and the three receipts are the three tokens funded above. The list
    // is compared as a whole, so an entry that appears twice would fail as well.
    await vi.waitFor(
      async () =>
        expect(await page.getByTestId(/^FT-TRANSFER-/).allInnerTexts()).toEqual([
          expect.stringMatching(/Sent tokens\s+to\s+\S+\s+- 7\s+R3AP/),
          expect.stringMatching(/Sent tokens\s+to\s+\S+\s+- 1.5\s+QSK/),
          ...Array(3).fill(expect.stringContaining('Received tokens')),
        ]),
      { timeout: 15_000 },
    )
    await shoot(page, name('history'))

    // After a restart the PIN is asked for again, and the wallet and its balance have to come back
    // without an import.
    await restart(page)
    await typePin(page)
    await holds(page, 'QSK', '8.5')
    await press(page, 'settings-tab')
    await pressText(page, 'General settings')
    await press(page, 'Reset')
    await press(page, 'reset-app-checkbox')
    await shoot(page, name('reset'))
    await press(page, 'reset-app-button')
    await sees(page, 'WelcomeScreen')

    // The reset has led back to the welcome screen, so the same address and balance can only come
    // from the phrase read earlier.
    await importWallet(page, phrase)
    await holds(page, 'QSK', '8.5')
    await shoot(page, name('restored'))
    expect(await copyAddress(page)).toBe(address)
    expect(complaints).toEqual([])
    await context.close()
  },
)

test.concurrent.each(phones)('more wallets beside the first, and another chain: %o', async options => {
  const { context, page } = await openPhone(options)
  const complaints = watchConsole(page)
  const name = (step: string) => `road-${options.platform}-${step}`
  await createWallet(page)
  const phrase = HDNodeWallet.createRandom().mnemonic?.phrase ?? ''
  await press(page, 'HomeScreen_WalletManagementButton')
  // Turns "one two" into "ONE, TWO": the import has to cope with capitals and commas.
  await importSecond(page, phrase.toUpperCase().replaceAll(' ', ', '))
  await walletRow(page, 'Wallet 2').waitFor()
  await importSecond(page, KEY)
  await walletRow(page, 'Wallet 3').waitFor()
  // Far less work than the default of ethers, so that locking and unlocking the keystore takes
  // little time.
  const cost = { scrypt: { N: 1024, r: 8, p: 1 } }
  const wallet = { address: OTHER_ADDRESS, privateKey: `0x${OTHER_KEY}` }
  await importSecond(page, await encryptKeystoreJson(wallet, 'its own', cost), 'its own')
  await walletRow(page, 'Wallet 4').waitFor()
  await atRest(page)
  await shoot(page, name('wallets'))

  await walletRow(page, 'Wallet 2').click()
  // Inside a wallet this button adds an account, whereas in the list of wallets it starts an
  // import.
  await press(page, 'Plus-HeaderIcon')
  await seesText(page, '2 accounts')
  await press(page, 'Edit-HeaderIcon')
  await typeInto(page, 'rename-input', 'Savings')
  await press(page, 'sheet-confirm')
  // The new name of the wallet shows in its accounts too, followed by their number.
  await swipe(page, page.getByText('Savings 1', { exact: true }))
  await page
    .getByTestId(/^remove-0x/)
    .first()
    .click()
  await press(page, 'sheet-confirm')
  await typePin(page)
  await seesText(page, '1 accounts')
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  await swipe(page, walletRow(page, 'Wallet 4'))
  await press(page, 'DeleteUnderlay_DeleteIcon')
  await press(page, 'sheet-confirm')
  await typePin(page)
  await walletRow(page, 'Wallet 4').waitFor({ state: 'detached' })
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  // Only the first account was removed. The other one keeps its number and is now the one shown at
  // home.
  await seesText(page, 'Savings 2')

  // The button to press depends on the chain one comes from: the way to the test chain starts at a
  // different one than the way back.
  const switchTo = async (network: string, button: string) => {
    await press(page, button)
    await press(page, 'selected-network')
    await press(page, `network-${network}`)
    await sees(page, 'AccountCard_addressButton')
  }
  const address = await copyAddress(page)
  // Only the test chain gets coins. Seeing 123 there and 0 on the main chain shows that the
  // balance follows the chosen chain.
  await control('test/fund', { address, amounts: { QSK: String(123n * ONE) } })
  await switchTo('testnet', 'HomeScreen_networkButton')
  await holds(page, 'QSK', '123')
  await atRest(page)
  await shoot(page, name('testnet'))
  await switchTo('mainnet', 'SelectedNetworkViewer')
  await holds(page, 'QSK', '0')
  expect(complaints).toEqual([])
  await context.close()
})
