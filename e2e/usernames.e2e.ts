/*
 * Claims usernames on a local network and checks every answer the input can give. The first test
 * uses a PIN on the main chain, then lets a second phone with another wallet send to the claimed
 * name, which works because both share the network. The second uses the face on the test chain and
 * fails once at the sponsor. Faults are switched on just before the step that should meet them.
 */
import { afterAll, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import {
  createWallet,
  importWallet,
  prepareTransfer,
  press,
  putOffBackup,
  sees,
  seesText,
  typeInto,
  typePin,
} from './steps'

/**
 * The name is looked for inside the account's card, so the same text elsewhere on the page doesn't
 * count.
 */
const pill = (page: Page) => page.getByTestId('AccountCard_addressButton').last()

afterAll(closeBrowser)

test('an account without coins claims a username, after everything that can go wrong', async () => {
  const { context, page } = await openPhone({ platform: 'android', colorScheme: 'light' })
  await createWallet(page)
  await sees(page, 'claimUsernameBtn')
  await shoot(page, 'username-banner')
  await press(page, 'claimUsernameBtn')
  // Two characters, one below the minimum.
  await typeInto(page, 'username-input', 'Ab')
  await seesText(page, 'Minimum number of characters is 3')
  await typeInto(page, 'username-input', 'friend')
  await seesText(page, 'Already taken. Please try a different one.')
  await shoot(page, 'username-taken')
  // From here on the lookup of a name fails at the node, so that it is neither taken nor free.
  await control('faults', { match: '/accounts/', status: 500 })
  // Waiting begins before the typing: an answer that came in between would be missed.
  const refusal = page.waitForResponse(response => response.status() === 500)
  await typeInto(page, 'username-input', 'harbor')
  await refusal
  await shoot(page, 'username-unknown')
  // The fault has to be gone before the next name is typed, or its lookup would fail as well.
  await control('reset')
  await typeInto(page, 'username-input', 'harbour')
  await seesText(page, 'Available to claim')
  await shoot(page, 'username-available')

  // Only the next transaction is reverted. The second attempt goes through with nothing reset in
  // between, and each attempt asks for the PIN again.
  await control('main/revert-next')
  await press(page, 'claim-username')
  await typePin(page)
  await shoot(page, 'username-busy')
  await seesText(page, 'Something went wrong. Please try again.')
  await shoot(page, 'username-failed')
  await press(page, 'claim-username')
  await typePin(page)
  await seesText(page, 'Username claimed!')
  await shoot(page, 'username-claimed')
  await press(page, 'username-continue')
  // The claimed name appears with its ending, and the banner that offered a claim has to leave.
  await pill(page).getByText('harbour.nembra.qsk').waitFor()
  await page.getByTestId('claimUsernameBtn').waitFor({ state: 'detached' })
  await shoot(page, 'username-home')

  // The next account of the wallet has none yet.
  await press(page, 'HomeScreen_WalletManagementButton')
  await page.getByTestId('wallets').last().getByText('Wallet 1', { exact: true }).click()
  await press(page, 'Plus-HeaderIcon')
  await sees(page, 'claimable-usernames')
  await shoot(page, 'username-wallet')
  await context.close()

  // Another wallet that has never seen the name has to resolve it through the chain.
  const other = await openPhone()
  await importWallet(other.page, DEVNET_PHRASE)
  await prepareTransfer(other.page, { recipient: 'harbour.nembra.qsk', amount: '1' })
  // The summary keeps the name that was typed as the recipient.
  await other.page.getByTestId('TransferCard_TO_address').getByText('harbour.nembra.qsk').waitFor()
  await other.context.close()
})

test('the face claims one too, on the other chain', async () => {
  const { context, page } = await openPhone({ platform: 'ios', colorScheme: 'dark' })
  // Set before the reload, so that the app finds a phone with a face from its start.
  await page.evaluate(() => {
    if (window.nembraDevice)
      Object.assign(window.nembraDevice, { biometric: 'face', biometricAnswer: 'accept' })
  })
  await page.reload()
  // `createWallet` would type a PIN here, which the face makes needless.
  await press(page, 'create-wallet')
  await putOffBackup(page)
  await press(page, 'HomeScreen_networkButton')
  await press(page, 'selected-network')
  await press(page, 'network-testnet')
  await press(page, 'claimUsernameBtn')
  await typeInto(page, 'username-input', 'lantern')
  await seesText(page, 'Available to claim')
  await shoot(page, 'username-ios-available')
  // Fails a single request to the sponsor, so pressing again succeeds without a reset.
  await control('faults', { match: '/sponsor/', status: 500, times: 1 })
  await press(page, 'claim-username')
  await seesText(page, 'Try again')
  await shoot(page, 'username-ios-failed')
  await press(page, 'claim-username')
  await seesText(page, 'Username claimed!')
  await shoot(page, 'username-ios-claimed')
  await press(page, 'username-continue')
  await pill(page).getByText('lantern.nembra.qsk').waitFor()
  await shoot(page, 'username-ios-home')
  await context.close()
})
