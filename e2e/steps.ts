import type { Locator } from 'playwright-core'
import type { DevnetChain } from '@/constants/devnet'
import { services } from './network'
import type { Page } from './phone'

export const PIN = '012345'

/**
 * Waits until nothing is on its way any more: no sheet, no screen, no notice. What stands on the page is
 * compared from frame to frame; loaders, which never end, are left out.
 */
export const atRest = (page: Page) =>
  page.evaluate(async () => {
    const FRAMES = 15
    const LIMIT = 30_000
    const start = performance.now()
    const isEndless = (element: Element) => {
      if (element.matches('svg, [aria-busy=true], [role=progressbar]')) return true
      const [, tilt] = getComputedStyle(element).transform.split(',')
      return tilt !== undefined && Number(tilt) !== 0
    }
    const look = (element: Element): string => {
      if (isEndless(element)) return ''
      const { x, y, width, height } = element.getBoundingClientRect()
      const own = [x, y, width, height].map(Math.round).join(' ')
      return `${own} ${getComputedStyle(element).opacity}|${Array.from(element.children, look).join('')}`
    }
    let last = ''
    for (let same = 0; same < FRAMES; ) {
      await new Promise(requestAnimationFrame)
      const now = look(document.body)
      // What has just come on view takes no taps yet.
      const isSettling = document.querySelector('[data-testid=settling]') !== null
      same = now === last && !isSettling ? same + 1 : 0
      if (performance.now() - start > LIMIT) throw new Error('the page never comes to rest')
      last = now
    }
  })

export const press = (page: Page, testID: string) => page.getByTestId(testID).last().click()

export const pressText = (page: Page, text: string) => page.getByText(text, { exact: true }).last().click()

/** On a web page inside the app: it moves as the browser's bars make room, and takes what lies on it along. */
export async function pressOnPage(page: Page, element: Locator) {
  await element.scrollIntoViewIfNeeded()
  await atRest(page)
  await element.click()
}

/** The browser's bars make room while its page is read on, and come back on the way up. */
export async function scrollPageUp(page: Page) {
  await page.mouse.move(180, 400)
  await page.mouse.wheel(0, -3000)
  await atRest(page)
}

/** The phone's own button, where it has one. */
export const pressBack = (page: Page) => page.evaluate(() => window.nembraDevice?.pressBack())

export const sees = (page: Page, testID: string) => page.getByTestId(testID).last().waitFor()

export const seesText = (page: Page, text: string) => page.getByText(text, { exact: true }).last().waitFor()

/** Replaces what a field holds, as people do: tap, then type, or paste what is long. */
export async function typeInto(page: Page, testID: string, text: string) {
  await press(page, testID)
  // A field may select its text a moment after the tap: whoever types at once would lose the first letters.
  await page.evaluate(
    () => new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve))),
  )
  await page.keyboard.press('ControlOrMeta+A')
  if (text.length > 50) await page.keyboard.insertText(text)
  else await page.keyboard.type(text)
}

export async function typePin(page: Page, pin = PIN) {
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).last().click()
  // The dots empty themselves before they take the next entry.
  await page.getByTestId('PasswordPins').last().and(page.getByLabel('6 / 6')).waitFor({ state: 'detached' })
  await atRest(page)
}

/** From the first screen of a new user to the home screen, where sheets open. */
export async function createFirstWallet(page: Page) {
  await press(page, 'create-wallet')
  await typePin(page)
  await typePin(page)
}

export async function putOffBackup(page: Page) {
  await press(page, 'Backup_later_button')
  await page.getByTestId('DeviceBackupBottomSheet').waitFor({ state: 'detached' })
}

/** To the home screen with nothing above it. */
export async function createWallet(page: Page) {
  await createFirstWallet(page)
  await putOffBackup(page)
}

/** To the left, until what lies under the row can be pressed. */
export async function swipe(page: Page, row: Locator, { rest = 0 } = {}) {
  // Waits until it stands still, with no notice and no sheet on its way out above it to catch the finger.
  await row.click({ trial: true })
  const box = await row.boundingBox()
  if (!box) throw new Error('the row is out of sight')
  const y = box.y + box.height / 2
  await page.mouse.move(300, y)
  await page.mouse.down()
  await page.waitForTimeout(rest)
  await page.mouse.move(120, y, { steps: 8 })
  await page.mouse.up()
  await atRest(page)
}

/** Restarts the app, as a phone does that has ended it. */
export async function restart(page: Page) {
  await page.reload()
  await sees(page, 'StandaloneLockScreen')
  await page.getByTestId('splash-cover').waitFor({ state: 'detached' })
}

/** From the first screen of a new user to the home screen of a wallet that exists already. */
export async function importWallet(page: Page, phrase: string) {
  await press(page, 'import-wallet')
  await press(page, 'import-local-wallet')
  await typeInto(page, 'import-input', phrase)
  await press(page, 'import-verify')
  await typePin(page)
  await typePin(page)
  await sees(page, 'wallet-tab')
}

