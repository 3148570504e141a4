/*
 * Checks how the app's outer frame behaves when something goes wrong or interrupts: drawing
 * errors, leaving the app, an outdated version, odd links and keyboard focus. The tests provoke
 * these states from outside, by patching browser functions, by acting on `window.nembraDevice` in
 * the page or by changing the served manifest through `control`. They then look at what the user
 * sees and, for errors, at the crash report left on the device object.
 */
import { afterAll, expect, test } from 'vitest'
import { closeBrowser, control, openPhone, shoot } from './phone'
import { atRest, createFirstWallet, createWallet, press, putOffBackup, restart, sees, typePin } from './steps'

afterAll(closeBrowser)

test('an app that cannot draw its wallet offers a restart, and then to begin anew', async () => {
  const { context, page } = await openPhone({ colorScheme: 'dark' })
  await createWallet(page)
  // Only screens with amounts need it, and none of them can be drawn without it.
  await page.addInitScript(() => {
    // The patch is installed anew in every document before the app's own code runs, and stays
    // harmless until the flag is set. The flag is in sessionStorage because that outlives a reload
    // of the tab. A plain function is needed, as `this` is the number to be formatted.
    const format = Number.prototype.toLocaleString
    Number.prototype.toLocaleString = function (...options) {
      if (sessionStorage.getItem('broken')) throw new Error('No numbers today')
      return format.apply(this, options)
    }
  })
  await page.evaluate(() => sessionStorage.setItem('broken', 'yes'))
  await restart(page)
  await typePin(page)
  await sees(page, 'ErrorView')
  await shoot(page, 'shell-error-close')
  const [report] = await page.evaluate(() => window.nembraDevice?.crashReports ?? [])
  expect(report?.message).toContain('No numbers today')
  expect(report?.tags).toEqual({ Feature_Tag: 'BOUNDARY' })
  await press(page, 'close-app-button')
  await sees(page, 'StandaloneLockScreen')
  expect(
    await page.evaluate(() => localStorage.getItem('mmkv.default\\REACT_QUERY_OFFLINE_CACHE')),
  ).toBeNull()

  await page.getByTestId('splash-cover').waitFor({ state: 'detached' })
  // The flag is still set, so drawing fails a second time. Closing the app did not help, and now
  // the reset is offered.
  await typePin(page)
  await sees(page, 'reset-app-button')
  await shoot(page, 'shell-error-reset')
  expect(await page.getByTestId('reset-app-button').isDisabled()).toBe(true)
  await press(page, 'reset-app-checkbox')
  await press(page, 'reset-app-button')
  await sees(page, 'WelcomeScreen')
  // Has to go before the new wallet is made, or its home screen would fail in the same way.
  await page.evaluate(() => sessionStorage.removeItem('broken'))
  await createWallet(page)
  await context.close()
})

test('a sheet that cannot be drawn is reported and leaves a way out', async () => {
  const { context, page } = await openPhone()
  await createWallet(page)
  await page.evaluate(() => {
    // Nothing but the code in the sheet needs it here.
    TextEncoder.prototype.encode = () => {
      throw new Error('No code today')
    }
  })
  await press(page, 'AccountCard_addressButton')
  await sees(page, 'close-app-button')
  const [report] = await page.evaluate(() => window.nembraDevice?.crashReports ?? [])
  expect(report?.message).toContain('No code today')
  await context.close()
})

