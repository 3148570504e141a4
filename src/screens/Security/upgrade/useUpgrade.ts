/*
 * Runs the upgrade from the previous storage scheme and holds what its screens share. A call to
 * start chooses between going ahead and asking for a PIN; enterPin checks that PIN, and perform
 * then reads the phrases or upgrades. A long absence forgets phrases and PIN and raises the round,
 * which restarts the screens and makes a pending read drop its result. The context hands all this
 * to the screens.
 */
import { createContext, useContext, useEffect, useRef, useState } from 'react'
import { useI18nContext } from '@/i18n'
import { getAppState, subscribeToAppState } from '@/platform/appState'
import { showErrorToast } from '@/platform/toast'
import { Absence } from '@/security/Absence'
import { AUTO_LOCK_AFTER_MS } from '@/security/autoLock'
import { BiometricErrors } from '@/security/BiometricErrors'
import { MigrationToSecurity_v2, type OldLocalWallet } from '@/security/upgrade/MigrationToSecurity_v2'
import { openOldWallet, WrongPinError } from '@/security/upgrade/openOldWallet'
import { upgradeSecurityToV2 } from '@/security/upgrade/upgradeSecurityToV2'
import { useBiometrics } from '@/security/useBiometrics'
import { getWalletSecurityKind } from '@/security/useWalletSecurity'
import { applicationSecurity } from '@/security/vault'
import { AnalyticsUtils, mixpanel } from '@/store/analytics/AnalyticsUtils'
import { AnalyticsEvent, ERROR_EVENTS, SecurityLevelType } from '@/types'
import { error } from '@/utils/logger'

const { readOldWallet, upgradeOldWallet } = applicationSecurity

type Purpose = 'backup' | 'upgrade'

/** Fixed texts only: a failure could quote what it read. */
const report = (status: string, details?: { error: string }) =>
  mixpanel?.track(AnalyticsEvent.SECURITY_UPGRADE, { status, ...details })

async function upgrade(pin?: string) {
  // Whether the user wants to be counted is part of the state that is still closed.
  AnalyticsUtils.initialize()
  report('STARTED')
  try {
    await upgradeOldWallet(dependencies => upgradeSecurityToV2(dependencies, pin))
  } catch (cause) {
    report('FAILED', { error: 'The upgrade failed' })
    // Thrown on after the report, so that perform can tell the user.
    throw cause
  }
  report('COMPLETED')
}

/** No lock stands before the upgrade: whoever finds the phone must not find phrases or a PIN there. */
function useLongAbsence(onReturn: () => void) {
  // The subscription below is made once, but the callback changes with each render. The ref lets
  // the one listener reach the latest.
  const listener = useRef(onReturn)
  useEffect(() => {
    listener.current = onReturn
  })
  useEffect(() => {
    const absence = new Absence({
      onReturn: awayMs => {
        if (awayMs > AUTO_LOCK_AFTER_MS) listener.current()
      },
    })
    // Gives the absence its starting state, as the subscription reports later changes.
    absence.onAppState(getAppState())
    return subscribeToAppState(absence.onAppState)
  }, [])
}

