/*
 * Drives the wallet screens in a browser as a user would: importing, renaming, removing, and
 * creating with biometrics or a PIN. Two tests open the screens alone through a gallery address,
 * while the last one runs the whole application because it needs its tabs. Steps within a test
 * build on each other, since wallets are numbered as they are made and later lines look them up by
 * those names. A context is closed at the end of its test, and the shared browser once after the
 * last.
 */
import { encryptKeystoreJson } from 'ethers'
import { afterAll, expect, test } from 'vitest'
import { appUrl } from './network'
import { closeBrowser, openPhone, type Page, type PhoneOptions, shoot } from './phone'
import { atRest, createWallet, PIN, press, sees, seesText, swipe, typeInto, typePin } from './steps'

const PHRASE = 'denial kitchen pet squirrel other broom bar gas better priority spoil cross'
const KEY = '7a28b5ba57c53603b0b07b56bba752f7784bf506fa95edc395f5cf6c7514fe9d'

/** The screens of wallets over the real vault and store, without the rest of the application. */
async function openWallets(options: PhoneOptions) {
  const { context, page } = await openPhone(options)
  // The platform goes into the address as well as into the phone's options, so the page is told
  // which one to show.
  await page.goto(`${appUrl}/?gallery=wallets&phone=${options.platform}`)
  await page.getByTestId('create-wallet').waitFor()
  return { context, page }
}

/**
 * Returns right after the press, without waiting for a verdict. The caller has to look for the
 * error text, the PIN pad or the password field that should follow.
 */
async function verify(page: Page, text: string) {
  await typeInto(page, 'import-input', text)
  await press(page, 'import-verify')
}

afterAll(closeBrowser)

test('wallets are imported, renamed and removed, and are there after a reload', async () => {
  const { context, page } = await openWallets({ platform: 'android' })
  await press(page, 'import-wallet')
  await press(page, 'import-local-wallet')
  await verify(page, 'twelve words that are no phrase')
  await seesText(page, 'Incorrect import data')
  // Gives "DENIAL, KITCHEN, PET" and so on, so the import has to cope with capitals and commas.
  // The refused text before it must have left the input open for another try.
  await verify(page, PHRASE.toUpperCase().replaceAll(' ', ', '))
  // The PIN is typed twice for the first wallet, where it is being chosen. The later import of a
  // key takes it once.
  await typePin(page)
  await typePin(page)
  await page.getByTestId('WalletManagementScreen').waitFor()

  await press(page, 'Plus-HeaderIcon')
  await press(page, 'import-local-wallet')
  // The same phrase in its plain spelling must be recognised, which shows that the wallet is
  // compared by what the phrase means and not by the text typed.
  await verify(page, PHRASE)
  await seesText(page, 'This appears to be a duplicate of an existing wallet')
  await verify(page, KEY)
  await typePin(page)
  await seesText(page, 'Wallet 2')

  await page.getByText('Wallet 1', { exact: true }).last().click()
  // On the page of a wallet the plus adds an account to it; on the list it led to the import.
  await press(page, 'Plus-HeaderIcon')
  await seesText(page, '2 accounts')
  await press(page, 'Edit-HeaderIcon')
  await typeInto(page, 'rename-input', 'Given up')
  await press(page, 'sheet-cancel')
  // The sheet has to be gone before it is opened again, or the next read could find the old input
  // with the abandoned text still in it.
  await page.getByTestId('rename-input').waitFor({ state: 'detached' })
  await press(page, 'Edit-HeaderIcon')
  expect(await page.getByTestId('rename-input').inputValue()).toBe('Wallet 1')
  await typeInto(page, 'rename-input', 'Savings')
  await press(page, 'sheet-confirm')
  // Accounts carry the wallet's name and a number, so renaming the wallet to "Savings" turns its
  // second account into "Savings 2".
  await seesText(page, 'Savings 2')
  await swipe(page, page.getByText('Savings 1', { exact: true }).last())
  // The button's test id ends in the account's address, which the test does not know, so it is
  // found by its beginning.
  await page.locator('[data-testid^="remove-0x"]').first().click()
  await press(page, 'sheet-confirm')
  await typePin(page)
  await seesText(page, '1 accounts')
  await shoot(page, 'wallets-detail')
  await press(page, 'BackButtonHeader-BaseIcon-backButton')

  // The first pass cancels and must leave the row in place, since the second pass swipes it again.
  // Only the confirmed removal leads to the PIN, which is why that is typed after the loop.
  for (const answer of ['sheet-cancel', 'sheet-confirm']) {
    await swipe(page, page.getByText('Wallet 2', { exact: true }).last())
    await page.getByTestId('DeleteUnderlay_DeleteIcon').last().click()
    await press(page, answer)
  }
  await typePin(page)
  await page.getByText('Wallet 2', { exact: true }).waitFor({ state: 'detached' })
  await swipe(page, page.getByText('Savings', { exact: true }).last())
  await page.getByTestId('DeleteUnderlay_DeleteIcon').last().click()
  // With one wallet left, the delete button brings up this refusal and no sheet to confirm.
  await page.getByText('You can not delete the last wallet', { exact: false }).waitFor()

  await page.reload()
  // The reload drops what the page held in memory, so the name found after unlocking must come
  // from storage.
  await typeInto(page, 'unlock', PIN)
  await seesText(page, 'Savings')
  await context.close()
})

