/**
 * Compiled, never run: every module offers the browser exactly what it offers the phone, so a caller
 * that works on one builds on the other.
 */
type Same<Device, Browser> = [Device] extends [Browser] ? ([Browser] extends [Device] ? true : false) : false

/**
 * One true or false for each listed pair. `typeof import` is a type, so none of these modules is
 * loaded. It covers exported values, not exported interfaces. An export that only one half has
 * gives false in whichever direction lacks it, and so does a parameter that one half requires and
 * the other leaves out. For `pictureCache` both halves export a single function that takes nothing
 * and returns `Promise<void>`, which gives true.
 */
type Halves = [
  Same<typeof import('./aesCbc'), typeof import('./aesCbc.web')>,
  Same<typeof import('./alert'), typeof import('./alert.web')>,
  Same<typeof import('./analytics'), typeof import('./analytics.web')>,
  Same<typeof import('./appState'), typeof import('./appState.web')>,
  Same<typeof import('./backgroundTasks'), typeof import('./backgroundTasks.web')>,
  Same<typeof import('./biometrics'), typeof import('./biometrics.web')>,
  Same<typeof import('./camera'), typeof import('./camera.web')>,
  Same<typeof import('./cacheRoom'), typeof import('./cacheRoom.web')>,
  Same<typeof import('./clipboard'), typeof import('./clipboard.web')>,
  Same<typeof import('./CodeCamera'), typeof import('./CodeCamera.web')>,
  Same<typeof import('./crashReports'), typeof import('./crashReports.web')>,
  Same<typeof import('./deviceInfo'), typeof import('./deviceInfo.web')>,
  Same<typeof import('./haptics'), typeof import('./haptics.web')>,
  Same<typeof import('./keychain'), typeof import('./keychain.web')>,
  Same<typeof import('./keyValueStore'), typeof import('./keyValueStore.web')>,
  Same<typeof import('./links'), typeof import('./links.web')>,
  Same<typeof import('./nativeCrypto'), typeof import('./nativeCrypto.web')>,
  Same<typeof import('./os'), typeof import('./os.web')>,
  Same<typeof import('./pictureCache'), typeof import('./pictureCache.web')>,
  Same<typeof import('./reachability'), typeof import('./reachability.web')>,
  Same<typeof import('./restart'), typeof import('./restart.web')>,
  Same<typeof import('./saveMedia'), typeof import('./saveMedia.web')>,
  Same<typeof import('./secureStore'), typeof import('./secureStore.web')>,
  Same<typeof import('./splash'), typeof import('./splash.web')>,
  Same<typeof import('./storeReview'), typeof import('./storeReview.web')>,
  Same<typeof import('./streamingFetch'), typeof import('./streamingFetch.web')>,
  Same<typeof import('./uuid'), typeof import('./uuid.web')>,
]

/**
 * The assignment is what enforces the comparison: a single false among the pairs turns the
 * declared type into false, and `true` no longer fits it. The compiler then complains here without
 * naming the pair, which the entries of `Halves` show.
 */
export const isPlatformWhole: Halves extends true[] ? true : false = true
