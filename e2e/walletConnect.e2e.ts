/*
 * Plays a dApp against the wallet over a local relay: connecting, signing, paying, links, and the
 * ways a request can be refused or delayed. `ask` sends a request and hands back a function for
 * its answer; in between, the test works the phone. All tests share one page and run in order: the
 * session made by the first serves until the dApp is disconnected on its page. After that the
 * tests connect anew, with `origin` set to what the verification should say.
 */
import { blake2b } from '@noble/hashes/blake2.js'
import { recoverAddress, verifyTypedData } from 'ethers'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { appUrl, localnetUrl, services } from './network'
import { type BrowserContext, closeBrowser, control, openPhone, type Page, shoot } from './phone'
import {
  agreeToConnect,
  asksForPin,
  atRest,
  createWallet,
  expectAbove,
  importWallet,
  isAbove,
  prepareTransfer,
  press,
  readOn,
  restart,
  sees,
  seesText,
  typePin,
} from './steps'

/**
 * In lower case, as recovered addresses are lowered before they are compared.
 */
const ACCOUNT = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
const SLOW = { timeout: 30_000 }

let context: BrowserContext
let page: Page
/** Who the verification service says is asking; empty while nobody can tell. */
let origin = 'https://exchange.example'

/**
 * Asks afresh at each call, so it can be polled: sessions, answers and refusals as the dApp's side
 * has seen them.
 */
const dapps = async () => (await fetch(`${localnetUrl}/control/dapp`)).json()

/** Another app on the phone has put the code there. */
const copy = (text: string) =>
  page.evaluate(copied => {
    if (window.nembraDevice) window.nembraDevice.clipboard = copied
  }, text)

/**
 * The notice also marks the point from which requests can follow.
 */
async function agree() {
  await agreeToConnect(page)
  await seesText(page, 'Successfully connected to Exchange.')
}

/**
 * In the smallest unit, as `BigInt`: one coin is 10n ** 18n.
 */
const balance = async (chain: 'main' | 'test', address = ACCOUNT) => {
  const reply = await fetch(`${services.nodes[chain][0]}/accounts/${address}`)
  return BigInt((await reply.json()).balance)
}

/** Starts a request. The returned function gives its answer, once there is one. */
async function ask(method: string, params: unknown, options = {}) {
  // The number ties an answer to its request, so several may be open at the same time.
  const { number } = await control('dapp/request', { method, params, ...options })
  const find = async () =>
    (await dapps()).answers.find((answer: { number: number }) => answer.number === number)
  // Two steps on purpose: awaiting `ask` only sends. Waiting for the answer right there would
  // never end, since nobody would have signed yet.
  return async () => {
    await expect.poll(find, SLOW).toBeDefined()
    // Polling only checks that there is an answer, so it is fetched once more to be returned.
    return find()
  }
}

/**
 * For requests that fit on one view. Longer ones take the first presses of the button for reading
 * on, so they go through `readOn`.
 */
async function sign(screen: string, button = 'SIGN') {
  await sees(page, screen)
  await atRest(page)
  await shoot(page, `wc-${screen}`)
  await page.getByRole('button', { name: button, exact: true }).last().click()
  await typePin(page)
}

const hashOf = (text: string | Uint8Array) =>
  `0x${Buffer.from(blake2b(typeof text === 'string' ? Buffer.from(text) : text, { dkLen: 32 })).toString('hex')}`

beforeAll(async () => {
  ;({ context, page } = await openPhone())
  // The handler reads `origin` at each request, so a test changes the verdict by assigning it. An
  // empty one aborts the request, as if the service couldn't be reached. The route belongs to the
  // context and thus outlasts reloads.
  await context.route('https://verify.walletconnect.org/**', route =>
    origin
      ? route.fulfill({ json: { origin, isScam: false }, headers: { 'access-control-allow-origin': '*' } })
      : route.abort(),
  )
  await importWallet(page, DEVNET_PHRASE)
})
afterAll(closeBrowser)

