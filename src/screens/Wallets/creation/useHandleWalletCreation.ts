import { useState } from 'react'
import { useStore } from 'react-redux'
import { useDisclosure } from '@/design/hooks/useDisclosure'
import { useI18nContext } from '@/i18n'
import { showErrorToast } from '@/platform/toast'
import { useBiometrics } from '@/security/useBiometrics'
import { applicationSecurity, WalletEncryptionKeyHelper } from '@/security/vault'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch } from '@/store/hooks'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import type { RootState } from '@/store/types'
import { type NewLedgerDevice, SecurityLevelType } from '@/types'
import { createAttempts, creationErrorText, needsPin } from './attempt'
import type { LocalWalletRequest } from './createDevice'
import {
  addLedgerWallet,
  addWallet,
  createFirstLedgerWallet,
  createFirstWallet,
  type WalletCreationDependencies,
} from './createWallets'

type WithPin = LocalWalletRequest & { pin?: string }

/** Whichever screen asks. */
const attempt = createAttempts()

/**
 * Turns what a screen collected into a stored wallet. While onboarding: `onCreateWallet`, then `onSuccess`
 * with the PIN if its window opened. With wallets already there: the other two, after the identity check.
 * A Ledger has operations of its own for each.
 * Each tells whether the wallet is stored; the user has been told of a failure then.
 */
export function useHandleWalletCreation() {
  const { LL } = useI18nContext()
  const { isOpen, onOpen, onClose } = useDisclosure()
  const [isError, setIsError] = useState('')
  const hasBiometrics = useBiometrics()?.currentSecurityLevel === SecurityLevelType.BIOMETRIC
  const dispatch = useAppDispatch()
  const { getState } = useStore<RootState>()
  const track = useAnalyticTracking()
  const [session] = useState(() => applicationSecurity.getState().session)
  const dependencies: WalletCreationDependencies = {
    security: applicationSecurity,
    keys: WalletEncryptionKeyHelper,
    store: { dispatch, getState },
    session,
    track,
  }

  const report = (failure: unknown) => {
    const key = creationErrorText(failure)
    if (!key) return
    setIsError(LL[key]())
    showErrorToast({ text1: LL[key]() })
  }
  const underLoader = (create: () => Promise<void>, onFailure = report) =>
    attempt(async () => {
      dispatch(setIsAppLoading(true))
      try {
        await create()
      } finally {
        dispatch(setIsAppLoading(false))
      }
    }, onFailure)
  /** Under biometrics. Where they aren't there, or can't guard the keys, the user chooses a PIN. */
  const createFirst = async (create: () => Promise<void>): Promise<boolean> => {
    if (hasBiometrics) return underLoader(create, failure => (needsPin(failure) ? onOpen() : report(failure)))
    onOpen()
    return false
  }

  const onCreateWallet = (request: LocalWalletRequest) =>
    createFirst(() => createFirstWallet(dependencies, request))
  const onSuccess = ({ pin, ...request }: LocalWalletRequest & { pin: string }) => {
    onClose()
    return underLoader(() => createFirstWallet(dependencies, request, pin))
  }
  const createOnboardedWallet = ({ pin, derivationPath }: Pick<WithPin, 'pin' | 'derivationPath'>) =>
    underLoader(() => addWallet(dependencies, { derivationPath }, pin))
  const importOnboardedWallet = ({ pin, ...request }: WithPin) => {
    const add = () => addWallet(dependencies, request, pin)
    return pin ? attempt(add, report) : underLoader(add)
  }

  const onCreateLedgerWallet = (newLedger: NewLedgerDevice) =>
    createFirst(() => createFirstLedgerWallet(dependencies, newLedger))
  const onLedgerPinSuccess = ({ newLedger, pin }: { newLedger: NewLedgerDevice; pin: string }) => {
    onClose()
    return underLoader(() => createFirstLedgerWallet(dependencies, newLedger, pin))
  }
  const importLedgerWallet = (newLedger: NewLedgerDevice) =>
    underLoader(() => addLedgerWallet(dependencies, newLedger))

  return {
    onCreateLedgerWallet,
    onLedgerPinSuccess,
    importLedgerWallet,
    onCreateWallet,
    onSuccess,
    createOnboardedWallet,
    importOnboardedWallet,
    isOpen,
    onClose,
    isError,
  }
}
