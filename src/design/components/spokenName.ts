import type { IconName } from '@/Assets/Icons/glyphMap'
import type { TranslationFunctions } from '@/i18n'

type PlainText = {
  [Key in keyof TranslationFunctions]: TranslationFunctions[Key] extends () => string ? Key : never
}[keyof TranslationFunctions]

/** What a press on the icon does. An eye shows what is, so that its press does the opposite. */
const texts: Partial<Record<IconName, PlainText>> = {
  'icon-arrow-left': 'BTN_GO_BACK',
  'icon-arrow-up-down': 'BTN_SWAP',
  'icon-chevron-left': 'BTN_GO_BACK',
  'icon-chevron-right': 'COMMON_BTN_NEXT',
  'icon-copy': 'BTN_MNEMONIC_CLIPBOARD',
  'icon-eye': 'COMMON_HIDE',
  'icon-eye-off': 'COMMON_SHOW',
  'icon-globe': 'TITLE_NETWORKS',
  'icon-more-vertical': 'COMMON_BTN_MORE',
  'icon-plus': 'COMMON_BTN_ADD',
  'icon-qr-code': 'TITLE_SCAN_QRCODE',
  'icon-retry': 'COMMON_BTN_RETRY',
  'icon-search': 'BROWSER_HISTORY_SEARCH_PLACEHOLDER',
  'icon-sort-desc': 'DISCOVER_SORT_BY',
  'icon-star': 'BTN_ADD_TO_FAVORITES',
  'icon-star-on': 'BTN_REMOVE_FROM_FAVORITES',
  'icon-trash': 'COMMON_BTN_REMOVE',
  'icon-trash-2': 'COMMON_BTN_REMOVE',
  'icon-wallet': 'TITLE_WALLET_MANAGEMENT',
  'icon-x': 'BROWSER_HISTORY_CLEAR',
}

/** For a pressable icon whose caller gives no words. The name of a glyph would be none: it is English, and says nothing. */
export function spokenName(icon: IconName, LL: TranslationFunctions): string | undefined {
  const key = texts[icon]
  return key && LL[key]()
}
