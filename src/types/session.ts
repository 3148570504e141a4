/** WalletConnect's own verdict on where a session proposal came from, stored as received. */
export interface VerifyContext {
  origin: string
  validation: 'VALID' | 'INVALID' | 'UNKNOWN'
  verifyUrl: string
  isScam?: boolean
}

export interface SessionContext {
  verifyContext: VerifyContext
  /** The pairing came in through an app link. */
  isDeepLink: boolean
}