test('a pasted code connects a dApp, and a swipe refuses it', async () => {
  const { uri } = await control('dapp/connect')
  await copy(uri)
  await press(page, 'HomeScreen_scanButton')
  await press(page, 'CameraFooter-paste')
  await sees(page, 'ConnectBottomSheet_confirm')
  await atRest(page)
  await shoot(page, 'wc-connect')
  // A tap above the sheet closes it without an answer; the dApp must still be told, with the code
  // 4001 for a refusal by the user.
  await page.mouse.click(180, 60)
  await expect.poll(async () => (await dapps()).refusals[0]?.code, SLOW).toBe(4001)

  // The refused proposal is spent, so the dApp makes a new code.
  await copy((await control('dapp/connect')).uri)
  await press(page, 'HomeScreen_scanButton')
  await press(page, 'CameraFooter-paste')
  await agree()
  await expect.poll(async () => (await dapps()).sessions.length).toBe(1)
})

test('signatures are what others recover the account from', async () => {
  // The message travels as hex: Hello becomes 0x48656c6c6f.
  const personal = await ask('personal_sign', [`0x${Buffer.from('Hello').toString('hex')}`, ACCOUNT])
  await sign('SignMessageScreen')
  // What is really signed has a prefix and the length of the message, here 5, before the text
  // itself.
  const message = '\u0019Oskane Signed Message:\n5Hello'
  // Any other text or key would give another address, so this checks both at once.
  expect(recoverAddress(hashOf(message), (await personal()).result).toLowerCase()).toBe(ACCOUNT)

  const domain = { name: 'Exchange', version: '1', chainId: 1 }
  const types = { Order: [{ name: 'amount', type: 'uint256' }] }
  const value = { amount: 5 }
  const typed = await ask('morvek_signTypedData', [{ domain, types, value }])
  await sign('SignDataMessageScreen')
  expect(verifyTypedData(domain, types, value, (await typed()).result).toLowerCase()).toBe(ACCOUNT)

  const payload = { type: 'text', content: 'I agree' }
  const certificate = await ask('morvek_signCertificate', [{ message: { purpose: 'agreement', payload } }])
  // A certificate is confirmed on a sheet with its own button, so `sign` doesn't fit.
  await sees(page, 'CertificateBottomSheet_confirm')
  await atRest(page)
  await press(page, 'CertificateBottomSheet_confirm')
  await typePin(page)
  // `annex` holds what the wallet has added: the domain that it saw and the time.
  const { signature, annex } = (await certificate()).result
  expect(annex.domain).toBe('exchange.example')
  // The keys stand in alphabetical order, also inside `payload`. `JSON.stringify` keeps the order
  // in which they are written, and another order would give another hash and so another address.
  const text = JSON.stringify({
    domain: annex.domain,
    payload: { content: payload.content, type: 'text' },
    purpose: 'agreement',
    signer: ACCOUNT,
    timestamp: annex.timestamp,
  })
  expect(recoverAddress(hashOf(text), signature).toLowerCase()).toBe(ACCOUNT)
})

const STRANGER = '0x00000000000000000000000000000000000000ab'
/**
 * One transfer without data; the amount is a decimal string, since JSON has no `BigInt`.
 */
const pay = (value: bigint) => [{ message: [{ to: STRANGER, value: value.toString() }] }]

