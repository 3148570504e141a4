/*
 * Checks that the wallet keeps up with the chain and sends on it while `control` stops nodes,
 * drops sockets, halts mining or swallows an answer. One phone and one wallet serve all the tests,
 * and the network is reset before each. Incoming payments are made with `pay` and recognised by
 * their notice in `hearsOf`. Outgoing ones pass from prepareTransfer to `confirm`, and most are
 * then proved by the balance of a recipient used just once.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { services } from './network'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import {
  atRest,
  coinsOf,
  importWallet,
  prepareTransfer,
  press,
  restart,
  sees,
  seesText,
  typePin,
} from './steps'

const ACCOUNT = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
const ONE = 10n ** 18n

let page: Page
let count = 0
/**
 * Four hex digits repeated ten times give the forty of an address: the first is c001c001 and so
 * on. A new one for each transfer lets the balance be compared exactly.
 */
const newAddress = () => `0x${(0xc000 + ++count).toString(16).repeat(10)}`

/** Asked of a node that no test stops. */
const isOutOf = (testID: string) => page.getByTestId(testID).waitFor({ state: 'detached' })

/**
 * The condition also holds when there is no button at all, so the summary must be open before this
 * is called.
 */
async function confirm() {
  await page.waitForFunction(
    () => !document.querySelector('[data-testid=confirm-send-button]')?.hasAttribute('disabled'),
  )
  await press(page, 'confirm-send-button')
  await typePin(page)
}

async function chooseNetwork(name: 'mainnet' | 'testnet') {
  await press(page, 'settings-tab')
  await page.getByText('Networks', { exact: true }).last().click()
  await press(page, 'selected-network')
  await press(page, `network-${name}`)
  await atRest(page)
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  await press(page, 'wallet-tab')
}

/** The transfer that a stranger makes now, as the wallet tells of it. */
async function hearsOf(amount: number, timeout: number) {
  // The amount is written without grouping, which fits numbers below a thousand. Tests use
  // different amounts, 11, 12 and 13, so that an old notice is not taken for a new one.
  await page.getByText(`Transfer received: ${amount} QSK`, { exact: true }).waitFor({ timeout })
}
const pay = (amount: number) => control('main/send', { to: ACCOUNT, amount: String(BigInt(amount) * ONE) })

/** Until the socket to this node, opened from now on, has brought a block. */
function hearsBlocksOf(node: number): Promise<void> {
  const { host } = new URL(services.nodes.main[node] ?? '')
  return new Promise(resolve => {
    // The host includes the port, so nodes on one machine are told apart. Later frames call
    // resolve again, which has no effect.
    page.on('websocket', socket => {
      if (new URL(socket.url()).host === host) socket.on('framereceived', () => resolve())
    })
  })
}

beforeAll(async () => {
  ;({ page } = await openPhone({ platform: 'ios' }))
  // Called before the import because sockets opened earlier go unnoticed; awaited after it, so
  // that the first payment finds the wallet listening.
  const blocks = hearsBlocksOf(0)
  await importWallet(page, DEVNET_PHRASE)
  await blocks
})
// Tests leave nodes stopped and mining halted, and count on this to undo it.
beforeEach(() => control('reset'))
afterAll(async () => {
  await control('reset')
  // Repeated here in case the testnet test ends before its own line does so.
  await control('test/fork', { on: true })
  await closeBrowser()
})

test('a transfer to this wallet shows within ten seconds', async () => {
  await pay(11)
  await hearsOf(11, 10_000)
  await shoot(page, 'chain-received')
})

test('a token that calls itself like the coin is not taken for it', async () => {
  // The last letter is Cyrillic.
  await control('main/send', { to: ACCOUNT, token: 'QSК', amount: String(5000n * ONE) })
  // The notice names the token by its shortened address instead of the name it gives itself.
  await seesText(page, 'Transfer received: 5,000 0x57a4…001b')
  await shoot(page, 'chain-false-coin')
})

test('a dropped socket goes on behind the last block that it brought', async () => {
  await control('main/silence-beats', { on: true })
  await pay(12)
  // Three more blocks lie above the payment when the sockets drop, so going on from the newest
  // block would miss it.
  await control('main/mine', { count: 3 })
  await control('main/drop-sockets')
  await hearsOf(12, 12_000)
})

