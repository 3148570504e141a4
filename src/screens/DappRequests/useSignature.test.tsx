/*
 * Drives the signing hook through a component that draws nothing, with the real request line
 * behind it. `open` queues requests and mounts the sheet on the first; `confirm` and then
 * `onPasswordSuccess` start a signature, which stays pending until the test calls `finish`. In
 * these gaps the tests send a second PIN, swap the request or the signer, refuse, or unmount.
 * `held` is replaced at each render, so it has to be read afresh after an update.
 */
import { act, create, type ReactTestRenderer } from 'react-test-renderer'
import { beforeEach, expect, it, vi } from 'vitest'
import type { TypedDataRequest } from '@/dapps/DAppRequest'
import { requestLine } from '@/dapps/RequestLine'
import { AnalyticsEvent, RequestMethods } from '@/types'
import { useSignature } from './useSignature'

vi.mock('@/store/analytics/useAnalyticTracking', () => ({ useAnalyticTracking: () => () => {} }))
// Has to give true: the hook takes anything else as a dApp that wasn't reached and leaves out
// `onSigned`.
vi.mock('@/dapps/useTellDapp', () => ({
  useTellDapp: () => (answer: Promise<void>) => answer.then(() => true),
}))
vi.mock('@/store/hooks', () => ({ useAppSelector: () => undefined }))
vi.mock('@/security/useWalletSecurity', () => ({ useWalletSecurity: () => ({ biometrics: {} }) }))

const ask = (key: string): TypedDataRequest => ({
  key,
  type: 'in-app',
  appName: 'Shop',
  appUrl: 'https://shop.example/',
  method: RequestMethods.SIGN_TYPED_DATA,
  domain: {},
  types: {},
  value: {},
  options: {},
})
const events = {
  failed: AnalyticsEvent.DAPP_TYPED_DATA_FAILED,
  rejected: AnalyticsEvent.DAPP_TYPED_DATA_REJECTED,
}
const deliver = vi.fn()
const onSigned = vi.fn()
/**
 * Set when `sign` is called, so it settles the latest signature and can't be used before one has
 * begun.
 */
let finish: (signature: string) => void
const sign = vi.fn(() => new Promise<string>(resolve => (finish = resolve)))
let held: ReturnType<typeof useSignature>

function Sheet({ request, signWith = sign }: { request: TypedDataRequest; signWith?: typeof sign }) {
  held = useSignature({ request, sign: signWith, onSigned, events })
  return null
}

function open(...keys: string[]) {
  const requests = keys.map(ask)
  for (const request of requests) requestLine.add(request, { deliver })
  let sheet!: ReactTestRenderer
  act(() => {
    sheet = create(<Sheet request={requests[0]} />)
  })
  return { requests, sheet }
}

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  vi.clearAllMocks()
  // The request line is one object for all tests, so requests left over from one would still be
  // there in the next.
  requestLine.withdraw(() => true)
})

it('signs once, and hands the signature over before it is recorded', async () => {
  const { requests } = open('a')
  act(() => held.confirm())
  // Both PINs arrive before the first signature is finished. The hook's `isRunning` ref is set
  // before it waits for `sign`, so the second finds it true and is turned away.
  await act(async () => {
    held.identity.onPasswordSuccess('1')
    held.identity.onPasswordSuccess('1')
  })
  expect(sign).toHaveBeenCalledOnce()
  // The throw shows that a failed record costs the dApp nothing: by then the result has been
  // delivered.
  onSigned.mockImplementation(() => {
    throw new Error('full')
  })
  await act(async () => finish('0x1'))
  expect(deliver.mock.calls).toEqual([[requests[0], { result: '0x1' }]])
  expect(onSigned).toHaveBeenCalledOnce()
})

it('never signs the next request with a PIN that was asked for the one before', async () => {
  const { requests, sheet } = open('a', 'b')
  act(() => held.confirm())
  act(() => sheet.update(<Sheet request={requests[1]} />))
  expect(held.identity.isPasswordPromptOpen).toBe(false)
  // The prompt is closed by now, but a late PIN could still come in. It is dropped because the
  // confirmed request is the first and the current one the second.
  await act(async () => held.identity.onPasswordSuccess('1'))
  expect(sign).not.toHaveBeenCalled()
})

it('signs as the account that was shown when the user confirmed, though another is selected behind the prompt', async () => {
  const { requests, sheet } = open('a')
  const signAsAnother = vi.fn(sign)
  act(() => held.confirm())
  // The request is the same object, so the confirmation still counts, while the `answer` kept from
  // the earlier render goes on with the first `sign`.
  act(() => sheet.update(<Sheet request={requests[0] as TypedDataRequest} signWith={signAsAnother} />))
  await act(async () => held.identity.onPasswordSuccess('1'))
  expect(sign).toHaveBeenCalledOnce()
  expect(signAsAnother).not.toHaveBeenCalled()
})

it('keeps a signature that was refused, or whose wallet was locked, while it was made', async () => {
  for (const leave of ['refuse', 'lock']) {
    const { sheet } = open(leave)
    act(() => held.confirm())
    await act(async () => held.identity.onPasswordSuccess('1'))
    if (leave === 'lock') act(() => sheet.unmount())
    else act(() => held.reject())
    await act(async () => finish('0x1'))
  }
  // Two rounds but one outcome: the refusal is delivered at once, and the signature that follows
  // finds its request gone. After the unmount the hook answers nothing.
  expect(deliver.mock.calls.map(([, outcome]) => outcome)).toEqual([{ error: 'rejected' }])
  expect(onSigned).not.toHaveBeenCalled()
})
