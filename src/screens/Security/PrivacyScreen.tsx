/*
 * Gathers the security settings: unlock method, PIN change, wallet backups and, with developer
 * features on, analytics tracking. Changing the PIN takes several steps: the link opens the backup
 * warning, its confirmation starts `useEditPin`, and that hook steers the PIN prompt at the end of
 * the body. The warning and the prompt are always mounted and are opened by their own state, so
 * their place in the layout doesn't matter.
 */
import { useNavigation } from '@react-navigation/native'
import { EnableFeature } from '@/components/Inputs/EnableFeature'
import { Layout } from '@/components/Layout/Layout'
import { RequireUserPassword } from '@/components/Security/RequireUserPassword'
import { Routes } from '@/constants/routes'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { useWalletSecurity } from '@/security/useWalletSecurity'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { isDevelopment } from '@/store/isDevelopment'
import { selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { selectDevicesState } from '@/store/selectors/deviceSelectors'
import {
  selectAnalyticsTrackingEnabled,
  selectAreDevFeaturesEnabled,
} from '@/store/selectors/preferenceSelectors'
import { setAnalyticsTrackingEnabled } from '@/store/slices/userPreferencesSlice'
import { DEVICE_TYPE, ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { BackupWarningBottomSheet } from './BackupWarningBottomSheet'
import { DevicesBackupState } from './DevicesBackupState'
import { EnableBiometrics } from './EnableBiometrics'
import { useEditPin } from './useEditPin'

export function PrivacyScreen() {
  const { LL } = useI18nContext()
  const { navigate } = useNavigation()
  const dispatch = useAppDispatch()
  const devices = useAppSelector(selectDevicesState)
  // Undefined when no account is selected; the type check in `pressEditPin` then fails and the
  // ordinary path is taken.
  const selectedDevice = useAppSelector(selectSelectedAccountOrNull)?.device
  // Decides whether the analytics switch is drawn at all; the stored setting stays as it is while
  // the switch is hidden.
  const areDevFeaturesEnabled = useAppSelector(selectAreDevFeaturesEnabled)
  const isAnalyticsEnabled = useAppSelector(selectAnalyticsTrackingEnabled)
  // With biometrics as the unlock method there is no PIN to edit, so the link is left out.
  const { isWalletSecurityBiometrics } = useWalletSecurity()
  // Separate from the warning inside `EnableBiometrics`. This one is for the PIN alone and
  // therefore leaves `isUpgradeSecurity` off, which keeps the Android text about upgrading away.
  const warning = useBottomSheetModal()
  // One hook holds the whole course of the change, and the prompt takes its scenario and its
  // validation mode from it. Passing fixed values there instead would break the link between the
  // step and what the prompt asks.
  const editPin = useEditPin()

  // Doesn't start the change itself; that waits for `onConfirm` of the warning, so closing the
  // sheet leaves the PIN untouched.
  const pressEditPin = () => {
    // The selected account decides, not the list of wallets: with a Ledger selected the user gets
    // a toast and the flow ends here, even if local wallets exist too.
    if (selectedDevice?.type === DEVICE_TYPE.LEDGER) {
      showWarningToast({ text1: LL.HEADS_UP(), text2: LL.ALERT_CANT_BACKUP_LEDGER() })
    } else {
      warning.onOpen()
    }
  }

  return (
    <Layout
      safeAreaTestID="PrivacyScreen"
      title={LL.TITLE_PRIVACY()}
      body={
        <BaseView gap={24}>
          {isDevelopment ? (
            <EnableFeature
              title={LL.SB_PASSWORD_AUTH()}
              subtitle={LL.BD_APP_LOCK()}
              value={false}
              onValueChange={value => warn(ERROR_EVENTS.SETTINGS, 'Password authorization', value)}
            />
          ) : null}
          <EnableBiometrics />
          {isWalletSecurityBiometrics ? null : (
            <BaseTouchable
              testID="edit-pin"
              title={LL.BTN_EDIT_PIN()}
              underlined
              haptics="Light"
              action={pressEditPin}
              style={{ alignSelf: 'flex-end' }}
            />
          )}
          <DevicesBackupState
            devices={devices}
            // The backup screen asks for the owner and decrypts for itself: no secret is a route parameter.
            onPress={({ rootAddress }) => navigate(Routes.ICLOUD_DETAILS_BACKUP, { rootAddress })}
          />
          {areDevFeaturesEnabled ? (
            <EnableFeature
              title={LL.SB_ANALYTICS_TRACKING()}
              subtitle={LL.BD_ANALYTICS_TRACKING()}
              value={isAnalyticsEnabled}
              onValueChange={value => {
                // The switch shows the stored value, so it moves because the store has changed and
                // not because it was pressed.
                dispatch(setAnalyticsTrackingEnabled(value))
              }}
            />
          ) : null}
          <RequireUserPassword
            isOpen={editPin.isEditPinPromptOpen}
            onClose={editPin.closeEditPinPrompt}
            onSuccess={editPin.onPinSuccess}
            scenario={editPin.lockScreenScenario}
            isValidatePassword={editPin.isValidatePassword}
          />
          <BackupWarningBottomSheet
            ref={warning.ref}
            onConfirm={editPin.onEditPinPress}
            onClose={warning.onClose}
          />
        </BaseView>
      }
    />
  )
}
