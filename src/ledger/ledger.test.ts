/*
 * Runs the connection, the commands and the signing against simulated Ledgers, whose buttons,
 * settings and link the tests control. Each test puts a fresh device, and where needed a signing,
 * into the shared variables; the hooks reset the Ledgers before it and close whatever those
 * variables hold after it. Most steps change the simulated device and then wait until the app's
 * state has followed, since both run on their own. The waits of the connection and the signing go
 * through a faster clock, while the tests' own pauses are in real time.
 */
import { afterAll, afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { blake2b256 } from '@/chainkit/hash'
import { Transaction } from '@/chainkit/transaction'
import { browserDevice } from '@/platform/browser/device'
import { ledgerRadio } from '@/platform/ledgerRadio'
import type { LedgerRadio } from '@/platform/ledgerRadio.types'
import { SignMessageUtils } from '@/utils/SignMessageUtils'
import { ledgerAccounts } from '../../localnet/ledger/phrases'
import { LEDGER_ERROR_CODES as CODES } from './LEDGER_ERROR_CODES'
import { LedgerDevice } from './LedgerDevice'
import { type LedgerJob, LedgerSigning } from './LedgerSigning'
import { LedgerUtils, ledgerErrorHandler } from './LedgerUtils'
import { QSKLedgerApp, splitPath, splitRaw } from './QSKLedgerApp'

/**
 * Hoisted code runs before the static imports, so the local network is connected by the time the
 * app's modules load. For the same reason the helper has to be imported dynamically in here.
 */
const localnet = await vi.hoisted(async () => (await import('../../localnet/connectApp')).connectApp())
vi.stubGlobal('WebSocket', WebSocket)

const { ledgers } = localnet
const [ledger, other] = ledgers.devices
const signer = ledgerAccounts(1)[0]!
/** A busy machine is slow, not wrong. */
const SLOW = 10_000
/**
 * Five numbers, so 21 bytes once encoded; the lengths expected below build on that.
 */
const PATH = "m/44'/818'/0'/0/0"

/** A minute of the connection's waits passes in a second. */
const clock = {
  setTimeout: ((action: () => void, delay: number) => setTimeout(action, delay / 60)) as typeof setTimeout,
  clearTimeout,
}

let device: LedgerDevice
let signing: LedgerSigning | undefined
let rootAddress: string

/**
 * Leaves the device connected in the shared variable, where the hooks find and close it.
 */
const connect = async (id: string = ledger.id) => {
  device = new LedgerDevice(id, ledgerRadio, clock)
  device.start()
  await vi.waitUntil(() => device.getState().rootAccount, SLOW)
  return device.getState().rootAccount!
}
/**
 * With undefined it waits until the last error has gone.
 */
const seesCode = (code: CODES | undefined) =>
  vi.waitFor(() => expect(device.getState().errorCode).toBe(code), SLOW)
/**
 * The count is read before the loss, so that even a very quick reconnection is noticed. A new link
 * doesn't mean that the app has been found open again: tests that need this wait for it
 * separately.
 */
const loses = async (lose: () => void) => {
  const before = ledger.connections
  lose()
  await vi.waitUntil(() => ledger.connections > before, SLOW)
}
const asks = () => vi.waitUntil(() => ledger.describe().question, SLOW)

const transaction = (data = '0x') =>
  Transaction.of({
    chainTag: 0x4a,
    blockRef: '0x0000000000000000',
    expiration: 32,
    clauses: [{ to: signer, value: '0x1', data }],
    gas: 21_000,
    dependsOn: null,
    nonce: '0x1',
    gasPriceCoef: 0,
  })

/**
 * Fills both shared variables, so an earlier signing has to be stopped before a second call in the
 * same test. Parts of the job can be replaced through `change`, for instance to expect another
 * signer.
 */
function begin(body = transaction(), change: Partial<LedgerJob> = {}) {
  device = new LedgerDevice(ledger.id, ledgerRadio, clock)
  signing = new LedgerSigning(
    device,
    {
      sign: (run, onAwaiting) => LedgerUtils.signTransaction(0, body, { rootAddress }, run, onAwaiting),
      hash: body.getTransactionHash(),
      signer,
      needsSettings: true,
      delay: 1000,
      ...change,
    },
    clock,
  )
  signing.start()
  return signing
}

beforeEach(async () => {
  browserDevice.nearbyDevices = 'granted'
  ledgers.reset()
  // The root address is read over a real connection the first time only, and kept for the later
  // tests. From then on the line below meets the previous test's device, which is already
  // disconnected, so disconnecting twice must do no harm.
  rootAddress ??= (await connect()).address
  await device.disconnectLedger()
})
afterEach(async () => {
  await signing?.stop()
  await device.disconnectLedger()
  // Whatever happened, nothing stays behind.
  await vi.waitFor(
    () => expect([ledgers.describe().scans, ledger.describe().isLinked]).toEqual([0, false]),
    SLOW,
  )
})
afterAll(() => localnet.stop())

describe('the commands', () => {
  test('paths and payloads are cut as the device expects them', () => {
    expect(splitPath("m/44'/818'/0'/0")).toEqual([2 ** 31 + 44, 2 ** 31 + 818, 2 ** 31, 0])
    const lengths = (size: number, isTransaction: boolean) =>
      splitRaw(PATH, new Uint8Array(size), isTransaction).map(({ length }) => length)
    // Nothing to sign means no command, not even one with the path. The next sizes lie at the
    // edge: 21 + 234 and 25 + 230 both fill 255 bytes exactly, and one byte more opens a second
    // part.
    expect(lengths(0, false)).toEqual([])
    expect(lengths(234, true)).toEqual([255])
    expect(lengths(235, true)).toEqual([255, 1])
    expect(lengths(230, false)).toEqual([255])
    // The first part takes 230 bytes and the next three 255 each, which makes 995 and leaves 5.
    expect(lengths(1000, false)).toEqual([255, 255, 255, 255, 5])
    // The count 05 comes first, then 8000002c for 44', 80000332 for 818', 80000000 for 0' and two
    // plain zeros. The payload's length and its bytes follow.
    expect(splitRaw(PATH, Buffer.from('abc'), false).map(part => part.toString('hex'))).toEqual([
      '058000002c80000332800000000000000000000000' + '00000003' + '616263',
    ])
  })

  test('the device gives its accounts, and signs transactions, certificates and messages of any length', async () => {
    const root = await connect()
    expect(root.address).not.toBe(signer)
    const network = { currentUrl: localnet.services.nodes.main[0] }
    const accounts = await LedgerUtils.getAccountsWithBalances(root, network as never, 4)
    expect(accounts.map(({ address }) => address)).toEqual(ledgerAccounts(4))
    // The fourth account has no funds and is listed all the same.
    expect(accounts.map(({ balance }) => Number(balance?.balance) > 0)).toEqual([true, true, true, false])

    const check = async (hash: Uint8Array, sign: (app: QSKLedgerApp) => Promise<Buffer>) => {
      // Not awaited yet: the answer comes only after the button is pressed below, so waiting here
      // would never end.
      const signature = device.withTransport(transport => sign(new QSKLedgerApp(transport)))
      await asks()
      ledger.press('approve')
      const signed = Transaction.of(transaction().body, await signature)
      expect(signed.signature).toHaveLength(65)
      // The transaction only serves to recover an address from a signature. With its hash
      // replaced, `origin` works for certificates and messages too, whose hashes are made
      // differently.
      vi.spyOn(signed, 'getTransactionHash').mockReturnValue(hash)
      expect(signed.origin).toBe(signer)
    }
    // One byte fits into a single command, while 400 need two, so both the first and the following
    // parts are covered.
    for (const length of [1, 400]) {
      // 0xff never occurs in valid UTF-8, so a payload that was turned into text on its way would
      // give another hash.
      const bytes = new Uint8Array(length).fill(0xff)
      const body = transaction(`0x${'ab'.repeat(length)}`)
      await check(body.getTransactionHash(), app => app.signTransaction(PATH, body.encoded))
      await check(blake2b256(bytes), app => app.signJSON(PATH, bytes))
      await check(SignMessageUtils.hashMessage(bytes, 'oskane'), app => app.signMessage(PATH, bytes))
    }
  })

  test('failures become what the user can do about them', () => {
    const named = (name: string, message = '') => Object.assign(new Error(message), { name })
    // The text around a status matters: 0x6985 after "busy" means a locked device, but in brackets
    // a rejection by the user.
    const cases: [unknown, CODES][] = [
      [CODES.WRONG_ROOT_ACCOUNT, CODES.WRONG_ROOT_ACCOUNT],
      ['anything else', CODES.UNKNOWN],
      [named('BleError', '0x6d02'), CODES.NO_QSK_APP],
      [named('Error', 'busy 0x6985'), CODES.OFF_OR_LOCKED],
      [named('Error', '(0x6985)'), CODES.USER_REJECTED],
      [named('disconnectedDevice'), CODES.CONNECTING],
      [named('Error', '(0x6a80)'), CODES.UNKNOWN],
    ]
    for (const [cause, code] of cases) expect(ledgerErrorHandler(cause)).toBe(code)
  })
})

describe('the connection', () => {
  test('tells what the device lacks, and notices when it is mended', async () => {
    ledger.change({ isLocked: true })
    device = new LedgerDevice(ledger.id, ledgerRadio, clock)
    device.start()
    device.startPollingCorrectDeviceSettings()
    await seesCode(CODES.OFF_OR_LOCKED)
    ledger.change({ isLocked: false, app: 'none' })
    await seesCode(CODES.NO_QSK_APP)
    ledger.change({ app: 'oskane', isContractDataOn: false, isMultiClauseOn: false })
    await seesCode(CODES.CONTRACT_AND_CLAUSES_DISABLED)
    ledger.change({ isMultiClauseOn: true })
    await seesCode(CODES.CONTRACT_DISABLED)
    // The device locks itself while its owner looks for the setting.
    ledger.change({ isLocked: true })
    await seesCode(CODES.OFF_OR_LOCKED)
    // Both settings are swapped behind the lock, so the code seen next can only come from a fresh
    // reading, not from what was known before.
    ledger.change({ isLocked: false, isContractDataOn: true, isMultiClauseOn: false })
    await seesCode(CODES.CLAUSES_DISABLED)
    ledger.change({ isMultiClauseOn: true })
    await seesCode(undefined)
    expect(device.getState()).toMatchObject({ appOpen: true, appConfig: '03' })
  })

  test('comes back after a loss, and after a time without Bluetooth or location', async () => {
    browserDevice.isLocationOn = false
    device = new LedgerDevice(ledger.id, ledgerRadio, clock)
    device.start()
    // In real time, which is 12 seconds on the connection's clock: enough for the start to run
    // into the missing location.
    await new Promise(resolve => setTimeout(resolve, 200))
    browserDevice.isLocationOn = true
    await vi.waitUntil(() => device.getState().appOpen, SLOW)
    await loses(() => ledger.drop())
    await vi.waitUntil(() => device.getState().appOpen, SLOW)
    browserDevice.bluetooth = 'PoweredOff'
    await seesCode(CODES.CONNECTING)
    browserDevice.bluetooth = 'PoweredOn'
    await vi.waitUntil(() => device.getState().appOpen, SLOW)
    expect(ledgers.describe().scans).toBe(0)
  })

  test('that opens too late is closed at once', async () => {
    let open = () => {}
    const gate = new Promise<void>(resolve => {
      open = resolve
    })
    const slow: LedgerRadio = { ...ledgerRadio, open: id => gate.then(() => ledgerRadio.open(id)) }
    device = new LedgerDevice(ledger.id, slow, clock)
    device.start()
    // Makes sure that the opening is under way, held back by the gate, before the device is told
    // to disconnect.
    await vi.waitUntil(() => device.getState().isConnecting, SLOW)
    await device.disconnectLedger()
    const before = ledger.connections
    open()
    // The link has to be seen opening first. Otherwise the next wait would pass at once, as
    // nothing is linked before the gate opens.
    await vi.waitUntil(() => ledger.connections > before, SLOW)
    await vi.waitUntil(() => !ledger.describe().isLinked, SLOW)
  })
})

describe('signing', () => {
  const holds = (state: object) => vi.waitFor(() => expect(signing?.getState()).toMatchObject(state), SLOW)

  test('waits for the settings, and is asked for again after a rejection', async () => {
    ledger.change({ isContractDataOn: false })
    begin()
    await seesCode(CODES.CONTRACT_DISABLED)
    expect(ledger.describe().question).toBeNull()
    ledger.change({ isContractDataOn: true })
    await asks()
    await holds({ isAwaiting: true })
    ledger.press('reject')
    await holds({ isAwaiting: false, isRejected: true })
    // Called twice in a row: the second call must not upset the request that the first one has
    // begun.
    signing?.retry()
    signing?.retry()
    await asks()
    ledger.press('approve')
    await holds({ signature: expect.anything(), isRejected: false, hasFailed: false })
  })

  test('leaves the device alone between two checks of its settings', async () => {
    ledger.change({ isContractDataOn: false })
    begin()
    await seesCode(CODES.CONTRACT_DISABLED)
    const check = vi.spyOn(device, 'withTransport')
    const start = Date.now()
    // Five calls have at least four full waits between them, about 333 ms, so the limit of 300
    // leaves some room.
    await vi.waitUntil(() => check.mock.calls.length > 4, SLOW)
    // Each waits for 5 seconds, which pass in 83 ms here.
    expect(Date.now() - start).toBeGreaterThan(300)
  })

  test('survives a lost link at every part, and a device that is locked meanwhile', async () => {
    const before = ledger.signatures
    ledger.drop(2)
    // The first two parts hold 234 + 255 = 489 bytes, so 600 bytes of data need at least a third.
    begin(transaction(`0x${'ab'.repeat(600)}`))
    await asks()
    await loses(() => ledger.drop())
    await asks()
    ledger.change({ isLocked: true })
    await seesCode(CODES.OFF_OR_LOCKED)
    ledger.change({ isLocked: false })
    await asks()
    ledger.press('approve')
    await holds({ signature: expect.anything() })
    // With the signature here, the device isn't asked again.
    await loses(() => ledger.drop())
    await vi.waitUntil(() => device.getState().appOpen, SLOW)
    // Six seconds on the signing's clock, well over the job's delay of 1000 ms, in which a
    // needless question would show up.
    await new Promise(resolve => setTimeout(resolve, 100))
    expect(ledger.describe().question).toBeNull()
    expect(ledger.signatures).toBe(before + 1)
  })

  test('fails with the keys of another wallet, and of another account', async () => {
    // The first account's address stands in for the root's, so the wallet check fails before the
    // device asks anything.
    begin(transaction(), {
      sign: run => LedgerUtils.signTransaction(0, transaction(), { rootAddress: signer }, run),
    })
    await holds({ hasFailed: true })
    expect(ledger.describe().question).toBeNull()
    // The next `begin` overwrites both variables, and the hook after the test would no longer
    // reach this signing.
    await signing?.stop()

    // Here the wallet is right but the job expects the second account. That shows only in the
    // finished signature, which must then be withheld from the state.
    begin(transaction(), { signer: ledgerAccounts(2)[1]! })
    await asks()
    ledger.press('approve')
    await holds({ hasFailed: true })
    expect(signing?.getState().signature).toBeUndefined()
    expect(other.signatures).toBe(0)
  })
})
