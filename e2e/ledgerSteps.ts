import { expect } from 'vitest'
import { localnetUrl } from './network'
import { control, type Page, shoot } from './phone'
import { press, sees, typePin } from './steps'

const SLOW = { timeout: 30_000 }

export const ledger = (change: object, id = 'ledger-1') => control(`ledgers/${id}`, change)

const air = async () => (await fetch(`${localnetUrl}/control/ledgers`)).json()
export const device = async () => (await air()).devices[0]

/** Waits until the device asks for something, and answers it. */
export async function answer(page: Page, button: 'approve' | 'reject') {
  await sees(page, 'ledger-error-waiting_signature')
  await expect.poll(async () => (await device()).question, SLOW).toBeTruthy()
  await control('ledgers/ledger-1/press', { button })
}

/** Whichever way a screen was left, nothing of it stays on the air. */
export const isFree = () =>
  expect
    .poll(async () => {
      const { scans, devices } = await air()
      return { scans, isLinked: devices[0].isLinked, question: devices[0].question }
    }, SLOW)
    .toEqual({ scans: 0, isLinked: false, question: null })

/** From the choice of a device to the chosen accounts. */
export async function chooseAccounts(page: Page, indexes: number[], id = 'ledger-1') {
  await press(page, `ledger-device-${id}`)
  await press(page, 'ledger-import-device')
  await press(page, 'ledger-settings-continue')
  await sees(page, 'ledger-account-9')
  for (const index of indexes) await press(page, `ledger-account-${index}`)
}

/** From the first screen of a new user to the home screen, with the first two accounts of the Ledger. */
export async function startWithLedger(page: Page) {
  await press(page, 'import-wallet')
  await press(page, 'import-hardware-wallet')
  // The one chosen first is selected afterwards.
  await chooseAccounts(page, [1, 0])
  await shoot(page, 'ledger-accounts')
  await press(page, 'ledger-import-accounts')
  await typePin(page)
  await typePin(page)
  await sees(page, 'wallet-tab')
}
