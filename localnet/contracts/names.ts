import { type Call, type Contract, defineContract, Revert } from '../chain/contract'
import type { State } from '../chain/State'

const NOBODY = `0x${'0'.repeat(40)}`
/** Parent of the names that wallet users claim free of charge. */
const CLAIMABLE_PARENT = '.nembra.qsk'

const ownerKey = (name: string) => `name:${name.toLowerCase()}`
const primaryKey = (account: string) => `primary-name:${account.toLowerCase()}`

/** Gives the name to the account and shows it wherever the account is named. */
export function assignName(state: State, name: string, account: string): void {
  state.set(ownerKey(name), account.toLowerCase())
  state.set(primaryKey(account), name)
}

function claim(call: Call, label: string): void {
  const name = label.endsWith(CLAIMABLE_PARENT) ? label : label + CLAIMABLE_PARENT
  if (!/^[a-z0-9]{3,20}$/.test(name.slice(0, -CLAIMABLE_PARENT.length))) throw new Revert('invalid name')
  if (call.state.text(ownerKey(name))) throw new Revert('name is taken')
  call.state.set(ownerKey(name), call.caller)
}

function setPrimaryName(call: Call, name: string): void {
  if (call.state.text(ownerKey(name)) !== call.caller) throw new Revert('name belongs to another account')
  call.state.set(primaryKey(call.caller), name)
}

/** All contracts of the name service answer all its functions, so callers may ask any of them. */
export const nameService: Contract = defineContract({
  'getAddresses(string[]) view returns (address[])': ({ state }, names: string[]) =>
    names.map(name => state.text(ownerKey(name)) || NOBODY),
  'getNames(address[]) view returns (string[])': ({ state }, accounts: string[]) =>
    accounts.map(account => state.text(primaryKey(account))),
  'claim(string, address)': claim,
  'setName(string)': setPrimaryName,
})
