import { type Account, DEVICE_TYPE, type Device, ERROR_EVENTS, type WatchedAccount } from '@/types'
import { AddressUtils, type QnsEntry } from '@/utils/AddressUtils'
import { debug } from '@/utils/logger'

const rootAlias = 'Root Account'

const nextAlias = (n: number, prefix?: string): string => `${prefix || 'Account'} ${n}`

/** The smallest number from 0 up that none of the accounts (or devices) uses. */
function getNextIndex(accounts: readonly { index: number }[]): number {
  const used = new Set(accounts.map(account => account.index))
  let next = 0
  while (used.has(next)) next++
  return next
}

function getAccountForIndex(index: number, device: Pick<Device, 'rootAddress' | 'xPub'>, n: number): Account {
  debug(ERROR_EVENTS.UTILS, 'Getting account for device, index ', index)
  if (!device.xPub) throw new Error("The XPub can't be null for HD devices")
  return {
    alias: nextAlias(n),
    address: AddressUtils.getAddressFromXPub(device.xPub, index),
    rootAddress: device.rootAddress,
    index,
    visible: true,
  }
}

/** Whether the record is a watch-only account. */
const isObservedAccount = (value: unknown): value is WatchedAccount =>
  typeof value === 'object' && value !== null && 'type' in value && value.type === DEVICE_TYPE.LOCAL_WATCHED

/** The record with the name that the name service has for its address; unchanged when it has none. */
function updateAccountQns<T extends { address: string; qnsName?: string }>(
  account: T,
  entries: readonly QnsEntry[],
): T {
  const entry = entries.find(({ address }) => AddressUtils.compareAddresses(address, account.address))
  return entry ? { ...account, qnsName: entry.name } : account
}

export const AccountUtils = {
  rootAlias,
  nextAlias,
  getNextIndex,
  getAccountForIndex,
  isObservedAccount,
  updateAccountQns,
}
