/*
 * Drives the wallet in a browser page while a test dApp, shown in the wallet's own browser, asks
 * for payments, certificates and typed data. A test presses a button in the dApp's frame, answers
 * on the wallet's screens and reads the reply from the dApp's list; payments are then checked at
 * the node and signatures with ethers. The tests share one `page` and build on each other: the
 * first connects the dApp for those that follow, and the history test reads what earlier ones
 * signed. The last test replaces `page` with a new phone and a new wallet.
 */
import { blake2b } from '@noble/hashes/blake2.js'
import { Interface, recoverAddress, verifyTypedData } from 'ethers'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { DEVNET_CONTRACTS, DEVNET_PHRASE } from '@/constants/devnet'
import { services } from './network'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import {
  agreeToConnect,
  asksForPin,
  atRest,
  copyAddress,
  createWallet,
  expectAbove,
  holdClock,
  importWallet,
  isAbove,
  letTimePass,
  payThroughSponsor,
  press,
  pressBack,
  pressOnPage,
  pressText,
  readOn,
  scrollPageUp,
  sees,
  seesText,
  typeInto,
  typePin,
} from './steps'

/**
 * The tests look for 'localhost' on the wallet's screens and in a certificate's domain, so the
 * numeric host is exchanged for the name.
 */
const DAPP = `${services.pages.replace('127.0.0.1', 'localhost')}/dapp.html`
/**
 * Twenty times '5e' makes the 40 hex digits of an address. The history test finds it by its
 * beginning, 0x5e5e.
 */
const RECIPIENT = `0x${'5e'.repeat(20)}`
/**
 * In lower case, because the account test compares it letter by letter with the signer in the
 * certificate.
 */
const FIRST = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
const TOKENS = new Interface(['function transfer(address, uint256)'])
const MINED = { timeout: 15_000 }
const node = services.nodes.main[0]

/**
 * The helpers read this when they are called, so they follow along when the last test assigns
 * another phone.
 */
let page: Page

/**
 * More than one browser page can be in the document after repeated visits, so the last one is
 * taken.
 */
const dapp = () => page.frameLocator('[data-testid=browser-page]').last()
const askAtOnce = (request: string) => pressOnPage(page, dapp().locator(`#${request}`))
/** After a while: a dApp that asks on and on would no longer be shown. */
async function ask(request: string) {
  // Refusals in quick succession add up until the wallet refuses by itself, as the test with three
  // requests shows. Tests that need a screen each time go through this wait.
  await letTimePass(page, 11_000)
  await askAtOnce(request)
}
const answerCount = async () => Number(await dapp().locator('#count').innerText())

async function onChain(txid: string) {
  // The poll goes on while the node answers with something falsy such as null. It does not hand
  // back what it read, hence the second read.
  const read = async () => (await fetch(`${node}/transactions/${txid}`)).json()
  await expect.poll(read, MINED).toBeTruthy()
  return read()
}

const coinsOfRecipient = async () => (await (await fetch(`${node}/accounts/${RECIPIENT}`)).json()).balance

/** What one answer more says, after `act`. */
async function answerAfter(act: () => Promise<unknown>) {
  // Counted before `act`, so that even an immediate answer makes a difference of one.
  const before = await answerCount()
  await act()
  await expect.poll(answerCount, MINED).toBe(before + 1)
  await atRest(page)
  // A request that is answered twice would pass the poll at before + 1 and be caught here at
  // before + 2.
  expect(await answerCount()).toBe(before + 1)
  // Drops the leading word with its colon and space, so 'coins: {"txid":1}' becomes '{"txid":1}',
  // which callers can parse as JSON.
  return (await dapp().locator('#answers li').last().innerText()).replace(/^\w+:? /, '')
}

async function openDapp() {
  await press(page, 'settings-tab')
  await page.getByText('Get support', { exact: true }).last().click()
  // The support page has to be there before the address is typed over it; otherwise its late
  // arrival could get in the way of the dApp.
  await dapp().getByText('Stands in for').waitFor()
  await typeInto(page, 'URL-bar-website-url', DAPP)
  await page.keyboard.press('Enter')
  await dapp().getByRole('heading', { name: 'Quay Exchange' }).waitFor()
}

