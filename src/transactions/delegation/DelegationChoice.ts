import { ZEMT } from '@/constants/tokens'
import { type AccountWithDevice, DEVICE_TYPE, DelegationType, type NETWORK_TYPE } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import {
  GENERIC_DELEGATOR_BASE_URL,
  isGenericDelegatorUrl,
  isValidGenericDelegatorNetwork,
} from './genericDelegator'

/** Who pays the fee of one transaction. */
export interface DelegationChoice {
  selectedDelegationOption: DelegationType
  selectedDelegationAccount?: AccountWithDevice
  selectedDelegationUrl?: string
}

/** The user's own choice, and the token that the fee is paid in. */
export interface FeeChoice {
  token: string
  delegation: DelegationChoice
}

export const NO_DELEGATION: DelegationChoice = { selectedDelegationOption: DelegationType.NONE }

const byUrl = (url: string): DelegationChoice => ({
  selectedDelegationOption: DelegationType.URL,
  selectedDelegationUrl: url,
})

/** Sponsors come from dApps and old settings too. */
function isWebAddress(text: string): boolean {
  try {
    return ['http:', 'https:'].includes(new URL(text).protocol)
  } catch {
    return false
  }
}

/** What is no web address counts as none. The generic delegator takes no fee in ZEMT, so it sponsors nobody. */
export const toSponsor = (url: string | undefined): DelegationChoice =>
  url && isWebAddress(url) && !isGenericDelegatorUrl(url) ? byUrl(url) : NO_DELEGATION

/** Nothing when the account can't pay for others: its key must be on this phone. */
export const toPayingAccount = (account: AccountWithDevice | undefined): DelegationChoice | undefined =>
  !account?.device || account.device.type === DEVICE_TYPE.LEDGER
    ? undefined
    : { selectedDelegationOption: DelegationType.ACCOUNT, selectedDelegationAccount: account }

export interface FeeDefaults {
  option: DelegationType
  account?: AccountWithDevice
  url?: string
  token: string
}

/** What a transaction begins with. A sponsor that its request names goes before all defaults. */
export function initialFeeChoice(
  providedUrl: string | undefined,
  { option, account, url, token }: FeeDefaults,
  networkType: NETWORK_TYPE,
): FeeChoice {
  const provided = toSponsor(providedUrl)
  const hasDelegator = isValidGenericDelegatorNetwork(networkType)
  if (provided !== NO_DELEGATION || !hasDelegator) return { token: ZEMT.symbol, delegation: provided }
  if (token !== ZEMT.symbol) return { token, delegation: NO_DELEGATION }
  const standard = {
    [DelegationType.NONE]: NO_DELEGATION,
    [DelegationType.URL]: toSponsor(url),
    [DelegationType.ACCOUNT]: toPayingAccount(account) ?? NO_DELEGATION,
  }
  return { token, delegation: standard[option] }
}

/** Who pays in the end: a fee in another token always goes through the generic delegator. */
export function resolveDelegation(
  { token, delegation }: FeeChoice,
  sender: string,
  networkType: NETWORK_TYPE,
): DelegationChoice {
  const delegatorUrl = GENERIC_DELEGATOR_BASE_URL[networkType]
  if (token !== ZEMT.symbol && delegatorUrl) return byUrl(delegatorUrl)
  // Nobody pays for himself: the sender may have become the chosen account meanwhile.
  const isSender = AddressUtils.compareAddresses(delegation.selectedDelegationAccount?.address, sender)
  return isSender ? NO_DELEGATION : delegation
}
