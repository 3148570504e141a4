/*
 * Runs `useTransactionScreen` within the real providers and store against a local network, and
 * checks what comes out of it: toasts, callbacks, the node's pool and what the hardware screen is
 * given. Navigation, alerts, security and the vault are mocked. The tests open the screen, act
 * through `screen`, which holds the latest drawn result, and wait for an outcome. Store, toasts
 * and drawn tokens are shared variables, renewed before each test; faults and the main chain are
 * reset after it.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { HDNodeWallet } from 'ethers'
import { useEffect, useState } from 'react'
import { Provider } from 'react-redux'
import { create, type ReactTestRenderer } from 'react-test-renderer'
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { addPendingTransferTransactionActivity } from '@/chain/activities/recordActivities'
import { FeatureFlagsProvider } from '@/chain/featureFlags/FeatureFlagsProvider'
import { LinkraContextProvider } from '@/chain/node/LinkraContextProvider'
import { queryClient } from '@/chain/queryClient'
import type { Transaction } from '@/chainkit/transaction'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { defaultMainNetwork } from '@/constants/networks'
import { QSK, R3AP, ZEMT } from '@/constants/tokens'
import { TranslationProvider } from '@/i18n'
import { subscribeToToasts } from '@/platform/toast'
import { createAppStore } from '@/store/createAppStore'
import {
  addAccount,
  removeAccountsByDevice,
  setSelectedAccount as selectAccount,
} from '@/store/slices/accountSlice'
import { updateTokenBalances } from '@/store/slices/balanceSlice'
import { setDefaultDelegationToken } from '@/store/slices/delegationSlice'
import { addDevice, removeDevice } from '@/store/slices/deviceSlice'
import { DEVICE_TYPE, GasPriceCoefficient, NETWORK_TYPE } from '@/types'
import { encodeTransferFungibleTokenClause } from '@/utils/TransactionUtils/transferClauses'
import { developmentWallet } from './testing/developmentWallet'
import { type TransactionScreen, useTransactionScreen } from './useTransactionScreen'

/**
 * `vi.hoisted` moves this ahead of the imports, and the await holds them back, so the local
 * network is connected before any module of the application loads. An ordinary statement here
 * would run after them.
 */
const localnet = await vi.hoisted(async () => (await import('../../localnet/connectApp')).connectApp())
/**
 * The mocks that the factories below refer to are hoisted as well, because `vi.mock` is moved
 * above ordinary constants.
 */
const navigate = vi.hoisted(() => vi.fn())
const isFocused = vi.hoisted(() => vi.fn(() => true))
const flushState = vi.hoisted(() => vi.fn())
const showAlert = vi.hoisted(() => vi.fn())
/**
 * Needs no hoisting: it is read only when a wallet is decrypted, long after this module has
 * loaded.
 */
const PIN = '246810'

vi.mock('@react-navigation/native', () => ({ useNavigation: () => ({ navigate, isFocused }) }))
vi.mock('@/platform/alert', () => ({ showAlert }))
// With biometrics off, signing with a key on this phone has to pass the PIN prompt, which the
// tests answer through `onPasswordSuccess`.
vi.mock('@/security/useWalletSecurity', () => ({
  useWalletSecurity: () => ({ isWalletSecurityBiometrics: false, biometrics: {} }),
}))
vi.mock('@/security/ApplicationSecurityContext', () => ({
  useApplicationSecurity: () => ({ flushState }),
  useIsAppReady: () => true,
}))
vi.mock('@/security/vault', () => ({
  WalletEncryptionKeyHelper: {
    // Parsing is enough because the wallets of `developmentWallet` are plain JSON. A wrong PIN has
    // to throw, so that the failure of signing can be tested.
    decryptWallet: async ({ encryptedWallet, pinCode }: { encryptedWallet: string; pinCode?: string }) => {
      if (pinCode !== PIN) throw new Error('Wrong PIN')
      return JSON.parse(encryptedWallet)
    },
  },
}))
// The renderer announces its retirement at each use.
vi.spyOn(console, 'error').mockImplementation(() => {})