test('a payment on another network changes to it, and is on the chain once, also after a restart', async () => {
  const paid = await ask('morvek_sendTransaction', pay(5n), { chain: 'test' })
  // The wallet switches by itself before it shows the request.
  await seesText(page, 'Network changed to: testnet')
  await sign('SendTransactionScreen', 'SIGN AND SEND')
  const { txid, signer } = (await paid()).result
  expect(signer.toLowerCase()).toBe(ACCOUNT)
  // An exact amount, which holds because nobody has paid this address on that chain before.
  await expect.poll(() => balance('test', STRANGER), SLOW).toBe(5n)
  const receipt = await fetch(`${services.nodes.test[0]}/transactions/${txid}/receipt`)
  expect((await receipt.json()).reverted).toBe(false)

  const late = await ask('morvek_sendTransaction', pay(7n))
  await sees(page, 'SendTransactionScreen')
  // Cut off only once the request is on view, as it couldn't arrive otherwise. The payment still
  // reaches the chain, but its answer can't reach the dApp.
  await control('relay', { on: false })
  await sign('SendTransactionScreen', 'SIGN AND SEND')
  await expect.poll(() => balance('main', STRANGER), SLOW).toBe(7n)
  // Restarts between payment and answer: the answer has to be kept and sent later, without paying
  // again.
  await restart(page)
  await control('relay', { on: true })
  await typePin(page)
  expect((await late()).result.txid).toMatch(/^0x[0-9a-f]{64}$/)
  await sees(page, 'wallet-tab')
  expect(await page.getByTestId('SendTransactionScreen').count()).toBe(0)
  // Still 7 and not 14: the request was neither shown nor carried out a second time.
  expect(await balance('main', STRANGER)).toBe(7n)
})

test('what comes while the wallet is locked is shown afterwards, one by one', async () => {
  await restart(page)
  const hex = (text: string) => `0x${Buffer.from(text).toString('hex')}`
  // Both are sent before the PIN is typed, so they have to queue behind the lock.
  const first = await ask('personal_sign', [hex('one'), ACCOUNT])
  const second = await ask('personal_sign', [hex('two'), ACCOUNT])
  await typePin(page)
  await seesText(page, 'one')
  await atRest(page)
  await page.getByRole('button', { name: 'REJECT', exact: true }).last().click()
  expect((await first()).error.code).toBe(4001)
  await seesText(page, 'two')
  await atRest(page)
  // Going back counts as a refusal, just like the button: the dApp gets the same code.
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  expect((await second()).error.code).toBe(4001)
  await page.getByTestId('SignMessageScreen').waitFor({ state: 'detached' })
})

test('a request for another network waits until the user has paid', async () => {
  await atRest(page)
  await prepareTransfer(page, { recipient: STRANGER, amount: '1' })
  await press(page, 'confirm-send-button')
  // The digit shows that the payment now waits for its PIN, the moment at which it mustn't be
  // disturbed.
  await page.getByRole('button', { name: '0', exact: true }).last().waitFor()
  // Earlier tests have paid this address, so only the difference counts.
  const before = await balance('main', STRANGER)
  // Nor does a link move the payment out of the way.
  await page.evaluate(() => window.nembraDevice?.openLink('nembra://nfts'))
  const signed = await ask('personal_sign', ['0x12', ACCOUNT], { chain: 'test' })
  await atRest(page)
  // Read at rest, since `count` doesn't wait and would miss a screen on its way in.
  expect(await page.getByTestId('SignMessageScreen').count()).toBe(0)
  await typePin(page)
  // The payment of one coin went out on the main chain, although a request for the other was
  // waiting.
  await expect.poll(() => balance('main', STRANGER), SLOW).toBe(before + 10n ** 18n)
  await sign('SignMessageScreen')
  expect((await signed()).result).toMatch(/^0x/)
  // The link was held back and is followed once payment and signature are done.
  await page.locator('[data-testid=nft-tab][aria-selected=true]').waitFor()
})

test('a link closes nothing that a dApp asks: it is followed afterwards, also when the wallet was locked', async () => {
  for (const isLocked of [false, true]) {
    // The link of the round before has led to another tab; without going back, the check at the
    // end would prove nothing.
    await press(page, 'wallet-tab')
    await atRest(page)
    if (isLocked) await restart(page)
    const signed = await ask('personal_sign', ['0x12', ACCOUNT])
    // Unlocked, the request has to be on view before the link comes. Locked, both wait for the
    // PIN.
    if (!isLocked) await sees(page, 'SignMessageScreen')
    await page.evaluate(() => window.nembraDevice?.openLink('nembra://nfts'))
    if (isLocked) await typePin(page)
    await sign('SignMessageScreen')
    expect((await signed()).result).toMatch(/^0x/)
    await page.locator('[data-testid=nft-tab][aria-selected=true]').waitFor()
  }
})

