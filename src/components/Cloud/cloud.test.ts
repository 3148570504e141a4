/*
 * Runs the cloud store for both platforms against a local network that plays the clouds and can be
 * made slow or failing. A test opens a store as some platform and account, saves or deletes, and
 * then reads back what a phone could restore. The simulated device and the list of faults are
 * shared by the tests, so openAs sets the first each time and the second is cleared before each
 * test.
 */
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { browserDevice } from '@/platform/browser/device'
import { type CloudWalletBackup, DEVICE_TYPE, DerivationPath } from '@/types'
import { type CloudStore, createCloudStore } from './CloudStore'
import { openCloud } from './openCloud'

const ROOT = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
const OTHER = '0x435933c8064b4ae76be665428e0307ef2ccfbd68'
/**
 * The phrase names the salt it belongs to, so a mixed backup gives itself away: 'sealed with old'
 * beside the salt 'new' equals no whole().
 */
const backup = (salt: string, _rootAddress = ROOT): CloudWalletBackup => ({
  mnemonic: `sealed with ${salt}`,
  _rootAddress,
  deviceType: DEVICE_TYPE.LOCAL_MNEMONIC,
  firstAccountAddress: ROOT,
  salt,
  iv: new Uint8Array(16),
  derivationPath: DerivationPath.QSK,
})
/**
 * The base64 form of the bytes that backup() puts in `iv`, which is how they come back from the
 * cloud.
 */
const IV = Buffer.alloc(16).toString('base64')

/**
 * Hoisted, so that the local network is connected before the modules imported above are evaluated.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())
beforeEach(() => localnet.faults.clear())

/**
 * Gives each call without an account a new one, account-0, account-1 and so on, so that it starts
 * with an empty cloud.
 */
let accounts = 0
async function openAs(
  platform: 'ios' | 'android',
  account = `account-${accounts++}`,
  limit?: number,
): Promise<CloudStore> {
  // Has to come before openCloud, which chooses the cloud by the platform set here.
  Object.assign(browserDevice, { platform, cloudAccount: account })
  // An undefined limit leaves the store its default of 20 seconds.
  return createCloudStore(await openCloud(), () => {}, limit)
}

/** What a phone that lists its backups could restore: the secret with its own salt and IV. */
async function readAll(cloud: CloudStore) {
  // A listed entry may carry its salt and IV itself; they are asked for separately only when it
  // doesn't.
  const wallets = await cloud.getAllWalletFromCloud()
  return Promise.all(
    wallets.map(async ({ rootAddress, data, salt, iv }) => [
      data,
      salt ?? (await cloud.getSalt(rootAddress)),
      iv ?? (await cloud.getIV(rootAddress)),
    ]),
  )
}
const whole = (salt: string) => [`sealed with ${salt}`, salt, IV]