const wallet = developmentWallet(DEVNET_PHRASE)
const [sender, friend] = [wallet.accountAt(0), wallet.accountAt(1)]
/**
 * Moves 5 of the smallest units of QSK. A later test sets the balance to just that: enough for the
 * transfer, with nothing left for a fee.
 */
const clauses = [encodeTransferFungibleTokenClause(`0x${'7e'.repeat(20)}`, 5n, QSK.address)]
const genesisId = defaultMainNetwork.genesis.id
const SENT = 'The operation went well!'

let root: ReactTestRenderer | undefined
let store = createAppStore()
let screen: TransactionScreen
let toasts: (string | undefined)[]
let drawnTokens: string[]
const onTransactionSuccess = vi.fn()
const onTransactionFailure = vi.fn()

/**
 * One subscription serves all tests. It pushes to whatever array `toasts` holds at that moment, so
 * the new one from `beforeEach` is picked up.
 */
const stopToasts = subscribeToToasts(request => {
  if (request !== 'hide') toasts.push(request.options.text2)
})

function setBalances(amounts: Record<string, string>) {
  const newBalances = Object.entries(amounts).map(([tokenAddress, balance]) => ({
    tokenAddress,
    balance,
    timeUpdated: '',
    isHidden: false,
    isCustomToken: false,
  }))
  store.dispatch(
    updateTokenBalances({ network: NETWORK_TYPE.MAIN, accountAddress: sender.address, newBalances }),
  )
}

beforeEach(() => {
  toasts = []
  drawnTokens = []
  store = createAppStore()
  store.dispatch(addDevice(wallet.device))
  // The last one added is the selected one.
  for (const { device: _, ...account } of [friend, sender]) store.dispatch(addAccount(account))
  // A 1 with 21 zeros, which is 1000 tokens at 18 decimals.
  const plenty = `1${'0'.repeat(21)}`
  setBalances({ [QSK.address]: plenty, [ZEMT.address]: plenty, [R3AP.address]: plenty })
})
afterEach(() => {
  // Some tests have unmounted the screen themselves; a second call does nothing.
  root?.unmount()
  queryClient.clear()
  // This empties the records of calls but keeps the implementations, so `isFocused` still answers
  // true in the next test.
  vi.clearAllMocks()
  localnet.faults.clear()
  localnet.control.main.reset()
})
afterAll(async () => {
  stopToasts()
  await localnet.stop()
})

type Options = Partial<Parameters<typeof useTransactionScreen>[0]>

function Screen(options: Options) {
  // As careless as a screen may be: new lists and functions at each drawing.
  const result = useTransactionScreen({
    clauses: clauses.map(clause => ({ ...clause })),
    onTransactionSuccess: (...sent) => onTransactionSuccess(...sent),
    onTransactionFailure: cause => onTransactionFailure(cause),
    ...options,
  })
  // The last test's screen may be drawn once more on its way out.
  const [ownStore] = useState(store)
  // Without a dependency list the effect runs after each drawing: `screen` is always the latest
  // result, and `drawnTokens` a history with repetitions. `ownStore` is the store from the time of
  // mounting, so it differs from `store` once the next test has begun.
  useEffect(() => {
    if (ownStore !== store) return
    screen = result
    drawnTokens.push(result.selectedDelegationToken)
  })
  return null
}

/**
 * Repeats the check until it no longer throws, for 8 seconds at most. A check must read `screen`
 * anew each time, since every drawing replaces it.
 */
const until = (check: () => void) => vi.waitFor(check, 8000)
const untilReady = () => until(() => expect(screen.isDisabledButtonState).toBe(false))

async function open(options: Options = {}) {
  root = create(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <TranslationProvider>
          <LinkraContextProvider>
            <FeatureFlagsProvider>
              <Screen {...options} />
            </FeatureFlagsProvider>
          </LinkraContextProvider>
        </TranslationProvider>
      </QueryClientProvider>
    </Provider>,
  )
  // `create` may return before the effects have run. Until the first one has, `screen` is unset or
  // belongs to the test before.
  await until(() => expect(drawnTokens).not.toEqual([]))
}

/**
 * Returns once the PIN is handed over, not when the transaction is out: each test waits for the
 * outcome it expects.
 */
async function confirm(pinCode = PIN) {
  screen.onSubmit()
  await until(() => expect(screen.isPasswordPromptOpen).toBe(true))
  screen.onPasswordSuccess(pinCode)
}

