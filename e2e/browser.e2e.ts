import { afterAll, beforeAll, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { services } from './network'
import { type BrowserContext, closeBrowser, openPhone, type Page, shoot } from './phone'
import { importWallet, press, restart, sees, seesText, typeInto, typePin } from './steps'

/** Two sites for browsers. The hub knows the first one. */
const DAPP = `${services.pages.replace('127.0.0.1', 'localhost')}/dapp.html`
const OTHER = services.pages

let context: BrowserContext
let page: Page
const inside = () => page.frameLocator('[data-testid=browser-page]').last()

async function openAddress(address: string) {
  await typeInto(page, 'URL-bar-website-url', address)
  await page.keyboard.press('Enter')
}
const addressIs = (address: string) =>
  expect.poll(() => page.getByTestId('URL-bar-website-url').last().inputValue()).toBe(address)

beforeAll(async () => {
  ;({ context, page } = await openPhone())
  await importWallet(page, DEVNET_PHRASE)
})
afterAll(async () => {
  await context?.close()
  await closeBrowser()
})

test('help opens inside the app, and the way back leads to where it was opened', async () => {
  await press(page, 'settings-tab')
  await seesText(page, 'Get support')
  await page.getByText('Get support', { exact: true }).last().click()
  await inside().getByText('Stands in for').waitFor()
  await shoot(page, 'browser-help')
  expect(await page.getByTestId('settings-tab').isVisible()).toBe(false)
  await press(page, 'URL-bar-back-button')
  await sees(page, 'settings-screen')
})

test('a typed address keeps its capitals; a wrong one leaves the page where it is', async () => {
  await page.getByText('Get support', { exact: true }).last().click()
  await openAddress(`${OTHER.toUpperCase().replace('/PAGES', '/pages')}/collector.html?Login=ABC`)
  await inside().getByText('Collector', { exact: true }).waitFor()
  await addressIs(`${OTHER}/collector.html?Login=ABC`)
  await openAddress('no such thing')
  await sees(page, 'browser-error')
  await shoot(page, 'browser-error')
})

test('tabs: each page has one, they can be changed and closed, and outlast a restart', async () => {
  await openAddress(`${OTHER}/help.html`)
  await inside().getByText('Help', { exact: true }).waitFor()
  await press(page, 'URL-bar-back-button')
  await press(page, 'wallet-tab')
  await press(page, 'swapButton')
  await sees(page, 'SwapScreen')
  await shoot(page, 'swap')
  await press(page, 'swap-dapp-Quay Exchange')
  await inside().getByRole('heading', { name: 'Quay Exchange' }).waitFor()
  await sees(page, 'URL-bar-dapp-address')
  await press(page, 'browser-favourite')
  await shoot(page, 'browser-dapp')
  await inside().getByText('Another page').click()
  await expect.poll(() => page.getByTestId('URL-bar-dapp-address').innerText()).toBe(`${DAPP}?page=2#top`)
  await press(page, 'browser-back')
  await expect.poll(() => page.getByTestId('URL-bar-dapp-address').innerText()).toBe(DAPP)
  await press(page, 'browser-more')
  await page.waitForTimeout(700)
  await shoot(page, 'browser-menu')
  await page.mouse.click(180, 60)
  await page.waitForTimeout(700)
  await press(page, 'URL-bar-tabs-button')
  await sees(page, 'TabsManagerScreen')
  await shoot(page, 'browser-tabs')

  await restart(page)
  await typePin(page)
  await press(page, 'swapButton')
  await press(page, 'swap-dapp-Quay Exchange')
  await press(page, 'URL-bar-tabs-button')
  await shoot(page, 'browser-tabs-restart')
  await press(page, 'close-all-tabs')
  await press(page, 'tabs-done')
  await sees(page, 'SwapScreen')
})

/** What the page was answered, in the order in which it came. */
const answers = () => inside().getByRole('listitem').allInnerTexts()
const ask = (button: string) => inside().locator(`#${button}`).click()
const untilAnswered = (count: number) =>
  expect.poll(async () => (await answers()).length, { timeout: 15_000 }).toBe(count)

test('a page is connected first; each way to refuse gives it one answer', async () => {
  await press(page, 'swap-dapp-Quay Exchange')
  await ask('certificate')
  await sees(page, 'ConnectBottomSheet')
  await page.waitForTimeout(700)
  await shoot(page, 'request-connect')
  await press(page, 'ConnectBottomSheet_cancel')
  await untilAnswered(1)
  await ask('certificate')
  await sees(page, 'ConnectBottomSheet')
  await page.waitForTimeout(700)
  await press(page, 'ConnectBottomSheet_confirm')
  await sees(page, 'CertificateBottomSheet')
  await page.waitForTimeout(700)
  await shoot(page, 'request-certificate')
  await page.mouse.click(180, 60)
  await untilAnswered(2)
  expect(await answers()).toEqual([
    'certificate failed: User rejected request',
    'certificate failed: User rejected request',
  ])

  await ask('three')
  await sees(page, 'SendTransactionScreen')
  await page.waitForTimeout(2000)
  await shoot(page, 'request-transaction')
})
