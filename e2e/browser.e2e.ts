/*
 * Drives the wallet's built-in browser on one phone that all the tests share, checking what
 * websites may show, ask for and learn. Steps on `page` work the wallet's own screens, while
 * `inside` reaches into the website shown within them. Sites write each answer they get into a
 * list, and the tests read that list back to see how a request ended. The order of the tests
 * matters: each starts from the screen its predecessor left, and connections and answer counts
 * carry over.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { services } from './network'
import { closeBrowser, openPhone, type Page, shoot } from './phone'
import {
  agreeToConnect,
  atRest,
  holdClock,
  importWallet,
  letTimePass,
  press,
  pressBack,
  pressOnPage,
  restart,
  scrollPageUp,
  sees,
  seesText,
  typeInto,
  typePin,
} from './steps'

/** Two sites for browsers. The hub knows the first one. */
const DAPP = `${services.pages.replace('127.0.0.1', 'localhost')}/dapp.html`
/**
 * The same pages under the address as it was given. Another host name makes another origin, so
 * consent given to DAPP does not cover requests from here.
 */
const OTHER = services.pages

/**
 * An account of the imported phrase that is no longer selected once beforeAll has added another,
 * so a request in its name needs a change of account.
 */
const FIRST_ACCOUNT = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'

let page: Page
const inside = () => page.frameLocator('[data-testid=browser-page]').last()

/**
 * Does not wait for the page to load: callers wait for something on the new page before they go
 * on.
 */
async function openAddress(address: string) {
  await scrollPageUp(page)
  await typeInto(page, 'URL-bar-website-url', address)
  await page.keyboard.press('Enter')
}
/**
 * toEqual instead of toBe, so that a matcher such as expect.stringMatching can stand in for the
 * exact address.
 */
const addressIs = (address: string) =>
  expect.poll(() => page.getByTestId('URL-bar-website-url').last().inputValue()).toEqual(address)

beforeAll(async () => {
  ;({ page } = await openPhone())
  // Held before the reload, so that the app starts under the held clock; `ask` later moves the
  // time on by hand.
  await holdClock(page)
  await page.reload()
  await importWallet(page, DEVNET_PHRASE)
  await press(page, 'HomeScreen_WalletManagementButton')
  await page
    .getByTestId(/^wallet-0x/)
    .first()
    .click()
  // The new account is the selected one.
  await press(page, 'Plus-HeaderIcon')
  await pressBack(page)
  await pressBack(page)
})
afterAll(closeBrowser)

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
  // Scheme and host are typed in capitals and must come back small, because case means nothing
  // there. In path and query it does, so `/pages` is restored before typing and `Login=ABC` has to
  // survive.
  await openAddress(`${OTHER.toUpperCase().replace('/PAGES', '/pages')}/collector.html?Login=ABC`)
  await inside().getByText('Collector', { exact: true }).waitFor()
  await addressIs(`${OTHER}/collector.html?Login=ABC`)
  // What stands before the host could pass for it.
  await openAddress(`${OTHER.replace('//', '//www.bank.example%2Flogin:now@')}/help.html`)
  await inside().getByText('Help', { exact: true }).waitFor()
  await addressIs(`${OTHER}/help.html`)
  await openAddress('no such thing')
  await sees(page, 'browser-error')
  await shoot(page, 'browser-error')
})

/** The address of the dApp on view. */
async function dappAddress() {
  await scrollPageUp(page)
  // The short limit lets a read fail soon when the label is not there, so that a poll around it
  // can try again.
  return page.getByTestId('URL-bar-dapp-address').innerText({ timeout: 2000 })
}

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
  const link = inside().getByText('Another page')
  await pressOnPage(page, link)
  // The browser loses a finger that moves over a page on its way out, and waits for it half a minute.
  const hasArrived = (address: string) =>
    expect.poll(() => page.frames().some(frame => frame.url() === address)).toBe(true)
  // The frame has to be at the new address first; only then is the bar compared with it, query and
  // fragment included.
  await hasArrived(`${DAPP}?page=2#top`)
  await expect.poll(() => dappAddress()).toBe(`${DAPP}?page=2#top`)
  // Steps back in the history of the page, from page 2 to the first, whereas the back button of
  // the URL bar leaves the browser.
  await press(page, 'browser-back')
  await hasArrived(DAPP)
  await expect.poll(() => dappAddress()).toBe(DAPP)
  await press(page, 'browser-more')
  await shoot(page, 'browser-menu')
  await page.mouse.click(180, 60)
  await atRest(page)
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
/** After a while: a page that asks on and on would no longer be shown. */
async function ask(button: string) {
  await letTimePass(page, 11_000)
  await pressOnPage(page, inside().locator(`#${button}`))
}
/**
 * The list grows as long as the page stays loaded, so counts run on across tests: four after the
 * back button test, then five to eight in the one about accounts.
 */
