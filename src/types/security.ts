/**
 * Names the states around access to the wallet: its status, the level and kind of authentication,
 * and the occasions for a PIN.
 */
export enum WALLET_STATUS {
  NOT_INITIALISED = 'NOT_INITIALISED',
  FIRST_TIME_ACCESS = 'FIRST_TIME_ACCESS',
  MIGRATING = 'MIGRATING',
  LOCKED = 'LOCKED',
  UNLOCKED = 'UNLOCKED',
}

export enum SecurityLevelType {
  NONE = 'NONE',
  SECRET = 'SECRET',
  BIOMETRIC = 'BIOMETRIC',
}

export enum AuthenticationType {
  FINGERPRINT = 'FINGERPRINT',
  FACIAL_RECOGNITION = 'FACIAL_RECOGNITION',
}

export enum PinVerificationError {
  VALIDATE_PIN = 'VALIDATE_PIN',
  EDIT_PIN = 'EDIT_PIN',
}

/**
 * UNLOCK_WALLET is 0 and therefore falsy: test for an absent scenario with undefined, not by
 * truthiness.
 */
export enum LOCKSCREEN_SCENARIO {
  UNLOCK_WALLET = 0,
  WALLET_CREATION = 1,
  EDIT_OLD_PIN = 2,
  EDIT_NEW_PIN = 3,
}

/** The texts that the platform reports for its states. */
export enum AppStateType {
  ACTIVE = 'active',
  INACTIVE = 'inactive',
  BACKGROUND = 'background',
  UNKNOWN = 'unknown',
}
