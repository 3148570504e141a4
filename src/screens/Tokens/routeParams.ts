import type { Routes } from '@/constants/routes'
import type { FungibleToken } from '@/types'

export type TokensRouteParams = {
  [Routes.TOKEN_DETAILS]: { token: FungibleToken }
  [Routes.BRIDGE_TOKEN_DETAILS]: { token: FungibleToken }
  [Routes.MANAGE_TOKEN]: undefined
  [Routes.MANAGE_CUSTOM_TOKEN]: undefined
}
