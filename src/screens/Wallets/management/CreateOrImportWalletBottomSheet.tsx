import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { LocalImportRow } from '../import/LocalImportRow'
import { WalletChoiceRow } from '../WalletChoiceRow'

type Props = { handleOnCreateWallet: () => void; onClose: () => void; ref?: Ref<BottomSheetModal> }

export function CreateOrImportWalletBottomSheet({ handleOnCreateWallet, onClose, ref }: Props) {
  const { LL } = useI18nContext()
  return (
    <BaseBottomSheet ref={ref} dynamicHeight title={LL.TITLE_CREATE_WALLET_TYPE()} contentStyle={{ gap: 16 }}>
      <BaseText typographyFont="body">{LL.BD_CREATE_WALLET_TYPE()}</BaseText>
      <WalletChoiceRow
        testID="create-new-wallet"
        icon="icon-plus-circle"
        title={LL.BTN_CREATE_WALLET_TYPE_CREATE_NEW()}
        subtitle={LL.BTN_CREATE_WALLET_TYPE_CREATE_NEW_SUBTITLE()}
        action={handleOnCreateWallet}
      />
      <LocalImportRow onClose={onClose} />
    </BaseBottomSheet>
  )
}
