/*
 * Walks one phone through the choice of a language: first that of the phone, then a chosen one,
 * which has to survive a restart, and after a reset that of the phone again. Expected texts come
 * mostly from the app's own `tables`.
 */
import { afterAll, expect, test } from 'vitest'
import { tables } from '@/i18n/allTables'
import type { Locale } from '@/i18n/locales'
import { closeBrowser, openPhone, shoot } from './phone'
import { createWallet, press, restart, sees, seesText, typePin } from './steps'

afterAll(closeBrowser)

test('the app speaks as the phone does until somebody chooses, and again after a reset', async () => {
  // 'de-AT' has to lead to the table 'de', without its region.
  const { context, page } = await openPhone({ locale: 'de-AT', width: 360 })
  const pageLanguage = () => page.evaluate(() => document.documentElement.lang)
  // Ends on the general settings, where the presses on 'ChangeLanguage' and 'Reset' further down
  // need the page to be.
  const seesScreens = async (language: Locale) => {
    const texts = tables[language]
    await press(page, 'wallet-tab')
    await seesText(page, texts.SB_MY_TOKENS)
    await press(page, 'settings-tab')
    await press(page, texts.TITLE_GENERAL_SETTINGS)
    await seesText(page, texts.BD_APP_LANGUAGE)
    expect(await pageLanguage()).toBe(language)
  }
  await seesText(page, 'Wallet erstellen')
  await createWallet(page)
  await seesScreens('de')

  await press(page, 'ChangeLanguage')
  await seesText(page, 'हिन्दी')
  // Wheel events go to what lies under the mouse, so it is placed over the list first.
  await page.getByTestId('language-hi').last().hover()
  await page.mouse.wheel(0, 2000)
  await seesText(page, '简体中文')
  await page.mouse.wheel(0, -600)
  await press(page, 'language-ja')
  // The screen on view, and those that were drawn before.
  await seesText(page, tables.ja.BD_APP_LANGUAGE)
  await page.getByTestId('language-ja').waitFor({ state: 'detached' })
  await shoot(page, 'languages-changed')
  await press(page, 'settings-tab')
  await seesScreens('ja')

  await restart(page)
  await typePin(page)
  await seesScreens('ja')

  await press(page, 'Reset')
  await press(page, 'reset-app-checkbox')
  await press(page, 'reset-app-button')
  await sees(page, 'WelcomeScreen')
  await seesText(page, 'Wallet erstellen')
  expect(await pageLanguage()).toBe('de')
  await context.close()
})
