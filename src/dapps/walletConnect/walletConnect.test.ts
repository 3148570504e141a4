import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { DEVNET_GENESIS_ID, DEVNET_PHRASE } from '@/constants/devnet'
import { WALLET_CONNECT_STORE } from '@/constants/stores'
import { isCacheEmpty } from '@/store/caches/openCache'
import { createAppStore } from '@/store/createAppStore'
import { toggleAccountVisibility } from '@/store/slices/accountSlice'
import { addActivity } from '@/store/slices/activitiesSlice'
import { deleteContext } from '@/store/slices/walletConnectSessionsSlice'
import { developmentWallet } from '@/transactions/testing/developmentWallet'
import { ActivityType, RequestMethods } from '@/types'
import { chainIdOf } from '../../../localnet/walletConnect/Dapps'
import { Asker } from '../Asker'
import { RequestLine } from '../RequestLine'
import type { Kit } from './createKit'
import { WalletConnect } from './WalletConnect'

const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())

const kits = vi.hoisted((): Kit[] => [])
vi.mock('./createKit', async importOriginal => {
  const original = await importOriginal<typeof import('./createKit')>()
  return {
    createKit: async (...args: Parameters<typeof original.createKit>) => {
      const kit = await original.createKit(...args)
      kits.push(kit)
      return kit
    },
  }
})

const realFetch = globalThis.fetch
/** Who the verification service says is asking. */
let origin: string | undefined
vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
  if (!String(url).includes('/attestation/')) return realFetch(url, init)
  return origin ? Response.json({ origin, isScam: false }) : new Response('', { status: 404 })
})
for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {})

const { accountAt, device } = developmentWallet(DEVNET_PHRASE)
const accounts = [accountAt(0), accountAt(1)]
const address = accounts[0]!.address

let line = new RequestLine()
let wallet = new WalletConnect(line)
let store = createAppStore()
const tell = vi.fn()
const unlock = () => wallet.enter({ getState: store.getState, dispatch: store.dispatch, tell })

/** The phone ends the application: nothing is said or written any more. */
async function kill(): Promise<void> {
  const kit = kits.pop()
  kit?.storage.close()
  kit?.client.core.heartbeat.stop()
  await kit?.client.core.relayer.transportClose()
}

function start() {
  line = new RequestLine()
  wallet = new WalletConnect(line)
  return unlock()
}

beforeEach(() => {
  origin = 'https://exchange.example'
  store = createAppStore({ accounts: { accounts, selectedAccount: address }, devices: [device] })
  start()
})
afterEach(async () => {
  localnet.relay.setRunning(true)
  await wallet.reset()
  await kill()
  tell.mockClear()
})
afterAll(() => localnet.stop())

const onView = () => vi.waitFor(() => line.getOnView()?.request ?? expect.fail('nothing'), 10_000)

async function connect() {
  const { uri, session } = await localnet.dapps.connect({ chain: 'main' })
  await wallet.pair(uri)
  const request = await onView()
  if (request.method !== 'connect') throw new Error('no proposal')
  await line.succeed(request, true)
  return session
}

const hex = (text: string) => `0x${Buffer.from(text).toString('hex')}`
/** Nobody has to wait for the answer. */
function ask(asking: Parameters<typeof localnet.dapps.request>[0]) {
  const answer = localnet.dapps.request(asking)
  answer.catch(() => {})
  return answer
}
const personal = (text: string) => ({
  method: RequestMethods.PERSONAL_SIGN,
  params: [hex(text), address],
})
/** Waits for a request of this text to be on view. */
const sees = (text: string) =>
  vi.waitFor(
    () => {
      const request = line.getOnView()?.request
      if (request?.method !== RequestMethods.PERSONAL_SIGN || request.message !== hex(text)) expect.fail(text)
      return request
    },
    { timeout: 15_000 },
  )
const failure = (promise: Promise<unknown>) =>
  promise.then(
    () => expect.fail('answered'),
    (cause: { code?: number }) => cause.code,
  )