test('a long message is signed once its end has been on view', async () => {
  // 200 times 23 characters and 8 more: 4,608, far more than one view holds.
  const text = `${'The rules of the quay. '.repeat(200)}The end.`
  const answer = await ask('personal_sign', [`0x${Buffer.from(text).toString('hex')}`, ACCOUNT])
  await sees(page, 'SignMessageScreen')
  await atRest(page)
  const button = page.getByRole('button', { name: 'SIGN', exact: true }).last()
  await readOn(page, 'SIGN', () => isAbove(page, 'SIGN', 'The end.'))
  // None of the presses so far has signed; they only moved the text on.
  expect(await asksForPin(page)).toBe(false)
  await shoot(page, 'wc-long-message')
  await expectAbove(page, 'SIGN', 'The end.', 'exchange.example')
  await button.click()
  await typePin(page)
  // The length counts bytes; this text is plain ASCII, so `text.length` gives the same 4608.
  const message = `\u0019Oskane Signed Message:\n${text.length}${text}`
  expect(recoverAddress(hashOf(message), (await answer()).result).toLowerCase()).toBe(ACCOUNT)
})

test('a request that fails to be drawn is refused, and doesn’t come back', async () => {
  // Stands in for a fault that nobody has found: only what draws the value calls this.
  await page.evaluate(() => {
    // Changes the page's own `String.prototype`, for one value only; other texts go to the real
    // method. It lasts until the page is loaded again.
    const { replaceAll } = String.prototype
    String.prototype.replaceAll = function (this: string, ...given: [string, string]) {
      if (String(this) === 'undrawable') throw new Error('This text can’t be drawn')
      return Reflect.apply(replaceAll, this, given)
    } as typeof replaceAll
  })
  const request = {
    domain: { name: 'Exchange', version: '1', chainId: 1 },
    types: { Order: [{ name: 'note', type: 'string' }] },
    value: { note: 'undrawable' },
  }
  const answer = await ask('morvek_signTypedData', [request])
  await seesText(page, 'The DApp made an invalid request')
  // The code for invalid parameters, not the 4001 of a user who refuses.
  expect((await answer()).error.code).toBe(-32602)
  await sees(page, 'wallet-tab')
  // The reload also removes the changed method, so a request that had been kept could now be drawn
  // and would show up.
  await restart(page)
  await typePin(page)
  await sees(page, 'wallet-tab')
  await atRest(page)
  expect(await page.getByTestId('SignDataMessageScreen').count()).toBe(0)
})

test('a connected dApp has its page, and can be sent away', async () => {
  await press(page, 'settings-tab')
  await page.getByText('Connected apps', { exact: true }).last().click()
  await sees(page, 'connected-app')
  await shoot(page, 'wc-apps')
  await press(page, 'connected-app')
  await atRest(page)
  await shoot(page, 'wc-app')
  await press(page, 'connected-app-disconnect')
  await atRest(page)
  await shoot(page, 'wc-disconnect')
  await press(page, 'disconnect-confirm')
  await seesText(page, 'Successfully disconnected from app.')
  // The dApp's side must learn of the end too, not just the list in the app.
  await expect.poll(async () => (await dapps()).sessions.length).toBe(0)
  await sees(page, 'ConnectedApps-add')
  await atRest(page)
  await shoot(page, 'wc-no-apps')
})

