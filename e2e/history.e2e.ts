/*
 * Follows one payment through the history of a freshly imported wallet, once per platform. The
 * local network is steered by `control`: mining is halted and requests for the history fail, so
 * that the pending state holds still long enough to be looked at. Then a block is mined, the
 * faults are lifted and the same row has to change. At the end an event of another kind and a
 * change of network are tried on the same page.
 */
import { afterAll, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { closeBrowser, control, openPhone, type PhoneOptions, shoot } from './phone'
import { press, proceedToStranger, sees, seesText, typeInto, typePin } from './steps'

const ACCOUNT = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
const RECIPIENT = `0x${'5e'.repeat(20)}`

// Faults and halted mining outlive a test that fails halfway, so they are undone here too.
afterAll(async () => {
  await control('reset')
  await closeBrowser()
})

const phones: PhoneOptions[] = [
  { platform: 'android', colorScheme: 'light' },
  { platform: 'ios', colorScheme: 'dark' },
]

test.each(phones)(
  'a payment goes from pending to done, also while the indexer is down: %o',
  async options => {
    const { context, page } = await openPhone(options)
    const name = (step: string) => `history-${options.platform}-${step}`
    // A locator is looked up anew at each use, so it can be made before there is a payment.
    const row = page.getByTestId(/^FT-TRANSFER-/).first()
    await press(page, 'import-wallet')
    await press(page, 'import-local-wallet')
    await typeInto(page, 'import-input', DEVNET_PHRASE)
    await press(page, 'import-verify')
    await typePin(page)
    await typePin(page)
    await sees(page, 'wallet-tab')

    // Without blocks the payment stays pending until `main/mine` is called below.
    await control('main/auto-mining', { on: false })
    await control('faults', { match: '/history/', status: 500 })
    await press(page, 'sendButton')
    await press(page, 'SEND_TOKEN_QSK')
    await typeInto(page, 'InsertAddressSendScreen_addressInput', RECIPIENT)
    await press(page, 'next-button')
    await proceedToStranger(page)
    await typeInto(page, 'SendScreen_amountInput', '1.5')
    await press(page, 'next-button')
    await sees(page, 'GAS_FEE')
    await press(page, 'confirm-send-button')
    await typePin(page)
    await page.getByTestId('confirm-send-button').waitFor({ state: 'detached' })

    await press(page, 'history-tab')
    // The retry button shows that the history could not be loaded; the row of the payment has to
    // be there all the same.
    await sees(page, 'history-retry')
    // The recipient is shortened to its first and last four digits.
    expect(await row.innerText()).toMatch(/Sent tokens\s+Pending\s+to\s+0x5e5e…5e5e\s+- 1.5\s+QSK/)
    await shoot(page, name('pending'))
    await row.click()
    await sees(page, 'transaction-status-PENDING')
    await shoot(page, name('pending-details'))

    // Mined while the history still fails, so the open details have to learn of it in another way.
    await control('main/mine')
    await page.getByTestId('transaction-status-PENDING').waitFor({ state: 'detached' })
    await page.getByText(/ZEMT$/).last().waitFor()
    await shoot(page, name('details'))
    await press(page, 'BackButtonHeader-BaseIcon-backButton')
    // Lifts the fault on `/history/`; before this the retry could only fail again.
    await control('reset')
    await press(page, 'history-retry')
    await page.getByTestId('history-retry').waitFor({ state: 'detached' })
    // Polled, since the row may change a moment after the retry button has gone.
    await expect.poll(() => row.innerText()).not.toContain('Pending')

    // What arrives is there at the next look, under its own heading too.
    await control('main/history', { eventName: 'R3AP_ROUNDSHARE_VOTE', from: ACCOUNT, roundId: '12' })
    await page.getByText('Mossbay', { exact: true }).click()
    await seesText(page, 'Vote on round #12')
    await shoot(page, name('mossbay'))

    // Another chain has another history: what was open of this one closes.
    await page
      .getByTestId(/^R3AP-ROUNDSHARE-VOTE-/)
      .last()
      .click()
    await sees(page, 'ActivityDetailsScreen')
    await press(page, 'wallet-tab')
    await press(page, 'HomeScreen_networkButton')
    await press(page, 'selected-network')
    await press(page, 'network-testnet')
    await press(page, 'history-tab')
    await page.getByText('Vote on round #12').waitFor({ state: 'detached' })
    await page.getByTestId('ActivityDetailsScreen').waitFor({ state: 'detached' })
    await context.close()
  },
)