it('sends once the PIN is given, and once only', async () => {
  await open()
  await untilReady()
  expect(screen.availableTokens).toEqual(['ZEMT', 'QSK', 'R3AP'])
  // These calls follow each other without a pause, faster than a drawing could disable the button.
  // The repeated PIN and tap must still leave a single transaction.
  screen.onSubmit()
  screen.onPasswordSuccess(PIN)
  screen.onPasswordSuccess(PIN)
  screen.onSubmit()
  await until(() => expect(toasts).toEqual([SENT]))
  expect(onTransactionSuccess).toHaveBeenCalledTimes(1)
  const [transaction, id] = onTransactionSuccess.mock.calls[0]
  expect(localnet.chains.main.pool.has(id)).toBe(true)
  // Only the dynamic fee scheme has this field, so the transaction isn't a legacy one.
  expect(transaction.body.maxFeePerGas).toBeDefined()
})

it('reports no failure once the transaction is out', async () => {
  // The callback throws after the node has taken the transaction. Reporting that as a failure
  // would invite the user to pay twice.
  onTransactionSuccess.mockImplementationOnce(() => {
    throw new Error('The screen is gone')
  })
  await open()
  await untilReady()
  await confirm()
  await until(() => expect(toasts).toEqual([SENT]))
  expect(onTransactionFailure).not.toHaveBeenCalled()
})

it('says of a transaction that no node answered for that it must not be sent again', async () => {
  await open()
  await untilReady()
  // The request gets no answer, so it stays unknown whether a node has the transaction. The screen
  // then passes on the transaction's own id as a success, and warns with an alert instead of a
  // toast.
  localnet.faults.add({ match: '/transactions', method: 'POST', drop: true })
  await confirm()
  await until(() => expect(onTransactionSuccess).toHaveBeenCalled())
  const [transaction, id] = onTransactionSuccess.mock.calls[0]
  expect(id).toBe(transaction.id)
  await untilReady()
  expect(toasts).toEqual([])
  expect(showAlert).toHaveBeenCalledExactlyOnceWith(
    'Not confirmed yet',
    expect.stringContaining("Don't send it again"),
    [{ text: 'Ok' }],
  )
  expect(onTransactionFailure).not.toHaveBeenCalled()
})

it('has the transaction on record before a node can take it, unless it was refused', async () => {
  const recorded = () => store.getState().activities.activities.map(({ txId }) => txId)
  const onTransactionSigned = vi.fn((transaction: Transaction) => {
    store.dispatch(addPendingTransferTransactionActivity(transaction))
  })
  const stored: number[] = []
  // Notes how many activities the store holds at the first flush. The [1] expected below shows
  // that the record was there before the state was written.
  flushState.mockImplementationOnce(() => stored.push(recorded().length))
  await open({ onTransactionSigned })
  await untilReady()
  // Refuses one submission, but only after 300 ms: in that time the record can be seen while the
  // answer is pending. After the refusal it must be gone again.
  localnet.faults.add({ match: '/transactions', method: 'POST', times: 1, delayMs: 300, status: 403 })
  await confirm()
  await until(() => expect(recorded()).toHaveLength(1))
  expect(stored).toEqual([1])
  await until(() => expect(onTransactionFailure).toHaveBeenCalled())
  expect(recorded()).toEqual([])

  await untilReady()
  // No status this time, so the submission goes through after the delay, which leaves time to take
  // the screen away in between.
  localnet.faults.add({ match: '/transactions', method: 'POST', delayMs: 300 })
  await confirm()
  await until(() => expect(recorded()).toHaveLength(1))
  expect(onTransactionSuccess).not.toHaveBeenCalled()
  // Locked or offline, the application takes the screen away.
  root?.unmount()
  // The sending doesn't depend on the screen: the recorded id must still turn up in the node's
  // pool.
  await until(() => expect(localnet.chains.main.pool.has(recorded()[0] ?? '')).toBe(true))
  // The notice still comes, and must not come during the next test.
  await until(() => expect(toasts).toContain(SENT))
})