test('a link connects a dApp whose address is false, and it gets nothing', async () => {
  // The dApp still calls itself Exchange, but the verification now names another address.
  origin = 'https://thief.example'
  const { uri } = await control('dapp/connect')
  // Encoded twice, as the code is a parameter of the link and the link one of the page. Each layer
  // is undone once; with a single one, the code's own parameters would be torn off.
  await page.goto(
    `${appUrl}/?phone=android&link=${encodeURIComponent(`nembra://wc?uri=${encodeURIComponent(uri)}`)}`,
  )
  await typePin(page)
  await agree()
  const text = 'The rules of the quay. '.repeat(200)
  await ask('personal_sign', [`0x${Buffer.from(text).toString('hex')}`, ACCOUNT])
  await sees(page, 'SignMessageScreen')
  await atRest(page)
  const button = page.getByRole('button', { name: 'SIGN', exact: true }).last()
  // Here the reading ends at the warning, which has to be on view above the button.
  await readOn(page, 'SIGN', () => isAbove(page, 'SIGN', 'Connection to this application is forbidden'))
  // It leads to the reason, however often it is pressed.
  for (let times = 0; times < 3; times++) {
    await button.click()
    // Longer than the 800 ms that `readOn` leaves between presses, so each counts as a press of
    // its own.
    await page.waitForTimeout(1000)
  }
  // No press has led to the PIN, so nothing could be signed.
  expect(await page.getByTestId('LockScreen').count()).toBe(0)
  await shoot(page, 'wc-false')
  await expectAbove(page, 'SIGN', 'Connection to this application is forbidden')
  await control('dapp/disconnect')
  // When the dApp ends the session, its open request leaves the screen by itself.
  await page.getByTestId('SignMessageScreen').waitFor({ state: 'detached' })
})

test('a dApp that nobody knows gets a signature once the user has ticked the box', async () => {
  // The verification can't be reached now, so the wallet knows neither good nor bad of the dApp.
  origin = ''
  await page.goto(appUrl)
  await sees(page, 'StandaloneLockScreen')
  const { uri } = await control('dapp/connect')
  // The bare code, sent into the running app while it is locked. It isn't wrapped in a link of the
  // app as in the test before.
  await page.evaluate(link => window.nembraDevice?.incomingLinks.emit(link), uri)
  await typePin(page)
  await agree()
  const text = 'The rules of the quay. '.repeat(200)
  const answer = await ask('personal_sign', [`0x${Buffer.from(text).toString('hex')}`, ACCOUNT])
  await sees(page, 'SignMessageScreen')
  await atRest(page)
  const button = page.getByRole('button', { name: 'SIGN', exact: true }).last()
  await readOn(page, 'SIGN', () =>
    isAbove(page, 'SIGN', 'Please confirm that you would like to process this request.'),
  )
  await shoot(page, 'wc-unknown')
  // Reading to the end isn't enough: without the tick no PIN has been asked for.
  expect(await page.getByTestId('LockScreen').count()).toBe(0)
  await press(page, 'UnknownAppMessage_checkbox')
  await page.waitForTimeout(700)
  await button.click()
  await typePin(page)
  expect((await answer()).result).toMatch(/^0x/)
  await control('dapp/disconnect')
})

test('a link that comes while the wallet is locked waits, and a reset ends every session', async () => {
  // Set back, since the test before left it empty.
  origin = 'https://exchange.example'
  await page.goto(appUrl)
  await sees(page, 'StandaloneLockScreen')
  const { uri } = await control('dapp/connect')
  await page.evaluate(link => window.nembraDevice?.incomingLinks.emit(link), uri)
  await typePin(page)
  await agree()
  await expect.poll(async () => (await dapps()).sessions.length).toBe(1)

  await press(page, 'settings-tab')
  await page.getByText('General settings', { exact: true }).last().click()
  await press(page, 'Reset')
  await press(page, 'reset-app-checkbox')
  await press(page, 'reset-app-button')
  await sees(page, 'create-wallet')
  // The reset happens on the phone, but the dApp has to be told as well, which may take a while
  // over the relay.
  await expect.poll(async () => (await dapps()).sessions.length, SLOW).toBe(0)
  await createWallet(page)
  await press(page, 'settings-tab')
  await page.getByText('Connected apps', { exact: true }).last().click()
  await sees(page, 'ConnectedApps-add')
  // A new wallet on the same phone must not inherit the old connection. The add button was awaited
  // first, so the list is already drawn.
  expect(await page.getByTestId('connected-app').count()).toBe(0)
})
