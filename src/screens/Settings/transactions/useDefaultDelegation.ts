/*
 * Reads and writes the default fee payer of the selected network. Reads go through selectors, and
 * writes are dispatched with the genesis id of that network, so each chain keeps a choice of its
 * own. The setters share one helper that replaces the option, the account and the address
 * together.
 */
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import {
  getDefaultDelegationAccount,
  getDefaultDelegationOption,
  getDefaultDelegationUrl,
} from '@/store/selectors/delegationSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import {
  setDefaultDelegationAccount,
  setDefaultDelegationOption,
  setDefaultDelegationUrl,
} from '@/store/slices/delegationSlice'
import { type AccountWithDevice, DEVICE_TYPE, DelegationType } from '@/types'

/** Who pays the fees on the selected network unless a transaction says otherwise. */
export function useDefaultDelegation() {
  const dispatch = useAppDispatch()
  // As the selectors read it: the chain client can still be on its way from another network.
  const genesisId = useAppSelector(selectSelectedNetwork).genesis.id

  // Whatever the choice leaves out is written as undefined: picking an address clears the stored
  // account, and NONE clears both. Without this a stale payer would stay beside the new option.
  const store = (type: DelegationType, choice: { account?: AccountWithDevice; url?: string } = {}) => {
    dispatch(setDefaultDelegationOption({ type, genesisId }))
    dispatch(setDefaultDelegationAccount({ delegationAccount: choice.account, genesisId }))
    dispatch(setDefaultDelegationUrl({ url: choice.url, genesisId }))
  }
  return {
    selectedDelegationOption: useAppSelector(getDefaultDelegationOption),
    selectedDelegationAccount: useAppSelector(getDefaultDelegationAccount),
    selectedDelegationUrl: useAppSelector(getDefaultDelegationUrl),
    setNoDelegation: () => store(DelegationType.NONE),
    setSelectedDelegationAccount: (account: AccountWithDevice) => {
      // Other device types, or an account without a device, dispatch nothing, so the previous
      // choice stands.
      if (account.device?.type === DEVICE_TYPE.LOCAL_MNEMONIC) store(DelegationType.ACCOUNT, { account })
    },
    setSelectedDelegationUrl: (url: string) => store(DelegationType.URL, { url }),
  }
}