it('sends nothing for a screen that was left while its sponsor was asked', async () => {
  const onTransactionSigned = vi.fn()
  const delegator = { url: localnet.services.sponsors.main }
  await open({ onTransactionSigned, dappRequest: { options: { delegator } } })
  localnet.faults.add({ match: '/sponsor', delayMs: 500 })
  await untilReady()
  // The spy shows when the request has reached the sponsor. Unmounting before that would test an
  // earlier step than the one meant here.
  const met = vi.spyOn(localnet.faults, 'meet')
  await confirm()
  await until(() => expect(met).toHaveBeenCalledWith('POST', expect.stringContaining('/sponsor')))
  met.mockRestore()
  root?.unmount()
  // That nothing happens can't be waited for, so this pause outlasts the sponsor's 500 ms: a
  // payment that went on regardless would have shown by then.
  await new Promise(resolve => setTimeout(resolve, 1000))
  expect(onTransactionSigned).not.toHaveBeenCalled()
  expect([onTransactionFailure.mock.calls, toasts]).toEqual([[], []])
})

it('sends nothing that was withdrawn after it was signed', async () => {
  // Answering false withdraws the signed transaction. This counts neither as sent nor as failed,
  // so both callbacks stay silent.
  const onTransactionSigned = vi.fn(async () => false)
  await open({ onTransactionSigned })
  await untilReady()
  await confirm()
  await until(() => expect(onTransactionSigned).toHaveBeenCalled())
  await untilReady()
  expect(onTransactionSuccess).not.toHaveBeenCalled()
  expect(onTransactionFailure).not.toHaveBeenCalled()
})

it('tries again when the node could not tell the gas, and says so once', async () => {
  // Only the first request fails. The screen has to recover without the user's help, and the
  // repeated attempt must not bring a second toast.
  localnet.faults.add({ match: '/accounts/*', times: 1, status: 500 })
  await open()
  await until(() => expect(screen.isFirstTimeLoadingFees).toBe(true))
  await untilReady()
  expect(toasts).toEqual(['Error calculating fees, please try again.'])
})

const refreshFees = () => queryClient.refetchQueries()

it('signs what stood on the screen at the confirmation, on the newest block', async () => {
  await open()
  await untilReady()
  // The most that the transaction may cost as drawn at the confirmation, which is compared with
  // the signed body at the end.
  const shown = screen.maxFee.toBigInt
  await screen.onSubmit()
  await until(() => expect(screen.isPasswordPromptOpen).toBe(true))
  screen.setSelectedFeeOption(GasPriceCoefficient.HIGH)
  screen.setSelectedDelegationAccount(friend)
  // Waits until the higher speed and the other payer are really drawn; otherwise the test would
  // pass without having changed anything.
  await until(() => expect(screen.isDelegated && screen.maxFee.toBigInt > shown).toBe(true))
  screen.onPasswordSuccess(PIN)
  await until(() => expect(toasts).toEqual([SENT]))
  const [{ body, isDelegated }] = onTransactionSuccess.mock.calls[0]
  // Price per gas times gas limit gives back the fee that was shown, and the sender pays alone:
  // neither change made behind the prompt got into the signature.
  expect([BigInt(body.maxFeePerGas) * BigInt(body.gas), isDelegated]).toEqual([shown, false])
})

it.each(['ZEMT', 'R3AP'])('signs nothing when the fee in %s has risen behind the prompt', async token => {
  // Both kinds of fee are tried, as they come from different places: in ZEMT from the node's fees,
  // in R3AP from the delegator's quote.
  store.dispatch(setDefaultDelegationToken({ genesisId, token }))
  await open()
  await untilReady()
  const shownFee = () => screen.gasOptions[screen.selectedFeeOption].maxFee.toBigInt
  const shown = shownFee()
  await screen.onSubmit()
  await until(() => expect(screen.isPasswordPromptOpen).toBe(true))
  // The new base fee counts from the next block, so one is mined before the fees are fetched
  // again.
  localnet.control.main.setFees({ baseFee: 10n ** 15n })
  localnet.control.main.mine()
  await refreshFees()
  await until(() => expect(shownFee() > 2n * shown).toBe(true))
  screen.onPasswordSuccess(PIN)
  await until(() => expect(toasts).toHaveLength(1))
  expect(toasts[0]).toContain('Always double-check before confirming.')
  // An outdated fee is no failure: the user is only asked to look again.
  expect([onTransactionSuccess.mock.calls, onTransactionFailure.mock.calls]).toEqual([[], []])
  await untilReady()
  // The second confirmation is given to the new fee, which is on the screen by now, so it goes
  // through.
  await confirm()
  await until(() => expect(toasts[1]).toBe(SENT))
})

