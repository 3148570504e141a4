/*
 * Checks which accounts are offered a username, with one account for each reason to be refused and
 * a single one that passes.
 */
import { expect, it } from 'vitest'
import { account, device, watched } from '@/store/testing/fixtures'
import { DEVICE_TYPE } from '@/types'
import { getClaimableUsernames } from './getClaimableUsernames'

it('offers a username only to own accounts that are known to have none', () => {
  const of = (digits: string, type = DEVICE_TYPE.LOCAL_MNEMONIC) => ({
    ...account(digits, digits),
    device: device(digits, { type }),
  })
  const free = of('1')
  const accounts = [
    free,
    of('2'),
    of('3'),
    of('4', DEVICE_TYPE.LEDGER),
    { ...of('5'), visible: false },
    watched('6'),
  ]
  // `of('3')` gets no entry, so its name counts as unknown. After that filter index 1 is
  // `of('2')`, the one with a name. Upper-case digits show that letter case doesn't matter.
  const names = accounts
    .filter((_, i) => i !== 2)
    .map(({ address }, i) => ({
      address: address.toUpperCase().replace('0X', '0x'),
      name: i === 1 ? 'ada.qsk' : '',
    }))
  expect(getClaimableUsernames(names, accounts)).toEqual([free.address])
  expect(getClaimableUsernames(undefined, accounts)).toEqual([])
})
