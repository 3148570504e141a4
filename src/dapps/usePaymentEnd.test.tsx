/*
 * Checks both ways in which `usePaymentEnd` finishes a payment: answering a dApp through the
 * shared `requestLine`, even after unmounting, and navigating on while the screen is mounted.
 * `open` renders `Screen` in a store with one account, and `Screen` hands the hook's result to
 * `end`, whose callbacks the tests call directly.
 */
import { useEffect } from 'react'
import { Provider } from 'react-redux'
import { act, create, type ReactTestRenderer } from 'react-test-renderer'
import { beforeEach, expect, it, vi } from 'vitest'
import type { Transaction } from '@/chainkit/transaction'
import { Routes } from '@/constants/routes'
import { createAppStore } from '@/store/createAppStore'
import type { PaymentEnd } from '@/transactions/sending/PaymentEnd'
import { type Account, DEVICE_TYPE, RequestMethods } from '@/types'
import type { TransactionRequest } from './DAppRequest'
import { requestLine } from './RequestLine'
import { usePaymentEnd } from './usePaymentEnd'

/**
 * Mixed case on purpose: `sent` holds the same address in lower case, so the expected signer shows
 * which spelling was used.
 */
const ADA = `0x${'Ad'.repeat(20)}`
const dispatch = vi.hoisted(() => vi.fn())
vi.mock('@react-navigation/native', () => ({
  StackActions: { popTo: (...target: unknown[]) => target },
  // `initialRoute` isn't among these route names, so `leave` has to go through the tabs.
  useNavigation: () => ({ dispatch, getState: () => ({ routeNames: ['TabStack'] }) }),
}))
vi.mock('@/i18n', () => ({ useI18nContext: () => ({ LL: {} }) }))
// The renderer announces its retirement at each use.
vi.spyOn(console, 'error').mockImplementation(() => {})
// Both tests share this mock, and the second one counts its calls.
beforeEach(() => dispatch.mockClear())

const request: TransactionRequest = {
  key: 'page:1',
  type: 'in-app',
  method: RequestMethods.REQUEST_TRANSACTION,
  appName: 'Harbour',
  appUrl: 'https://harbour.example',
  message: [],
  options: {},
}
const sent = { origin: ADA.toLowerCase() } as Transaction

let end: ReturnType<typeof usePaymentEnd>
let view: ReactTestRenderer

function Screen(payment: PaymentEnd) {
  const latest = usePaymentEnd(payment)
  // Without a dependency list this runs after each render; after unmounting, `end` keeps the last
  // callbacks.
  useEffect(() => {
    end = latest
  })
  return null
}

function open(payment: PaymentEnd) {
  const type = DEVICE_TYPE.LOCAL_WATCHED
  const account: Account = { type, address: ADA, rootAddress: ADA, alias: 'Ada', index: 0, visible: true }
  const store = createAppStore({ accounts: { accounts: [account], selectedAccount: ADA } })
  act(() => {
    view = create(
      <Provider store={store}>
        <Screen {...payment} />
      </Provider>,
    )
  })
}

it('answers the dApp once, though the screen has gone, with the address as the wallet writes it', async () => {
  const deliver = vi.fn()
  requestLine.add(request, { deliver })
  open({ dappRequest: request })
  expect([end.onTransactionSigned?.(), end.onTransactionSigned?.()]).toEqual([true, false])
  act(() => view.unmount())
  await end.onTransactionSuccess(sent, '0x12', true)
  // A failure reported after the success must not add a second answer.
  end.onTransactionFailure()
  expect(deliver.mock.calls).toEqual([[request, { result: { txid: '0x12', signer: ADA } }]])
})

it('leads on from a screen that still stands, and from no other', async () => {
  open({ initialRoute: Routes.NFTS })
  await end.onTransactionSuccess(sent, '0x12', true)
  expect(dispatch).toHaveBeenCalledExactlyOnceWith([
    'TabStack',
    { screen: 'NFTStack', params: { screen: 'NFTs', pop: true } },
  ])
  act(() => view.unmount())
  await end.onTransactionSuccess(sent, '0x12', true)
  end.onTransactionFailure()
  expect(dispatch).toHaveBeenCalledOnce()
})
