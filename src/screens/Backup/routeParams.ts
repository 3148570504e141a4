import type { Routes } from '@/constants/routes'

export type BackupRouteParams = {
  /** The screen decrypts for itself: the navigator keeps its parameters. */
  [Routes.ICLOUD_DETAILS_BACKUP]: { rootAddress: string }
  /** The phrase is lent by the screen above. */
  [Routes.CHOOSE_DETAILS_BACKUP_PASSWORD]: { rootAddress: string }
}
