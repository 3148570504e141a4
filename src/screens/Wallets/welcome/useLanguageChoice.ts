import { useCallback, useEffect } from 'react'
import { isLocale, type Locale, useI18nContext } from '@/i18n'
import { getDeviceLocales } from '@/platform/deviceInfo'
import { useAppDispatch } from '@/store/hooks'
import { setLanguage } from '@/store/slices/userPreferencesSlice'

/** The device's first language, or English. Its further languages don't count. */
export function firstLanguage([first = '']: readonly string[]): Locale {
  const [code] = first.split(/[-_]/)
  return isLocale(code) ? code : 'en'
}

/** Outlives the screen, which goes and comes with the connection. */
let hasUserChosen = false

/** After a reset somebody else may hold the phone. */
export function forgetLanguageChoice() {
  hasUserChosen = false
}

/** A new user starts in the language of the device, and may pick another. */
export function useLanguageChoice() {
  const { setLocale } = useI18nContext()
  const dispatch = useAppDispatch()
  const apply = useCallback(
    (code: Locale) => {
      dispatch(setLanguage(code))
      setLocale(code)
    },
    [dispatch, setLocale],
  )
  useEffect(() => {
    if (!hasUserChosen) apply(firstLanguage(getDeviceLocales()))
  }, [apply])

  return (code: Locale) => {
    hasUserChosen = true
    apply(code)
  }
}