describe('dApps outside of the wallet', () => {
  it('connect for the selected account, and their requests come one by one', async () => {
    const session = await connect()
    expect(session.accounts).toEqual([`oskane:${DEVNET_GENESIS_ID.main.slice(-32)}:${address}`])
    expect(Object.keys(wallet.getSessions())).toEqual([session.topic])
    expect(tell.mock.calls).toEqual([['connecting'], ['connected', 'Exchange']])
    expect(store.getState().sessions[session.topic]?.verifyContext.validation).toBe('VALID')
    expect(store.getState().activities.activities[0]?.linkUrl).toBe('https://exchange.example')

    const first = ask(personal('one'))
    const one = await sees('one')
    const others = [ask(personal('two')), ask(personal('three'))]
    const other = await localnet.dapps.connect({ name: 'Shop', url: 'https://shop.example' })
    await wallet.pair(other.uri)
    await line.succeed(one, '0x11')
    expect(await first).toBe('0x11')
    const two = await sees('two')
    expect(two).toMatchObject({ validation: 'VALID', options: { signer: address }, namespace: 'oskane' })
    await line.refuse(two.key)
    expect(await failure(others[0]!)).toBe(4001)
    await line.succeed(await sees('three'), '0x33')
    expect(await others[1]).toBe('0x33')
    const proposal = await onView()
    expect(proposal).toMatchObject({ method: 'connect', appName: 'Shop', validation: 'INVALID' })
    await line.refuse(proposal.key)
    expect(await failure(other.session)).toBe(4001)
    expect(line.getOnView()).toBeUndefined()
  })

  it('wait while the wallet is locked, and are not asked again after an answer that was late', async () => {
    await connect()
    const lock = unlock()
    const early = ask(personal('early'))
    const request = await sees('early')
    lock()
    const late = ask(personal('late'))
    await vi.waitFor(() => expect(kits.at(-1)?.client.getPendingSessionRequests()).toHaveLength(2))

    localnet.relay.setRunning(false)
    await vi.waitFor(() => expect(kits.at(-1)?.client.core.relayer.connected).toBe(false))
    const answered = line.succeed(request, '0x01')
    localnet.relay.setRunning(true)
    await answered
    expect(await early).toBe('0x01')
    expect(line.getOnView()).toBeUndefined()
    unlock()
    await line.succeed(await sees('late'), '0x02')
    expect(await late).toBe('0x02')
  })

  it('get what was answered or paid before the application ended, and nothing is asked twice', async () => {
    const { topic } = await connect()
    const signed = ask(personal('signed'))
    const request = await sees('signed')
    vi.spyOn(kits[0]!, 'reach').mockRejectedValue(new Error('offline'))
    await expect(line.succeed(request, '0x05')).rejects.toThrow('offline')

    const clause = { to: accounts[1]!.address, value: '1' }
    const paid = ask({
      method: RequestMethods.REQUEST_TRANSACTION,
      params: [{ message: [clause] }],
    })
    const payment = await onView()
    expect(payment).toMatchObject({ message: [{ to: clause.to, value: '0x1', data: '0x' }] })
    store.dispatch(
      addActivity({
        id: 'paid',
        type: ActivityType.DAPP_TRANSACTION,
        timestamp: 1,
        from: address,
        txId: '0xaa',
        requestKey: payment.key,
      }),
    )
    const open = ask(personal('open'))
    await vi.waitFor(() => expect(kits[0]?.client.getPendingSessionRequests()).toHaveLength(3))
    await kill()
    start()
    expect(await sees('open')).toMatchObject({ validation: 'VALID' })
    expect(await paid).toMatchObject({ txid: '0xaa' })
    expect(await signed).toBe('0x05')
    expect(Object.keys(wallet.getSessions())).toEqual([topic])
    await line.refuse((await sees('open')).key)
    expect(await failure(open)).toBe(4001)
  })

  it('take their requests with them when they leave or give up', async () => {
    const { topic } = await connect()
    ask(personal('given up'))
    const { key } = await sees('given up')
    ask(personal('next'))
    kits[0]!.client.core.expirer.set(Number(key.split(':')[1]), 1)
    await sees('next')
    await localnet.dapps.disconnect()
    await vi.waitFor(() => expect(line.getOnView()).toBeUndefined())
    expect(wallet.getSessions()).toEqual({})
    expect(store.getState().sessions[topic]).toBeUndefined()
    expect(tell).toHaveBeenLastCalledWith('disconnectedByApp')
  })

  it('are known as false when they come from elsewhere, also without a stored verdict', async () => {
    origin = 'https://thief.example'
    const { topic } = await connect()
    store.dispatch(deleteContext({ topic }))
    ask(personal('trust me'))
    expect(await sees('trust me')).toMatchObject({ validation: 'INVALID' })
  })

  it('hear at once what the wallet can’t do', async () => {
    await connect()
    const refused = async (method: string, params: unknown) => failure(ask({ method, params }))
    const message = { purpose: 'agreement', payload: { type: 'text' } }
    expect(await refused(RequestMethods.SIGN_CERTIFICATE, [{ message }])).toBe(-32602)
    expect(tell).toHaveBeenLastCalledWith('invalidRequest')
    expect(await refused(RequestMethods.REQUEST_TRANSACTION, [{ message: [{ value: '1' }] }])).toBe(-32602)
    expect(await refused(RequestMethods.PERSONAL_SIGN, ['0x12'])).toBe(-32602)
    expect(await refused(RequestMethods.PERSONAL_SIGN, ['0x123', address])).toBe(-32602)
    expect(await refused(RequestMethods.SIGN_TYPED_DATA, [{ domain: {}, value: {} }])).toBe(-32602)
  })

  it('cover the screen with no more than three notices', async () => {
    await connect()
    tell.mockClear()
    const message = { purpose: 'agreement', payload: { type: 'text' } }
    for (let i = 0; i < 5; i++) {
      expect(await failure(ask({ method: RequestMethods.SIGN_CERTIFICATE, params: [{ message }] }))).toBe(
        -32602,
      )
    }
    expect(tell.mock.calls).toEqual(Array(3).fill(['invalidRequest']))
    expect(await failure(ask(personal('silenced')))).toBe(4001)
  })

  it('lose their session with its account', async () => {
    const { topic } = await connect()
    const asked = ask(personal('hidden'))
    const { key } = await sees('hidden')
    store.dispatch(toggleAccountVisibility({ address }))
    await line.refuse(key, 'invalidAccount')
    expect(await failure(asked)).toBe(-32603)
    expect(wallet.getSessions()[topic]).toBeUndefined()
  })

  it('are refused when they want more than the wallet has', async () => {
    const optionalNamespaces = {
      oskane: { chains: [chainIdOf('main')], methods: [], events: ['chainChanged'] },
    }
    const { uri, session } = await localnet.dapps.connect({ optionalNamespaces })
    await wallet.pair(uri)
    expect(await failure(session)).toBe(5102)
    expect(tell).toHaveBeenLastCalledWith('incompatible')
    expect(line.getOnView()).toBeUndefined()
  })

  it('are told of at once, and given up soon when nobody can be reached', async () => {
    await connect()
    tell.mockClear()
    const { uri, session } = await localnet.dapps.connect({ chain: 'main' })
    session.catch(() => {})
    vi.spyOn(kits[0]!.client.core.pairing, 'pair').mockReturnValueOnce(new Promise(() => {}))
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
    const pairing = wallet.pair(uri)
    await vi.waitFor(() => expect(tell.mock.calls).toEqual([['connecting']]))
    await vi.advanceTimersByTimeAsync(20_000)
    vi.useRealTimers()
    await pairing
    expect(tell).toHaveBeenLastCalledWith('pairingFailed')

    await wallet.pair(uri)
    await line.refuse((await onView()).key)
    tell.mockClear()
    await wallet.pair(uri)
    expect(tell).not.toHaveBeenCalled()
  })

  it('that a page leads to are refused with the page itself, and heard again when the user scans their code', async () => {
    const page = new Asker()
    for (let i = 0; i < 3; i++) page.note(true)
    const first = await localnet.dapps.connect({ chain: 'main' })
    await wallet.pair(first.uri, true, page)
    expect(await failure(first.session)).toBe(4001)
    expect(line.getOnView()).toBeUndefined()
    await connect()
  })

  it('stay connected when they can’t be told, and are gone otherwise', async () => {
    const { topic } = await connect()
    const away = vi.spyOn(kits[0]!, 'reach').mockRejectedValue(new Error('offline'))
    const leaving = wallet.disconnect(topic)
    expect(wallet.getSessions()).toEqual({})
    await leaving
    expect(Object.keys(wallet.getSessions())).toEqual([topic])
    expect(store.getState().sessions[topic]).toBeDefined()
    expect(tell).toHaveBeenLastCalledWith('unreachable')
    away.mockRestore()
    await wallet.disconnect(topic)
    expect(wallet.getSessions()).toEqual({})
    expect(tell).toHaveBeenLastCalledWith('disconnected')
    await vi.waitFor(() => expect(localnet.dapps.sessions).toEqual([]))
  })

  it('know nothing of the next wallet, and it nothing of them', async () => {
    await connect()
    localnet.relay.setRunning(false)
    await wallet.reset()
    localnet.relay.setRunning(true)
    expect(wallet.getSessions()).toEqual({})
    await kill()
    expect(isCacheEmpty(WALLET_CONNECT_STORE)).toBe(true)
    const { topic } = await connect()
    expect(Object.keys(wallet.getSessions())).toEqual([topic])
  })
})
