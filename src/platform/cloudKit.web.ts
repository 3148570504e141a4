/*
 * Simulates iCloud in the browser by sending its records to a development service over HTTP. The
 * calls go through ask, which reads the account from the shared browserDevice anew for each
 * request, so a changed account takes effect at once. Trouble is thrown as a CloudFailure with a
 * code; save and remove turn the answer into a boolean, while the reading methods hand it on
 * unchecked.
 */
import { DEVELOPMENT_ICLOUD_URL } from '@/constants/settings'
import { browserDevice } from './browser/device'
import { CloudFailure } from './cloudFailure'
import type { CloudKitManager } from './cloudKit'

export type { CloudKitManager }

type Kind = 'wallet' | 'salt' | 'iv'

/** The local network keeps the records of every simulated iCloud account. */
async function ask(method: string, kind: Kind, rootAddress = '', record?: unknown): Promise<unknown> {
  const { cloudAccount } = browserDevice
  if (!cloudAccount) throw new CloudFailure('233', 'No iCloud account')
  // An empty root address drops out of the path: account "a" with "wallet" gives "a/wallet", which
  // lists all, and root address "0:b" gives "a/wallet/0%3Ab".
  const path = [cloudAccount, kind, rootAddress].filter(Boolean).map(encodeURIComponent).join('/')
  const response = await fetch(`${DEVELOPMENT_ICLOUD_URL}/${path}`, {
    method,
    // A browser lets a question wait for the same one before it, to which there may never be an answer.
    cache: 'no-store',
    ...(record === undefined
      ? {}
      : { headers: { 'content-type': 'application/json' }, body: JSON.stringify(record) }),
  }).catch(() => {
    // fetch rejects when no answer came at all; an error status is an answer and is handled below.
    throw new CloudFailure('411', 'iCloud could not be reached')
  })
  if (!response.ok) throw new CloudFailure('122', `iCloud answered ${response.status}`)
  return response.json()
}

/**
 * An answer other than a plain true counts as not saved.
 */
const save = async (kind: Kind, rootAddress: string, record: Record<string, string>) =>
  (await ask('PUT', kind, rootAddress, record)) === true
const remove = async (kind: Kind, rootAddress: string) => (await ask('DELETE', kind, rootAddress)) === true

export const openCloudKit = (): CloudKitManager => ({
  checkCloudKitAvailability: async () => browserDevice.cloudAccount !== '',
  saveToCloudKit: (rootAddress, data, deviceType, firstAccountAddress, derivationPath) =>
    save('wallet', rootAddress, { rootAddress, data, deviceType, firstAccountAddress, derivationPath }),
  saveSalt: (rootAddress, salt) => save('salt', rootAddress, { salt }),
  saveIV: (rootAddress, iv) => save('iv', rootAddress, { iv }),
  getAllFromCloudKit: () => ask('GET', 'wallet'),
  getWallet: rootAddress => ask('GET', 'wallet', rootAddress),
  getSalt: rootAddress => ask('GET', 'salt', rootAddress),
  getIV: rootAddress => ask('GET', 'iv', rootAddress),
  deleteWallet: rootAddress => remove('wallet', rootAddress),
  deleteSalt: rootAddress => remove('salt', rootAddress),
  deleteIV: rootAddress => remove('iv', rootAddress),
})
