/*
 * Lets the user type a name and a URL for a new node and adds the node after a check.
 * `useNodeForm` holds the text and says whether it is complete, while `useNodeSubmission` runs the
 * check with its loading state and its failure message. The screen goes back once the node is
 * accepted; after a failure it stays, with the text intact.
 */
import { useNavigation } from '@react-navigation/native'
import { Layout } from '@/components/Layout/Layout'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { useI18nContext } from '@/i18n'
import { validateAndAddCustomNode } from '@/store/actions/networkActions'
import { useAppDispatch } from '@/store/hooks'
import { SettingsSection } from '../SettingsSection'
import { NodeFields } from './NodeFields'
import { useNodeForm } from './useNodeForm'
import { useNodeSubmission } from './useNodeSubmission'

export function AddCustomNodeScreen() {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const form = useNodeForm()
  const { isLoading, submit } = useNodeSubmission('onAddNetworkPress')

  const onAddNetworkPress = async () => {
    const { name, url } = form
    // `unwrap` turns a rejected action into a thrown error, which `submit` needs in order to see
    // the failure. Without it the dispatch would resolve either way, and a refused node would
    // count as added.
    const isAdded = await submit(() => dispatch(validateAndAddCustomNode({ name, url })).unwrap())
    // The user may have left during the check.
    if (isAdded && navigation.isFocused()) navigation.goBack()
  }
  return (
    <Layout
      safeAreaTestID="AddCustomNodeScreen"
      title={LL.BTN_ADD_CUSTOM_NODE()}
      body={
        <SettingsSection
          title={LL.NETWORK_ADD_CUSTOM_NODE_SB()}
          description={LL.NETWORK_ADD_CUSTOM_NODE_SB_DESC()}
        >
          <NodeFields form={form} Input={BaseTextInput} />
        </SettingsSection>
      }
      footer={
        <BaseButton
          testID="add-network"
          w={100}
          haptics="Light"
          title={LL.NETWORK_ADD_CUSTOM_NODE_ADD_NETWORK()}
          isLoading={isLoading}
          disabled={!form.isComplete || isLoading}
          action={onAddNetworkPress}
        />
      }
    />
  )
}
