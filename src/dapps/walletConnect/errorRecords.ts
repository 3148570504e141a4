/*
 * Holds the code and message pairs with which the wallet answers a dApp: one table for failed
 * requests, read through `getRpcError`, and one for refused or ended sessions. The second has to
 * cover every `UnsupportedReason`, so a verdict of `validateRequestNamespaces` can serve directly
 * as its key.
 */
import type { UnsupportedReason } from './namespaces'

export interface ErrorRecord {
  code: number
  message: string
}

const RPC_ERRORS = {
  internal: { code: -32603, message: 'Internal error' },
  userRejectedRequest: { code: 4001, message: 'User rejected the request' },
  invalidParams: { code: -32602, message: 'Invalid method parameter(s)' },
  methodNotSupported: { code: -32004, message: 'Method not supported' },
} satisfies Record<string, ErrorRecord>

/**
 * Hands out the shared record itself, not a copy, so callers mustn't change it.
 */
export const getRpcError = (name: keyof typeof RPC_ERRORS): ErrorRecord => RPC_ERRORS[name]

/** The protocol's own. */
export const REASONS = {
  USER_DISCONNECTED: { code: 6000, message: 'User disconnected.' },
  UNSUPPORTED_CHAINS: { code: 5100, message: 'Unsupported chains.' },
  UNSUPPORTED_METHODS: { code: 5101, message: 'Unsupported methods.' },
  UNSUPPORTED_EVENTS: { code: 5102, message: 'Unsupported events.' },
  UNSUPPORTED_ACCOUNTS: { code: 5103, message: 'Unsupported accounts.' },
} satisfies Record<UnsupportedReason | 'USER_DISCONNECTED' | 'UNSUPPORTED_ACCOUNTS', ErrorRecord>

export const ACCOUNT_NOT_FOUND: ErrorRecord = { code: 4100, message: 'Requested account not found' }
