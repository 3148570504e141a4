import { createEmitter } from '@/platform/emitter'
import { AppStateType, ERROR_EVENTS, SecurityLevelType, WALLET_STATUS, type WalletSecret } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { info, error as logError } from '@/utils/logger'
import type { ApplicationSecurityDependencies } from './ApplicationSecurityDependencies'
import { areBiometricsUsable, type BiometricRecord } from './biometricRecord'
import { areKeysGone, findUnlockMethod } from './findUnlockMethod'
import { KEYCHAIN_ITEMS } from './Keychain'
import { migrateState, prune } from './moveState'
import { ROOT_ENTRY } from './rootEntry'
import { runAll } from './runAll'
import type { UnlockMethod } from './SecurityConfig'
import { INITIAL_SECURITY_STATE, type SecurityState, toUnlockProblem } from './SecurityState'
import type { StateOwner } from './StateOwner'
import type { StorageKeys } from './StorageEncryptionKeyHelper'

const { NOT_INITIALISED, FIRST_TIME_ACCESS, MIGRATING, LOCKED, UNLOCKED } = WALLET_STATUS
const { NONE, SECRET, BIOMETRIC } = SecurityLevelType

/** Encrypts a wallet's secret under the wallet key. */
export type SealWallet = (secret: WalletSecret) => Promise<string>

/**
 * The gate between the user and everything that the wallet stores. Outside facts (application state,
 * biometrics, reachability) are told to it; whoever draws follows its state.
 */
export class ApplicationSecurity {
  readonly #deps: ApplicationSecurityDependencies
  readonly #changes = createEmitter<SecurityState>()
  /** Held in memory only: what onboarding stored is unreadable after a restart. */
  readonly #onboardingKey = HexUtils.generateRandom(256)
  #state = INITIAL_SECURITY_STATE
  #appState = AppStateType.UNKNOWN
  #biometrics: BiometricRecord | undefined
  #owner: StateOwner | undefined
  /** Offline the state leaves the screen, but not the memory. */
  #ownerAway: StateOwner | undefined
  /** Of an upgrade that the user is still looking at. */
  #pendingStorageKeys: StorageKeys | undefined
  #isDeciding = false
  #mustDecideAgain = false

  constructor(dependencies: ApplicationSecurityDependencies) {
    this.#deps = dependencies
  }

  getState = (): SecurityState => this.#state

  subscribe = (listener: (state: SecurityState) => void): (() => void) => this.#changes.subscribe(listener)

