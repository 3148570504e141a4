/*
 * Checks the sheets and banners that the app puts up by itself: the backup reminder, the warning
 * on a jailbroken phone and the staking banner. Each test sets its condition from outside, through
 * the clock, the device object or a feature flag, and loads the app again so that it starts under
 * it. reopen then shows whether a prompt comes back after a restart.
 */
import { afterAll, expect, test } from 'vitest'
import { closeBrowser, control, openPhone, type Page, shoot } from './phone'
import { createFirstWallet, createWallet, press, putOffBackup, restart, sees, typePin } from './steps'

afterAll(closeBrowser)

const WEEK = 7 * 24 * 60 * 60 * 1000
const prompt = (page: Page) => page.getByTestId('DeviceBackupBottomSheet')

async function reopen(page: Page) {
  await restart(page)
  await typePin(page)
  await sees(page, 'QSK_card')
  // Long enough for a sheet to come.
  await page.waitForTimeout(1500)
}

test('a new wallet asks for a backup once a week, until it has one', async () => {
  const { context, page } = await openPhone()
  // The script takes effect at the reload below. The offset is read at each call, so a later write
  // to session storage moves the clock at once.
  await page.addInitScript(() => {
    const real = Date.now.bind(Date)
    Date.now = () => real() + Number(sessionStorage.getItem('skipped') ?? 0)
  })
  await page.reload()
  await createWallet(page)
  await reopen(page)
  expect(await prompt(page).count()).toBe(0)

  // One second past the week, 604,801,000 ms, and written before the app starts again. The
  // reopening just before, without a skip, showed no prompt.
  await page.evaluate(ms => sessionStorage.setItem('skipped', String(ms)), WEEK + 1000)
  await reopen(page)
  await shoot(page, 'prompt-backup')
  await press(page, 'Backup_now_button')
  await press(page, 'deviceBackupStateRow_0')
  await typePin(page)
  await sees(page, 'backup-details-card')
  await context.close()
})

test('a jailbroken phone is told so, and warned until it answers', async () => {
  const { context, page } = await openPhone({ platform: 'ios', colorScheme: 'dark' })
  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.isJailBroken = true
  })
  await page.reload()
  await createFirstWallet(page)
  const warning = page.getByTestId('DeviceJailBrokenWarningModal')
  await warning.waitFor()
  await shoot(page, 'prompt-jailbroken')
  // The backup lies beneath.
  await warning.getByTestId('Backup_later_button').click()
  await warning.waitFor({ state: 'detached' })
  await putOffBackup(page)
  await sees(page, 'DeviceJailBrokenAlert')
  await shoot(page, 'prompt-jailbroken-alert')
  await reopen(page)
  // Answering ends the warning for good, while the alert on the home screen stays through the
  // restart.
  expect(await warning.count()).toBe(0)
  await sees(page, 'DeviceJailBrokenAlert')
  await context.close()
})

test("the staking product's banner opens its page, and can be closed for good", async () => {
  const { context, page } = await openPhone()
  await control('feature-flags', { discoveryFeature: { showIronwellBanner: true } })
  await page.reload()
  await createWallet(page)
  await sees(page, 'home_screen_carousel')
  await shoot(page, 'prompt-banner')
  await press(page, 'Ironwell_banner_close_button')
  await page.getByTestId('home_screen_carousel').waitFor({ state: 'detached' })
  await press(page, 'QSK_card')
  // Closing the banner on the home screen leaves the one on the token's page in place.
  await sees(page, 'token_screen_carousel')
  await shoot(page, 'prompt-banner-token')
  await press(page, 'moreOptionsButton')
  await sees(page, 'stakeRewardsButton')
  await context.close()
})
