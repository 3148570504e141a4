/*
 * Shows the details of one connected app in a bottom sheet, with a button to disconnect it. The
 * sheet is opened and closed through the ref by its parent, which also decides what the button
 * leads to.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { AppInfo } from '@/components/DApps/AppInfo'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { type ConnectedAppItem, describeApp } from './connectedApps'

type Props = {
  /**
   * Undefined until a first app has been picked; the sheet then renders without the details.
   */
  connectedApp: ConnectedAppItem | undefined
  /**
   * Only reports the press. ConnectedAppsScreen answers it by asking for confirmation, not by
   * disconnecting.
   */
  onDisconnect: () => void
  ref: Ref<BottomSheetModal>
}

export function AppDetailsBottomSheet({ connectedApp, onDisconnect, ref }: Props) {
  const { LL } = useI18nContext()
  return (
    <BaseBottomSheet ref={ref} dynamicHeight>
      <BaseView gap={24} testID="AppDetailsBottomSheet">
        <BaseText typographyFont="subTitleBold" role="heading">
          {LL.CONNECTED_APP_TITLE()}
        </BaseText>
        {connectedApp ? <AppInfo {...describeApp(connectedApp)} /> : null}
        <BaseButton
          w={100}
          haptics="Light"
          title={LL.COMMON_BTN_DISCONNECT()}
          action={onDisconnect}
          testID="connected-app-disconnect"
        />
      </BaseView>
    </BaseBottomSheet>
  )
}
