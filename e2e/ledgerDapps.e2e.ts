/*
 * Lets pages in the app's browser and a dApp connected through WalletConnect ask a Ledger for
 * signatures, and checks each signature by recovering its signer. All tests share one page and run
 * in order: the connections, the number of answers on the page and the count of signatures on the
 * device carry over from one test to the next. They also cover what happens when a request meets a
 * refusal, a lost connection, a payment already under way or the lock of the app.
 */
import { blake2b } from '@noble/hashes/blake2.js'
import { recoverAddress } from 'ethers'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { ledgerAccounts } from '../localnet/ledger/phrases'
import { answer, device, isFree, startWithLedger } from './ledgerSteps'
import { localnetUrl, services } from './network'
import { type BrowserContext, closeBrowser, control, openPhone, type Page, shoot } from './phone'
import {
  agreeToConnect,
  atRest,
  payThroughSponsor,
  prepareTransfer,
  press,
  pressBack,
  pressOnPage,
  pressText,
  scrollPageUp,
  sees,
  seesText,
  typeInto,
  typePin,
} from './steps'

const SLOW = { timeout: 30_000 }
/**
 * The same server under another host name, which makes it another origin to the browser.
 */
const DAPP = `${services.pages.replace('127.0.0.1', 'localhost')}/dapp.html`
const [, SIGNER = ''] = ledgerAccounts(2)

let context: BrowserContext
let page: Page

const dapp = () => page.frameLocator('[data-testid=browser-page]').last()
const isGone = (testID: string) => page.getByTestId(testID).waitFor({ state: 'detached' })
const answers = () => dapp().locator('#answers li').allInnerTexts()

/**
 * Recovers the address whose key signed the blake2b-256 hash of these bytes. Any other byte gives
 * another address, so comparing it with `SIGNER` checks the content as well. It is put in lower
 * case because `recoverAddress` returns mixed case.
 */
const signerOf = (bytes: Uint8Array, signature: string) =>
  recoverAddress(blake2b(bytes, { dkLen: 32 }), signature).toLowerCase()

beforeAll(async () => {
  ;({ context, page } = await openPhone({ platform: 'ios' }))
  await page.addInitScript(() => {
    // The app keeps the clock that it finds at its start.
    const real = Date.now.bind(Date)
    // The storage is read at each call, so setting 'skipped' moves the clock of a page that is
    // already running; without it nothing is added.
    Date.now = () => real() + Number(sessionStorage.getItem('skipped') ?? 0)
  })
  // The script runs only in documents loaded from now on.
  await page.reload()
  // Answered here, so no request leaves for the real service; the header lets a page of another
  // origin read the answer.
  await context.route('https://verify.walletconnect.org/**', route =>
    route.fulfill({
      json: { origin: 'https://exchange.example', isScam: false },
      headers: { 'access-control-allow-origin': '*' },
    }),
  )
  await startWithLedger(page)
})
afterAll(closeBrowser)

test('a page gets its payment and its certificate, each once', async () => {
  await press(page, 'settings-tab')
  await page.getByText('Get support', { exact: true }).last().click()
  await dapp().getByText('Stands in for').waitFor()
  await typeInto(page, 'URL-bar-website-url', DAPP)
  await page.keyboard.press('Enter')

  await pressOnPage(page, dapp().locator('#coins'))
  await agreeToConnect(page)
  await sees(page, 'SendTransactionScreen')
  await atRest(page)
  await pressText(page, 'SIGN AND SEND')
  // Whoever comes back without an answer is asked again.
  await sees(page, 'ledger-error-waiting_signature')
  await atRest(page)
  await pressBack(page)
  await atRest(page)
  // The first press may already have closed the signing screen, and a second would then leave the
  // request itself.
  if (await page.getByTestId('LedgerSignTransaction').count()) await pressBack(page)
  await isGone('LedgerSignTransaction')
  await isFree()
  await pressText(page, 'SIGN AND SEND')
  await answer(page, 'approve')
  await press(page, 'ledger-confirm')
  // Signing was started twice, but the attempt that was left has given the page no answer.
  await expect.poll(answers, SLOW).toHaveLength(1)
  await isGone('LedgerSignTransaction')
  await isGone('SendTransactionScreen')
  // Each entry is a label followed by JSON; the label has to go before it can be parsed.
  const { txid, signer } = JSON.parse((await answers())[0]?.replace('coins: ', '') ?? '')
  expect(signer.toLowerCase()).toBe(SIGNER)
  const read = async () => (await fetch(`${services.nodes.main[0]}/transactions/${txid}`)).json()
  // Polled, because the node may not know the transaction yet when the page has its answer.
  await expect.poll(read, SLOW).toMatchObject({ origin: SIGNER })

  await pressOnPage(page, dapp().locator('#certificate'))
  await sees(page, 'CertificateBottomSheet')
  await atRest(page)
  await press(page, 'CertificateBottomSheet_confirm')
  await answer(page, 'reject')
  await sees(page, 'ledger-retry')
  await isGone('CertificateBottomSheet')
  await shoot(page, 'ledger-certificate')
  await pressBack(page)
  // A refusal on the device is not the answer to the page: the request is open again and can still
  // be signed.
  await sees(page, 'CertificateBottomSheet')
  await atRest(page)
  expect(await answers()).toHaveLength(1)
  await press(page, 'CertificateBottomSheet_confirm')
  await answer(page, 'approve')
  await press(page, 'ledger-confirm')
  await expect.poll(answers, SLOW).toHaveLength(2)
  await isGone('LedgerSignCertificate')
  await isFree()
  const { signature, annex } = JSON.parse((await answers())[1]?.replace('certificate: ', '') ?? '')
  const payload = { content: 'I agree to the rules of the quay.', type: 'text' }
  const signed = { ...annex, signer: SIGNER }
  // The signature covers these exact bytes. `JSON.stringify` keeps the order in which the keys are
  // written, here alphabetical and without spaces, so moving one would change the hash and the
  // recovered address.
  const text = JSON.stringify({
    domain: signed.domain,
    payload,
    purpose: 'agreement',
    signer: signed.signer,
    timestamp: signed.timestamp,
  })
  expect(signerOf(Buffer.from(text), signature)).toBe(SIGNER)
})

