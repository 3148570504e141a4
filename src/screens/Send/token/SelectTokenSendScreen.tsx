/*
 * Lists the tokens that can be sent and takes the tapped one to the recipient step. A tap on the
 * token at b4ltAddress opens a warning sheet instead, and only its confirmation goes on. The sheet
 * isn't told which token was tapped, so the confirmation finds it in the list again.
 */
import { useNavigation } from '@react-navigation/native'
import { FlashList } from '@shopify/flash-list'
import { useCallback } from 'react'
import { View } from 'react-native'
import { Layout } from '@/components/Layout/Layout'
import { SendB4ltWarningBottomSheet } from '@/components/Sheets/SendB4ltWarningBottomSheet'
import { Routes } from '@/constants/routes'
import { Proxenta } from '@/constants/tokens'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSendableTokensWithBalance } from '@/store/selectors/balanceSelectors'
import { selectB4ltAddress } from '@/store/selectors/tokenSelectors'
import type { TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { SendableToken } from './SendableToken'

/**
 * Kept outside the component, so that FlashList gets the same separator at each drawing; one made
 * inside would be a new component type and be mounted anew.
 */
const Gap = () => <BaseSpacer height={8} />
const keyOf = ({ address }: TokenWithBalance) => address

/** First step of a send. */
export function SelectTokenSendScreen() {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const sendable = useAppSelector(selectSendableTokensWithBalance)
  const b4ltAddress = useAppSelector(selectB4ltAddress)
  const { ref, onOpen, onClose } = useBottomSheetModal()
  // Goes by symbol, so each token that bears this one is left out, whatever its address.
  const tokens = sendable.filter(({ symbol }) => symbol !== Proxenta.symbol)
  // Shared by the tap and the confirmation, so both mean the same token.
  const isB4lt = useCallback(
    ({ address }: TokenWithBalance) => AddressUtils.compareAddresses(address, b4ltAddress),
    [b4ltAddress],
  )

  // The recipient screen knows a token send by the token key of these params. The whole token
  // travels on, and its balance serves the summary when the store has none for it.
  const send = useCallback(
    (token: TokenWithBalance) => navigation.navigate(Routes.INSERT_ADDRESS_SEND, { token }),
    [navigation],
  )
  // Stays the same function until one of its dependencies changes, so redrawing the screen alone
  // gives the rows no new onPress.
  const select = useCallback(
    // Voting tokens can only be converted back at the address that converted them.
    (token: TokenWithBalance) => (isB4lt(token) ? onOpen() : send(token)),
    [isB4lt, onOpen, send],
  )
  // Closes the sheet before moving on, so it isn't left open over this screen when the user comes
  // back. If the token has left the list in the meantime, closing is all that happens.
  const sendB4ltAnyway = () => {
    onClose()
    const b4lt = tokens.find(isB4lt)
    if (b4lt) send(b4lt)
  }
  return (
    <Layout
      safeAreaTestID="Select_Token_Send_Screen"
      title={LL.SEND_TOKEN_TITLE()}
      fixedHeader={
        <BaseText typographyFont="body" py={16}>
          {LL.SEND_TOKEN_SELECT_ASSET()}
        </BaseText>
      }
      fixedBody={
        <View style={{ flex: 1 }}>
          <FlashList
            data={tokens}
            keyExtractor={keyOf}
            renderItem={({ item }) => <SendableToken token={item} onPress={select} />}
            ItemSeparatorComponent={Gap}
            ListEmptyComponent={
              <BaseText typographyFont="bodyMedium" align="center" py={24}>
                {LL.BD_NO_TOKEN_FOUND()}
              </BaseText>
            }
            contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 16 }}
            showsVerticalScrollIndicator={false}
          />
          <SendB4ltWarningBottomSheet ref={ref} onClose={onClose} onConfirm={sendB4ltAnyway} />
        </View>
      }
    />
  )
}
