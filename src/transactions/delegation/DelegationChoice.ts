import { type AccountWithDevice, DEVICE_TYPE, DelegationType } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

/** Who pays the fee of one transaction. */
export interface DelegationChoice {
  selectedDelegationOption: DelegationType
  selectedDelegationAccount?: AccountWithDevice
  selectedDelegationUrl?: string
}

export const NO_DELEGATION: DelegationChoice = { selectedDelegationOption: DelegationType.NONE }

/** Sponsors come from dApps and old settings too: what is no web address counts as none. */
function isSponsorUrl(text: string | undefined): text is string {
  try {
    return ['http:', 'https:'].includes(new URL(text ?? '').protocol)
  } catch {
    return false
  }
}

export const toUrl = (url: string | undefined): DelegationChoice =>
  isSponsorUrl(url)
    ? { selectedDelegationOption: DelegationType.URL, selectedDelegationUrl: url }
    : NO_DELEGATION

/** Nothing when the account can't pay for others: its key must be on this phone. */
export const toAccount = (account: AccountWithDevice | undefined): DelegationChoice | undefined =>
  !account?.device || account.device.type === DEVICE_TYPE.LEDGER
    ? undefined
    : { selectedDelegationOption: DelegationType.ACCOUNT, selectedDelegationAccount: account }

export interface DelegationDefaults {
  option: DelegationType
  account?: AccountWithDevice
  url?: string
}

/** What a transaction begins with. A sponsor named by the request goes before the user's defaults. */
export function initialDelegation(
  providedUrl: string | undefined,
  { option, account, url }: DelegationDefaults,
): DelegationChoice {
  const provided = toUrl(providedUrl)
  if (provided !== NO_DELEGATION) return provided
  if (option === DelegationType.URL) return toUrl(url)
  return (option === DelegationType.ACCOUNT && toAccount(account)) || NO_DELEGATION
}

/** Nobody pays for himself: the sender may have become the chosen account meanwhile. */
export const forSender = (choice: DelegationChoice, sender: string): DelegationChoice =>
  AddressUtils.compareAddresses(choice.selectedDelegationAccount?.address, sender) ? NO_DELEGATION : choice
