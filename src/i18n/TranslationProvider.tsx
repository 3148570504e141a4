import { createContext, type ReactNode, useCallback, useContext, useMemo, useRef, useState } from 'react'
import { useAppState } from '@/platform/useAppState'
import { AppStateType } from '@/types'
import { toTag } from '@/utils/toTag'
import { baseLocale, type Locale } from './locales'
import { loadTable } from './readTable'
import type { TranslationFunctions } from './textFunctions'
import { loadAllLocales_sync, textsOf } from './translations'

export interface TranslationContextValue {
  /** The texts of the active language, one function per key. */
  LL: TranslationFunctions
  locale: Locale
  /** Switches every text at once. Storing the choice is the caller's part. */
  setLocale: (locale: Locale) => void
  /** Capitals by the rules of the active language: Turkish has two kinds of i. */
  toUpper: (text: string) => string
  toLower: (text: string) => string
}

const TranslationContext = createContext<TranslationContextValue | undefined>(undefined)

export function TranslationProvider({ children }: { children: ReactNode }) {
  const { currentState } = useAppState()
  const [started, setStarted] = useState(false)
  const [locale, show] = useState<Locale>(baseLocale)
  const wanted = useRef<Locale>(baseLocale)

  const setLocale = useCallback((next: Locale) => {
    wanted.current = next
    const loading = loadTable(next)
    if (!loading) return show(next)
    const showIfWanted = () => {
      if (wanted.current === next) show(next)
    }
    // Without a connection the language before it stays, until the next choice or start.
    loading.then(showIfWanted, () => {})
  }, [])

  if (!started && currentState === AppStateType.ACTIVE) {
    loadAllLocales_sync()
    setStarted(true)
  }
  const value = useMemo(
    () => ({
      LL: textsOf(locale),
      locale,
      setLocale,
      toUpper: (text: string) => text.toLocaleUpperCase(toTag(locale)),
      toLower: (text: string) => text.toLocaleLowerCase(toTag(locale)),
    }),
    [locale, setLocale],
  )

  return started ? <TranslationContext.Provider value={value}>{children}</TranslationContext.Provider> : null
}

/** For what is also drawn without texts of the app. */
export function useLocale(): Locale {
  return useContext(TranslationContext)?.locale ?? baseLocale
}

export function useI18nContext(): TranslationContextValue {
  const value = useContext(TranslationContext)
  if (!value) throw new Error('useI18nContext must be used within a TranslationProvider')
  return value
}
