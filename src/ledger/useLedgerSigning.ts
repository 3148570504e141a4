/*
 * Ties one signing job to the life of a screen and folds two stores, the connection's and the
 * signing's, into one step and one code for the sheet. The signing is started on mount and stopped
 * on unmount. A finished signature outranks whatever the connection reports afterwards.
 */
import { useEffect, useState, useSyncExternalStore } from 'react'
import { ledgerRadio } from '@/platform/ledgerRadio'
import type { AccountWithDevice } from '@/types'
import { LEDGER_ERROR_CODES } from './LEDGER_ERROR_CODES'
import { isSettingsCode, missingSettings } from './LedgerConfig'
import { LedgerDevice } from './LedgerDevice'
import { type LedgerJob, LedgerSigning } from './LedgerSigning'

export type SigningStep = 'CONNECTING' | 'CHECKING' | 'SIGNING' | 'DONE'

/** Connects to the account's device and has it sign, for as long as the screen is there. */
export function useLedgerSigning({ device, address }: AccountWithDevice, job: Omit<LedgerJob, 'signer'>) {
  // Made once: a later change of account or job doesn't reach the signing, while
  // `job.needsSettings` below is read at every render.
  const [signing] = useState(
    () =>
      new LedgerSigning(new LedgerDevice(device?.deviceId ?? '', ledgerRadio), { ...job, signer: address }),
  )
  useEffect(() => {
    signing.start()
    return () => void signing.stop()
  }, [signing])
  const connection = signing.device
  const { appOpen, appConfig, errorCode } = useSyncExternalStore(
    connection.subscribe,
    connection.getState,
    connection.getState,
  )
  const state = useSyncExternalStore(signing.subscribe, signing.getState, signing.getState)

  const findStep = (): SigningStep => {
    if (state.signature) return 'DONE'
    if (!appOpen) return 'CONNECTING'
    return job.needsSettings && missingSettings(appConfig) ? 'CHECKING' : 'SIGNING'
  }
  const findSheetCode = (): LEDGER_ERROR_CODES | undefined => {
    // The device has done its part: whether it is still there doesn't matter.
    if (state.signature) return undefined
    if (state.isAwaiting) return LEDGER_ERROR_CODES.WAITING_SIGNATURE
    // A job that doesn't need the settings goes on to SIGNING with them off, so their code must
    // not cover it with a sheet.
    return !job.needsSettings && isSettingsCode(errorCode) ? undefined : errorCode
  }
  return {
    ...state,
    retry: signing.retry,
    lookAgain: connection.lookAgain,
    step: findStep(),
    sheetCode: findSheetCode(),
  }
}