test('a cancelled prompt makes no wallet, a useless one offers a PIN; a keystore file opens with its own password', async () => {
  const { context, page } = await openWallets({ platform: 'ios', colorScheme: 'dark' })
  // The answer is handed over as an argument because the function runs inside the page, where the
  // test's variables do not exist.
  const answer = (biometricAnswer: 'accept' | 'cancel' | 'unavailable') =>
    page.evaluate(value => {
      if (window.nembraDevice)
        Object.assign(window.nembraDevice, { biometric: 'face', biometricAnswer: value })
    }, biometricAnswer)
  await answer('cancel')
  await page.reload()
  await press(page, 'create-wallet')
  // An absent error proves nothing until the prompt has been shown and the work after it has
  // ended, so both are awaited before counting.
  await page.waitForFunction(() => window.nembraDevice?.biometricPrompts === 1)
  await page.getByTestId('activity-indicator').waitFor({ state: 'detached' })
  expect(await page.getByTestId('creation-error').count()).toBe(0)

  await answer('unavailable')
  await press(page, 'create-wallet')
  // The key for zero stands for the PIN pad as a whole. Going back from it leaves the creation
  // unfinished.
  await page.getByRole('button', { name: '0', exact: true }).waitFor()
  expect(await page.getByTestId('creation-error').count()).toBe(0)
  await press(page, 'BackButtonHeader-BaseIcon-backButton')

  await answer('accept')
  const address = '0x008aeeda4d805471df9b2a5b0f38a0c3bcba786b'
  // A low scrypt cost keeps the test quick. The parameters are written into the keystore file, so
  // whoever opens it uses the same ones.
  const cost = { scrypt: { N: 1024, r: 8, p: 1 } }
  const keystore = await encryptKeystoreJson({ address, privateKey: `0x${KEY}` }, 'its own', cost)
  await press(page, 'import-wallet')
  await press(page, 'import-local-wallet')
  // The wrong password comes first and must lead back to the import input, as the second pass
  // enters the whole keystore again. Waiting for the indicator keeps that pass from starting while
  // the first is still at work.
  for (const password of ['another', 'its own']) {
    await verify(page, keystore)
    await typeInto(page, 'keystore-password', password)
    await press(page, 'keystore-unlock')
    if (password === 'another') await seesText(page, 'Incorrect password. Please try again')
    await page.getByTestId('activity-indicator').waitFor({ state: 'detached' })
  }
  await page.getByTestId('WalletManagementScreen').waitFor()
  // The number 1 is still free, so neither the cancelled prompt nor the abandoned PIN left a
  // wallet behind.
  await page.getByText('Wallet 1', { exact: true }).click()
  await seesText(page, 'Root Account')
  await context.close()
})

test('the page of a wallet that was removed in another tab closes itself', async () => {
  const { context, page } = await openPhone()
  await createWallet(page)
  await press(page, 'HomeScreen_WalletManagementButton')
  await press(page, 'Plus-HeaderIcon')
  await press(page, 'create-new-wallet')
  await typePin(page)
  await page.getByText('Wallet 2', { exact: true }).last().click()
  await seesText(page, '1 accounts')

  // Switching tabs leaves the page of Wallet 2 open in the first one, which is the state the
  // removal below has to deal with.
  await press(page, 'settings-tab')
  await page.getByText('Manage wallets', { exact: true }).last().click()
  await atRest(page)
  await swipe(page, page.getByText('Wallet 2', { exact: true }).last())
  await page.getByTestId('DeleteUnderlay_DeleteIcon').last().click()
  await press(page, 'sheet-confirm')
  await typePin(page)
  await page.getByText('Wallet 2', { exact: true }).waitFor({ state: 'detached' })
  // Counts in the whole document, hidden tabs included, so the page must be really gone and not
  // just out of sight.
  expect(await page.getByTestId('WalletDetailScreen').count()).toBe(0)
  await atRest(page)
  await sees(page, 'WalletManagementScreen')
  await press(page, 'wallet-tab')
  await atRest(page)
  await shoot(page, 'wallets-removed-elsewhere')
  await context.close()
})
