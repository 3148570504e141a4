import type { ScannedLedgerDevice } from '@/ledger/LedgerScanner'

/** Becomes the wallet's name, which nobody can change later: so never empty. */
export const ledgerName = ({ localName, name, productName }: ScannedLedgerDevice): string =>
  localName || name || productName || 'Ledger'
