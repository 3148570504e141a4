import { isIOS } from '@/platform/os'
import type { Cloud } from './CloudStore'

/** The cloud of this phone's platform; the other one's code can't even be loaded on it. */
export async function openCloud(): Promise<Cloud> {
  if (isIOS()) {
    const [{ createICloud }, { openCloudKit }] = await Promise.all([
      import('./iCloud'),
      import('@/platform/cloudKit'),
    ])
    return createICloud(openCloudKit())
  }
  const [{ createGoogleDrive }, { GoogleDriveManager }] = await Promise.all([
    import('./googleDrive'),
    import('@/platform/googleDrive'),
  ])
  return createGoogleDrive(GoogleDriveManager)
}
