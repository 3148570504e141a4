/*
 * Leads from a choice of recipient to the next step: the amount for a token, the recap for a
 * collectible. One hook holds the search text, the chosen address and both filtered lists; typing,
 * taps and scans go into it and the screen draws what comes out. Next takes a known address
 * straight on, while an unknown one first opens the contact sheet, whose submit ends in the same
 * goOn. Scrolling reaches the lists as a window in steps of STEP, so that they draw just the rows
 * near the view.
 */
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { Keyboard } from 'react-native'
import { address as addressKit } from '@/chainkit/address'
import { AccountCard } from '@/components/Accounts/AccountCard'
import { ContactCard } from '@/components/Accounts/ContactCard'
import { useLeaveOnSwitch } from '@/components/hooks/useLeaveOnSwitch'
import { Layout } from '@/components/Layout/Layout'
import { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { AddressUtils } from '@/utils/AddressUtils'
import type { SendRouteParams } from '../routeParams'
import { CreateContactBottomSheet } from './CreateContactBottomSheet'
import { RecipientList, type ViewedPart } from './RecipientList'
import { useSearchOrScanInput } from './useSearchOrScanInput'

/** The lists follow the finger in steps of so many points. */
const STEP = 400

/** Second step of a send, of tokens and of collectibles. */
export function InsertAddressSendScreen() {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<SendRouteParams, typeof Routes.INSERT_ADDRESS_SEND>>()
  const contactSheet = useBottomSheetModal()
  // The token key tells the two kinds of params apart, here and in goOn: with it the flow pops to
  // the home screen, without it to the collectibles.
  const start = 'token' in params ? Routes.HOME : Routes.NFTS
  useLeaveOnSwitch(() => navigation.dispatch(StackActions.popTo(start)))

  const goOn = (address: string) => {
    if ('token' in params) {
      navigation.navigate(Routes.SELECT_AMOUNT_SEND, { token: params.token, address })
    } else {
      // The spread carries contractAddress and tokenId along, so the recap knows which collectible
      // is meant.
      navigation.navigate(Routes.SEND_NFT_RECAP, { ...params, receiverAddress: address })
    }
  }
  // The hook needs goOn itself: a scan of a known address goes on without a press of Next.
  const recipient = useSearchOrScanInput(goOn)
  const { searchText, selectedAddress, filteredContacts, filteredAccounts } = recipient
  // Not a plain ===, since the same address can be written in another letter case.
  const isSelected = ({ address }: { address: string }) =>
    AddressUtils.compareAddresses(address, selectedAddress)
  const select = ({ address }: { address: string }) => recipient.setSelectedAddress(address)

  // Stands in until the first scroll is reported. With rows of 80 it lets a list draw 400 / 80 + 8
  // = 13 of them at most.
  const [viewed, setViewed] = useState<ViewedPart>({ top: 0, bottom: STEP })
  // Rounds outward, so the window covers at least what is on view: a top of 950 and a height of
  // 700 give 800 to 2000.
  const follow = useCallback((top: number, height: number) => {
    const start = Math.floor(top / STEP) * STEP
    const end = Math.ceil((top + height) / STEP) * STEP
    // Handing back the held object when neither end moved lets React skip the redraw, so a scroll
    // within one step costs none.
    setViewed(held => (held.top === start && held.bottom === end ? held : { top: start, bottom: end }))
  }, [])

  // Where the accounts begin, rounded down to a step: 1130 is kept as 800. That is less than 400
  // points short, under five rows, which the eight spare rows of the list make up for. An emptied
  // contacts list has no layout to report and leaves the old height here, so the accounts then
  // start from 0 instead.
  const [contactsHeight, setContactsHeight] = useState(0)

  const next = () => {
    // The chosen address may come in any letter case, and the next screen gets the checksummed
    // form.
    if (recipient.isKnown(selectedAddress)) return goOn(addressKit.toChecksumed(selectedAddress))
    Keyboard.dismiss()
    // goOn isn't called here: it waits for the sheet's onSubmit, and closing the sheet leaves the
    // user on this screen.
    contactSheet.onOpen()
  }
  return (
    <Layout
      safeAreaTestID="Insert_Address_Send_Screen"
      title={LL.BTN_SEND()}
      onScrollTo={follow}
      fixedHeader={
        <BaseTextInput
          testID="InsertAddressSendScreen_addressInput"
          containerStyle={{ paddingVertical: 16 }}
          placeholder={LL.SEND_ENTER_AN_ADDRESS()}
          autoCorrect={false}
          value={searchText}
          setValue={recipient.setSearchText}
          rightIcon={searchText ? 'icon-x' : 'icon-qr-code'}
          rightIconTestID="InsertAddressSendScreen_inputIcon"
          onIconPress={() => (searchText ? recipient.setSearchText('') : recipient.handleOpenCamera())}
        />
      }
      body={
        <BaseView gap={16}>
          <RecipientList
            title={LL.SEND_INSERT_CONTACTS()}
            entries={filteredContacts}
            viewed={viewed}
            onHeight={height => setContactsHeight(Math.floor(height / STEP) * STEP)}
            renderEntry={contact => (
              <ContactCard contact={contact} selected={isSelected(contact)} onPress={select} />
            )}
          />
          <RecipientList
            title={LL.SEND_INSERT_ACCOUNTS()}
            entries={filteredAccounts}
            viewed={viewed}
            top={filteredContacts.length > 0 ? contactsHeight : 0}
            renderEntry={account => (
              <AccountCard
                testID="InsertAddressSendScreen_account"
                account={account}
                selected={isSelected(account)}
                onPress={select}
              />
            )}
          />
          {filteredContacts.length + filteredAccounts.length === 0 ? (
            <BaseView gap={8} py={24}>
              <BaseText typographyFont="bodyMedium" align="center">
                {LL.SEND_NO_CONTACTS_OR_ACCOUNTS_FOUND()}
              </BaseText>
              <BaseText typographyFont="body" align="center">
                {LL.SEND_PLEASE_TYPE_ADDRESS()}
              </BaseText>
            </BaseView>
          ) : null}
        </BaseView>
      }
      footer={
        <>
          <BaseButton
            testID="next-button"
            w={100}
            haptics="Medium"
            title={LL.COMMON_BTN_NEXT()}
            isLoading={recipient.isResolving}
            disabled={!recipient.isReady}
            action={next}
          />
          <CreateContactBottomSheet
            ref={contactSheet.ref}
            address={selectedAddress}
            onSubmit={goOn}
            onClose={contactSheet.onClose}
          />
          {recipient.RenderCameraModal}
        </>
      }
    />
  )
}
