/*
 * Follows a wallet backup in iCloud from its first password to its restoration on a second phone,
 * its deletion and its replacement, and also tries a slow and a silent iCloud. `openWithAccount`
 * decides which backups a phone sees: two phones with the same account name share them, and the
 * tests use different names to stay apart. `openBackup` comes from the tabs, while
 * `openBackupAgain` needs a page already on the backup screen. Faults are matched by a path that
 * contains the account name, so they are aimed at one account.
 */
import { afterAll, expect, test } from 'vitest'
import { localnetUrl } from './network'
import { closeBrowser, control, openPhone, type Page, type PhoneOptions, shoot } from './phone'
import { atRest, copyAddress, createWallet, press, sees, seesText, typeInto, typePin } from './steps'

const PASSWORD = 'correct-horse-1'

afterAll(closeBrowser)

/** A phone with this iCloud account. */
async function openWithAccount(account: string, options: PhoneOptions) {
  // iOS comes before the spread, so a caller's options can override it.
  const { context, page } = await openPhone({ platform: 'ios', ...options })
  await page.evaluate(name => {
    if (window.nembraDevice) window.nembraDevice.cloudAccount = name
  }, account)
  // Loads the app again, so that it starts with the account already set.
  await page.reload()
  return { context, page }
}

async function openBackup(page: Page) {
  await press(page, 'settings-tab')
  await page.getByText('Privacy & Security', { exact: true }).last().click()
  await press(page, 'deviceBackupStateRow_0')
  await typePin(page)
  await sees(page, 'cloud-backup-row')
  await atRest(page)
}

test.each(['light', 'dark'] as const)(
  'a backup in iCloud restores the wallet on the next phone: %s',
  async colorScheme => {
    // One account for each colour scheme, so that neither run finds the backup of the other.
    const account = `owner-${colorScheme}`
    const old = await openWithAccount(account, { colorScheme })
    await createWallet(old.page)
    const address = await copyAddress(old.page)
    await openBackup(old.page)
    await shoot(old.page, `cloud-missing-${colorScheme}`)
    await press(old.page, 'cloud-backup-row')
    await typeInto(old.page, 'backup-password', 'short')
    await typeInto(old.page, 'backup-password-again', 'other')
    await press(old.page, 'backup-password-checkbox')
    await press(old.page, 'backup-to-cloud')
    await seesText(old.page, "Passwords don't match")
    await shoot(old.page, `cloud-password-refused-${colorScheme}`)
    // Only the passwords are typed again: the checkbox keeps its tick from the refused attempt,
    // and a second press would clear it.
    await typeInto(old.page, 'backup-password', PASSWORD)
    await typeInto(old.page, 'backup-password-again', PASSWORD)
    await shoot(old.page, `cloud-password-${colorScheme}`)
    await press(old.page, 'backup-to-cloud')
    await sees(old.page, 'backup-successful-ok')
    await shoot(old.page, `cloud-stored-${colorScheme}`)
    await press(old.page, 'backup-successful-ok')

    const next = await openWithAccount(account, { colorScheme })
    await sees(next.page, 'cloud-reminder-restore')
    await shoot(next.page, `cloud-reminder-${colorScheme}`)
    // The two schemes take different ways to the same list: light follows the reminder, dark
    // closes it and goes through the import screen.
    if (colorScheme === 'light') {
      await press(next.page, 'cloud-reminder-restore')
    } else {
      await press(next.page, 'cloud-reminder-close')
      await press(next.page, 'import-wallet')
      await press(next.page, 'import-local-wallet')
      await seesText(next.page, 'or use iCloud')
      await shoot(next.page, 'cloud-import')
      await press(next.page, 'import-verify')
    }
    await next.page.locator('[data-testid^="cloud-wallet-0x"]').last().waitFor()
    await atRest(next.page)
    await next.page.locator('[data-testid^="cloud-row-0x"]').last().click()
    await shoot(next.page, `cloud-list-${colorScheme}`)
    await press(next.page, 'import-from-cloud')
    await typeInto(next.page, 'restore-password', 'wrong')
    await press(next.page, 'restore-proceed')
    await seesText(next.page, 'Error getting wallet. Make sure you have the correct password')
    await shoot(next.page, `cloud-restore-${colorScheme}`)
    await typeInto(next.page, 'restore-password', PASSWORD)
    await press(next.page, 'restore-proceed')
    // The new phone has no PIN yet, so it is typed once to choose it and once to repeat it.
    await typePin(next.page)
    await typePin(next.page)
    await sees(next.page, 'wallet-tab')
    // The same address on both phones shows that the backup brought back the same wallet and not
    // just some wallet.
    expect(await copyAddress(next.page)).toBe(address)

    await openBackup(next.page)
    await press(next.page, 'cloud-backup-row')
    await sees(next.page, 'delete-cloud-backup')
    await shoot(next.page, `cloud-verified-${colorScheme}`)
    await press(next.page, 'delete-cloud-backup')
    await sees(next.page, 'confirm-delete-cloud-backup')
    await shoot(next.page, `cloud-confirm-${colorScheme}`)
    await press(next.page, 'confirm-delete-cloud-backup')
    await typePin(next.page)
    await sees(next.page, 'PrivacyScreen')

    // This phone made the backup, but the other one has deleted it since. The row must lead to
    // choosing a new password, so what iCloud holds now counts, not what this phone remembers.
    await openBackupAgain(old.page)
    await press(old.page, 'cloud-backup-row')
    await sees(old.page, 'ChooseBackupDetailsPassword')
    await press(old.page, 'BackButtonHeader-BaseIcon-backButton')
    await press(old.page, 'BackButtonHeader-BaseIcon-backButton')
    await press(old.page, 'BackButtonHeader-BaseIcon-backButton')
    await seesText(old.page, 'Backup your wallet')
    await shoot(old.page, `cloud-asks-again-${colorScheme}`)
    await old.context.close()
    await next.context.close()
  },
)