beforeAll(async () => {
  ;({ page } = await openPhone({ platform: 'ios', width: 360, height: 640 }))
  // The clock is taken in hand before the reload, so the app starts anew with it already in place.
  await holdClock(page)
  await page.reload()
  await importWallet(page, DEVNET_PHRASE)
  await openDapp()
})
afterAll(closeBrowser)

test('a dApp is connected once, and its payment is on the chain and in the history', async () => {
  // The first request of an unknown dApp passes through the connect sheet and then goes on to the
  // transaction screen without being asked again.
  await ask('coins')
  await sees(page, 'ConnectBottomSheet')
  await atRest(page)
  await shoot(page, 'dapp-connect')
  await press(page, 'ConnectBottomSheet_confirm')
  await sees(page, 'SendTransactionScreen')
  await atRest(page)
  await shoot(page, 'dapp-transaction')
  await expectAbove(page, 'SIGN AND SEND', '1.5 QSK', RECIPIENT, 'localhost', 'Account 1')
  const answer = await answerAfter(async () => {
    await pressText(page, 'SIGN AND SEND')
    await typePin(page)
  })
  const { txid, signer } = JSON.parse(answer)
  const sent = await onChain(txid)
  expect(sent.origin).toBe(signer)
  // 0x14d1120d7b160000 is 1.5 × 10^18, the 1.5 QSK of the screen in units of 18 decimals.
  expect(sent.clauses).toEqual([{ to: RECIPIENT, value: '0x14d1120d7b160000', data: '0x' }])

  // No connect sheet is handled here: the connection from the first request must still hold, or
  // the transaction screen would not come up.
  await ask('tokens')
  await sees(page, 'SendTransactionScreen')
  await atRest(page)
  await expectAbove(page, 'SIGN AND SEND', '25 R3AP', RECIPIENT, 'localhost', 'Account 1')
  await page.getByTestId('ClausesCarousel').scrollIntoViewIfNeeded()
  await page.getByTestId('ClausesCarousel').getByText('25', { exact: true }).waitFor()
  await shoot(page, 'dapp-tokens')
  const tokens = await answerAfter(async () => {
    await pressText(page, 'SIGN AND SEND')
    await typePin(page)
  })
  const [clause] = (await onChain(JSON.parse(tokens).txid)).clauses
  // The expected data is encoded by ethers from the signature in `TOKENS`, with 25 tokens written
  // as 25 × 10^18 units.
  expect(clause.data).toBe(TOKENS.encodeFunctionData('transfer', [RECIPIENT, 25n * 10n ** 18n]))
})

test('signatures are right for an independent library', async () => {
  await ask('certificate')
  await sees(page, 'CertificateBottomSheet')
  await atRest(page)
  await shoot(page, 'dapp-certificate')
  await expectAbove(page, 'Sign', 'I agree to the rules of the quay.', 'localhost')
  const certificate = JSON.parse(
    await answerAfter(async () => {
      await press(page, 'CertificateBottomSheet_confirm')
      await typePin(page)
    }),
  )
  const { domain, timestamp, signer } = certificate.annex
  expect(domain).toBe('localhost')
  const payload = { content: 'I agree to the rules of the quay.', type: 'text' }
  // The hash covers the JSON text, and `JSON.stringify` keeps the order in which keys are written.
  // Here they are alphabetical, also within `payload`; another order, or a signer in mixed case,
  // would give another hash and recover another address.
  const signed = { domain, payload, purpose: 'agreement', signer: signer.toLowerCase(), timestamp }
  const hash = blake2b(Buffer.from(JSON.stringify(signed)), { dkLen: 32 })
  expect(recoverAddress(hash, certificate.signature).toLowerCase()).toBe(signer.toLowerCase())

  await ask('typed')
  await sees(page, 'SignDataMessageScreen')
  await atRest(page)
  await shoot(page, 'dapp-typed')
  await expectAbove(page, 'SIGN', 'buyer:', 'amount:', '25', 'localhost', 'Account 1')
  // The `Order` verified below has only a buyer and an amount. Text outside it is not covered by
  // the signature, so the screen must not present it.
  expect(await page.getByText('never signed').count()).toBe(0)
  const signature = JSON.parse(
    await answerAfter(async () => {
      await pressText(page, 'SIGN')
      await typePin(page)
    }),
  )
  // Has to match the dApp's request in each field. A difference would not throw in
  // `verifyTypedData` but recover some other address, and the comparison with the signer would
  // fail.
  const typed = {
    domain: {
      name: 'Quay Exchange',
      version: '1',
      chainId: 1,
      verifyingContract: DEVNET_CONTRACTS.main.rewardToken,
    },
    types: {
      Order: [
        { name: 'buyer', type: 'address' },
        { name: 'amount', type: 'uint256' },
      ],
    },
    value: { buyer: RECIPIENT, amount: '25' },
  }
  expect(verifyTypedData(typed.domain, typed.types, typed.value, signature).toLowerCase()).toBe(
    signer.toLowerCase(),
  )
})

