/*
 * Chooses how a wallet's secret is offered for backup. The hook supplies the device and the
 * details for the root address in the route, along with the props of the password prompt. Until
 * both device and details are there, the body holds nothing but that prompt. A phrase gets the
 * cloud and manual page where the cloud is offered; a private key gets the manual one in either
 * case.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useIsCloudOffered } from '@/components/Cloud/useCloudBackup'
import { Layout } from '@/components/Layout/Layout'
import { RequireUserPassword } from '@/components/Security/RequireUserPassword'
import type { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import { DEVICE_TYPE } from '@/types'
import { isPhrase } from './BackupDetails'
import { CloudAndManualBackup } from './CloudAndManualBackup'
import { ManualBackup } from './ManualBackup'
import type { BackupRouteParams } from './routeParams'
import { useBackupDetails } from './useBackupDetails'

export function DetailsBackupScreen() {
  const { LL } = useI18nContext()
  const { params } = useRoute<RouteProp<BackupRouteParams, typeof Routes.ICLOUD_DETAILS_BACKUP>>()
  const isCloudOffered = useIsCloudOffered()
  // The prompt has to be rendered even while the details are missing. The device may be undefined
  // too, and the title then falls back to the one for a phrase.
  const { device, backupDetails, prompt } = useBackupDetails(params.rootAddress)
  return (
    <Layout
      safeAreaTestID="DetailsBackupScreen"
      title={device?.type === DEVICE_TYPE.LOCAL_PRIVATE_KEY ? LL.SB_PRIVATE_KEY() : LL.SB_RECOVERY_PHRASE()}
      body={
        <>
          {device && backupDetails ? (
            isCloudOffered && isPhrase(backupDetails) ? (
              <CloudAndManualBackup backupDetails={backupDetails} deviceToBackup={device} />
            ) : (
              <ManualBackup backupDetails={backupDetails} deviceToBackup={device} />
            )
          ) : null}
          <RequireUserPassword {...prompt} />
        </>
      }
    />
  )
}
