/*
 * Turns a number of seconds into words, such as "15 seconds" or "2 hours". Short times are worded
 * by durationWords, which has the plural rule of each language; longer ones go to dayjs in the
 * same language. initFormatters picks the language once, and the formatter it returns keeps it.
 */
import dayjs from 'dayjs'
import de from 'dayjs/locale/de'
import en from 'dayjs/locale/en'
import es from 'dayjs/locale/es'
import fr from 'dayjs/locale/fr'
import hi from 'dayjs/locale/hi'
import it from 'dayjs/locale/it'
import ja from 'dayjs/locale/ja'
import ko from 'dayjs/locale/ko'
import nl from 'dayjs/locale/nl'
import pl from 'dayjs/locale/pl'
import pt from 'dayjs/locale/pt'
import ru from 'dayjs/locale/ru'
import sv from 'dayjs/locale/sv'
import tr from 'dayjs/locale/tr'
import vi from 'dayjs/locale/vi'
import simplifiedChinese from 'dayjs/locale/zh-cn'
import traditionalChinese from 'dayjs/locale/zh-tw'
import duration from 'dayjs/plugin/duration'
import relativeTime from 'dayjs/plugin/relativeTime'
import type { LanguageCode } from '@/types'
import type { Formatters } from './textFunctions'

// Both plugins are needed: this one brings dayjs.duration, and humanize takes its wording from
// relativeTime.
dayjs.extend(duration)
dayjs.extend(relativeTime)

/** From here on the date library rounds to minutes. */
const FIRST_MINUTE = 45

interface DurationWords {
  /** Registers the language with the date library and gives its name there. */
  library: () => string
  /**
   * Gets a count that is already rounded and lies below FIRST_MINUTE.
   */
  seconds: (count: number) => string
}

/**
 * Only 1 takes the singular, so 0 reads "0 seconds". French has its own rule below, where 0 is
 * singular too.
 */
const oneOrMore = (one: string, more: string) => (count: number) => `${count} ${count === 1 ? one : more}`

/** One, a few (2 to 4, 22 to 24, …) or many. */
const slavic =
  (isOne: (count: number) => boolean, one: string, few: string, many: string) => (count: number) => {
    // 22 ends in 2 and is few. 12 ends in 2 as well, but 12 to 14 are the exception and fall to
    // many.
    const isFew = count % 10 >= 2 && count % 10 <= 4 && !(count % 100 >= 12 && count % 100 <= 14)
    // The test for one comes first and differs by language: 21 is one in Russian, but in Polish
    // only 1 is, so 21 comes out as many there.
    return `${count} ${isOne(count) ? one : isFew ? few : many}`
  }

/**
 * The Record type makes the build fail for a language code without an entry.
 */
const durationWords: Readonly<Record<LanguageCode, DurationWords>> = {
  de: { library: () => de.name, seconds: oneOrMore('Sekunde', 'Sekunden') },
  en: { library: () => en.name, seconds: oneOrMore('second', 'seconds') },
  es: { library: () => es.name, seconds: oneOrMore('segundo', 'segundos') },
  fr: { library: () => fr.name, seconds: count => `${count} ${count < 2 ? 'seconde' : 'secondes'}` },
  hi: { library: () => hi.name, seconds: count => `${count} सेकंड` },
  it: { library: () => it.name, seconds: oneOrMore('secondo', 'secondi') },
  ja: { library: () => ja.name, seconds: count => `${count}秒` },
  ko: { library: () => ko.name, seconds: count => `${count}초` },
  nl: { library: () => nl.name, seconds: oneOrMore('seconde', 'seconden') },
  pl: { library: () => pl.name, seconds: slavic(count => count === 1, 'sekunda', 'sekundy', 'sekund') },
  pt: { library: () => pt.name, seconds: oneOrMore('segundo', 'segundos') },
  ru: {
    library: () => ru.name,
    seconds: slavic(count => count % 10 === 1 && count % 100 !== 11, 'секунда', 'секунды', 'секунд'),
  },
  sv: { library: () => sv.name, seconds: oneOrMore('sekund', 'sekunder') },
  tr: { library: () => tr.name, seconds: count => `${count} saniye` },
  tw: { library: () => traditionalChinese.name, seconds: count => `${count} 秒` },
  vi: { library: () => vi.name, seconds: count => `${count} giây` },
  zh: { library: () => simplifiedChinese.name, seconds: count => `${count} 秒` },
}

/**
 * An unknown locale gets English words instead of an error. The check for an own key also keeps
 * inherited names such as toString from passing as a language.
 */
export function initFormatters(locale: string): Formatters {
  const words = Object.hasOwn(durationWords, locale)
    ? durationWords[locale as LanguageCode]
    : durationWords.en
  return {
    // Rounding comes before the comparison: 44.4 becomes 44 and is counted in seconds, while 44.6
    // becomes 45 and goes to dayjs as "a minute".
    toSecondsDuration: seconds => {
      const count = Math.round(seconds)
      // The library would say "a few seconds", which tells nothing about the speed of a fee.
      return count < FIRST_MINUTE
        ? words.seconds(count)
        : dayjs.duration(count, 'seconds').locale(words.library()).humanize()
    },
  }
}
