import { type Account, DEVICE_TYPE, type Device } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'

const DEFAULT_DEVICE_ALIAS = /^Wallet \d+$/

const { compareAddresses } = AddressUtils

/**
 * The next account of an HD wallet: the smallest index that none of its accounts has, and whose address
 * nobody has yet. An address can be taken already, for instance by a watch-only account.
 */
export function buildNextAccount(device: Device, accounts: Account[]): Account {
  if (!device.xPub) throw new Error('This is not a valid HD wallet device')
  const passed = accounts.filter(account => compareAddresses(account.rootAddress, device.rootAddress))
  for (;;) {
    const index = AccountUtils.getNextIndex(passed)
    const address = AddressUtils.getAddressFromXPub(device.xPub, index)
    const prefix = DEFAULT_DEVICE_ALIAS.test(device.alias) ? undefined : device.alias
    const alias = AccountUtils.nextAlias(index + 1, prefix)
    const account: Account = { alias, address, rootAddress: device.rootAddress, index, visible: true }
    if (!accounts.some(taken => compareAddresses(taken.address, address))) return account
    passed.push(account)
  }
}

/** The account that a wallet starts with. */
export const buildFirstAccount = (device: Device, accounts: Account[]): Account =>
  device.type === DEVICE_TYPE.LOCAL_PRIVATE_KEY
    ? {
        alias: AccountUtils.rootAlias,
        address: device.rootAddress,
        rootAddress: device.rootAddress,
        index: -1,
        visible: true,
      }
    : buildNextAccount(device, accounts)
