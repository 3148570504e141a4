/*
 * Tries the locks of the wallet: creating, changing and asking for a PIN, moving to biometrics,
 * and a stored state that can't be read. Each test opens its own phone and closes it, so no PIN or
 * stored state is handed on. Within a test the order counts, as later steps rely on the PIN, the
 * lock or the damage left by earlier ones. A reload serves as a fresh start, after which the
 * wallet has to be opened from what was stored.
 */
import { afterAll, expect, test } from 'vitest'
import { appUrl } from './network'
import { closeBrowser, openPhone, type Page, type PhoneOptions, shoot } from './phone'
import { press, seesText, typePin } from './steps'

/** The real vault and its screens, on the development page that holds nothing else. */
async function openSecurity(options: PhoneOptions & { biometric?: 'none' | 'fingerprint' | 'face' }) {
  const { platform = 'android', biometric = 'none' } = options
  const { context, page } = await openPhone(options)
  // The function runs in the browser and can't see the variables of the test, so the kind is
  // handed over as an argument. It is set before the development page is loaded.
  await page.evaluate(kind => {
    if (window.nembraDevice) window.nembraDevice.biometric = kind
  }, biometric)
  await page.goto(`${appUrl}/?gallery=security&phone=${platform}`)
  return { context, page }
}

/**
 * The PIN is typed once to choose it and once to confirm it. Returns with the wallet unlocked.
 */
async function createWithPin(page: Page, pin: string) {
  await press(page, 'create-with-pin')
  await typePin(page, pin)
  await typePin(page, pin)
  await seesText(page, 'UNLOCKED')
}

async function acceptWarning(page: Page) {
  await press(page, 'security-operation-app-checkbox')
  await press(page, 'security-operation-proceed')
}

afterAll(closeBrowser)

test('the PIN is created, changed and asked for; the old one opens nothing', async () => {
  const { context, page } = await openSecurity({ platform: 'android' })
  await press(page, 'create-with-pin')
  await typePin(page, '012345')
  await seesText(page, 'Confirm your PIN again')
  await typePin(page, '999999')
  await seesText(page, "PIN doesn't match.")
  await shoot(page, 'security-create-mismatch')
  // After a mismatch the PIN is chosen from the start, so both entries are made again.
  await typePin(page, '012345')
  await typePin(page, '012345')
  await seesText(page, 'UNLOCKED')

  await press(page, 'check-identity')
  await typePin(page, '111111')
  await seesText(page, "PIN doesn't match.")
  await typePin(page, '012345')
  await seesText(page, 'confirmed with a PIN')
  await press(page, 'check-identity')
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
  // Leaving the prompt counts as a cancelled check. The page adds each result to those before it,
  // so the earlier confirmation is still part of the text.
  await seesText(page, 'confirmed with a PIN, cancelled')

  await press(page, 'open-privacy')
  await press(page, 'edit-pin')
  await acceptWarning(page)
  await seesText(page, 'Insert your old pin')
  await typePin(page, '012345')
  await seesText(page, 'Insert your new pin')
  await typePin(page, '012345')
  await seesText(page, 'Confirm your new pin')
  await typePin(page, '012345')
  await seesText(page, "Old PIN can't be the same as new PIN")
  await shoot(page, 'security-same-pin')
  await typePin(page, '012345')
  await seesText(page, 'Insert your new pin')
  // The refusal of the old PIN doesn't end the change: another one can still be chosen and
  // confirmed.
  await typePin(page, '654321')
  await seesText(page, 'Confirm your new pin')
  await typePin(page, '654321')
  await page.getByTestId('LockScreen').waitFor({ state: 'detached' })

  // The change has to be in storage, not just in memory: after the reload the old PIN is refused
  // and the new one opens.
  await page.reload()
  await page.getByTestId('StandaloneLockScreen').waitFor()
  // The cover of the start has to be gone before digits are typed beneath it.
  await page.getByTestId('splash-cover').waitFor({ state: 'detached' })
  await typePin(page, '012345')
  await seesText(page, "PIN doesn't match.")
  await shoot(page, 'security-wrong-pin')
  await typePin(page, '654321')
  await seesText(page, 'UNLOCKED')
  await context.close()
})

