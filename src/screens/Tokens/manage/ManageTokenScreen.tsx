/*
 * Splits the registry's tokens into those the home screen lists and those it doesn't, and offers
 * to move a token across with a tap. The groups are worked out in each render: the search text
 * narrows the tokens, the visible balances in the store decide the group, and the group decides
 * whether a card gets list or unlist. No selection is held here, so a card changes sides only when
 * the balances do. Custom tokens are handled elsewhere: the plus in the header opens a sheet, and
 * the box above the search leads to another screen.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { PlusIconHeaderButton } from '@/components/HeaderButtons/PlusIconHeaderButton'
import { DismissKeyboardView } from '@/components/Layout/DismissKeyboardView'
import { Layout } from '@/components/Layout/Layout'
import { AddCustomTokenBottomSheet } from '@/components/Tokens/AddCustomTokenBottomSheet'
import { useListedTokens } from '@/components/Tokens/useListedTokens'
import { Routes } from '@/constants/routes'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSearchInput } from '@/design/components/BaseSearchInput'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectVisibleBalances } from '@/store/selectors/balanceSelectors'
import { selectNonOskaneFungibleTokens } from '@/store/selectors/tokenSelectors'
import type { FungibleToken } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { OfficialTokenCard } from './OfficialTokenCard'

/** Which of the registry's tokens the home screen lists. */
export function ManageTokenScreen() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const navigation = useNavigation()
  const { list, unlist } = useListedTokens()
  // One hook serves both ends: the header button calls onOpen, and the sheet beside the layout
  // receives the ref and onClose.
  const { ref, onOpen, onClose } = useBottomSheetModal()
  const [search, setSearch] = useState('')
  const balances = useAppSelector(selectVisibleBalances)
  // Trimmed and lowered once, as both texts are below: " Us " becomes "us" and finds "USDX". A
  // search of spaces alone leaves every token in.
  const wanted = search.trim().toLocaleLowerCase()
  const matching = useAppSelector(selectNonOskaneFungibleTokens).filter(({ name, symbol }) =>
    [name, symbol].some(text => text.toLocaleLowerCase().includes(wanted)),
  )
  // By address: two tokens can have one symbol.
  const listed = new Set(balances.map(({ tokenAddress }) => tokenAddress))
  // Set lookup compares exact strings, so the registry's address is normalized first. This relies
  // on the balances holding their addresses in that same form.
  const isListed = ({ address }: FungibleToken) => listed.has(HexUtils.normalize(address))
  // The cards hand over a whole token while unlist wants an address. The callback keeps its
  // identity as long as unlist does, which lets the memoized cards skip renders.
  const unlistToken = useCallback(({ address }: FungibleToken) => unlist(address), [unlist])

  // The two filters are opposites, so each match lands in exactly one group: of five matches with
  // two listed, two go above and three below. An empty group is drawn without its heading.
  const groups = [
    { title: LL.MANAGE_TOKEN_SELECTED(), tokens: matching.filter(isListed), selected: true },
    {
      title: LL.MANAGE_TOKEN_UNSELECTED(),
      tokens: matching.filter(token => !isListed(token)),
      selected: false,
    },
  ]
  return (
    <>
      <Layout
        safeAreaTestID="ManageTokenScreen"
        title={LL.MANAGE_TOKEN_TITLE()}
        headerRightElement={<PlusIconHeaderButton action={onOpen} />}
        body={
          <DismissKeyboardView>
            <BaseView gap={16}>
              <BaseText>{LL.MANAGE_TOKEN_SELECT_YOUR_TOKEN_BODY()}</BaseText>
              <BaseTouchableBox
                haptics="Light"
                action={() => navigation.navigate(Routes.MANAGE_CUSTOM_TOKEN)}
                innerContainerStyle={{ gap: 12 }}
                testID="ManageTokenScreen-owned"
              >
                <BaseIcon name="icon-settings-2" color={colors.text} />
                <BaseText typographyFont="bodyMedium" flexShrink={1}>
                  {LL.MANAGE_TOKEN_VIEW_CUSTOM_TOKENS_OWNED()}
                </BaseText>
              </BaseTouchableBox>
              <BaseSearchInput
                testID="ManageTokenScreen-search"
                placeholder={LL.MANAGE_TOKEN_SEARCH_TOKEN()}
                value={search}
                setValue={setSearch}
              />
              {matching.length === 0 ? <BaseText>{LL.BD_NO_TOKEN_FOUND()}</BaseText> : null}
              {groups.map(({ title, tokens, selected }) =>
                tokens.length > 0 ? (
                  <BaseView key={title} gap={8}>
                    <BaseText typographyFont="bodySemiBold" role="heading">
                      {title}
                    </BaseText>
                    {tokens.map(token => (
                      <OfficialTokenCard
                        key={token.address}
                        token={token}
                        selected={selected}
                        action={selected ? unlistToken : list}
                      />
                    ))}
                  </BaseView>
                ) : null,
              )}
            </BaseView>
          </DismissKeyboardView>
        }
      />
      <AddCustomTokenBottomSheet ref={ref} onClose={onClose} />
    </>
  )
}
