/*
 * Builds the tab buttons in display order; each id is the DelegationType that RenderedOption
 * switches on.
 */
import type { TranslationFunctions } from '@/i18n'
import { DelegationType } from '@/types'

export const delegationTabs = (LL: TranslationFunctions) => [
  { id: DelegationType.NONE, label: LL.SEND_DELEGATION_NONE() },
  { id: DelegationType.ACCOUNT, label: LL.SEND_DELEGATION_ACCOUNT() },
  { id: DelegationType.URL, label: LL.SEND_DELEGATION_URL() },
]
