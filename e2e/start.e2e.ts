/*
 * Follows the app from its first start through restarts, locking, a lost connection and a wide
 * window. The tests use fresh phones and steer them through the page: restarts and the PIN by
 * shared steps, absence and connection through `window.nembraDevice`, and time by a shifted clock.
 */
import { afterAll, expect, test } from 'vitest'
import { appUrl } from './network'
import { closeBrowser, openPhone, type PhoneOptions, shoot } from './phone'
import { atRest, createWallet, press, restart, sees, seesText, typePin } from './steps'

afterAll(closeBrowser)

const phones: PhoneOptions[] = [
  { platform: 'android', colorScheme: 'light' },
  { platform: 'ios', colorScheme: 'dark' },
]

test.each(phones)('a new wallet is there after a restart, behind its PIN: %o', async options => {
  const { context, page } = await openPhone(options)
  const name = (step: string) => `start-${options.platform}-${step}`
  await sees(page, 'WelcomeScreen')
  await shoot(page, name('welcome'))
  await createWallet(page)
  await seesText(page, 'Account 1')
  const address = await page.getByTestId('AccountCard_addressButton').innerText()
  await shoot(page, name('home'))

  // At once: what was just created is stored by then.
  await restart(page)
  // The wrong PIN comes first, so the right one also shows that a failed try does not block the
  // next.
  await typePin(page, '999999')
  await seesText(page, "PIN doesn't match.")
  await shoot(page, name('wrong-pin'))
  await typePin(page)
  await sees(page, 'wallet-tab')
  expect(await page.getByTestId('AccountCard_addressButton').innerText()).toBe(address)
  await context.close()
})

test('an iPhone locks after five minutes away; losing the connection only hides the app', async () => {
  const { context, page } = await openPhone({ platform: 'ios' })
  await page.addInitScript(() => {
    // The app keeps the clock that it finds at its start.
    const real = Date.now.bind(Date)
    Date.now = () => real() + Number(sessionStorage.getItem('skipped') ?? 0)
  })
  // An init script takes effect with the next load, so the page is loaded again before the wallet
  // is made.
  await page.reload()
  await createWallet(page)

  // The value is the total shift from real time, not an addition. The first call skips 200
  // seconds, under the five minutes; the second moves the shift from 200 to 600, so the app sees
  // 400 seconds pass and locks.
  const leaveFor = (ms: number) =>
    page.evaluate(skipped => {
      window.nembraDevice?.leave()
      sessionStorage.setItem('skipped', String(skipped))
      window.nembraDevice?.comeBack()
    }, ms)
  await leaveFor(200_000)
  await atRest(page)
  await press(page, 'settings-tab')
  await leaveFor(600_000)
  await sees(page, 'StandaloneLockScreen')
  await typePin(page)
  await sees(page, 'wallet-tab')

  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.isOnline = false
  })
  await sees(page, 'InternetDownScreen')
  await shoot(page, 'start-offline')
  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.isOnline = true
  })
  // Back without a PIN, so the app was hidden and not locked.
  await sees(page, 'wallet-tab')
  await context.close()
})

test('in a wide window the app runs at the size of a phone', async () => {
  const { context, page } = await openPhone()
  await page.setViewportSize({ width: 1280, height: 900 })
  await page.goto(appUrl)
  const app = page.frameLocator('iframe')
  await app.getByTestId('create-wallet').waitFor()
  expect(await page.getByTestId('create-wallet').count()).toBe(0)
  expect((await app.getByTestId('WelcomeScreen').boundingBox())?.width).toBeLessThan(400)
  await context.close()
})
