/** What stands between the wallet and a signature, for the screens. */
export enum LEDGER_ERROR_CODES {
  OFF_OR_LOCKED = 'off_or_locked',
  NO_QSK_APP = 'no_qsk_app',
  UNKNOWN = 'unknown',
  /** The device holds another wallet. */
  WRONG_ROOT_ACCOUNT = 'wrong_root_account',
  CONNECTING = 'connecting',
  WAITING_SIGNATURE = 'waiting_signature',
  CONTRACT_AND_CLAUSES_DISABLED = 'contracts_and_clauses_disabled',
  CONTRACT_DISABLED = 'contract_disabled',
  CLAUSES_DISABLED = 'clauses_disabled',
  USER_REJECTED = 'user_rejected',
  DEVICE_NOT_FOUND = 'device_not_found',
}