test('what is imported is covered while the user is elsewhere', async () => {
  for (const platform of ['ios', 'android'] as const) {
    const { context, page } = await openPhone({ platform })
    await press(page, 'import-wallet')
    await press(page, 'import-local-wallet')
    await page.evaluate(() => {
      if (window.nembraDevice) window.nembraDevice.clipboard = 'denial kitchen pet'
    })
    await press(page, 'import-paste')
    // Gives undefined if the device object is absent, so the strict comparisons with false and
    // true fail then too.
    const isPictured = () => page.evaluate(() => window.nembraDevice?.isSystemPictureAllowed)
    expect(await isPictured()).toBe(false)
    await page.evaluate(() => window.nembraDevice?.leave())
    await sees(page, 'secret-cover')
    await shoot(page, `shell-secret-cover-${platform}`)
    await page.evaluate(() => window.nembraDevice?.comeBack())
    await page.getByTestId('secret-cover').waitFor({ state: 'detached' })
    expect(await page.getByTestId('import-input').last().inputValue()).toBe('denial kitchen pet')
    await press(page, 'BackButtonHeader-BaseIcon-backButton')
    await sees(page, 'WelcomeScreen')
    // Pictures are allowed again once the import screen has been left; polling gives the app time
    // to lift the ban.
    await expect.poll(isPictured).toBe(true)
    await context.close()
  }
})

test('a version that is too old asks for the update, and leaves those alone who postpone it', async () => {
  await control('manifest', { major: '9.0.0', latest: '9.1.0' })
  const { context, page } = await openPhone()
  // The update is offered before the reminder to back up, so the wallet is made without
  // `createWallet` and the reminder is put off separately below.
  await createFirstWallet(page)
  await sees(page, 'Update_Later_Button')
  await shoot(page, 'shell-update')
  await press(page, 'Update_Later_Button')
  await page.getByTestId('Update_Later_Button').waitFor({ state: 'detached' })
  await putOffBackup(page)
  await restart(page)
  await typePin(page)
  await sees(page, 'wallet-tab')
  // An absence cannot be awaited: a count of 0 would also pass if the sheet were merely late.
  await page.waitForTimeout(1500)
  expect(await page.getByTestId('Update_Later_Button').count()).toBe(0)
  // Phones opened after this test would otherwise be asked to update as well.
  await control('manifest', { major: '1.0.0', latest: '1.0.0' })
  await context.close()
})

test('a link to a part of the app that does not exist only opens the app', async () => {
  const { context, page } = await openPhone()
  await createWallet(page)
  await press(page, 'settings-tab')
  await page.evaluate(() => {
    // An address without a target, an encoded script (javascript:alert(1) once decoded), and a
    // lone percent sign, which `decodeURIComponent` would reject with an error.
    for (const link of [
      'nembra://wallets',
      'nembra://discover/browser/1/javascript%3Aalert(1)',
      'nembra://%',
    ]) {
      window.nembraDevice?.openLink(link)
    }
  })
  await atRest(page)
  expect(await page.getByTestId('ErrorView').count()).toBe(0)
  await press(page, 'wallet-tab')
  await sees(page, 'HomeScreen_ScrollView')
  await context.close()
})

test('the Tab key reaches what is on view, and nothing beneath', async () => {
  const { context, page } = await openPhone()
  // Collects the test IDs that receive focus during twenty presses; an element without one counts
  // as null. The bound keeps the walk finite, so a control further along than that would not be
  // noticed.
  const reached = async () => {
    const testIDs = new Set<string | null>()
    for (let i = 0; i < 20; i++) {
      await page.keyboard.press('Tab')
      testIDs.add(await page.evaluate(() => document.activeElement?.getAttribute('data-testid') ?? null))
    }
    return testIDs
  }
  await createWallet(page)
  await press(page, 'settings-tab')
  await atRest(page)
  const onSettings = await reached()
  expect(onSettings).toContain('wallet-tab')
  expect(onSettings).not.toContain('AccountCard_addressButton')

  await press(page, 'wallet-tab')
  await press(page, 'AccountCard_addressButton')
  // Focus is tried once the sheet's content is there; earlier, the walk could still run through
  // the page beneath.
  await page.getByRole('dialog').getByTestId('QRCodeBottomSheet-copy-address').waitFor()
  const onSheet = await reached()
  expect(onSheet).toContain('QRCodeBottomSheet-copy-address')
  expect(onSheet).not.toContain('wallet-tab')
  await context.close()
})
