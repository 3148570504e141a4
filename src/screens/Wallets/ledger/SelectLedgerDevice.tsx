/*
 * Scans for Ledger devices, lists those found and carries the selected one to the settings screen.
 * Scanning depends on readyToScan, which also picks the footer: the import button when it is true,
 * the request for permissions when it is false. The scan hook reports each device through
 * onAddDevice, which preselects the first, while availableDevices feeds the list and the count.
 * Going on stops the scan before the next screen opens.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import BlePairingDark from '@/Assets/Lottie/BlePairingDark.json'
import { Layout } from '@/components/Layout/Layout'
import { BluetoothStatusBottomSheet } from '@/components/Ledger/BluetoothStatusBottomSheet'
import { GivePermissions } from '@/components/Ledger/GivePermissions'
import { LocationStatusBottomSheet } from '@/components/Ledger/LocationStatusBottomSheet'
import { Routes } from '@/constants/routes'
import { Animation } from '@/design/components/Animation'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'
import { useI18nContext } from '@/i18n'
import { LedgerAndroidPermissions } from '@/ledger/LedgerAndroidPermissions'
import type { ScannedLedgerDevice } from '@/ledger/LedgerScanner'
import { useScanLedgerDevices } from '@/ledger/useScanLedgerDevices'
import { isAndroid } from '@/platform/os'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectHasOnboarded } from '@/store/selectors/deviceSelectors'
import { AnalyticsEvent } from '@/types'
import { LedgerDeviceBox } from './LedgerDeviceBox'

/** First step of an import: which Ledger. */
export function SelectLedgerDevice() {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  // Tells the analytics whether the import adds to an existing setup or is part of the first one.
  const context = useAppSelector(selectHasOnboarded) ? 'management' : 'onboarding'
  // biome-ignore lint/correctness/useExhaustiveDependencies: tells that the screen has opened
  useEffect(() => {
    // Both events are sent once per mount. The empty dependency list keeps a later change of
    // context from sending them again.
    track(AnalyticsEvent.IMPORT_HW_PAGE_LOADED)
    track(AnalyticsEvent.IMPORT_HW_LEDGER_START, { context })
  }, [])

  const { androidPermissionsGranted, checkPermissions } = LedgerAndroidPermissions()
  // The permission flag counts on Android alone. Elsewhere the scan may start at once, whatever
  // the flag says.
  const readyToScan = !isAndroid() || androidPermissionsGranted
  const [selected, setSelected] = useState<ScannedLedgerDevice>()
  // Preselects the first device found and never overrides a selection: if A is found and then B, A
  // stays; if the user pressed B, a later C changes nothing. The updater form reads the current
  // selection, so the callback needs no dependencies and keeps its identity between renders.
  const onAddDevice = useCallback((device: ScannedLedgerDevice) => setSelected(held => held ?? device), [])
  const { availableDevices, unsubscribe } = useScanLedgerDevices({ onAddDevice, readyToScan })
  // Chooses among three texts: 0 says that none was found, 1 uses the singular, and 2 or more pass
  // the number into the plural text.
  const count = availableDevices.length

  const proceed = () => {
    // The button is disabled without a selection; this check also narrows the type, so the route
    // param below is a real device.
    if (!selected) return
    // Ends the scan here, because navigating on may leave this screen mounted beneath the next
    // one, where it would go on scanning.
    unsubscribe()
    void triggerImpact({ level: 'Light' })
    // The whole scanned device travels as the param, not just its id, so the following screens
    // needn't look it up again.
    navigation.navigate(Routes.IMPORT_HW_LEDGER_ENABLE_ADDITIONAL_SETTINGS, { device: selected })
    track(AnalyticsEvent.IMPORT_HW_SELECTED_LEDGER)
  }

  return (
    <Layout
      safeAreaTestID="SelectLedgerDevice"
      title={LL.WALLET_LEDGER_SELECT_DEVICE_TITLE()}
      body={
        <BaseView gap={24}>
          <BaseText typographyFont="body">{LL.WALLET_LEDGER_SELECT_DEVICE_SB()}</BaseText>
          <BaseView gap={8}>
            <Animation source={BlePairingDark} style={{ width: '100%', height: 100 }} />
            <BaseText align="center" typographyFont="bodyBold" testID="ledger-count" aria-live="polite">
              {count > 1
                ? LL.WALLET_LEDGER_MORE_DEVICES_FOUND({ count })
                : count === 1
                  ? LL.WALLET_LEDGER_ONE_DEVICE_FOUND()
                  : LL.WALLET_LEDGER_NO_DEVICES_FOUND()}
            </BaseText>
          </BaseView>
          {count > 0 ? (
            <BaseView gap={16}>
              {availableDevices.map(device => (
                <LedgerDeviceBox
                  key={device.id}
                  device={device}
                  isSelected={device.id === selected?.id}
                  onPress={() => setSelected(device)}
                />
              ))}
            </BaseView>
          ) : null}
          <BluetoothStatusBottomSheet />
          <LocationStatusBottomSheet />
        </BaseView>
      }
      footer={
        readyToScan ? (
          <BaseButton
            testID="ledger-import-device"
            w={100}
            title={LL.COMMON_LBL_IMPORT()}
            disabled={!selected}
            action={proceed}
          />
        ) : (
          <GivePermissions onPress={() => void checkPermissions()} />
        )
      }
    />
  )
}
