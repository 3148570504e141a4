import { GoogleSignin, statusCodes } from '@react-native-google-signin/google-signin'
import { CloudFailure } from './cloudFailure'

// The application's own files alone: nothing else of the user's can be read or written.
const SCOPE = 'https://www.googleapis.com/auth/drive.appdata'

const codeOf = (error: unknown) =>
  typeof error === 'object' && error !== null && 'code' in error ? error.code : undefined

/** The Google account whose files hold the backups. On Android only. */
export const googleAccount = {
  async isAvailable(): Promise<boolean> {
    return GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false }).catch(() => false)
  },

  /** Asks the user for an account when none is signed in. */
  async getToken(): Promise<string> {
    GoogleSignin.configure({ scopes: [SCOPE] })
    try {
      const known = await GoogleSignin.signInSilently()
      if (known.type !== 'success' && (await GoogleSignin.signIn()).type !== 'success') {
        throw new CloudFailure('OAUTH_INTERRUPTED', 'The user chose no account')
      }
      return (await GoogleSignin.getTokens()).accessToken
    } catch (cause) {
      if (cause instanceof CloudFailure) throw cause
      const code = codeOf(cause)
      if (code === statusCodes.SIGN_IN_CANCELLED) {
        throw new CloudFailure('OAUTH_INTERRUPTED', 'The user chose no account')
      }
      if (code === statusCodes.PLAY_SERVICES_NOT_AVAILABLE) {
        throw new CloudFailure('GOOGLE_SERVICES_UNAVAILABLE', 'No Google services')
      }
      throw new CloudFailure('GET_ACCOUNT', 'The account could not be opened')
    }
  },

  /** The service refused it: the next one is new. */
  forgetToken: async (token: string): Promise<void> =>
    void (await GoogleSignin.clearCachedAccessToken(token)),

  /** Done as well when nobody was signed in. */
  async signOut(): Promise<void> {
    if (!(await googleAccount.isAvailable())) return
    GoogleSignin.configure({ scopes: [SCOPE] })
    if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.signOut()
  },
}
