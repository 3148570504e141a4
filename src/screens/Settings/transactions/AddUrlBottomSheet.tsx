import { useState } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { BottomSheetRef } from '@/design/hooks/useBottomSheetRef'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { addDelegationUrl } from '@/store/actions/delegationActions'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { toSponsor } from '@/transactions/delegation/DelegationChoice'

type Props = { ref: BottomSheetRef; handleClose: () => void }

export function AddUrlBottomSheet({ ref, handleClose }: Props) {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const genesisId = useAppSelector(selectSelectedNetwork).genesis.id
  const [url, setUrl] = useState('')
  const add = () => {
    const callbackIfAlreadyPresent = () =>
      showWarningToast({ text1: LL.SEND_DELEGATION_ADD_URL_ALREADY_PRESENT() })
    dispatch(addDelegationUrl({ url, genesisId, callbackIfAlreadyPresent }))
    setUrl('')
    handleClose()
  }
  return (
    <BaseBottomSheet ref={ref} dynamicHeight contentStyle={{ gap: 16 }}>
      <BaseText typographyFont="subTitleBold" role="heading">
        {LL.SEND_DELEGATION_ADD_URL()}
      </BaseText>
      <BaseText typographyFont="body">{LL.SEND_DELEGATION_ADD_URL_SUBTITLE()}</BaseText>
      <BaseBottomSheetTextInput
        testID="AddUrl_input"
        placeholder={LL.SEND_DELEGATION_ADD_URL_PLACEHOLDER()}
        keyboardType="url"
        autoCorrect={false}
        value={url}
        setValue={setUrl}
      />
      <BaseView flexDirection="row" gap={16}>
        <BaseButton
          flex={1}
          variant="outline"
          haptics="Light"
          testID="Add_URL_Cancel"
          title={LL.COMMON_BTN_CANCEL()}
          action={handleClose}
        />
        <BaseButton
          flex={1}
          haptics="Light"
          testID="Add_URL_Submit"
          title={LL.COMMON_BTN_ADD()}
          // Fees ask the same question before they trust a sponsor.
          disabled={!toSponsor(url).selectedDelegationUrl}
          action={add}
        />
      </BaseView>
    </BaseBottomSheet>
  )
}
