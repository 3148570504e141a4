/*
 * Maps each notice status to its theme colours and its icon; `satisfies` makes the compiler demand
 * an entry for every status.
 */
import type { IconName } from '@/design/components/Icon'
import type { Colors } from '@/design/theme/colors'

export type Status = 'success' | 'error' | 'info' | 'neutral'
type ColorVariant = 'successVariant' | 'errorVariant' | 'infoVariant' | 'neutralVariant'

/** The theme's colour group of a status. */
export const StatusColorVariant = {
  success: 'successVariant',
  error: 'errorVariant',
  info: 'infoVariant',
  neutral: 'neutralVariant',
} as const satisfies Record<Status, ColorVariant & keyof Colors>

/**
 * `info` and `neutral` share an icon, so only their colours tell them apart.
 */
export const ICON_NAMES = {
  success: 'icon-check-circle-2',
  error: 'icon-alert-triangle',
  info: 'icon-info',
  neutral: 'icon-info',
} as const satisfies Record<Status, IconName>