  /** The state store names itself here as soon as it writes into the handed-out store. */
  attachStateOwner = (owner: StateOwner): (() => void) => {
    this.#owner = owner
    this.#ownerAway = undefined
    return () => {
      if (this.#owner !== owner) return
      this.#owner = undefined
      this.#ownerAway = owner
    }
  }

  /** Fails when the state could not be written. */
  flushState = (): void => this.#owner?.save()

  setAppState = async (appState: AppStateType): Promise<void> => {
    this.#appState = appState
    if (appState === AppStateType.BACKGROUND) this.#pendingStorageKeys = undefined
    await this.#decide()
  }

  setBiometrics = async (biometrics: BiometricRecord): Promise<void> => {
    this.#biometrics = biometrics
    await this.#decide()
    const { walletStatus, securityType, isBlocked } = this.#state
    if (walletStatus !== LOCKED || securityType !== BIOMETRIC) return
    if (isBlocked === !areBiometricsUsable(biometrics)) return
    await this.#openWithBiometrics()
  }

  setOnline = (isOnline: boolean | undefined): void => {
    if (isOnline === this.#state.isOnline) return
    // The application leaves the screen, and its store with it.
    if (this.#state.isOnline) this.#releaseOwner()
    this.#update({ isOnline, session: this.#state.session + (isOnline ? 0 : 1) })
  }

  setIsAppReady = (isAppReady: boolean): void => this.#update({ isAppReady })

  setWalletStatus = (walletStatus: WALLET_STATUS): void => {
    this.#update({ walletStatus })
    this.#decide()
  }

  /** With the PIN, or through the system's prompt without one. Fails for a wrong PIN. */
  unlock = (pinCode?: string): Promise<void> =>
    this.#deps.queue(async () => {
      const keys = await this.#readStorageKeys(pinCode).catch(error => {
        // No PIN helps then: the lock screen would call each of them wrong.
        const problem = toUnlockProblem(error)
        if (problem === 'key-missing' && this.#state.walletStatus === LOCKED) this.#update({ problem })
        throw error
      })
      if (this.#state.walletStatus !== LOCKED) return
      this.#open(keys)
      if (!pinCode) await this.#finishMoveToBiometrics()
    })

  /** Another try at a locked wallet that did not open. */
  retryUnlock = async (): Promise<void> => {
    if (!this.#state.problem && !this.#state.isBlocked) return
    this.#update({ problem: undefined })
    if (this.#state.walletStatus === LOCKED) await this.#checkSecurity()
    else await this.#decide()
  }

  /**
   * Makes the first wallet's key, lets `addWallet` put the wallet into the state, and moves what onboarding
   * built up into the wallet's own store. Whichever step fails, nothing of the new wallet stays, and the
   * caller gets the failure. `addWallet` must leave the state alone when it fails, and call no other
   * operation of the vault but `seal`.
   */
  migrateOnboarding = (
    type: UnlockMethod,
    pinCode: string | undefined,
    addWallet: (seal: SealWallet) => unknown,
  ): Promise<void> =>
    this.#deps.queue(async () => {
      if (this.#state.walletStatus !== FIRST_TIME_ACCESS) throw new Error('A wallet exists already')
      if ((type === SECRET) !== Boolean(pinCode)) throw new Error('A PIN belongs to the unlock method SECRET')
      const { ensureSaltAndIV, walletKeys } = this.#deps
      try {
        await ensureSaltAndIV()
        await walletKeys.init(pinCode)
        await addWallet(secret => walletKeys.encryptWallet(secret, pinCode))
      } catch (error) {
        await walletKeys
          .remove()
          .catch(() => logError(ERROR_EVENTS.SECURITY, 'Failed to remove the key of a failed wallet'))
        throw error
      }
      await this.#moveIn(type, pinCode)
    })

  /**
   * Reads a wallet of the previous storage scheme. Given from outside, like the upgrade: both are loaded with
   * their screens, which few users ever see.
   */
  readOldWallet = <T>(read: (dependencies: ApplicationSecurityDependencies) => Promise<T>): Promise<T> =>
    this.#deps.queue(() => read(this.#deps))

  /** `upgrade` gives the keys of the wallet's new store, which then opens in the usual way. */
  upgradeOldWallet = (
    upgrade: (dependencies: ApplicationSecurityDependencies) => Promise<StorageKeys>,
  ): Promise<void> =>
    this.#deps.queue(async () => {
      if (this.#state.walletStatus !== MIGRATING) throw new Error('There is nothing to upgrade')
      const keys = await upgrade(this.#deps)
      // The owner has just passed the prompt, and needn't once more.
      if (this.#state.securityType === BIOMETRIC) this.#pendingStorageKeys = keys
      this.setWalletStatus(NOT_INITIALISED)
    })

  /** Tries every step whatever an earlier one did, and then fails with the first failure. */
  resetApplication = (): Promise<void> => this.#deps.queue(() => this.#reset())

  /** Only an unlocked wallet locks. */
  lockApplication = (): void => {
    if (this.#state.walletStatus !== UNLOCKED) return
    const owner = this.#owner ?? this.#ownerAway
    this.#owner = undefined
    this.#ownerAway = undefined
    this.#attempt('Failed to store the state', () => owner?.close())
    this.#update({
      walletStatus: NOT_INITIALISED,
      stateStore: undefined,
      images: undefined,
      metadata: undefined,
      session: this.#state.session + 1,
    })
    this.#decide()
  }

  /** Locks unless the user is looking at the application. */
  triggerAutoLock = (): void => {
    if (this.#appState !== AppStateType.ACTIVE) this.lockApplication()
  }

  updateSecurityMethod = (pinCode: string, newPin?: string): Promise<boolean> =>
    this.#deps.queue(async () => {
      const isChanged = await this.#deps.backup.updateSecurityMethod(pinCode, newPin)
      if (isChanged) this.#update({ securityType: newPin ? SECRET : BIOMETRIC })
      return isChanged
    })

  async #moveIn(type: UnlockMethod, pinCode: string | undefined): Promise<void> {
    const { backup, config, storageKeys, stores } = this.#deps
    try {
      // The state that holds the new wallet has left the screen: what is stored lacks it.
      if (!this.#owner) throw new Error('There is no state to move')
      this.#releaseOwner({ mustFlush: true })
      // One that outlived a reset would lock this wallet out.
      await backup.clear()
      const keys = await storageKeys.init(pinCode)
      config.set(type)
      migrateState({
        onboardingStorage: stores.onboarding,
        encryptedStorage: stores.wallet,
        onboardingKey: this.#onboardingKey,
        encryptionKey: keys.stateKey,
      })
      this.#update({ securityType: type })
      this.#open(keys)
    } catch (error) {
      logError(ERROR_EVENTS.SECURITY, 'Failed to move the onboarding state', error)
      const owner = this.#owner
      await this.#reset().catch(cause => logError(ERROR_EVENTS.SECURITY, cause))
      owner?.clear()
      throw error
    }
    this.#attempt('Failed to empty the onboarding store', () => prune(stores.onboarding))
  }

  #update(change: Partial<SecurityState>) {
    this.#state = { ...this.#state, ...change }
    this.#changes.emit(this.#state)
  }

