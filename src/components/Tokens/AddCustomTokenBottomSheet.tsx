/*
 * Lets the user add a token to the listed ones, either one handed over whole or one looked up by
 * address. The address comes from the host, the keyboard or a QR scan and goes through the token
 * check; what that finds replaces the input with a card and enables the button. Adding lists the
 * token and calls onClose, and the dismissal then resets the sheet.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { useCameraBottomSheet } from '@/components/QRCode/useCameraBottomSheet'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { type FungibleToken, ScanTarget } from '@/types'
import { CustomTokenCard } from './CustomTokenCard'
import { useListedTokens } from './useListedTokens'
import { useTokenCheck } from './useTokenCheck'

type Props = {
  /** Offered as it is. */
  token?: FungibleToken
  /** Of a token to look up. Without either the sheet asks for an address. */
  tokenAddress?: string
  /** After a token was added. */
  onClose: () => void
  ref?: Ref<BottomSheetModal>
}

/**
 * Kept outside the component so that the camera hook gets the same array on every render.
 */
const SCAN_TARGETS = [ScanTarget.ADDRESS]

export function AddCustomTokenBottomSheet({ token, tokenAddress, onClose, ref }: Props) {
  const { LL } = useI18nContext()
  const { list } = useListedTokens()
  const [text, setText] = useState('')
  // Once added it counts as present, while the sheet is still on its way out.
  const [added, setAdded] = useState<FungibleToken>()
  // A token handed over needs no lookup, so no address is passed on then. Otherwise the host's
  // address wins over typed text.
  const check = useTokenCheck(token ? '' : tokenAddress || text)
  // The added token comes first, so the card stays even if the check stops returning the token
  // once it is listed.
  const offered = added ?? token ?? check.token

  // Typed and scanned addresses both pass through here, so the check sees them trimmed and in
  // lower case.
  const enter = (address: string) => setText(address.trim().toLowerCase())
  const { RenderCameraModal, handleOpenCamera } = useCameraBottomSheet({
    onScan: enter,
    targets: SCAN_TARGETS,
  })
  // The guard on added makes a second press during the closing animation do nothing, so the token
  // is listed once.
  const add = () => {
    if (!offered || added) return
    setAdded(offered)
    list(offered)
    onClose()
  }
  // Runs on dismissal and from the input's x icon. It resets only the sheet's own state; a token
  // or address from the host stays until the host changes it.
  const clear = () => {
    setText('')
    setAdded(undefined)
  }
  // The input's icon follows its state: a QR code that opens the camera while empty, an x that
  // clears once there is text, and none when the host fixed the address. The camera modal is
  // rendered beside the sheet, not within its content.
  return (
    <>
      <BaseBottomSheet ref={ref} dynamicHeight contentStyle={{ gap: 16 }} onDismiss={clear}>
        <BaseText typographyFont="subTitleBold" role="heading">
          {LL.MANAGE_CUSTOM_TOKENS_ADD_TOKEN_TITLE()}
        </BaseText>
        <BaseText typographyFont="subSubTitleLight">{LL.MANAGE_CUSTOM_TOKENS_ADD_DESCRIPTION()}</BaseText>
        {offered ? (
          <CustomTokenCard token={offered} />
        ) : (
          <BaseBottomSheetTextInput
            testID="AddCustomTokenBottomSheet-address"
            placeholder={LL.MANAGE_CUSTOM_TOKENS_ENTER_AN_ADDRESS()}
            value={tokenAddress || text}
            setValue={enter}
            disabled={!!tokenAddress}
            errorMessage={check.error}
            rightIcon={tokenAddress ? undefined : text ? 'icon-x' : 'icon-qr-code'}
            rightIconTestID="AddCustomTokenBottomSheet-icon"
            onIconPress={text ? clear : handleOpenCamera}
          />
        )}
        <BaseButton
          testID="AddCustomTokenBottomSheet-add"
          w={100}
          haptics="Medium"
          title={LL.COMMON_BTN_ADD()}
          disabled={!offered}
          action={add}
        />
      </BaseBottomSheet>
      {RenderCameraModal}
    </>
  )
}