/** What both screens of the upgrade do. Phrases and PIN stay here: a navigator would keep its parameters. */
export function useUpgradeController(securityType: SecurityLevelType, openBackup: () => void) {
  const { LL } = useI18nContext()
  // Decides in start whether biometrics, a PIN or neither can open the wallet.
  const method = getWalletSecurityKind(securityType, useBiometrics()?.accessControl)
  const [wallets, setWallets] = useState<OldLocalWallet[]>([])
  const [notice, setNotice] = useState<'SECURITY_UPGRADE_ONLY_HARDWARE' | 'SECURITY_UPGRADE_ONLY_PK'>()
  const [purpose, setPurpose] = useState<Purpose>()
  const [isBusy, setIsBusy] = useState(false)
  // The PIN that opened the phrases, kept so that the upgrade after a backup doesn't ask again. It
  // stays undefined with biometrics.
  const heldPin = useRef<string>(undefined)
  /** Grows when the screens begin again; an upgrade that is running goes on. */
  const [round, setRound] = useState(0)
  // The same number as round, readable at once by async code; the state seen by a running function
  // is that of its own render.
  const currentRound = useRef(0)

  const forgetPhrases = () => {
    heldPin.current = undefined
    setWallets([])
  }
  // The flag isBusy is left alone: work still under way keeps start closed until it ends.
  useLongAbsence(() => {
    currentRound.current += 1
    setRound(currentRound.current)
    setPurpose(undefined)
    forgetPhrases()
  })

  const readPhrases = async (pin?: string) => {
    const begun = currentRound.current
    const found = await readOldWallet(dependencies =>
      MigrationToSecurity_v2.getMnemonicsFromStorage(dependencies, pin),
    )
    // If the user was away too long during the read, the round went from 0 to 1 while begun is
    // still 0. The phrases are then dropped and no screen opens.
    if (currentRound.current !== begun) return
    if (found.isOnlyLedger) return setNotice('SECURITY_UPGRADE_ONLY_HARDWARE')
    if (found.inOnlyPrivateKey) return setNotice('SECURITY_UPGRADE_ONLY_PK')
    if (found.localWallets.length === 0) return
    // Wallets without a phrase, such as those from a private key, have nothing to show here.
    setWallets(found.localWallets.filter(({ mnemonic }) => mnemonic))
    // Set after the checks above, so that a PIN isn't held when no phrases are shown.
    heldPin.current = pin
    openBackup()
  }
  const perform = async (wanted: Purpose, pin?: string) => {
    // Closes the PIN window before the work starts.
    setPurpose(undefined)
    setIsBusy(true)
    try {
      await (wanted === 'backup' ? readPhrases(pin) : upgrade(pin))
    } catch (cause) {
      // Cancelling is the user's choice and shows no error. The finally block still runs and frees
      // the buttons.
      if (BiometricErrors.isBiometricCanceled(cause)) return
      error(ERROR_EVENTS.ENCRYPTION, `The ${wanted} of a wallet of the previous storage scheme failed`)
      showErrorToast({ text1: LL.ERROR_GENERIC_OPERATION() })
    } finally {
      setIsBusy(false)
    }
  }

  return {
    wallets,
    notice,
    isBusy,
    round,
    isAskingForPin: purpose !== undefined,
    start(wanted: Purpose) {
      if (isBusy) return
      // A held PIN or biometrics goes straight on. Otherwise a PIN wallet sets the purpose, which
      // opens the PIN window, and enterPin carries on from there. The remaining cases can't be
      // unlocked now and just explain why.
      if (method === 'BIO_UNLOCK' || heldPin.current) void perform(wanted, heldPin.current)
      else if (method === 'PASS_UNLOCK') setPurpose(wanted)
      else if (securityType === SecurityLevelType.BIOMETRIC) {
        showErrorToast({
          text1: LL.ALERT_TITLE_BIO_PREVIOUSLY_DENIED_OR_UNAVAILABLE(),
          text2: LL.ALERT_MSG_BIO_PREVIOUSLY_DENIED_OR_UNAVAILABLE(),
        })
      } else showErrorToast({ text1: LL.ERROR_SECURITY_ACTION() })
    },
    cancelPin: () => setPurpose(undefined),
    /** Fails for a wrong PIN. */
    async enterPin(pin: string) {
      const begun = currentRound.current
      try {
        // Opening the wallet serves as the check of the PIN; its result isn't kept.
        await readOldWallet(dependencies => openOldWallet(dependencies, pin))
      } catch (cause) {
        // Rejecting tells the lock screen to show its PIN error and leaves the window open for
        // another try.
        if (cause instanceof WrongPinError) throw cause
        // No PIN is wrong when the keys can't be read.
        setPurpose(undefined)
        showErrorToast({ text1: LL.ERROR_SECURITY_ACTION() })
        // Returns normally, so that the lock screen doesn't call the PIN wrong.
        return
      }
      // Not awaited: the lock screen learns that the PIN was right without waiting for the work
      // itself. A round that changed during the check stops it here.
      if (purpose && currentRound.current === begun) void perform(purpose, pin)
    },
    /** Once the phrases have left the screen. */
    forgetPhrases,
  }
}

export const UpgradeContext = createContext<ReturnType<typeof useUpgradeController> | undefined>(undefined)

/**
 * Throws outside the provider, so callers needn't handle undefined.
 */
export function useUpgrade() {
  const value = useContext(UpgradeContext)
  if (!value) throw new Error('There is no upgrade here')
  return value
}
