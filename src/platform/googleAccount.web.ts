import { browserDevice } from './browser/device'
import { CloudFailure } from './cloudFailure'
import type { googleAccount as deviceAccount } from './googleAccount'

/** The local network takes the account's name for its token. */
export const googleAccount: typeof deviceAccount = {
  isAvailable: async () => true,
  async getToken() {
    if (!browserDevice.cloudAccount) throw new CloudFailure('OAUTH_INTERRUPTED', 'The user chose no account')
    return browserDevice.cloudAccount
  },
  forgetToken: async () => {},
  signOut: async () => {},
}