it('shows a fee in ZEMT though the service for other tokens is silent', async () => {
  // The quotes never arrive, so the screen can become ready only on the node's own fees.
  const fault = localnet.faults.add({ match: '/estimate/clauses', silent: true })
  await open()
  await untilReady()
  expect([screen.isFirstTimeLoadingFees, screen.isEnoughGas]).toEqual([false, true])
  localnet.faults.remove(fault)
})

it('tells why nothing was sent', async () => {
  await open()
  await untilReady()
  // The mocked vault throws for this PIN, so the attempt ends at the signature and nothing reaches
  // the node.
  await confirm('000000')
  await until(() => expect(toasts).toEqual(['Error signing transaction']))
  await untilReady()
  localnet.faults.add({ match: '/transactions', method: 'POST', status: 403, body: 'insufficient energy' })
  await confirm()
  await until(() => expect(toasts).toHaveLength(2))
  expect(toasts[1]).toBe('There was an error sending the transaction - gas payer cannot cover fees')
  // One failure for each attempt: the wrong PIN and the node's refusal.
  expect(onTransactionFailure).toHaveBeenCalledTimes(2)
  expect(onTransactionSuccess).not.toHaveBeenCalled()
})

it('waits for the quote of another fee token, and lets the user go on when its delegator cheats', async () => {
  store.dispatch(setDefaultDelegationToken({ genesisId, token: 'R3AP' }))
  const fault = localnet.faults.add({ match: '/estimate/clauses', delayMs: 500 })
  await open()
  // The gas is known but the button is still disabled, so what the screen waits for is the quote,
  // delayed by 500 ms.
  await until(() => expect(screen.loadingGas).toBe(false))
  expect([screen.selectedDelegationToken, screen.isDisabledButtonState]).toEqual(['R3AP', true])
  expect(screen.selectedDelegationUrl).toBe(localnet.services.delegators.main)
  await untilReady()
  localnet.faults.remove(fault)

  localnet.control.main.setDelegator('overcharge')
  await confirm()
  await until(() => expect(toasts).toEqual(['Failed to delegate the transaction with the provided URL']))
  expect(onTransactionFailure).not.toHaveBeenCalled()
  // After the refusal the choice goes back to ZEMT paid by the sender, but nothing is sent until
  // the user confirms that.
  await until(() => expect([screen.selectedDelegationToken, screen.isDelegated]).toEqual(['ZEMT', false]))
  await untilReady()
  await confirm()
  await until(() => expect(toasts[1]).toBe(SENT))
  expect(onTransactionSuccess.mock.calls[0][0].isDelegated).toBe(false)
})

it('takes no signature from a payer that was removed, and lets nobody else pay unasked', async () => {
  // A random phrase gives the payer a device of its own. `friend` wouldn't do, since removing its
  // device would remove the sender too.
  const payer = developmentWallet(HDNodeWallet.createRandom().mnemonic?.phrase ?? '')
  const { device: _, ...account } = payer.accountAt(0)
  store.dispatch(addDevice(payer.device))
  store.dispatch(addAccount(account))
  // Adding the payer's account has selected it, so the sender has to be selected again.
  store.dispatch(selectAccount({ address: sender.address }))
  const remove = () => {
    store.dispatch(removeAccountsByDevice({ rootAddress: payer.device.rootAddress }))
    store.dispatch(removeDevice(payer.device))
  }
  await open()
  await untilReady()
  screen.setSelectedDelegationAccount(payer.accountAt(0))
  await until(() => expect([screen.isDelegated, screen.isDisabledButtonState]).toEqual([true, false]))
  await screen.onSubmit()
  await until(() => expect(screen.isPasswordPromptOpen).toBe(true))
  // Removed while the prompt is open: the drawing that was confirmed still names this payer, so
  // only a look at the current store can notice.
  remove()
  screen.onPasswordSuccess(PIN)
  await until(() => expect(toasts).toEqual([expect.stringContaining('has been removed')]))
  // The choice falls back to the sender, and `isPayerGone` lets the screen say so before the next
  // confirmation.
  await until(() => expect([screen.isDelegated, screen.isPayerGone]).toEqual([false, true]))
  expect([onTransactionSuccess.mock.calls, onTransactionFailure.mock.calls]).toEqual([[], []])
  // Now it was said who pays.
  await untilReady()
  await confirm()
  await until(() => expect(toasts[1]).toBe(SENT))
  expect(onTransactionSuccess.mock.calls[0][0].isDelegated).toBe(false)
})