/** The selected account's own, from home. */
export async function copyAddress(page: Page) {
  await press(page, 'AccountCard_addressButton')
  await atRest(page)
  await press(page, 'QRCodeBottomSheet-copy-address')
  const address = await page.evaluate(() => window.nembraDevice?.clipboard ?? '')
  await page.mouse.click(180, 20)
  await atRest(page)
  return address
}

/** On the sheet that asks whether a dApp may be connected; who reads it finds it at rest. */
export async function agreeToConnect(page: Page) {
  await sees(page, 'ConnectBottomSheet_confirm')
  await atRest(page)
  await press(page, 'ConnectBottomSheet_confirm')
}

/** Past the sheet that offers to keep an unknown recipient; who reads it finds it at rest. */
export async function proceedToStranger(page: Page) {
  await sees(page, 'CreateContactBottomSheet_proceed')
  await atRest(page)
  await press(page, 'CreateContactBottomSheet_proceed')
}

/** From home to the summary of a transfer to a stranger. */
export async function prepareTransfer(
  page: Page,
  { token = 'QSK', recipient, amount }: { token?: string; recipient: string; amount: string | 'max' },
) {
  await page.getByText('Send', { exact: true }).last().click()
  await press(page, `SEND_TOKEN_${token}`)
  await typeInto(page, 'InsertAddressSendScreen_addressInput', recipient)
  await press(page, 'next-button')
  await proceedToStranger(page)
  await sees(page, 'SendScreen_amountInput')
  if (amount === 'max') await press(page, 'SendScreen_maxButton')
  else await typeInto(page, 'SendScreen_amountInput', amount)
  await press(page, 'next-button')
  await sees(page, 'GAS_FEE')
}

/** On a screen that pays a fee: a sponsor takes it over. */
export async function payThroughSponsor(page: Page, url: string) {
  await press(page, 'DELEGATE_OPEN')
  await press(page, 'button-URL')
  await typeInto(page, 'URL_OPTION_INPUT', url.replace('127.0.0.1', 'localhost'))
  await press(page, 'RENDERED_OPTION_BUTTON_BAR_APPLY')
}

/** What an account has, as a node tells it: the last one, which no test disturbs alone. */
export async function coinsOf(address: string, chain: DevnetChain = 'main') {
  const reply = await fetch(`${services.nodes[chain].at(-1)}/accounts/${address}`)
  const { balance, energy } = await reply.json()
  return { QSK: BigInt(balance), ZEMT: BigInt(energy) }
}

export async function tokensOf(address: string, token: string) {
  const data = `0x70a08231${address.slice(2).padStart(64, '0')}`
  const reply = await fetch(`${services.nodes.main.at(-1)}/accounts/*?revision=best`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ clauses: [{ to: token, value: '0x0', data }] }),
  })
  return BigInt((await reply.json())[0].data)
}

/** From the next load of the page on, `letTimePass` moves its clock. The app keeps the clock that it finds then. */
export const holdClock = (page: Page) =>
  page.addInitScript(() => {
    const real = Date.now.bind(Date)
    Date.now = () => real() + Number(sessionStorage.getItem('skipped') ?? 0)
  })

export const letTimePass = (page: Page, ms: number) =>
  page.evaluate(more => {
    const skipped = Number(sessionStorage.getItem('skipped') ?? 0)
    sessionStorage.setItem('skipped', String(skipped + more))
  }, ms)

/**
 * Presses the button of a long request, view by view, until what is waited for is there. `look` runs wherever the
 * request stands still. Gives how often it was pressed.
 */
export async function readOn(
  page: Page,
  button: string,
  isThere: () => Promise<boolean>,
  look: () => Promise<unknown> = async () => {},
) {
  for (let presses = 0; presses < 60; presses++) {
    await atRest(page)
    if (await isThere()) return presses
    await look()
    await page.getByRole('button', { name: button, exact: true }).last().click()
    // Who reads takes longer: until then a tap isn't taken for the next one.
    await page.waitForTimeout(800)
  }
  throw new Error(`"${button}" leads nowhere`)
}

export const asksForPin = async (page: Page) => (await page.getByTestId('PasswordPins').count()) > 0

/** The texts can be read now, above the button: neither cut, nor under it, nor further down. */
export async function expectAbove(page: Page, button: string, ...texts: string[]) {
  const bottomOf = async (locator: Locator) => {
    const box = await locator.boundingBox()
    return box ? { top: box.y, bottom: box.y + box.height } : { top: -1, bottom: Number.POSITIVE_INFINITY }
  }
  const { top } = await bottomOf(page.getByRole('button', { name: button, exact: true }).last())
  for (const text of texts) {
    const places = await Promise.all((await page.getByText(text).all()).map(bottomOf))
    const isOnView = places.some(place => place.top >= 0 && place.bottom <= top)
    if (!isOnView) throw new Error(`"${text}" isn't on view above "${button}"`)
  }
}

export const isAbove = (page: Page, button: string, text: string) =>
  expectAbove(page, button, text).then(
    () => true,
    () => false,
  )