describe.each(['ios', 'android'] as const)('the cloud of %s', platform => {
  it('keeps one backup for each wallet, and those of each account apart', async () => {
    const cloud = await openAs(platform)
    expect(await cloud.saveWalletToCloud(backup('one'))).toBe(true)
    expect(await cloud.saveWalletToCloud(backup('other', OTHER))).toBe(true)
    // Saves the first wallet again: 'two' has to replace 'one' and leave the other wallet's backup
    // alone.
    expect(await cloud.saveWalletToCloud(backup('two'))).toBe(true)
    // Compared as sets, since the order of the list doesn't matter.
    expect(new Set(await readAll(cloud))).toEqual(new Set([whole('two'), whole('other')]))
    expect(await cloud.getWalletByRootAddress(ROOT)).toMatchObject({
      rootAddress: ROOT,
      firstAccountAddress: ROOT,
    })

    expect(await cloud.deleteWallet(ROOT)).toBe(true)
    expect(await cloud.getWalletByRootAddress(ROOT)).toBeUndefined()
    expect(await readAll(cloud)).toEqual([whole('other')])
    expect(await readAll(await openAs(platform))).toEqual([])
  })

  it.each(['drop', 'refuse'])(
    'lists nothing that can’t be restored, whichever request fails: %s',
    async way => {
      for (const change of ['save', 'delete'] as const) {
        // `step` is how many cloud requests get through before the rest fail: at 0 the first one
        // fails, at 1 the second, and so on through the whole operation.
        for (let step = 0; ; step++) {
          // Each round has its own account, so what a broken round leaves behind doesn't reach the
          // next.
          const account = `${platform}-${way}-${change}-${step}`
          const cloud = await openAs(platform, account)
          await cloud.saveWalletToCloud(backup('old'))
          // From then on nothing goes through, as after a kill.
          let requests = 0
          const meet = localnet.faults.meet.bind(localnet.faults)
          localnet.faults.meet = async (method, address) => {
            if (!/icloud|google-drive/.test(address)) return meet(method, address)
            return requests++ < step ? undefined : way === 'drop' ? 'drop' : { status: 500, body: 'no' }
          }
          const isDone =
            change === 'save' ? await cloud.saveWalletToCloud(backup('new')) : await cloud.deleteWallet(ROOT)
          // Put back before reading: with the failures still on, the list would come back empty
          // and the checks below would have nothing to look at.
          localnet.faults.meet = meet
          const left = await readAll(cloud)
          // A reported success has to be exact. After a reported failure the old backup, the new
          // one or none may be left, but never a mix of the two.
          if (isDone) expect(left).toEqual(change === 'save' ? [whole('new')] : [])
          else for (const found of left) expect([whole('old'), whole('new')]).toContainEqual(found)
          // Ends once nothing was made to fail. If the operation takes 4 requests, step 3 still
          // fails the last one and goes on, as 4 <= 3 is false, while step 4 lets all of them
          // through and stops.
          if (requests <= step) break
        }
      }
    },
  )

  it('tells a failed look-up from a missing backup, and refuses an incomplete one', async () => {
    const cloud = await openAs(platform)
    expect(await cloud.saveWalletToCloud(backup(''))).toBe(false)
    localnet.faults.add({ match: platform === 'ios' ? '/icloud' : '/google-drive', status: 500 })
    // The look-up rejects, where the list below answers the same failure with an empty array: only
    // the look-up lets a caller tell a failure from a missing backup.
    await expect(cloud.getWalletByRootAddress(ROOT)).rejects.toThrow()
    expect(await cloud.getAllWalletFromCloud()).toEqual([])
  })
})

it('an entry that can’t be read doesn’t spoil the list', async () => {
  const cloud = await openAs('ios', 'spoilt')
  await cloud.saveWalletToCloud(backup('one'))
  // Written straight to the server, as the store refuses to save an incomplete backup. It has only
  // a root address, so it fails the entry schema.
  const record = {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: '{"rootAddress":"0x1"}',
  }
  await fetch(`${localnet.url}/icloud/spoilt/wallet/0x1`, record)
  expect(await readAll(cloud)).toEqual([whole('one')])
  expect(await cloud.getWalletByRootAddress('0x1')).toBe('unreadable')
})

it('a second save waits for the end of a slow one, which nobody waits for any more', async () => {
  // Gives up after 100 ms, while the first PUT below takes 500 ms.
  const hasty = await openAs('ios', 'slow', 100)
  // Another store for the same account. The queue of changes is kept per root address outside the
  // stores, so this one's save also waits for the slow one.
  const patient = await openAs('ios', 'slow')
  localnet.faults.add({ match: '/icloud/slow/wallet', method: 'PUT', times: 1, delayMs: 500 })
  const given = hasty.saveWalletToCloud(backup('one'))
  const dropped = hasty.saveWalletToCloud(backup('dropped'))
  // The first save times out but goes on in the cloud. The second is given up while still queued,
  // so it isn't begun when its turn comes.
  expect(await Promise.all([given, dropped])).toEqual([false, false])
  expect(await patient.saveWalletToCloud(backup('two'))).toBe(true)
  expect(await readAll(patient)).toEqual([whole('two')])
})
