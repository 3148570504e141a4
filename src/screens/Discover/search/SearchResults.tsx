/*
 * Chooses what stands below the search field: a notice for an address that can't be opened, a
 * notice for an empty history, or a list. `isValidQuery` tells search results from history, and
 * with that sets the line above the list and the button in each row. The checks run in order, so
 * an error hides results that are there.
 */
import { FlashList } from '@shopify/flash-list'
import { View } from 'react-native'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { Icon, type IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppDispatch } from '@/store/hooks'
import { resetBrowserState } from '@/store/slices/browserSlice'
import { addressOf, type HistoryUrl } from './HistoryUrl'
import { SearchResultItem } from './SearchResultItem'
import { SearchError } from './useBrowserNavigation'

interface Props {
  error?: SearchError
  results: HistoryUrl[]
  isValidQuery: boolean
}

function Notice({ icon, text, testID }: { icon: IconName; text: string; testID: string }) {
  const { colors } = useTheme()
  return (
    <BaseView flex={1} alignItems="center" justifyContent="center" gap={16} testID={testID}>
      <BaseView p={16} borderRadius={999} bg={colors.card}>
        <BaseIcon name={icon} size={32} color={colors.text} />
      </BaseView>
      <BaseText typographyFont="bodyMedium" align="center">
        {text}
      </BaseText>
    </BaseView>
  )
}

function HistoryHeading() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  return (
    <BaseView flexDirection="row" justifyContent="space-between">
      <BaseText typographyFont="bodySemiBold" role="heading">
        {LL.BROWSER_HISTORY_DEFAULT_TITLE()}
      </BaseText>
      <BaseTouchable
        action={() => dispatch(resetBrowserState())}
        hitSlop={12}
        style={{ flexDirection: 'row', alignItems: 'center', gap: 4 }}
        testID="clear-history"
      >
        <Icon name="icon-retry" size={12} color={colors.text} />
        <BaseText typographyFont="captionSemiBold">{LL.BROWSER_HISTORY_CLEAR()}</BaseText>
      </BaseTouchable>
    </BaseView>
  )
}

/**
 * The kind is part of the key, so a page and a dApp with the same address remain two rows.
 */
const keyOf = (item: HistoryUrl) => `${item.kind} ${addressOf(item)}`

export function SearchResults({ error, results, isValidQuery }: Props) {
  const { LL } = useI18nContext()
  // Compared with `===` because this member is 0: a plain `if (error)` would take it for no error
  // at all.
  if (error === SearchError.ADDRESS_CANNOT_BE_REACHED) {
    return <Notice icon="icon-disconnect" text={LL.BROWSER_HISTORY_ADDRESS_ERROR()} testID="search-error" />
  }
  // Applies to the history only. A query that matches nothing goes on to the list and shows an
  // amount of 0, since the history itself need not be empty.
  if (!isValidQuery && results.length === 0) {
    return <Notice icon="icon-history" text={LL.BROWSER_HISTORY_EMPTY()} testID="history-empty" />
  }
  // `extraData` redraws the rows when `isValidQuery` changes, as their button depends on it and
  // not on `data` alone. With `keyboardShouldPersistTaps` set to "handled", a touch on a row works
  // while the keyboard is open, instead of only closing it.
  return (
    <BaseView flex={1} px={16} pt={16} gap={16}>
      {isValidQuery ? (
        <BaseText typographyFont="bodySemiBold" testID="search-count">
          {LL.BROWSER_HISTORY_RESULTS({ amount: results.length })}
        </BaseText>
      ) : (
        <HistoryHeading />
      )}
      <View style={{ flex: 1 }}>
        <FlashList
          data={results}
          keyExtractor={keyOf}
          renderItem={({ item }) => (
            <View style={{ paddingBottom: 16 }}>
              <SearchResultItem item={item} isValidQuery={isValidQuery} />
            </View>
          )}
          extraData={isValidQuery}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        />
      </View>
    </BaseView>
  )
}
