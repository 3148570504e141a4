import { getDeviceLocales } from '@/platform/deviceInfo'
import { type LanguageCode, languages } from '@/types'

const languageOf = (tag: string): LanguageCode | undefined => {
  const [code] = tag.split(/[-_]/)
  return languages.find(language => language.code === code)?.code
}

/** The device's tag, such as "en-GB", of the first language that the app speaks. */
const getLanguageTag = (): string | undefined => getDeviceLocales().find(tag => languageOf(tag) !== undefined)

const getLocale = (): LanguageCode => languageOf(getLanguageTag() ?? '') ?? 'en'

export const LocaleUtils = { getLocale, getLanguageTag }
