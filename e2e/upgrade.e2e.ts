/*
 * Takes wallets stored in the old way through the security upgrade. The gallery page puts such a
 * wallet on a simulated phone, and the app is then loaded without the gallery and has to find it
 * by itself. The first test reads the phrase, leaves the app for hours, upgrades and compares the
 * address; it runs once with a PIN and once with biometrics. The second takes the stored keys away
 * and expects the offer of a reset. Each test opens a phone of its own, so they share no state.
 */
import { afterAll, expect, test } from 'vitest'
import { appUrl } from './network'
import { closeBrowser, openPhone, shoot } from './phone'
import { atRest, press, putOffBackup, sees, seesText, typePin } from './steps'

/**
 * The twelve words that the old wallet has to put on the clipboard; the address below is in lower
 * case, and what is copied is lowered before the two are compared.
 */
const PHRASE = 'denial kitchen pet squirrel other broom bar gas better priority spoil cross'
const ADDRESS = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'

afterAll(closeBrowser)

// `method` selects the button in the gallery and the steps with a PIN; the rest goes to
// `openPhone`.
test.each([
  { platform: 'android', colorScheme: 'dark', method: 'pin' },
  { platform: 'ios', colorScheme: 'light', method: 'biometrics' },
] as const)(
  'an old wallet shows its phrase and opens as before: $platform',
  async ({ method, ...options }) => {
    const { context, page } = await openPhone(options)
    // Takes effect with the next load, so it has to be registered before the app is opened below.
    await page.addInitScript(() => {
      // The app keeps the clock that it finds at its start.
      const real = Date.now.bind(Date)
      // Session storage outlives a reload of the tab. Until something is written there, nothing is
      // added to the clock.
      Date.now = () => real() + Number(sessionStorage.getItem('skipped') ?? 0)
    })
    await page.evaluate(
      biometric => {
        if (window.nembraDevice) Object.assign(window.nembraDevice, { biometric, biometricAnswer: 'accept' })
      },
      method === 'pin' ? 'none' : 'face',
    )
    await page.goto(`${appUrl}/?gallery=security&phone=${options.platform}`)
    await press(page, `old-with-${method}`)
    await sees(page, 'SecurityUpgrade_V2')
    // The same screen without the gallery shows that it follows from what is stored.
    await page.goto(`${appUrl}/?phone=${options.platform}`)
    await sees(page, 'SecurityUpgrade_V2')
    await shoot(page, `upgrade-home-${options.platform}`)

    await press(page, 'upgrade-backup')
    if (method === 'pin') {
      // A wrong PIN must be refused without ending the dialogue: the right one is typed on the
      // same screen.
      await typePin(page, '999999')
      await seesText(page, "PIN doesn't match.")
      await shoot(page, 'upgrade-pin')
      await typePin(page)
    }
    await sees(page, 'MnemonicBackup')
    await press(page, 'old-wallet-Old')
    await sees(page, 'mnemonic-card')
    await shoot(page, `upgrade-phrase-covered-${options.platform}`)
    // Until the card is tapped, each word's place shows its number and dots, here checked on the
    // first.
    expect(await page.getByTestId('word-0').innerText()).toBe('1. ••••')
    await press(page, 'mnemonic-card')
    await seesText(page, '1. denial')
    await shoot(page, `upgrade-phrase-${options.platform}`)
    await press(page, 'Copy_To_Clipboard_Btn')
    await expect.poll(() => page.evaluate(() => window.nembraDevice?.clipboard)).toBe(PHRASE)
    // Between the notice and the sheet.
    await page.mouse.click(180, 150)
    await sees(page, 'MnemonicBackup')
    await atRest(page)
    await press(page, 'BackButtonHeader-BaseIcon-backButton')
    await atRest(page)

    await press(page, 'upgrade-backup')
    if (method === 'pin') await typePin(page)
    await press(page, 'old-wallet-Old')
    await press(page, 'mnemonic-card')
    await seesText(page, '1. denial')
    await page.evaluate(() => {
      // The order matters: the app notes when it is left, then eight hours (28,800,000 ms) go by,
      // then it returns and finds itself away that long. The phrase must no longer be on view.
      window.nembraDevice?.leave()
      sessionStorage.setItem('skipped', String(8 * 3_600_000))
      window.nembraDevice?.comeBack()
    })
    await page.getByTestId('mnemonic-card').waitFor({ state: 'detached' })
    await page.getByTestId('MnemonicBackup').waitFor({ state: 'detached' })
    await atRest(page)
    await shoot(page, `upgrade-after-absence-${options.platform}`)

    await press(page, 'upgrade-now')
    await sees(page, 'reminder-upgrade')
    await shoot(page, `upgrade-reminder-${options.platform}`)
    await press(page, 'reminder-upgrade')
    // With a PIN, one entry starts the upgrade and another unlocks the app after it. Both the old
    // screen and the cover have to go in between, or the second entry would meet them. Biometrics
    // answer by themselves.
    if (method === 'pin') {
      await typePin(page)
      await sees(page, 'StandaloneLockScreen')
      await page.getByTestId('SecurityUpgrade_V2').waitFor({ state: 'detached' })
      await page.getByTestId('splash-cover').waitFor({ state: 'detached' })
      await typePin(page)
    }
    await putOffBackup(page)
    await press(page, 'AccountCard_addressButton')
    await press(page, 'QRCodeBottomSheet-copy-address')
    const copied = await page.evaluate(() => window.nembraDevice?.clipboard)
    expect(copied?.toLowerCase()).toBe(ADDRESS)
    await context.close()
  },
)

test('a phone that got the files of an old wallet, but not its keys, offers a reset', async () => {
  const { context, page } = await openPhone()
  await page.goto(`${appUrl}/?gallery=security`)
  await press(page, 'old-with-pin')
  await sees(page, 'SecurityUpgrade_V2')
  // Empties only the store `sealed` and leaves the others of that database.
  await page.evaluate(
    () =>
      new Promise<void>(resolve => {
        indexedDB.open('nembra-phone').onsuccess = event => {
          const { result } = event.target as IDBOpenDBRequest
          const transaction = result.transaction('sealed', 'readwrite')
          transaction.objectStore('sealed').clear()
          // Waits for the transaction and not just for the request, so that the next load can't
          // come before the keys are gone.
          transaction.oncomplete = () => resolve()
        }
      }),
  )
  await page.goto(appUrl)
  // Trying again can't bring the keys back, so the reset must still be on offer afterwards.
  await press(page, 'recovery-retry')
  await press(page, 'recovery-reset')
  await sees(page, 'UnlockProblemScreen-reset')
  await shoot(page, 'upgrade-without-keys')
  await context.close()
})
