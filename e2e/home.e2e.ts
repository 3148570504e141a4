/*
 * Records every worth that the home screen shows, frame by frame, and compares the whole sequence
 * with the one expected, so that even a wrong total that stands for a moment fails a test. The
 * tests share one page and run in order: the first imports the wallet, and the later ones rely on
 * it and on the total it ended with. Faults are set through `control` and cleared before each
 * test.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import { atRest, holdClock, importWallet, letTimePass, press, restart, sees, typePin } from './steps'

const ACCOUNT = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'

let page: Page

declare global {
  interface Window {
    /** What has stood for the account's worth since the page was loaded, in the order in which it came. */
    worths?: string[]
  }
}

/** Looks at every frame, as nobody else could. */
const watchWorth = () =>
  page.addInitScript(() => {
    const worths: string[] = []
    window.worths = worths
    const look = () => {
      const worth = document.querySelector('[data-testid=HomeScreen_ScrollView] [data-testid^=fiat-balance]')
      // The skeleton is written down as 'bones', any other balance as its text, such as '$12.30'.
      const shown =
        worth?.getAttribute('data-testid') === 'fiat-balance-skeleton' ? 'bones' : worth?.textContent
      // Only changes are kept: a skeleton for fifty frames and then a total for a hundred give two
      // entries.
      if (shown && shown !== worths.at(-1)) worths.push(shown)
      requestAnimationFrame(look)
    }
    look()
  })
const worths = () => page.evaluate(() => window.worths ?? [])

/**
 * The list of worths starts empty again after this, so it holds only what was shown since the
 * restart.
 */
async function reopen() {
  await restart(page)
  await typePin(page)
  await sees(page, 'wallet-tab')
}

beforeAll(async () => {
  ;({ page } = await openPhone())
  await watchWorth()
  await holdClock(page)
  // Init scripts run only in documents loaded after they were added, hence the reload.
  await page.reload()
})
beforeEach(() => control('reset'))
afterAll(closeBrowser)

test('the first total is the right one, though the lists of tokens and prices fail at first', async () => {
  // Each of the two lists fails once and then answers, so the app has to ask a second time.
  const failing = { status: 500, times: 1 }
  await control('faults', { match: 'price-list', ...failing })
  await control('faults', { match: 'token-registry//main.json', ...failing })
  // Comes later than the rest, which would let a total without these tokens show first.
  await control('faults', { match: 'fungible-tokens', delayMs: 700 })
  await importWallet(page, DEVNET_PHRASE)
  await sees(page, 'fiat-balance-skeleton')
  await shoot(page, 'home-first-bones')
  await expect.poll(async () => (await worths()).at(-1), { timeout: 30_000 }).toMatch(/^\$/)
  await sees(page, 'USDC')
  await atRest(page)
  // Exactly two entries: a total that was corrected later would add a third.
  expect(await worths()).toEqual(['bones', expect.stringMatching(/^\$[\d,]+\.\d\d$/)])
  await shoot(page, 'home-first-total')
})

test('a silent node hides nothing that is known, and neither do silent lists', async () => {
  // The total that the test before ended with.
  const known = (await worths()).at(-1)
  for (const match of [`/accounts/${ACCOUNT}`, 'price-list', 'main.json', 'fungible-tokens']) {
    await control('faults', { match, silent: true })
  }
  await reopen()
  // Long enough for a skeleton or another total to show up, if the silence led to one.
  await page.waitForTimeout(10_000)
  expect(await worths()).toEqual([known])

  await control('reset')
  await control('faults', { match: `/accounts/${ACCOUNT}`, status: 500 })
  await reopen()
  await sees(page, 'HomeScreen_retry')
  expect(await worths()).toEqual([known])
  await shoot(page, 'home-not-refreshed')
  // Whoever asks for it anew sees that something happens.
  await press(page, 'HomeScreen_retry')
  // The node still fails, so the retry ends with the known total again and not with an empty one.
  await expect.poll(worths).toEqual([known, 'bones', known])
  await control('reset')
  await control('main/send', { to: ACCOUNT, amount: '1' })
  // Nobody presses retry this time: the button has to go by itself once the node answers again.
  await page.getByTestId('HomeScreen_retry').waitFor({ state: 'detached' })
})

test('prices from a clock that was ahead are asked for anew', async () => {
  const DAY = 86_400_000
  await letTimePass(page, DAY)
  const asked = () => page.waitForResponse(response => response.url().includes('price-list'))
  // Listening starts before the restart, as the answer could otherwise come unnoticed.
  const first = asked()
  await reopen()
  await first
  // The answer is written a moment later.
  await page.waitForTimeout(3000)
  // Back by the same day, so the prices just stored now carry a time that lies ahead.
  await letTimePass(page, -DAY)
  const second = asked()
  await reopen()
  await second
  await atRest(page)
})
