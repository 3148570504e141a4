import type { Page } from './phone'

export const PIN = '012345'

export const press = (page: Page, testID: string) => page.getByTestId(testID).last().click()

export const sees = (page: Page, testID: string) => page.getByTestId(testID).last().waitFor()

export const seesText = (page: Page, text: string) => page.getByText(text, { exact: true }).last().waitFor()

export async function typePin(page: Page, pin = PIN) {
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).last().click()
  // The dots empty themselves before they take the next entry.
  await page.waitForTimeout(700)
}

/** From the first screen of a new user to the home screen. */
export async function createWallet(page: Page) {
  await press(page, 'create-wallet')
  await typePin(page)
  await typePin(page)
  await sees(page, 'wallet-tab')
}

/** Restarts the app, as a phone does that has ended it. */
export async function restart(page: Page) {
  await page.reload()
  await sees(page, 'StandaloneLockScreen')
  await page.getByTestId('splash-cover').waitFor({ state: 'detached' })
}
