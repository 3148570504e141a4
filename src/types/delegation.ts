import type { AccountWithDevice } from './wallet'

export enum DelegationType {
  NONE = 'NONE',
  ACCOUNT = 'ACCOUNT',
  URL = 'URL',
}

export interface DelegationSettings {
  urls: string[]
  defaultDelegationOption: DelegationType
  defaultToken: string
  /** Stored without `device.wallet`; readers take the living account of its address. */
  defaultDelegationAccount?: AccountWithDevice
  defaultDelegationUrl?: string
}
