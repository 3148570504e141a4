/**
 * Pairs an alias with an address, marked as KNOWN or CACHE.
 */
export enum ContactType {
  KNOWN = 'KNOWN',
  CACHE = 'CACHE',
}

export interface Contact {
  alias: string
  address: string
  type: ContactType
  qnsName?: string
}
