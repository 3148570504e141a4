/*
 * Shows a sheet for each Bluetooth status that has an entry in a table of texts. The status goes
 * two ways: to `useSheetWhile`, which gets the obstacle or nothing, and into `shown`, which picks
 * the texts and what the button does. The button never closes the sheet itself; that follows from
 * the status.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { useSheetWhile } from '@/design/hooks/useSheetWhile'
import { useI18nContext } from '@/i18n'
import { useBluetoothStatus } from '@/ledger/useBluetoothStatus'
import type { BluetoothState } from '@/platform/bluetooth'
import { openBluetoothSettings } from '@/platform/bluetooth'
import { openAppSettings } from '@/platform/links'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { FacilitySheet } from './FacilitySheet'

const contents = {
  Unsupported: {
    title: 'ALERT_TITLE_UNSUPPORTED_BLUETOOTH',
    message: 'ALERT_MSG_UNSUPPORTED_BLUETOOTH',
    button: 'BTN_GO_BACK',
  },
  Unauthorized: {
    title: 'ALERT_TITLE_AUTHORIZE_BLUETOOTH',
    message: 'ALERT_MSG_AUTHORIZE_BLUETOOTH',
    button: 'BTN_GO_TO_SETTINGS',
  },
  PoweredOff: {
    title: 'ALERT_TITLE_ENABLE_BLUETOOTH',
    message: 'ALERT_MSG_ENABLE_BLUETOOTH',
    button: 'BTN_GO_TO_SETTINGS',
  },
} as const

type Obstacle = keyof typeof contents
/**
 * The table's keys decide: a status without an entry there gives the sheet no reason to be open.
 */
const isObstacle = (status: BluetoothState): status is Obstacle => status in contents

/** Opens by itself while the phone's Bluetooth can't be used, and goes once it can. */
export function BluetoothStatusBottomSheet() {
  const { LL, toUpper } = useI18nContext()
  const navigation = useNavigation()
  const { status } = useBluetoothStatus()
  const sheet = useSheetWhile(isObstacle(status) ? status : undefined)
  // Its text stays while it closes.
  const [shown, setShown] = useState<Obstacle>('PoweredOff')
  // Setting state while rendering makes React render again before the old text reaches the screen.
  // The comparison with `shown` is what ends the repetition.
  if (isObstacle(status) && status !== shown) setShown(status)

  const solve = () => {
    // No setting can help here, so the button leaves the screen instead.
    if (shown === 'Unsupported') {
      navigation.goBack()
      return
    }
    const open = shown === 'Unauthorized' ? openAppSettings : openBluetoothSettings
    // A failure is only logged, and the sheet remains for another try.
    open().catch(cause => warn(ERROR_EVENTS.LEDGER, 'The settings did not open', cause))
  }
  const { title, message, button } = contents[shown]
  return (
    <FacilitySheet
      {...sheet}
      testID="BluetoothStatusBottomSheet"
      title={LL[title]()}
      message={LL[message]()}
      button={toUpper(LL[button]())}
      onPress={solve}
    />
  )
}
