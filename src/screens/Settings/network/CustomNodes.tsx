/*
 * Shows one button whose meaning depends on whether the store holds custom networks. With none it
 * leads to the screen that adds one; with some it calls the parent's `onManageNodesClick` and
 * shows how many there are.
 */
import { useNavigation } from '@react-navigation/native'
import { Routes } from '@/constants/routes'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectCustomNetworks } from '@/store/selectors/networkSelectors'
import { SettingsSection } from '../SettingsSection'

/**
 * Called only when at least one custom node exists. The way to the add screen is taken in the
 * component itself, without the parent.
 */
type Props = { onManageNodesClick: () => void }

export function CustomNodes({ onManageNodesClick }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { navigate } = useNavigation()
  const { length } = useAppSelector(selectCustomNetworks)
  // One flag picks the test ID, action, icon, label and badge together, so they can't disagree.
  // With 0 networks the button has the plus icon and no badge; with 3 it has the settings icon and
  // a badge that reads 3.
  const hasNodes = length > 0
  return (
    <SettingsSection title={LL.BD_CUSTOM_NODES()} description={LL.BD_CUSTOM_NODES_DESC()}>
      <BaseTouchableBox
        haptics="Light"
        testID={hasNodes ? 'manage-nodes-button' : 'add-custom-node-button'}
        action={hasNodes ? onManageNodesClick : () => navigate(Routes.SETTINGS_ADD_CUSTOM_NODE)}
      >
        <BaseIcon name={hasNodes ? 'icon-settings-2' : 'icon-plus'} size={20} color={colors.text} />
        <BaseText typographyFont="bodyBold" flex={1} px={12}>
          {hasNodes ? LL.NETWORK_MANAGE_NODES() : LL.NETWORK_ADD_CUSTOM_NODE()}
        </BaseText>
        {hasNodes ? (
          <BaseView bg={colors.button} borderRadius={12} px={8} py={4}>
            <BaseText
              typographyFont="smallButtonPrimary"
              color={colors.textReversed}
              testID="custom-nodes-count"
            >
              {length}
            </BaseText>
          </BaseView>
        ) : null}
      </BaseTouchableBox>
    </SettingsSection>
  )
}