const untilAnswered = (count: number) =>
  expect.poll(async () => (await answers()).length, { timeout: 15_000 }).toBe(count)

test("the phone's back button refuses what is asked, and leaves the page open", async () => {
  await press(page, 'swap-dapp-Quay Exchange')
  // A page that is not connected yet gets the connect sheet first. After consent the same request
  // goes on to its certificate sheet, which is why the loop does not ask for that one again.
  await ask('certificate')
  await agreeToConnect(page)
  const texts: string[] = []
  // Entries without a third item take the default text: the first expects `certificate failed:
  // User rejected request`, the second `coins failed: User rejected the request`.
  for (const [name, shown, text = 'User rejected request'] of [
    ['certificate', 'CertificateBottomSheet'],
    ['coins', 'SendTransactionScreen', 'User rejected the request'],
    ['typed', 'SignDataMessageScreen'],
  ]) {
    if (name !== 'certificate') await ask(name)
    await sees(page, shown)
    await atRest(page)
    await pressBack(page)
    await page.getByTestId(shown).waitFor({ state: 'detached' })
    texts.push(`${name} failed: ${text}`)
    await expect.poll(answers).toEqual(texts)
  }
  // Answered without any press in the wallet.
  await ask('invalid')
  await untilAnswered(4)
  expect((await answers()).at(-1)).toBe('invalid failed: Invalid transaction')
})

test('another own account is changed to, and then the page asks again', async () => {
  // Selecting all before inserting replaces the former signer. The field keeps the new one, so a
  // later plain `ask('typed')` still asks for it.
  const askFor = async (signer: string) => {
    await pressOnPage(page, inside().locator('#signer'))
    await page.keyboard.press('ControlOrMeta+A')
    await page.keyboard.insertText(signer)
    await ask('typed')
  }
  // Twenty bytes of 0x12, an account that this wallet does not hold: the answer comes without a
  // screen to press on.
  await askFor(`0x${'12'.repeat(20)}`)
  await untilAnswered(5)
  await askFor(FIRST_ACCOUNT)
  await sees(page, 'DappChangeAccountScreen')
  await atRest(page)
  await shoot(page, 'request-account')
  await pressBack(page)
  await untilAnswered(6)
  await atRest(page)
  await ask('typed')
  await sees(page, 'DappChangeAccountScreen')
  await atRest(page)
  // Agreeing changes the account but still fails this request with `Invalid account`; only the
  // next one reaches the signing screen, under Account 1.
  await page.getByText('SIGN', { exact: true }).last().click()
  await untilAnswered(7)
  expect((await answers()).slice(4)).toEqual(Array(3).fill('typed failed: Invalid account'))
  await atRest(page)
  await ask('typed')
  await sees(page, 'SignDataMessageScreen')
  await seesText(page, 'Account 1')
  await pressBack(page)
  await untilAnswered(8)
  await pressBack(page)
  await sees(page, 'SwapScreen')
})