test('whoever refuses while a sponsor is still asked has nothing to confirm on the device', async () => {
  await pressOnPage(page, dapp().locator('#coins'))
  await sees(page, 'SendTransactionScreen')
  await atRest(page)
  await payThroughSponsor(page, services.sponsors.main)
  await atRest(page)
  // The sponsor takes three seconds, which leaves time to refuse before it has answered.
  await control('faults', { match: new URL(services.sponsors.main).pathname, delayMs: 3000, times: 1 })
  await pressText(page, 'SIGN AND SEND')
  await pressText(page, 'REJECT')
  // The refusal counts as an answer too: the third after the payment and the certificate.
  await expect.poll(answers, SLOW).toHaveLength(3)
  // Longer than the sponsor's delay, so its late answer has come by the time the screen is looked
  // for.
  await page.waitForTimeout(5000)
  expect(await page.getByTestId('LedgerSignTransaction').count()).toBe(0)
})

test('a dApp outside gets the signature of its message, even of bytes that are no text', async () => {
  await scrollPageUp(page)
  await press(page, 'URL-bar-back-button')
  await press(page, 'wallet-tab')
  const { uri } = await control('dapp/connect')
  await page.evaluate(copied => {
    if (window.nembraDevice) window.nembraDevice.clipboard = copied
  }, uri)
  await press(page, 'HomeScreen_scanButton')
  await press(page, 'CameraFooter-paste')
  await agreeToConnect(page)
  await seesText(page, 'Successfully connected to Exchange.')

  // The byte ff occurs in no UTF-8 text, so turning the message into a string and back would
  // change it and fail the check.
  const bytes = Buffer.from('48ff00fe', 'hex')
  const { number } = await control('dapp/request', {
    method: 'personal_sign',
    params: [`0x${bytes.toString('hex')}`, SIGNER],
  })
  await sees(page, 'SignMessageScreen')
  await atRest(page)
  await pressText(page, 'SIGN')
  await answer(page, 'approve')
  await sees(page, 'ledger-confirm')
  await atRest(page)
  await shoot(page, 'ledger-message')
  await press(page, 'ledger-confirm')
  // Answers are found by the number of their request, as the list may hold others; until it is
  // there this gives undefined.
  const find = async () => {
    const { answers: given } = await (await fetch(`${localnetUrl}/control/dapp`)).json()
    return given.find((one: { number: number }) => one.number === number)
  }
  await expect.poll(find, SLOW).toBeDefined()
  // What is signed is the prefix, the length of the message in bytes, here 4, and then the raw
  // bytes.
  const message = Buffer.concat([Buffer.from('\u0019Oskane Signed Message:\n4'), bytes])
  expect(signerOf(message, (await find()).result)).toBe(SIGNER)
  await isGone('LedgerSignMessage')
  await isGone('SignMessageScreen')
  await sees(page, 'HomeScreen_scanButton')
  await isFree()
  // Payment, certificate and message, counted since the start of the file; what was refused or
  // left adds nothing.
  expect((await device()).signatures).toBe(3)
})

test('a dApp waits for the end of an own payment; a lost connection and a lock end what the device is asked', async () => {
  // Stops with the question open on the device; each caller then ends it in its own way.
  const pay = async () => {
    await prepareTransfer(page, { recipient: `0x${'a5'.repeat(20)}`, amount: '1' })
    await press(page, 'confirm-send-button')
    await sees(page, 'ledger-error-waiting_signature')
  }
  await pay()
  // The request comes while the own payment is being signed, and for two seconds nothing of it may
  // show.
  await control('dapp/request', { method: 'personal_sign', params: ['0x12', SIGNER] })
  await page.waitForTimeout(2000)
  expect(await page.getByTestId('SignMessageScreen').count()).toBe(0)
  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.isOnline = false
  })
  // Losing the connection ends the signing, which frees the device without anybody's press.
  await isFree()
  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.isOnline = true
  })
  // The request was kept, and shows up now that the payment is over.
  await sees(page, 'SignMessageScreen')
  await atRest(page)
  await pressText(page, 'REJECT')
  await isGone('SignMessageScreen')
  await atRest(page)

  await pay()
  await page.evaluate(() => {
    window.nembraDevice?.leave()
    // The clock jumps by 1,000,000 ms, almost 17 minutes, between leaving and coming back, so the
    // app takes it for time spent away and locks.
    sessionStorage.setItem('skipped', '1000000')
    window.nembraDevice?.comeBack()
  })
  await sees(page, 'StandaloneLockScreen')
  await isFree()
  await typePin(page)
  await sees(page, 'wallet-tab')
  // After the PIN the signing doesn't come back, as the lock has ended it for good.
  expect(await page.getByTestId('LedgerSignTransaction').count()).toBe(0)
})