/** The page was left open on the screen with the backup. */
async function openBackupAgain(page: Page) {
  await atRest(page)
  // Leaving the screen and entering it again, PIN included, makes the app look at the backup anew.
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  await atRest(page)
  await press(page, 'deviceBackupStateRow_0')
  await typePin(page)
  await sees(page, 'cloud-backup-row')
  await atRest(page)
}

test('a press counts, though the answer of iCloud changes the button beneath it', async () => {
  await control('faults', { match: '/icloud/slow', delayMs: 3000, times: 1 })
  const { context, page } = await openWithAccount('slow', {})
  const button = (isBusy: boolean) => page.locator(`[data-testid=create-wallet][aria-busy=${isBusy}]`)
  // Hovering finds the button while it is still busy and leaves the mouse on it. Down and up are
  // separate steps, so that the change to the free state falls between them.
  await button(true).hover()
  await page.mouse.down()
  await button(false).waitFor()
  await page.mouse.up()
  // The PIN pad appears only if the press was taken.
  await typePin(page)
  await context.close()
})

test('a silent iCloud shuts nobody in, and a backup that can’t be read is replaced', async () => {
  const { context, page } = await openWithAccount('silent', { platform: 'ios' })
  const notice =
    'There was an error connecting to iCloud. Please check your network connection and try again.'
  await createWallet(page)
  await openBackup(page)
  await press(page, 'cloud-backup-row')
  await typeInto(page, 'backup-password', PASSWORD)
  await typeInto(page, 'backup-password-again', PASSWORD)
  await press(page, 'backup-password-checkbox')
  // It comes to itself after the user has been let go.
  await control('faults', { match: '/icloud/silent', delayMs: 25_000, times: 1 })
  await press(page, 'backup-to-cloud')
  await seesText(page, notice)
  await shoot(page, 'cloud-silent')
  // The delay was set for one request, so the second attempt gets its answer and succeeds.
  await press(page, 'backup-to-cloud')
  await sees(page, 'backup-successful-ok')
  // Set after the backup is stored and before OK is pressed, so that the request which follows OK
  // is the one left without an answer.
  await control('faults', { match: '/icloud/silent', silent: true, times: 1 })
  await press(page, 'backup-successful-ok')
  await seesText(page, notice)
  // The first press finds the backup, and asks for no second one.
  await press(page, 'cloud-backup-row')
  await atRest(page)
  // The next press has to wait until the search started by the first one is over.
  await page.getByRole('progressbar').first().waitFor({ state: 'detached' })
  await press(page, 'cloud-backup-row')
  await sees(page, 'delete-cloud-backup')
  await atRest(page)
  await page.mouse.click(180, 20)
  await atRest(page)

  const wallets = `${localnetUrl}/icloud/silent/wallet`
  const [{ rootAddress }] = await (await fetch(wallets)).json()
  const headers = { 'content-type': 'application/json' }
  // The record keeps its root address and loses everything else: the backup is still found for
  // this wallet, but there is nothing in it to restore.
  await fetch(`${wallets}/${rootAddress}`, { method: 'PUT', headers, body: JSON.stringify({ rootAddress }) })
  await openBackupAgain(page)
  await press(page, 'cloud-backup-row')
  await sees(page, 'replace-unreadable-backup')
  await atRest(page)
  await shoot(page, 'cloud-unreadable')
  await press(page, 'replace-unreadable-backup')
  await press(page, 'confirm-delete-cloud-backup')
  await typePin(page)
  await sees(page, 'ChooseBackupDetailsPassword')
  // The old record is gone as soon as the password screen opens, before a new backup has been
  // made.
  expect(await (await fetch(wallets)).json()).toEqual([])
  await context.close()
})
