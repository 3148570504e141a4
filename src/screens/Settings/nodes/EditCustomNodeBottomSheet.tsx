/*
 * Edits the name and URL of one custom node in a bottom sheet. The inner editor holds the text
 * being typed, and the outer component owns the submission and the sheet. Text leaves the editor
 * only through `onSubmit`, which joins it with the id of the node and hands it to the store
 * action.
 */
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { BottomSheetRef } from '@/design/hooks/useBottomSheetRef'
import { useI18nContext } from '@/i18n'
import { validateAndUpdateCustomNode } from '@/store/actions/networkActions'
import { useAppDispatch } from '@/store/hooks'
import type { Network } from '@/types'
import { NodeFields } from './NodeFields'
import { useNodeForm } from './useNodeForm'
import { useNodeSubmission } from './useNodeSubmission'

/**
 * Without a `network` the fields start empty and the button stays disabled, so the sheet can be
 * mounted before a node is picked.
 */
type EditorProps = {
  network?: Network
  isLoading: boolean
  onSubmit: (change: { name: string; url: string }) => void
}

function NodeEditor({ network, isLoading, onSubmit }: EditorProps) {
  const { LL } = useI18nContext()
  const form = useNodeForm(network)
  return (
    <BaseView gap={24}>
      <BaseText typographyFont="subTitleBold" role="heading">
        {LL.BTN_EDIT_CUSTOM_NODE()}
      </BaseText>
      <NodeFields form={form} Input={BaseBottomSheetTextInput} />
      <BaseButton
        testID="edit-network"
        w={100}
        haptics="Light"
        title={LL.NETWORK_ADD_CUSTOM_NODE_EDIT_NETWORK()}
        isLoading={isLoading}
        disabled={!network || !form.isComplete || isLoading}
        action={() => onSubmit({ name: form.name, url: form.url })}
      />
    </BaseView>
  )
}

type Props = { ref: BottomSheetRef; onClose: () => void; network?: Network }

/** Closes at once; the check goes on, and the outcome shows over the list. */
export function EditCustomNodeBottomSheet({ ref, onClose, network }: Props) {
  const dispatch = useAppDispatch()
  // Kept outside `NodeEditor`, so a running check and its loading state outlive the remount of the
  // editor when another node is picked.
  const { isLoading, submit } = useNodeSubmission('onEditNetworkPress')
  const onSubmit = (change: { name: string; url: string }) => {
    if (!network) return
    onClose()
    // Nobody waits for the result: `submit` catches the failure, shows it and resolves to false,
    // so the promise can be dropped without an unhandled rejection.
    void submit(() =>
      dispatch(validateAndUpdateCustomNode({ networkToUpdateId: network.id, ...change })).unwrap(),
    )
  }
  // The form reads its starting values only when it mounts. The `key` mounts a new editor when the
  // id changes; without it, going from one node to another would leave the first one's name and
  // URL in the fields.
  return (
    <BaseBottomSheet ref={ref} dynamicHeight>
      <NodeEditor key={network?.id} {...{ network, isLoading, onSubmit }} />
    </BaseBottomSheet>
  )
}
