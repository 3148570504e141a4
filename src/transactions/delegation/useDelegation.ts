import { useCallback, useMemo, useState } from 'react'
import { ZEMT } from '@/constants/tokens'
import { useAppSelector } from '@/store/hooks'
import { selectAccounts, selectSelectedAccount } from '@/store/selectors/accountSelectors'
import {
  getDefaultDelegationAccount,
  getDefaultDelegationOption,
  getDefaultDelegationUrl,
  selectDefaultDelegationToken,
} from '@/store/selectors/delegationSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { type AccountWithDevice, DelegationType } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import {
  type FeeChoice,
  initialFeeChoice,
  NO_DELEGATION,
  resolveDelegation,
  toPayingAccount,
  toSponsor,
} from './DelegationChoice'

const { compareAddresses } = AddressUtils

interface Options {
  /** The sponsor that a dApp's request names. */
  providedUrl?: string
}

/** Who pays one transaction's fee, and in which token. Later changes of the defaults don't reach it. */
export function useDelegation({ providedUrl }: Options = {}) {
  const sender = useAppSelector(selectSelectedAccount).address
  const networkType = useAppSelector(selectSelectedNetwork).type
  const option = useAppSelector(getDefaultDelegationOption)
  const account = useAppSelector(getDefaultDelegationAccount)
  const url = useAppSelector(getDefaultDelegationUrl)
  const token = useAppSelector(selectDefaultDelegationToken)

  const start = () => ({
    providedUrl,
    ...initialFeeChoice(providedUrl, { option, account, url, token }, networkType),
  })
  const [choice, setChoice] = useState<FeeChoice & { providedUrl?: string }>(start)
  if (choice.providedUrl !== providedUrl) setChoice(start())

  const setDelegation = useCallback(
    (delegation = NO_DELEGATION) => setChoice(current => ({ ...current, delegation })),
    [],
  )
  const setSelectedDelegationUrl = useCallback(
    (sponsor: string) => setDelegation(toSponsor(sponsor)),
    [setDelegation],
  )
  const setSelectedDelegationAccount = useCallback(
    (payer: AccountWithDevice) => {
      const delegation = toPayingAccount(payer)
      if (delegation) setDelegation(delegation)
    },
    [setDelegation],
  )
  const resetDelegation = useCallback(() => setDelegation(), [setDelegation])
  const setSelectedDelegationToken = useCallback((symbol: string) => {
    setChoice(current =>
      // The delegator of another token takes the place of whoever was to pay in ZEMT.
      symbol === ZEMT.symbol
        ? { ...current, token: symbol }
        : { ...current, token: symbol, delegation: NO_DELEGATION },
    )
  }, [])
  /** The sender pays in ZEMT, or the sponsor that the request names. */
  const clearFeeChoice = useCallback(
    () => setChoice(current => ({ ...current, token: ZEMT.symbol, delegation: toSponsor(providedUrl) })),
    [providedUrl],
  )

  const accounts = useAppSelector(selectAccounts)
  const payer = choice.delegation.selectedDelegationAccount
  // The choice holds a copy, whose wallet may be gone, or sealed anew.
  const present = useMemo(
    () =>
      payer
        ? toPayingAccount(accounts.find(({ address }) => compareAddresses(address, payer.address)))
        : choice.delegation,
    [choice, payer, accounts],
  )
  const delegation = useMemo(
    () => resolveDelegation({ ...choice, delegation: present ?? NO_DELEGATION }, sender, networkType),
    [choice, present, sender, networkType],
  )
  return {
    ...delegation,
    /** Whoever was to pay the fee can't any more: the sender is to pay it. */
    isPayerGone: !present,
    isDelegated: delegation.selectedDelegationOption !== DelegationType.NONE,
    /** Whose payment the gas estimate assumes; a sponsor's own address is never known. */
    gasPayer: delegation.selectedDelegationAccount?.address ?? sender,
    selectedDelegationToken: choice.token,
    setSelectedDelegationToken,
    setSelectedDelegationUrl,
    setSelectedDelegationAccount,
    resetDelegation,
    clearFeeChoice,
  }
}