it('gives up a fee token that the balance cannot cover', async () => {
  store.dispatch(setDefaultDelegationToken({ genesisId, token: 'QSK' }))
  setBalances({ [QSK.address]: '5' })
  await open()
  await until(() => expect(screen.selectedDelegationToken).toBe('ZEMT'))
  // The first drawing still had QSK, which proves that the stored default was taken up and then
  // given up.
  expect(drawnTokens[0]).toBe('QSK')
  expect(screen.hasEnoughBalanceOnToken).toEqual({ ZEMT: true, R3AP: true, QSK: false })
})

it('takes gas limit, sponsor and dependency from a request', async () => {
  const dependsOn = `0x${'12'.repeat(32)}`
  const url = localnet.services.sponsors.main
  await open({ dappRequest: { options: { gas: 77_000, delegator: { url }, dependsOn } } })
  await untilReady()
  expect(screen.selectedDelegationUrl).toBe(url)
  await confirm()
  await until(() => expect(toasts).toEqual([SENT]))
  const [{ body, isDelegated }] = onTransactionSuccess.mock.calls[0]
  // The gas is exactly the request's 77000, so the limit wasn't replaced by an estimate.
  expect([body.gas, body.dependsOn, isDelegated]).toEqual([77_000, dependsOn, true])
})

it('hands over to a hardware wallet, and asks for the PIN when an own account pays', async () => {
  const rootAddress = `0x${'1e'.repeat(20)}`
  // Unlike the other devices here, this one has no stored wallet: its key can't be opened on the
  // phone.
  const device = { ...wallet.device, rootAddress, type: DEVICE_TYPE.LEDGER, wallet: undefined }
  store.dispatch(addDevice(device))
  // Added last, this account is the selected one and signs from here on.
  store.dispatch(addAccount({ address: rootAddress, rootAddress, alias: '', index: 0, visible: true }))
  await open({ autoZEMTFallback: false })
  // No balance was set for this account, so the test waits for the gas and not for an enabled
  // button.
  await until(() => expect(screen.loadingGas).toBe(false))
  await screen.onSubmit()
  // With nobody else paying there is no signature to hand on, and no PIN was needed.
  expect(navigate.mock.calls).toMatchObject([['Ledger_Sign_Transaction', { delegationSignature: undefined }]])
  expect(screen.isPasswordPromptOpen).toBe(false)

  screen.setSelectedDelegationAccount(friend)
  await until(() => expect([screen.isDelegated, screen.isLoading]).toEqual([true, false]))
  await confirm()
  await until(() => expect(navigate).toHaveBeenCalledTimes(2))
  // A signature of 65 bytes makes 130 hex digits; with the `0x` prefix left on it would be 132.
  expect(navigate.mock.calls[1][1].delegationSignature).toHaveLength(130)
  await until(() => expect(screen.isLoading).toBe(false))

  // The user goes elsewhere while a sponsor is asked.
  screen.setSelectedDelegationUrl(localnet.services.sponsors.main)
  // Choosing a sponsor's URL drops the paying account, so the next submission needs no PIN again.
  await until(() => expect([screen.selectedDelegationAccount, screen.isLoading]).toEqual([undefined, false]))
  // The answer false counts for one call only, the one made after the sponsor has signed.
  isFocused.mockReturnValueOnce(false)
  await screen.onSubmit()
  // Each of the three submissions asked whether the screen was still in front, but only the first
  // two went on to the hardware screen.
  expect(isFocused).toHaveBeenCalledTimes(3)
  expect(navigate).toHaveBeenCalledTimes(2)
})
