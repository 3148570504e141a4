/**
 * Keeps the installed and latest versions with the verdict on them, and counts dismissed update
 * requests.
 */
export interface VersionUpdateState {
  installedVersion: string
  majorVersion: string
  latestVersion: string
  /** Null until the first check. */
  isUpToDate: boolean | null
  lastManifestCheck: unknown
  updateRequest: {
    dismissCount: number
    lastDismissedDate: number | null
  }
}