test('a hostile page gets nothing', async () => {
  await press(page, 'settings-tab')
  await page.getByText('Get support', { exact: true }).last().click()
  await openAddress(`${OTHER}/dapp.html`)
  await inside().getByRole('heading', { name: 'Quay Exchange' }).waitFor()
  // A frame asks in the name of the page around it.
  await ask('advert')
  await inside().frameLocator('iframe').getByText('Buy lanterns!').waitFor()
  // An absence cannot be waited for, so a sheet gets a second to turn up before it is counted.
  await page.waitForTimeout(1000)
  expect(await page.getByTestId('ConnectBottomSheet').count()).toBe(0)

  await openAddress(`${OTHER}/hostile.html`)
  await ask('disguise')
  await sees(page, 'ConnectBottomSheet')
  await atRest(page)
  await shoot(page, 'hostile-disguise')
  const sheet = () => page.getByTestId('ConnectBottomSheet').innerText()
  expect(await sheet()).toContain(new URL(OTHER).origin)
  expect(await sheet()).not.toContain('nembra.example')
  await press(page, 'ConnectBottomSheet_confirm')
  await sees(page, 'CertificateBottomSheet')
  await atRest(page)
  await press(page, 'CertificateBottomSheet_cancel')

  // What was read is what is shown, whatever is asked meanwhile.
  await atRest(page)
  await ask('swap')
  await sees(page, 'SendTransactionScreen')
  await page.waitForTimeout(1500)
  await shoot(page, 'hostile-swap')
  expect(await page.getByTestId('SendTransactionScreen').count()).toBe(1)
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  await atRest(page)
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  // The certificate cancelled above and one refusal for each press of back make three.
  await untilAnswered(3)

  await atRest(page)
  // The page asks and then moves on to another. The sheet has to vanish with the page that asked,
  // and the count of 0 shows that the collector received nothing.
  await ask('leave')
  await sees(page, 'CertificateBottomSheet')
  await inside().getByRole('heading', { name: 'Collector' }).waitFor()
  await page.getByTestId('CertificateBottomSheet').waitFor({ state: 'detached' })
  expect(await inside().locator('#count').innerText()).toBe('0')
})

test('a page keeps its own address until the site it leads to has answered', async () => {
  // Replaced when a request arrives; calling it then sends the reply, so the test decides how long
  // the site stays silent.
  let answer = () => {}
  const bank = createServer((_, response) => {
    answer = () => response.end('<h1>The bank</h1>')
  })
  await new Promise<void>(resolve => bank.listen(0, '127.0.0.1', resolve))
  const site = `http://127.0.0.1:${(bank.address() as AddressInfo).port}/`
  await press(page, 'URL-bar-back-button')
  await page.getByText('Get support', { exact: true }).last().click()
  const address = `${OTHER}/hostile.html?site=${encodeURIComponent(site)}`
  // Whose page it is stands at the end of the host.
  await openAddress(address.replace('127.0.0.1', 'www.bank.example.secure-login.sites.localhost'))
  await inside().getByRole('heading', { name: 'Win a prize' }).waitFor()
  await addressIs(expect.stringMatching(/^…[^/]+\.sites\.localhost:\d+\/pages\/hostile/))
  await shoot(page, 'hostile-long-host')
  await openAddress(address)
  // Listening starts before the press, or a quick request could be missed.
  const asked = page.waitForRequest(site)
  await pressOnPage(page, inside().locator('#pretend'))
  await asked
  await atRest(page)
  await inside().getByRole('heading', { name: 'Win a prize' }).waitFor()
  await shoot(page, 'hostile-pretend')
  await addressIs(address)
  answer()
  await inside().getByRole('heading', { name: 'The bank' }).waitFor()
  await addressIs(site)
  // close() alone would wait for connections that are still open.
  bank.closeAllConnections()
  bank.close()
})

test('a page that leads to itself after each refusal holds nobody captive', async () => {
  await scrollPageUp(page)
  await press(page, 'URL-bar-back-button')
  await page.getByText('Get support', { exact: true }).last().click()
  await openAddress(`${OTHER}/hostile.html`)
  await ask('captive')
  const refusals = async () => Number(await inside().locator('#count').innerText())
  // Three sheets are cancelled by hand, each raising the count by at least one. Afterwards the
  // count passes five with no further press, so the later requests are refused without the user.
  for (let times = 1; times <= 3; times++) {
    await sees(page, 'CertificateBottomSheet_cancel')
    await atRest(page)
    await press(page, 'CertificateBottomSheet_cancel')
    await expect.poll(refusals).toBeGreaterThanOrEqual(times)
  }
  // It goes on asking, and nobody sees it.
  await expect.poll(refusals).toBeGreaterThan(5)
  await page.getByTestId('CertificateBottomSheet').waitFor({ state: 'detached' })
  await scrollPageUp(page)
  await press(page, 'URL-bar-back-button')
  await sees(page, 'settings-screen')
})