  #attempt(message: string, step: () => void) {
    try {
      step()
    } catch (error) {
      logError(ERROR_EVENTS.SECURITY, message, error)
    }
  }

  /** Writes come late: what is in memory reaches its store before the store is taken away. */
  #releaseOwner({ mustFlush = false } = {}) {
    const owner = this.#owner
    if (!owner) return
    if (mustFlush) owner.flush()
    else this.#attempt('Failed to store the state', () => owner.save())
    owner.stop()
  }

  async #decide() {
    const isDue = this.#appState === AppStateType.ACTIVE && this.#state.walletStatus === NOT_INITIALISED
    if (!isDue || !this.#biometrics) return
    if (this.#isDeciding) {
      // A lock can come while the unlock that this decision began is still tidying up.
      this.#mustDecideAgain = true
      return
    }
    this.#isDeciding = true
    this.#mustDecideAgain = false
    try {
      await this.#decideWalletStatus()
    } catch (error) {
      logError(ERROR_EVENTS.SECURITY, 'Failed to decide the wallet status', error)
      this.#update({ problem: 'storage-failed' })
    } finally {
      this.#isDeciding = false
    }
    await this.#deps.hideSplash().catch(() => {})
    if (this.#mustDecideAgain) await this.#decide()
  }

  async #decideWalletStatus() {
    const { previous, wallet } = this.#deps.stores
    // Without this entry the store of the previous scheme holds no wallet.
    if (previous.getString(ROOT_ENTRY)) {
      info(ERROR_EVENTS.SECURITY, 'User has onboarded, migrating to new storage')
      await this.#startUpgrade()
    } else if (wallet.getAllKeys().length === 0) {
      info(ERROR_EVENTS.SECURITY, 'No keys found in encrypted storage, user is onboarding')
      await this.#startOnboarding()
    } else {
      this.#update({ walletStatus: LOCKED, isBlocked: false, problem: undefined })
      await this.#checkSecurity()
    }
  }

  /** A phone that got the application's files without its keychain has nothing to upgrade with. */
  async #startUpgrade() {
    const { keychain } = this.#deps
    const securityType = await findUnlockMethod(this.#deps).catch(() => undefined)
    if (securityType) {
      this.#update({ walletStatus: MIGRATING, securityType, problem: undefined })
      return
    }
    const isGone = await areKeysGone(keychain).catch(() => false)
    this.#update({ problem: isGone ? 'key-missing' : 'keys-unreadable' })
  }

  /** Also ends a reset, or a first wallet, that a kill cut short. */
  async #startOnboarding() {
    const { stores, clearPreviousInstallation, queue } = this.#deps
    this.#attempt('Failed to empty the onboarding store', () => prune(stores.onboarding))
    this.#attempt('Failed to empty the store of pictures', () => prune(stores.images))
    // The first screen needn't wait for this. Whoever makes new keys does: they come through the same queue.
    const cleaning = queue(() => runAll([clearPreviousInstallation, this.#removeKeys]))
    this.#update({ ...this.#onboardingState(), walletStatus: FIRST_TIME_ACCESS })
    await cleaning.catch(error => logError(ERROR_EVENTS.SECURITY, 'Failed to delete previous storage', error))
  }

  #removeKeys = () => {
    const { backup, walletKeys, storageKeys, config } = this.#deps
    return runAll([backup.clear, walletKeys.remove, storageKeys.remove, config.remove])
  }

  #onboardingState(): Partial<SecurityState> {
    return {
      stateStore: { instance: this.#deps.stores.onboarding, encryptionKey: this.#onboardingKey },
      images: undefined,
      metadata: undefined,
      securityType: NONE,
      isBlocked: false,
      problem: undefined,
    }
  }

  async #checkSecurity() {
    try {
      const method = await findUnlockMethod(this.#deps)
      this.#update(method ? { securityType: method } : { problem: 'key-missing' })
      if (method === BIOMETRIC) await this.#openWithBiometrics()
    } catch (error) {
      logError(ERROR_EVENTS.SECURITY, 'Failed to get encryption keys', error)
      this.#update({ problem: 'key-missing' })
    }
  }

  async #openWithBiometrics() {
    if (!this.#biometrics || !areBiometricsUsable(this.#biometrics)) {
      this.#update({ isBlocked: true })
      return
    }
    this.#update({ isBlocked: false, problem: undefined })
    try {
      await this.unlock()
    } catch (error) {
      const problem = toUnlockProblem(error)
      if (problem !== 'biometrics-cancelled') {
        logError(ERROR_EVENTS.SECURITY, 'Failed to get encryption keys', error)
      }
      // The prompt comes back only when the user asks for it.
      this.#update({ problem })
    }
  }

  async #readStorageKeys(pinCode?: string): Promise<StorageKeys> {
    // Biometrics open the state without them, but not the wallets in it.
    if (!pinCode) await this.#deps.getSaltAndIV()
    const pending = this.#pendingStorageKeys
    this.#pendingStorageKeys = undefined
    if (pending && !pinCode) return pending
    const restored = pinCode ? await this.#deps.backup.restore(pinCode) : null
    return restored ? restored.storage : this.#deps.storageKeys.get({ pinCode })
  }

  async #finishMoveToBiometrics() {
    const { backup, keychain } = this.#deps
    try {
      if (await keychain.has(KEYCHAIN_ITEMS.WALLET_BIOMETRIC)) await backup.removePinItems()
    } catch (error) {
      logError(ERROR_EVENTS.SECURITY, 'Failed to remove the PIN items', error)
    }
  }

  #open({ stateKey, images, metadata }: StorageKeys) {
    const { stores } = this.#deps
    this.#update({
      stateStore: { instance: stores.wallet, encryptionKey: stateKey },
      images: { instance: stores.images, encryptionKey: images },
      metadata: { instance: stores.metadata, encryptionKey: metadata },
      walletStatus: UNLOCKED,
      problem: undefined,
    })
  }

  /** The stores go first and the method last: a kill in between leaves a wallet that opens, or none. */
  async #reset() {
    const { clearPreviousInstallation, stores } = this.#deps
    this.#pendingStorageKeys = undefined
    this.#owner?.stop()
    await runAll([
      () => prune(stores.wallet),
      () => prune(stores.previous),
      () => prune(stores.onboarding),
      () => prune(stores.images),
      () => this.#update({ ...this.#onboardingState(), walletStatus: FIRST_TIME_ACCESS }),
      // A wallet that never opened has nobody else to clear what it kept beside its state.
      clearPreviousInstallation,
      this.#removeKeys,
    ])
  }
}
