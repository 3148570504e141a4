import { LEDGER_ERROR_CODES } from './LEDGER_ERROR_CODES'

/** The configuration byte of the device's app, as two hexadecimal digits. */
export enum LedgerConfig {
  /** Nothing read yet. */
  UNKNOWN = '0',
  CLAUSE_AND_CONTRACT_DISABLED = '00',
  CONTRACT_ONLY_ENABLED = '01',
  CLAUSE_ONLY_ENABLED = '02',
  /** The only one with which transactions are signed. */
  CLAUSE_AND_CONTRACT_ENABLED = '03',
}

const missing: Record<string, LEDGER_ERROR_CODES> = {
  [LedgerConfig.CLAUSE_AND_CONTRACT_DISABLED]: LEDGER_ERROR_CODES.CONTRACT_AND_CLAUSES_DISABLED,
  [LedgerConfig.CLAUSE_ONLY_ENABLED]: LEDGER_ERROR_CODES.CONTRACT_DISABLED,
  [LedgerConfig.CONTRACT_ONLY_ENABLED]: LEDGER_ERROR_CODES.CLAUSES_DISABLED,
}

/** Which setting the user has to switch on. */
export const missingSettings = (appConfig: string): LEDGER_ERROR_CODES | undefined => missing[appConfig]

export const isSettingsCode = (code: LEDGER_ERROR_CODES | undefined): boolean =>
  code !== undefined && Object.values(missing).includes(code)
