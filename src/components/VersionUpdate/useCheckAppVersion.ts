/*
 * Carries the versions of the manifest into the store and takes the decision from there. The
 * effect dispatches what has changed, the new status renders the hook again, and `isPromptDue`
 * weighs it together with the dismissals. The answer can therefore rest on stored values before a
 * manifest has arrived.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useMemo } from 'react'
import { getAppVersion } from '@/platform/deviceInfo'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectUpdatePromptStatus } from '@/store/selectors/preferenceSelectors'
import {
  setInstalledVersion,
  setIsUpToDate,
  setLatestVersion,
  setMajorVersion,
} from '@/store/slices/versionUpdateSlice'
import { SemanticVersionUtils } from '@/utils/SemanticVersionUtils'
import { isPromptDue } from './isPromptDue'
import { manifestQuery } from './releaseManifest'

/** Compares the installed version with the release manifest, and tells whether to ask for an update now. */
export function useCheckAppVersion(): { shouldShowUpdatePrompt: boolean } {
  const dispatch = useAppDispatch()
  const status = useAppSelector(selectUpdatePromptStatus)
  const { installedVersion, majorVersion, latestVersion } = status
  const { data: manifest } = useQuery(manifestQuery)

  useEffect(() => {
    if (!manifest) return
    const installed = getAppVersion()
    // Only `major` counts: 1.2.0 installed is too old for a major of 1.3.0, but not for a latest
    // of 1.4.0.
    const isUpdateNeeded = SemanticVersionUtils.moreThan(manifest.major, installed)
    if (installed !== installedVersion) dispatch(setInstalledVersion(installed))
    dispatch(setIsUpToDate(!isUpdateNeeded))
    if (isUpdateNeeded && manifest.major !== majorVersion) dispatch(setMajorVersion(manifest.major))
    if (manifest.latest !== latestVersion) dispatch(setLatestVersion(manifest.latest))
  }, [dispatch, manifest, installedVersion, majorVersion, latestVersion])

  // The clock is read when the status changes, so time passing on an open screen doesn't bring up
  // the prompt by itself.
  return { shouldShowUpdatePrompt: useMemo(() => isPromptDue(status, Date.now()), [status]) }
}
