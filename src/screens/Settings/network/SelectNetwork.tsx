/*
 * Shows the current network in a titled section and asks the parent to open the picker when it is
 * pressed. It keeps no state and doesn't change the network itself.
 */
import { NetworkBox } from '@/components/Pickers/NetworkBox'
import { useI18nContext } from '@/i18n'
import type { Network } from '@/types'
import { SettingsSection } from '../SettingsSection'

type Props = { selectedNetwork: Network; openBottomSheet: () => void }

export function SelectNetwork({ selectedNetwork, openBottomSheet }: Props) {
  const { LL } = useI18nContext()
  return (
    <SettingsSection title={LL.BD_SELECT_NETWORK()} description={LL.BD_SELECT_NETWORK_DESC()}>
      <NetworkBox
        network={selectedNetwork}
        rightIcon="icon-search"
        onPress={openBottomSheet}
        testID="selected-network"
      />
    </SettingsSection>
  )
}
