import type { FungibleToken } from '@/types'
import { CONTRACTS } from './settings'
import { B4LT_ICON, PROXENTA_ICON, QSK_ICON, R3AP_ICON, ZEMT_ICON } from './tokenIcons'

export { MZD_ICON } from './tokenIcons'

/** The chain's coin. It has no contract: "0x0" stands for it wherever a token address is asked for. */
export const QSK: FungibleToken = {
  name: 'Oskane',
  symbol: 'QSK',
  address: '0x0',
  decimals: 18,
  custom: false,
  icon: QSK_ICON,
}

/** Pays the fees. Built into the chain, so its address is the same on every network. */
export const ZEMT: FungibleToken = {
  name: 'Zemtor',
  symbol: 'ZEMT',
  address: CONTRACTS.gasToken,
  decimals: 18,
  custom: false,
  icon: ZEMT_ICON,
}

/** The DAO's reward token on the main network; every other one uses `TEST_R3AP_ADDRESS`. */
export const R3AP: FungibleToken = {
  name: 'R3AP',
  symbol: 'R3AP',
  address: CONTRACTS.main.rewardToken,
  decimals: 18,
  custom: false,
  icon: R3AP_ICON,
}

/** The DAO's voting token on the main network; every other one uses `TEST_B4LT_ADDRESS`. */
export const B4LT: FungibleToken = {
  name: 'B4LT',
  symbol: 'B4LT',
  address: CONTRACTS.main.votingToken,
  decimals: 18,
  custom: false,
  icon: B4LT_ICON,
}

export const Proxenta: FungibleToken = {
  name: 'proxenta',
  symbol: 'proxenta',
  address: CONTRACTS.main.proxenta,
  decimals: 18,
  custom: false,
  icon: PROXENTA_ICON,
}

export const TEST_R3AP_ADDRESS = CONTRACTS.test.rewardToken
export const TEST_B4LT_ADDRESS = CONTRACTS.test.votingToken
