/*
 * Shows the current network as a small pill that leads to the network settings. The network hook
 * supplies both the name and the main-network flag; that flag decides whether the pill appears at
 * all and which background it gets.
 */
import { useNavigation } from '@react-navigation/native'
import { Routes } from '@/constants/routes'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { triggerImpact } from '@/design/HapticsService'
import { useTheme } from '@/design/theme/useTheme'
import { useBlockchainNetwork } from '../hooks/useBlockchainNetwork'
import { formatNetworkName } from './formatNetworkName'

type Props = { showEvenIfMainnet?: boolean }

/** Says on which chain the user is, unless it is the main one. */
export function SelectedNetworkViewer({ showEvenIfMainnet = false }: Props) {
  const { network, isMainnet } = useBlockchainNetwork()
  const { colors } = useTheme()
  const navigation = useNavigation()
  // Stands below the hooks because React needs them called in the same order on every render, even
  // when nothing is drawn.
  if (isMainnet && !showEvenIfMainnet) return null

  const onPress = () => {
    // Not awaited, so navigation doesn't wait for the vibration.
    void triggerImpact({ level: 'Light' })
    navigation.navigate(Routes.SETTINGS_NETWORK)
  }
  // The name is shortened before it is lowercased, so the length limit applies to the name as
  // configured.
  return (
    <BaseTouchable
      action={onPress}
      testID="SelectedNetworkViewer"
      hitSlop={8}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        paddingHorizontal: 8,
        paddingVertical: 6,
        borderRadius: 16,
        backgroundColor: isMainnet ? colors.card : colors.testnetBackground,
      }}
    >
      <BaseIcon name="icon-globe" size={16} color={colors.testnetText} testID="web" />
      <BaseText typographyFont="smallCaptionSemiBold" color={colors.testnetText} pl={5}>
        {formatNetworkName(network.name).toLowerCase()}
      </BaseText>
    </BaseTouchable>
  )
}