/**
 * Waits until the element has left the document; being hidden or moved out of sight is not enough.
 */
const isGone = (testID: string) => page.getByTestId(testID).waitFor({ state: 'detached' })

/** Down, by the handle. */
async function swipeDown(testID: string) {
  const box = await page.getByTestId(testID).last().boundingBox()
  if (!box) throw new Error('the sheet is out of sight')
  // Starts 20 pixels above the element with the test ID, where the handle is, in the middle of the
  // 360 pixels of width.
  await page.mouse.move(180, box.y - 20)
  await page.mouse.down()
  // The way of 420 pixels is split into 8 moves, so the sheet gets a drag to follow and not a
  // single jump.
  await page.mouse.move(180, box.y + 400, { steps: 8 })
  await page.mouse.up()
}

test('each way to refuse gives one answer, and closes what asked', async () => {
  for (const [request, screen] of [
    ['coins', 'SendTransactionScreen'],
    ['typed', 'SignDataMessageScreen'],
  ]) {
    for (const refuse of [
      () => pressText(page, 'REJECT'),
      () => press(page, 'BackButtonHeader-BaseIcon-backButton'),
      () => pressBack(page),
    ]) {
      // The loops add up to many refusals, so each request needs the wait in `ask`; without it the
      // wallet would soon stop showing a screen.
      await ask(request)
      await sees(page, screen)
      await atRest(page)
      // The two kinds of request word their refusal differently, with and without 'the', and both
      // are accepted.
      expect(await answerAfter(refuse)).toMatch(/User rejected (the )?request$/)
      await isGone(screen)
    }
  }
  const sheet = 'CertificateBottomSheet'
  // A sheet can also be dragged down or dismissed by a tap near the top of the window, above it.
  // These must answer the dApp just as the button does, or it would wait for ever.
  for (const refuse of [
    () => press(page, `${sheet}_cancel`),
    () => swipeDown(sheet),
    () => page.mouse.click(180, 20),
    () => pressBack(page),
  ]) {
    await ask('certificate')
    await sees(page, sheet)
    await atRest(page)
    expect(await answerAfter(refuse)).toContain('User rejected request')
    await isGone(sheet)
  }
})

test('whoever refuses while a sponsor is still asked to sign has paid nothing', async () => {
  await ask('coins')
  await sees(page, 'SendTransactionScreen')
  await atRest(page)
  await payThroughSponsor(page, services.sponsors.main)
  await atRest(page)
  const before = await coinsOfRecipient()
  // Holds back the sponsor's next reply for 8 seconds, which leaves time to refuse after the PIN
  // has been given.
  await control('faults', { match: new URL(services.sponsors.main).pathname, delayMs: 8000, times: 1 })
  await pressText(page, 'SIGN AND SEND')
  await typePin(page)
  expect(await answerAfter(() => pressText(page, 'REJECT'))).toContain('User rejected the request')
  // Longer than the 8 seconds of delay, so the sponsor's reply has come by the time the balance is
  // read. Reading it earlier would prove nothing about a late payment.
  await page.waitForTimeout(9000)
  expect(await coinsOfRecipient()).toBe(before)
})

