import { Fragment, type ReactNode, useLayoutEffect, useMemo, useState, useSyncExternalStore } from 'react'
import { type SecurityLevelType, WALLET_STATUS } from '@/types'
import type { ApplicationSecurity } from './ApplicationSecurity'
import {
  ApplicationSecurityContext,
  type ApplicationSecurityContextValue,
  AppReadyContext,
} from './ApplicationSecurityContext'
import { BiometricsUtils } from './BiometricsUtils'
import { BiometricsWatcher } from './BiometricsWatcher'
import { connectToDevice } from './connectToDevice'
import { chooseView, type SecurityState, type UnlockProblem } from './SecurityState'
import { BiometricsContext } from './useBiometrics'
import { applicationSecurity } from './vault'

/** The ways out of a locked wallet that does not open. */
export interface UnlockRecovery {
  retry: () => Promise<void>
  /** Erases the wallet: only after the user has confirmed that this can't be undone. */
  reset: () => Promise<void>
}

/** Drawn in place of the application; neither the state store nor the navigation exists there. */
export interface SecurityScreens {
  /** `onPinInserted` fails when the PIN does not open the wallet. */
  renderLockScreen: (props: { onPinInserted: (pinCode: string) => Promise<void> }) => ReactNode
  /** The wallet unlocks by biometrics, which this device can't use at present. */
  renderBlockedScreen: (props: UnlockRecovery) => ReactNode
  renderProblemScreen: (props: UnlockRecovery & { problem: UnlockProblem }) => ReactNode
  renderOfflineScreen: () => ReactNode
  /** A wallet of the previous storage scheme has to be upgraded before it opens. */
  renderUpgrade: (props: { securityType: SecurityLevelType }) => ReactNode
}

interface Props extends SecurityScreens {
  children: ReactNode
  security?: ApplicationSecurity
}

type ContextState = Pick<
  SecurityState,
  'stateStore' | 'images' | 'metadata' | 'walletStatus' | 'securityType'
>

function toContextValue(
  security: ApplicationSecurity,
  { stateStore, images, metadata, walletStatus, securityType }: ContextState,
): ApplicationSecurityContextValue | undefined {
  if (!stateStore || walletStatus === WALLET_STATUS.NOT_INITIALISED) return undefined
  return {
    stateStore,
    migrateOnboarding: security.migrateOnboarding,
    images,
    metadata,
    resetApplication: security.resetApplication,
    walletStatus,
    setWalletStatus: security.setWalletStatus,
    setIsAppReady: security.setIsAppReady,
    updateSecurityMethod: security.updateSecurityMethod,
    securityType,
    lockApplication: security.lockApplication,
    triggerAutoLock: security.triggerAutoLock,
    attachStateOwner: security.attachStateOwner,
    flushState: security.flushState,
  }
}

/** Draws the application only while its wallet is open, or while none exists yet. */
export function ApplicationSecurityProvider({ children, security = applicationSecurity, ...screens }: Props) {
  const state = useSyncExternalStore(security.subscribe, security.getState, security.getState)
  const [watcher] = useState(() => new BiometricsWatcher(BiometricsUtils))
  // An ordinary effect would first let an empty screen be painted.
  useLayoutEffect(() => connectToDevice(security, watcher), [security, watcher])
  const { stateStore, images, metadata, walletStatus, securityType } = state
  const value = useMemo(
    () => toContextValue(security, { stateStore, images, metadata, walletStatus, securityType }),
    [security, stateStore, images, metadata, walletStatus, securityType],
  )
  const retry = async () => {
    await watcher.refresh()
    await security.retryUnlock()
  }
  const recovery = { retry, reset: security.resetApplication }

  const draw = () => {
    switch (chooseView(state)) {
      case 'application':
        return (
          <ApplicationSecurityContext.Provider value={value}>
            <AppReadyContext.Provider value={state.isAppReady}>
              <Fragment key={state.session}>{children}</Fragment>
            </AppReadyContext.Provider>
          </ApplicationSecurityContext.Provider>
        )
      case 'offline':
        return (
          <ApplicationSecurityContext.Provider value={value}>
            {screens.renderOfflineScreen()}
          </ApplicationSecurityContext.Provider>
        )
      case 'pin':
        return screens.renderLockScreen({ onPinInserted: security.unlock })
      case 'blocked':
        return screens.renderBlockedScreen(recovery)
      case 'problem':
        return state.problem ? screens.renderProblemScreen({ ...recovery, problem: state.problem }) : null
      case 'upgrade':
        return screens.renderUpgrade({ securityType })
      case 'nothing':
        return null
    }
  }
  return <BiometricsContext value={watcher}>{draw()}</BiometricsContext>
}
