/*
 * Gathers the text tables of all languages under their locale codes. A getter touches its import
 * only when that code is asked for, so spreading this object or walking through its values would
 * read every table at once. The satisfies check fails the build when a Locale has no table.
 */
import { en } from './en'
import type { Locale } from './locales'
import { de } from './tables/de'
import { es } from './tables/es'
import { fr } from './tables/fr'
import { hi } from './tables/hi'
import { it } from './tables/it'
import { ja } from './tables/ja'
import { ko } from './tables/ko'
import { nl } from './tables/nl'
import { pl } from './tables/pl'
import { pt } from './tables/pt'
import { ru } from './tables/ru'
import { sv } from './tables/sv'
import { tr } from './tables/tr'
import { tw } from './tables/tw'
import { vi } from './tables/vi'
import { zh } from './tables/zh'
import type { TextTable } from './textFunctions'

/**
 * A table is a module that runs when it is first read: a start pays for one language, not for all.
 */
export const tables = {
  // Written as a plain property, the table would be read while this object is being built.
  get de() {
    return de
  },
  get en() {
    return en
  },
  get es() {
    return es
  },
  get fr() {
    return fr
  },
  get hi() {
    return hi
  },
  get it() {
    return it
  },
  get ja() {
    return ja
  },
  get ko() {
    return ko
  },
  get nl() {
    return nl
  },
  get pl() {
    return pl
  },
  get pt() {
    return pt
  },
  get ru() {
    return ru
  },
  get sv() {
    return sv
  },
  get tr() {
    return tr
  },
  // The formatters pair this code with Traditional Chinese, and zh with Simplified.
  get tw() {
    return tw
  },
  get vi() {
    return vi
  },
  get zh() {
    return zh
  },
} satisfies Record<Locale, TextTable>
