/*
 * Lists the tokens an account holds, page by page, and offers the pressed one in a sheet for
 * adding. Pages are fetched in two ways: by scrolling near the end, and by an effect that goes on
 * until the rows fill the measured height. Without tokens the screen shows placeholders while more
 * may come, and after that a button that opens the QR code sheet. Pulling down resets the queries
 * and starts over.
 */
import { FlashList } from '@shopify/flash-list'
import { useCallback, useEffect, useState } from 'react'
import { RefreshControl, View } from 'react-native'
import { queryClient } from '@/chain/queryClient'
import { Layout } from '@/components/Layout/Layout'
import { QRCodeBottomSheet } from '@/components/QRCode/QRCodeBottomSheet'
import { AddCustomTokenBottomSheet } from '@/components/Tokens/AddCustomTokenBottomSheet'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { FungibleToken } from '@/types'
import { CustomTokenBox, SkeletonCustomTokenBox } from './CustomTokenBox'
import { NoTokensButton } from './NoTokensButton'
import { type OwnedToken, useTokensOwned } from './useTokensOwned'

/**
 * Defined outside the screen so that it stays the same component; one made during render would be
 * mounted anew each time.
 */
const Gap = () => <BaseSpacer height={16} />
const keyOf = ({ token }: OwnedToken) => token.address
const AWAITED_ROWS = Array.from({ length: 12 }, (_, row) => row)
/**
 * An estimate used for the filling check alone, not for layout. At a height of 600, 7 tokens make
 * 560 and call for another page, while 8 make 640 and are enough.
 */
const ROW_HEIGHT = 80

/** Tokens that the account holds, to be put on its home list. */
export function ManageCustomTokenScreen() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { tokens, isFetching, isError, hasNextPage, fetchNextPage } = useTokensOwned()
  const addSheet = useBottomSheetModal()
  const receiveSheet = useBottomSheetModal()
  const [chosen, setChosen] = useState<FungibleToken>()
  // Stays 0 until the first layout, which the effect takes as not measured yet.
  const [height, setHeight] = useState(0)

  // A list that can't be scrolled would never ask for more.
  const isFilled = tokens.length * ROW_HEIGHT > height
  useEffect(() => {
    // Without the error check a failing request would be repeated endlessly, since the effect runs
    // again each time isFetching drops to false.
    if (height > 0 && !isFilled && hasNextPage && !isFetching && !isError) void fetchNextPage()
  }, [height, isFilled, hasNextPage, isFetching, isError, fetchNextPage])

  // Taken out of the object so that the callback depends on the function alone, not on whatever
  // object the hook returns.
  const { onOpen: openAddSheet } = addSheet
  const offer = useCallback(
    (token: FungibleToken) => {
      // Set together with the opening, so the sheet has its token when it appears.
      setChosen(token)
      openAddSheet()
    },
    [openAddSheet],
  )
  const content = () => {
    // Asked before the loading state, so rows already there stay in place while the next page
    // loads and only the footer shows a placeholder.
    if (tokens.length > 0) {
      return (
        <FlashList
          testID="ManageCustomTokenScreen-list"
          data={tokens}
          keyExtractor={keyOf}
          renderItem={({ item }) => <CustomTokenBox owned={item} onTogglePress={offer} />}
          ItemSeparatorComponent={Gap}
          ListFooterComponent={
            <BaseView pt={16} pb={16}>
              {isFetching ? <SkeletonCustomTokenBox /> : null}
            </BaseView>
          }
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingHorizontal: 16, paddingTop: 8 }}
          onEndReachedThreshold={0.5}
          onEndReached={() => {
            // Reaching the end can be reported again during a request, and the check keeps that
            // from asking twice. An earlier error doesn't block it, so scrolling can try again.
            if (hasNextPage && !isFetching) void fetchNextPage()
          }}
          refreshControl={
            <RefreshControl
              refreshing={false}
              onRefresh={() => void queryClient.resetQueries({ queryKey: ['TOKENS_OWNED'] })}
              tintColor={colors.text}
            />
          }
        />
      )
    }
    // The second half covers the moment between an empty page and the effect's next request.
    // Without it the button for an empty account would flash up in between.
    if (isFetching || (hasNextPage && !isError)) {
      return (
        <BaseView px={16} pt={8} gap={16} overflow="hidden">
          {AWAITED_ROWS.map(row => (
            <SkeletonCustomTokenBox key={row} />
          ))}
        </BaseView>
      )
    }
    return (
      <BaseView flex={1} justifyContent="center">
        <NoTokensButton onPress={receiveSheet.onOpen} />
      </BaseView>
    )
  }
  return (
    <>
      <Layout
        safeAreaTestID="ManageCustomTokenScreen"
        title={LL.MANAGE_TOKEN_TITLE_YOUR_TOKENS()}
        fixedHeader={<BaseText py={8}>{LL.MANAGE_TOKEN_ADD_CUSTOM_TOKNE_SUBTITLE()}</BaseText>}
        fixedBody={
          <View
            style={{ flex: 1, overflow: 'hidden' }}
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          >
            {content()}
          </View>
        }
      />
      <AddCustomTokenBottomSheet ref={addSheet.ref} token={chosen} onClose={addSheet.onClose} />
      <QRCodeBottomSheet ref={receiveSheet.ref} />
    </>
  )
}
