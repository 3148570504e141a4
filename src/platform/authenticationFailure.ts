export type AuthenticationFailureReason = 'cancelled' | 'too-many-attempts' | 'unavailable' | 'other'

/** Why the system's authentication gave no access; told from the platform's own codes, never from texts. */
export class AuthenticationFailure extends Error {
  override name = 'AuthenticationFailure'

  constructor(
    readonly reason: AuthenticationFailureReason,
    readonly code: string,
  ) {
    super(`Authentication failed: ${code}`)
  }
}