test('a wallet moves to biometrics, and every trouble with them has a way out', async () => {
  const { context, page } = await openSecurity({ platform: 'ios', biometric: 'face' })
  await createWithPin(page, '012345')
  await press(page, 'open-privacy')
  await press(page, 'button-BIOMETRIC')
  await acceptWarning(page)
  await press(page, 'phone-biometric-cancel')
  // Cancelling leaves the PIN in force, so it can still be edited. That entry goes away only when
  // the biometrics are accepted and the current PIN has been typed too.
  await page.getByTestId('edit-pin').waitFor()
  await press(page, 'button-BIOMETRIC')
  await acceptWarning(page)
  await press(page, 'phone-biometric-accept')
  await typePin(page, '012345')
  await page.getByTestId('edit-pin').waitFor({ state: 'detached' })
  await shoot(page, 'security-privacy-biometrics')

  await page.reload()
  // After the reload the biometric prompt comes without a press. Cancelling it leads to a screen
  // from which it can be called up again.
  await press(page, 'phone-biometric-cancel')
  await page.getByTestId('UnlockProblemScreen').waitFor()
  await shoot(page, 'security-biometrics-cancelled')
  await press(page, 'recovery-retry')
  await press(page, 'phone-biometric-accept')
  await seesText(page, 'UNLOCKED')

  // The phone loses its biometrics while the wallet depends on them. After the reload the wallet
  // is blocked, and the way out taken here is a reset.
  await page.evaluate(() => {
    if (window.nembraDevice) window.nembraDevice.biometric = 'none'
  })
  await page.reload()
  await page.getByTestId('StandaloneAppBlockedScreen').waitFor()
  await shoot(page, 'security-blocked')
  await press(page, 'recovery-reset')
  // The reset can't be pressed before its checkbox is ticked.
  expect(await page.getByTestId('reset-app-button').isDisabled()).toBe(true)
  await press(page, 'reset-app-checkbox')
  await press(page, 'reset-app-button')
  await seesText(page, 'FIRST_TIME_ACCESS')
  await context.close()
})

test('a wallet whose list of wallets is unreadable does not open, and opens once it can be read', async () => {
  const { context, page } = await openSecurity({ colorScheme: 'dark' })
  await createWithPin(page, '012345')
  // Damages the stored state from within the page and returns its key with the text as it was,
  // which is put back further down.
  const [name, entry] = await page.evaluate(() => {
    // The state is written at once when somebody leaves the app.
    window.nembraDevice?.leave()
    window.nembraDevice?.comeBack()
    const key = Object.keys(localStorage).find(candidate => candidate.includes('persist:root')) ?? ''
    const text = localStorage.getItem(key) ?? ''
    // Only the devices are replaced. The rest stays as it was, so the PIN is still accepted and
    // the trouble shows only after it. The new value is itself valid JSON, a string in quotes, so
    // the entry as a whole can still be parsed.
    localStorage.setItem(key, JSON.stringify({ ...JSON.parse(text), devices: '"00ff"' }))
    return [key, text] as const
  })
  await page.reload()
  await page.getByTestId('StandaloneLockScreen').waitFor()
  await page.getByTestId('splash-cover').waitFor({ state: 'detached' })
  await typePin(page, '012345')
  await page.getByTestId('UnreadableWalletScreen').waitFor()
  await shoot(page, 'security-unreadable')
  // Trying again as long as the entry is damaged has to end on the same screen.
  await press(page, 'recovery-retry')
  await page.getByTestId('UnreadableWalletScreen').waitFor()
  // The text is put back without a reload, so the next retry has to read the storage anew in order
  // to open the wallet.
  await page.evaluate(([key, text]) => localStorage.setItem(key, text), [name, entry] as const)
  await press(page, 'recovery-retry')
  await press(page, 'open-privacy')
  await seesText(page, 'Savings')
  await context.close()
})
