/*
 * Maps the two security routes to undefined: neither takes parameters.
 */
import type { Routes } from '@/constants/routes'

export type SecurityRouteParams = {
  [Routes.SETTINGS_PRIVACY]: undefined
  [Routes.RESET_APP]: undefined
}