test('three requests at once come one after the other, and no fourth after three refusals', async () => {
  const before = await answerCount()
  await ask('three')
  await sees(page, 'SendTransactionScreen')
  await atRest(page)
  // The other two requests are already waiting, and must stay out of sight until the one before
  // them has its answer.
  expect(await page.getByTestId('CertificateBottomSheet').count()).toBe(0)
  await pressText(page, 'REJECT')
  await sees(page, 'CertificateBottomSheet')
  await atRest(page)
  expect(await page.getByTestId('SignDataMessageScreen').count()).toBe(0)
  await press(page, 'CertificateBottomSheet_cancel')
  await sees(page, 'SignDataMessageScreen')
  await atRest(page)
  await pressText(page, 'REJECT')
  await expect.poll(answerCount).toBe(before + 3)
  await isGone('SignDataMessageScreen')

  // Asked without the wait of `ask`, so the three refusals still count. The answer comes although
  // nobody presses anything.
  expect(await answerAfter(() => askAtOnce('coins'))).toContain('User rejected the request')
  expect(await page.getByTestId('SendTransactionScreen').count()).toBe(0)
  // The page reloads itself, which changes nothing. The user's own button begins anew.
  const untilLoaded = () => expect.poll(answerCount, MINED).toBe(0)
  // An answer has just been counted before either reload, so a count of 0 can only come from the
  // newly loaded page.
  await dapp()
    .locator('body')
    .evaluate(() => location.reload())
  await untilLoaded()
  expect(await answerAfter(() => askAtOnce('coins'))).toContain('User rejected the request')
  await scrollPageUp(page)
  await press(page, 'browser-reload')
  await untilLoaded()
  await atRest(page)
  await askAtOnce('coins')
  await sees(page, 'SendTransactionScreen')
  await atRest(page)
  await answerAfter(() => pressText(page, 'REJECT'))
})

test('another network is changed to when the user agrees', async () => {
  await dapp().locator('#network').selectOption('test')
  const sheet = 'ChangeAccountNetworkBottomSheet'
  // Refusing the change of network refuses the request itself, so the dApp gets its one answer
  // here too.
  for (const refuse of [() => press(page, 'change-network-cancel'), () => swipeDown(sheet)]) {
    await ask('coins')
    await sees(page, sheet)
    await atRest(page)
    await shoot(page, 'dapp-network')
    expect(await answerAfter(refuse)).toContain('User rejected the request')
    await isGone(sheet)
  }
  await ask('coins')
  await sees(page, sheet)
  await atRest(page)
  await press(page, 'change-network-confirm')
  await sees(page, 'SendTransactionScreen')
  await seesText(page, 'Testnet')
  await atRest(page)
  await answerAfter(() => pressText(page, 'REJECT'))
  // The network stayed changed although the payment was refused, so asking for the main one brings
  // up the sheet again. This also puts the wallet back for the tests that follow.
  await dapp().locator('#network').selectOption('main')
  await ask('coins')
  await sees(page, sheet)
  await atRest(page)
  await press(page, 'change-network-confirm')
  await sees(page, 'SendTransactionScreen')
  await atRest(page)
  await answerAfter(() => pressText(page, 'REJECT'))
})

test('another own account signs once the user has changed to it', async () => {
  await scrollPageUp(page)
  await press(page, 'URL-bar-back-button')
  await press(page, 'wallet-tab')
  await press(page, 'HomeScreen_WalletManagementButton')
  await page
    .getByTestId(/^wallet-0x/)
    .last()
    .click()
  // It is the selected one from then on.
  await press(page, 'Plus-HeaderIcon')
  await seesText(page, 'Account 2')
  await openDapp()
  await dapp().locator('#signer').fill('')
  await dapp().locator('#signer').pressSequentially(FIRST)
  // While `FIRST` is asked for and Account 2 is selected, a refusal is reported as an invalid
  // account and not as the user's rejection.
  for (const refuse of [
    () => pressText(page, 'REJECT'),
    () => press(page, 'BackButtonHeader-BaseIcon-backButton'),
    () => pressBack(page),
  ]) {
    await ask('certificate')
    await sees(page, 'DappChangeAccountScreen')
    await atRest(page)
    await shoot(page, 'dapp-account')
    expect(await answerAfter(refuse)).toContain('Invalid account')
  }
  await ask('certificate')
  await sees(page, 'DappChangeAccountScreen')
  await atRest(page)
  // Agreeing only changes the account. This request still ends with an error, and the dApp has to
  // ask a second time before there is anything to sign.
  expect(await answerAfter(() => pressText(page, 'SIGN'))).toContain('Invalid account')
  await ask('certificate')
  await sees(page, 'CertificateBottomSheet')
  await atRest(page)
  const answer = await answerAfter(async () => {
    await press(page, 'CertificateBottomSheet_confirm')
    await typePin(page)
  })
  expect(JSON.parse(answer).annex.signer).toBe(FIRST)
})

