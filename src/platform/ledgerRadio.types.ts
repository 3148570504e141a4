import type Transport from '@ledgerhq/hw-transport'

/** What a Ledger tells of itself before anybody connects. */
export interface LedgerDescriptor {
  id?: string
  isConnectable?: boolean | null
  localName?: string | null
  name?: string | null
  rssi?: number | null
}

export interface LedgerEvent {
  /** "add" for each advertisement; others are not expected. */
  type: string
  descriptor: LedgerDescriptor
  deviceModel?: { productName?: string } | null
}

export interface LedgerObserver {
  next: (event: LedgerEvent) => void
  error: (cause: unknown) => void
  complete: () => void
}

/** Finds Ledgers, and connects to one at a time. */
export interface LedgerRadio {
  /** Disconnects every device first. */
  listen: (observer: LedgerObserver) => { unsubscribe: () => void }
  /** The connection emits "disconnect" when it is lost or closed. */
  open: (id: string) => Promise<Transport>
  /** Closes the connection, or gives up opening it. */
  disconnect: (id: string) => Promise<void>
}

export type { Transport }
