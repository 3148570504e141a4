import dayjs from 'dayjs'
import duration from 'dayjs/plugin/duration'
import relativeTime from 'dayjs/plugin/relativeTime'
import type { Locale } from './locales'
import type { Formatters } from './textFunctions'

dayjs.extend(duration)
dayjs.extend(relativeTime)

/** From here on the date library rounds to minutes. */
const FIRST_MINUTE = 45

interface DurationWords {
  /** The name under which the date library knows the language. */
  library: string
  seconds: (count: number) => string
}

const durationWords: Readonly<Record<Locale, DurationWords>> = {
  en: { library: 'en', seconds: count => (count === 1 ? '1 second' : `${count} seconds`) },
}

export function initFormatters(locale: Locale): Formatters {
  const words = durationWords[locale] ?? durationWords.en
  return {
    toSecondsDuration: seconds => {
      const count = Math.round(seconds)
      // The library would say "a few seconds", which tells nothing about the speed of a fee.
      return count < FIRST_MINUTE
        ? words.seconds(count)
        : dayjs.duration(count, 'seconds').locale(words.library).humanize()
    },
  }
}