test('while its node is down, another one is read and sent through', async () => {
  const recipient = newAddress()
  await prepareTransfer(page, { recipient, amount: '2' })
  const blocks = hearsBlocksOf(1)
  // The number in this path is not the index in `services.nodes.main`: index 1 is the node
  // expected to take over.
  await control('main/nodes/1', { on: false })
  // The summary is open all the while.
  await confirm()
  await isOutOf('confirm-send-button')
  await expect.poll(async () => (await coinsOf(recipient)).QSK, { timeout: 20_000 }).toBe(2n * ONE)
  await blocks
  await pay(13)
  await hearsOf(13, 15_000)
  await press(page, 'settings-tab')
  await page.getByText('Networks', { exact: true }).last().click()
  await page.getByText(services.nodes.main[1] ?? '', { exact: true }).waitFor()
  await shoot(page, 'chain-second-node')
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  await press(page, 'wallet-tab')
})

test('each speed has its fee while the base fee moves', async () => {
  await control('main/auto-mining', { on: false })
  await control('main/fees', { growth: 3 })
  await control('main/mine', { count: 8 })
  // Growth returns to 0 after eight blocks mined by hand, before the speeds are compared.
  await control('main/fees', { growth: 0 })
  const fees: number[] = []
  for (const speed of ['0', '127', '255']) {
    const recipient = newAddress()
    await prepareTransfer(page, { recipient, amount: '1' })
    await press(page, 'GAS_FEE_SPEED')
    await press(page, `button-${speed}`)
    fees.push(Number.parseFloat(await page.getByTestId('SPEED_MAX_FEE').innerText()))
    if (speed === '255') await shoot(page, 'chain-speed')
    await press(page, 'GAS_FEE_SPEED_APPLY')
    await atRest(page)
    await confirm()
    await isOutOf('confirm-send-button')
    await control('main/mine')
    expect((await coinsOf(recipient)).QSK).toBe(ONE)
  }
  expect(fees.every(fee => fee > 0)).toBe(true)
  // Sorting a copy matters, since sort changes its array and would compare it with itself. Equal
  // fees pass; a faster speed that costs less does not.
  expect([...fees].sort((a, b) => a - b)).toEqual(fees)
})

test('what was prepared on one chain is not sent on another, whose own fees are paid there', async () => {
  await control('test/fork', { on: false })
  await prepareTransfer(page, { recipient: newAddress(), amount: '1' })
  await chooseNetwork('testnet')
  await isOutOf('confirm-send-button')

  const recipient = newAddress()
  await prepareTransfer(page, { recipient, amount: '3' })
  await seesText(page, 'Gas fee')
  // count() does not wait, so the fee line must be seen first.
  expect(await page.getByTestId('GAS_FEE_SPEED').count()).toBe(0)
  await shoot(page, 'chain-legacy-fee')
  await confirm()
  await isOutOf('confirm-send-button')
  await expect.poll(async () => (await coinsOf(recipient, 'test')).QSK, { timeout: 15_000 }).toBe(3n * ONE)
  await control('test/fork', { on: true })
  await chooseNetwork('mainnet')
})

test('a payment whose answer is lost, with the connection and then the app, is on record', async () => {
  const recipient = newAddress()
  await prepareTransfer(page, { recipient, amount: '4' })
  await control('main/auto-mining', { on: false })
  await control('faults', { match: '/transactions', method: 'POST', silent: true })
  const sent = page.waitForRequest(
    request => request.method() === 'POST' && request.url().endsWith('/transactions'),
  )
  await confirm()
  // The request has to be out before the phone goes offline, otherwise nothing would have been
  // sent.
  await sent
  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.isOnline = false
  })
  await sees(page, 'InternetDownScreen')
  await restart(page)
  await typePin(page)
  await press(page, 'history-tab')
  await page
    .getByTestId(/^FT-TRANSFER-/)
    .first()
    .getByText('Pending')
    .waitFor()
  await shoot(page, 'chain-lost-answer')
})
