/*
 * Draws the token rows of the selected account in a recycling list, with the rest of the page as
 * its header. A press on a row comes back to open, which picks the screen by the kind of token,
 * and a removal goes to onRemove. The swipe handles live in one Map kept in a ref and shared by
 * the rows, so that a press on one can close the others.
 */
import { useNavigation } from '@react-navigation/native'
import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { memo, type ReactElement, type Ref, useCallback, useRef } from 'react'
import type { RefreshControlProps } from 'react-native'
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { closeRows, type SwipeHandle } from '@/components/SwipeableRow/swipeHandles'
import { Routes } from '@/constants/routes'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectNonOskaneTokensWithBalances } from '@/store/selectors/balanceSelectors'
import type { TokenWithBalance } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { TokenRow } from './TokenRow'

type Props = {
  isBalanceVisible: boolean
  /** Scrolls with the tokens. */
  header: ReactElement
  refreshControl: ReactElement<RefreshControlProps>
  onRemove: (token: TokenWithBalance) => void
  ref?: Ref<FlashListRef<TokenWithBalance>>
}

const Gap = () => <BaseSpacer height={8} />
/**
 * Addresses have to be unique within the list, as FlashList tells rows apart by this key.
 */
const keyOf = ({ address }: TokenWithBalance) => address
/** The first picture waits for all rows that are drawn out of sight. */
const DRAW_DISTANCE = 150
/**
 * Turns off FlashList's own holding of the scroll position when content changes above what is in
 * view. Defined outside the component so that the prop keeps its identity.
 */
const stayInPlace = { disabled: true }

/** The whole page below the header row, so that only the tokens in sight are drawn. */
export const TokenList = memo(function TokenList({
  isBalanceVisible,
  header,
  refreshControl,
  onRemove,
  ref,
}: Props) {
  const rows = useRef(new Map<string, SwipeHandle>())
  const navigation = useNavigation()
  const tokens = useAppSelector(selectNonOskaneTokensWithBalances)
  const isObserved = AccountUtils.isObservedAccount(useAppSelector(selectSelectedAccount))

  const open = useCallback(
    (token: TokenWithBalance) => {
      // Tokens with a cross-chain provider are dealt with first, so their details open for an
      // observed account and without a balance too.
      if (token.crossChainProvider) {
        navigation.navigate(Routes.BRIDGE_TOKEN_DETAILS, { token })
        return
      }
      // Runs before the checks, so a press closes open rows even where it leads no further, as
      // with an observed account or a token that has no balance to send.
      closeRows(rows)
      if (isObserved || !BalanceUtils.getIsTokenWithBalance(token)) return
      navigation.navigate(Routes.INSERT_ADDRESS_SEND, { token })
    },
    [navigation, isObserved],
  )
  const renderItem = useCallback(
    ({ item }: { item: TokenWithBalance }) => (
      <TokenRow
        item={item}
        isBalanceVisible={isBalanceVisible}
        rows={rows}
        onPress={open}
        onRemove={onRemove}
      />
    ),
    [isBalanceVisible, open, onRemove],
  )
  return (
    <FlashList
      ref={ref}
      testID="HomeScreen_ScrollView"
      data={tokens}
      keyExtractor={keyOf}
      renderItem={renderItem}
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={header}
      refreshControl={refreshControl}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={stayInPlace}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{
        paddingHorizontal: 16,
        paddingTop: 8,
        paddingBottom: 16,
      }}
    />
  )
})
