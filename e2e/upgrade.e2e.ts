import { afterAll, expect, test } from 'vitest'
import { appUrl } from './network'
import { closeBrowser, openPhone, shoot } from './phone'
import { atRest, press, putOffBackup, sees, seesText, typePin } from './steps'

const PHRASE = 'denial kitchen pet squirrel other broom bar gas better priority spoil cross'
const ADDRESS = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'

afterAll(closeBrowser)

test.each([
  { platform: 'android', colorScheme: 'dark', method: 'pin' },
  { platform: 'ios', colorScheme: 'light', method: 'biometrics' },
] as const)(
  'an old wallet shows its phrase and opens as before: $platform',
  async ({ method, ...options }) => {
    const { context, page } = await openPhone(options)
    await page.evaluate(
      biometric => {
        if (window.nembraDevice) Object.assign(window.nembraDevice, { biometric, biometricAnswer: 'accept' })
      },
      method === 'pin' ? 'none' : 'face',
    )
    await page.goto(`${appUrl}/?gallery=security&phone=${options.platform}`)
    await press(page, `old-with-${method}`)
    await sees(page, 'SecurityUpgrade_V2')
    await page.goto(`${appUrl}/?phone=${options.platform}`)
    await sees(page, 'SecurityUpgrade_V2')
    await shoot(page, `upgrade-home-${options.platform}`)

    await press(page, 'upgrade-backup')
    if (method === 'pin') {
      await typePin(page, '999999')
      await seesText(page, "PIN doesn't match.")
      await shoot(page, 'upgrade-pin')
      await typePin(page)
    }
    await sees(page, 'MnemonicBackup')
    await press(page, 'old-wallet-Old')
    await sees(page, 'mnemonic-card')
    await shoot(page, `upgrade-phrase-covered-${options.platform}`)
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

    await press(page, 'upgrade-now')
    await sees(page, 'reminder-upgrade')
    await shoot(page, `upgrade-reminder-${options.platform}`)
    await press(page, 'reminder-upgrade')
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
