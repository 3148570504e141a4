import type { TranslationFunctions } from '@/i18n'

const SHORTEST = 3
const LONGEST = 20

/** What is wrong with a username; nothing when it can be asked for. */
export function labelError(label: string, LL: TranslationFunctions): string {
  if (label.length < SHORTEST) return LL.SETTINGS_LABEL_name_min_length({ min: SHORTEST })
  if (label.length > LONGEST) return LL.SETTINGS_LABEL_name_max_length({ max: LONGEST })
  return /^[a-z0-9]+$/.test(label) ? '' : LL.SETTINGS_LABEL_lowercase_num()
}
