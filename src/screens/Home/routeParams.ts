/*
 * Types the parameters of the Home route, which takes none.
 */
import type { Routes } from '@/constants/routes'

export type HomeRouteParams = { [Routes.HOME]: undefined }
