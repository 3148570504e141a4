/*
 * Takes an address, or a name that resolves to one, and stores it as a watch-only account. Typed
 * text goes through `enter`, which updates the recipient entry; the button and the camera both end
 * in `askToConfirm`, where `watchAddress` returns either the account or the key of an error text.
 * An account goes into state, which also starts the reading of its balance, and the sheet opens. A
 * tap there runs `confirm`, which adds the account to the store and leaves the screen.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { useStore } from 'react-redux'
import { isName } from '@/components/Contacts/recipientEntry'
import { useRecipientEntry } from '@/components/Contacts/useRecipientEntry'
import { DismissKeyboardView } from '@/components/Layout/DismissKeyboardView'
import { Layout } from '@/components/Layout/Layout'
import { useEntryNotice } from '@/components/Notices/useEntryNotice'
import { useCameraBottomSheet } from '@/components/QRCode/useCameraBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { showErrorToast } from '@/platform/toast'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceVisible } from '@/store/selectors/preferenceSelectors'
import { addAccount } from '@/store/slices/accountSlice'
import type { RootState } from '@/store/types'
import { ScanTarget, type WatchedAccount } from '@/types'
import { SelectWatchedAccountBottomSheet } from './SelectWatchedAccountBottomSheet'
import { useQskBalance } from './useQskBalance'
import { watchAddress } from './watchAddress'

/**
 * "0x" followed by 40 hexadecimal digits.
 */
const ADDRESS_LENGTH = 42
/**
 * Outside the component, so the camera hook gets the same array on each render.
 */
const targets = [ScanTarget.ADDRESS]

/** Adds an address whose keys are elsewhere. */
export function ObserveWalletScreen() {
  const { LL, toUpper } = useI18nContext()
  const navigation = useNavigation()
  const { getState, dispatch } = useStore<RootState>()
  const isBalanceVisible = useAppSelector(selectBalanceVisible)
  const { entry, type, showName } = useRecipientEntry()
  const { warn, withdraw } = useEntryNotice(showErrorToast)
  const [isUnregistered, setIsUnregistered] = useState(false)
  const [account, setAccount] = useState<WatchedAccount>()
  const [isConfirmed, setIsConfirmed] = useState(false)
  // Without an account there is no address and the query stays off; it starts once `askToConfirm`
  // has stored one, and the sheet can open before the balance is there.
  const formattedBalance = useQskBalance(account?.address)
  const { ref: sheet, onOpen, onClose } = useBottomSheetModal()

  // What only looks like an address can be pressed too: the answer says what is wrong with it.
  const typed = entry.text.trim()
  // The entry's own address wins. Failing that, 42 characters that aren't a name pass as typed:
  // one with a wrong checksum enables the button and gets ERROR_INVALID_ADDRESS on pressing. With
  // 41 characters and no entry address the result is empty and the button stays disabled.
  const address = entry.address || (typed.length === ADDRESS_LENGTH && !isName(typed) ? typed : '')

  const enter = async (text: string) => {
    // The notice and the field's error belong to the former text, so both go before the new text
    // is looked at.
    withdraw()
    setIsUnregistered(false)
    const { outcome, address: found } = await type(text)
    if (outcome === 'unregistered') setIsUnregistered(true)
    // Typed text that is already an address has its name looked up; for a typed name that would be
    // pointless, since the name is what the user entered.
    if (outcome === 'chosen' && !isName(text)) await showName(found)
  }
  const askToConfirm = useCallback(
    (wanted: string) => {
      Keyboard.dismiss()
      const watched = watchAddress(getState(), wanted)
      // A string is the key of an error text, an object is the account. The sheet opens for the
      // object alone.
      if (typeof watched === 'string') {
        warn(LL[watched]())
        return
      }
      // The account has to be in state for the sheet to have something to show: without it the
      // sheet's content is empty.
      setAccount(watched)
      onOpen()
    },
    [LL, getState, onOpen, warn],
  )
  const { RenderCameraModal, handleOpenCamera } = useCameraBottomSheet({ onScan: askToConfirm, targets })

  // A ref, because a second tap can come before the next render, when state would still hold the
  // old value. Without it a double tap would add the account twice and go back two screens.
  // `isConfirmed` does no guarding; it changes the button's title.
  const isLeaving = useRef(false)
  const confirm = () => {
    if (!account || isLeaving.current) return
    isLeaving.current = true
    setIsConfirmed(true)
    dispatch(addAccount(account))
    navigation.goBack()
  }
  return (
    <Layout
      safeAreaTestID="Observe_Wallet_Screen"
      title={LL.TITLE_OBSERVE_WALLET()}
      body={
        <DismissKeyboardView>
          <BaseView gap={24} pt={8}>
            <BaseText typographyFont="body">{LL.BD_OBSERVE_WALLET()}</BaseText>
            <BaseTextInput
              testID="observe-address"
              label={LL.SEND_PLEASE_TYPE_ADDRESS()}
              placeholder="0x..."
              autoFocus
              autoCorrect={false}
              value={entry.text}
              setValue={enter}
              errorMessage={isUnregistered ? LL.ERROR_COULD_NOT_FIND_ADDRESS_FOR_DOMAIN() : ''}
              rightIcon={entry.text ? 'icon-x' : 'icon-qr-code'}
              rightIconTestID="observe-address-icon"
              onIconPress={() => (entry.text ? enter('') : handleOpenCamera())}
            />
          </BaseView>
        </DismissKeyboardView>
      }
      footer={
        <>
          <BaseButton
            testID="observe-confirm"
            w={100}
            haptics="Medium"
            title={toUpper(isConfirmed ? LL.COMMON_BTN_CONFIRM() : LL.COMMON_IMPORT())}
            isLoading={entry.isResolving}
            disabled={!address}
            disabledActionHaptics="Heavy"
            action={() => askToConfirm(address)}
          />
          <SelectWatchedAccountBottomSheet
            ref={sheet}
            account={account}
            formattedBalance={formattedBalance}
            isBalanceVisible={isBalanceVisible}
            confirmAccount={confirm}
            closeBottomSheet={onClose}
          />
          {RenderCameraModal}
        </>
      }
    />
  )
}