test('links lead to other apps after a question, and to the wallet at once', async () => {
  const opened = () => page.evaluate(() => window.nembraDevice?.openedLinks ?? [])
  const link = 'tel:+4930123'
  // Cancel comes first, so the check at the start of the second round proves that it opened
  // nothing.
  for (const button of ['Cancel', 'Confirm']) {
    expect(await opened()).not.toContain(link)
    await pressOnPage(page, dapp().locator('#phone'))
    await page.getByTestId('phone-alert').getByText(link).waitFor()
    await shoot(page, 'dapp-link')
    await press(page, `phone-alert-${button}`)
  }
  await expect.poll(opened).toContain(link)
  await pressOnPage(page, dapp().locator('#wallet'))
  await page.locator('[data-testid=nft-tab][aria-selected=true]').waitFor()
  // The wallet link only changed the tab; the dApp must still be open where it was left.
  await press(page, 'settings-tab')
  await dapp().getByRole('heading', { name: 'Quay Exchange' }).waitFor()
  await atRest(page)
})

test('a lock and a lost connection leave nothing of an open request', async () => {
  const before = await coinsOfRecipient()
  for (const interrupt of [
    async () => {
      await page.evaluate(() => {
        window.nembraDevice?.leave()
        sessionStorage.setItem('skipped', '1000000')
        window.nembraDevice?.comeBack()
      })
      await sees(page, 'StandaloneLockScreen')
      await typePin(page)
    },
    async () => {
      await page.evaluate(() => {
        if (window.nembraDevice) window.nembraDevice.isOnline = false
      })
      await sees(page, 'InternetDownScreen')
      await page.evaluate(() => {
        if (window.nembraDevice) window.nembraDevice.isOnline = true
      })
    },
  ]) {
    await ask('coins')
    await sees(page, 'SendTransactionScreen')
    await atRest(page)
    // The request is interrupted after the button and before its PIN. The PIN typed in the first
    // case belongs to the lock screen and must not sign the payment.
    await pressText(page, 'SIGN AND SEND')
    await interrupt()
    await sees(page, 'wallet-tab')
    await atRest(page)
    await shoot(page, 'dapp-interrupted')
    expect(await page.getByTestId('SendTransactionScreen').count()).toBe(0)
    // Opening the dApp again is a second chance for a leftover request to come up, hence the same
    // check before and after.
    await openDapp()
    await atRest(page)
    expect(await page.getByTestId('SendTransactionScreen').count()).toBe(0)
  }
  expect(await coinsOfRecipient()).toBe(before)
})

test('the history tells what was signed, and for whom', async () => {
  await scrollPageUp(page)
  await press(page, 'URL-bar-back-button')
  await press(page, 'history-tab')
  await page
    .getByText(/0x5e5e/i)
    .first()
    .waitFor()
  await shoot(page, 'dapp-history')
  await page.getByText('dApps', { exact: true }).last().click()
  await page
    .getByTestId(/^SIGN-TYPED-DATA-/)
    .first()
    .click()
  await sees(page, 'TypedDataDetails')
  await atRest(page)
  await shoot(page, 'dapp-history-typed')
})

test('where the balance or the fee is missing, the button leads to where that is said', async () => {
  ;({ page } = await openPhone({ width: 360, height: 640 }))
  await createWallet(page)
  const sender = await copyAddress(page)
  await openDapp()
  // This phone has no refusals behind it, so no wait is needed before asking.
  await askAtOnce('coins')
  await agreeToConnect(page)
  await sees(page, 'SendTransactionScreen')
  await seesText(page, 'Insufficient balance')
  await atRest(page)
  await pressText(page, 'SIGN AND SEND')
  await atRest(page)
  await shoot(page, 'dapp-no-balance')
  await expectAbove(page, 'SIGN AND SEND', 'Insufficient balance')
  expect(await asksForPin(page)).toBe(false)

  // What is missing may still come while the request is open.
  await control('main/fund', { address: sender, amounts: { QSK: String(15n * 10n ** 17n) } })
  await page.getByText('Insufficient balance', { exact: true }).waitFor({ state: 'detached' })
  const reason = 'No tokens available to pay the fee.'
  await readOn(page, 'SIGN AND SEND', () => isAbove(page, 'SIGN AND SEND', reason))
  await shoot(page, 'dapp-no-fee')
  await answerAfter(() => pressText(page, 'REJECT'))
})
