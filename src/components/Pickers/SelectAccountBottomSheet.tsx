/*
 * Offers accounts in a bottom sheet and hands the chosen one to the caller. `cardVersion` decides
 * the layout: 'v1' is one flat list, 'v2' a list with a section for each wallet and another kind
 * of card. Together with the number of accounts it also goes into the sheet's height, which both
 * the sheet and the scroll hook receive. The choice isn't kept here: it comes in as
 * `selectedAccount` and goes out through `setSelectedAccount`.
 */
import { BottomSheetFlatList, type BottomSheetModal, BottomSheetSectionList } from '@gorhom/bottom-sheet'
import { type Ref, useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { AccountCard } from '@/components/Accounts/AccountCard'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useScrollableBottomSheet } from '@/design/hooks/useScrollableBottomSheet'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { useScreen } from '@/platform/screen'
import type { Account, AccountWithDevice } from '@/types'
import { accountSheetHeight, type CardVersion, groupByWallet } from './accountSheet'
import { SelectableAccountCard } from './SelectableAccountCard'

type Props = {
  accounts: AccountWithDevice[]
  /**
   * Only the address is needed, to mark the matching card; without it no card is marked.
   */
  selectedAccount?: Pick<Account, 'address'>
  setSelectedAccount: (account: AccountWithDevice) => void
  /**
   * Left out, the sheet stays open after a pick.
   */
  closeBottomSheet?: () => void
  onDismiss?: () => void
  /**
   * Cards of version 1 get it as it is; for version 2 it is turned into a token, ZEMT or QSK.
   */
  isZemtBalance?: boolean
  /** Cards of version 2 follow the stored preference instead. */
  isBalanceVisible?: boolean
  /** "v2" groups the accounts by wallet. */
  cardVersion?: CardVersion
  /**
   * No prop says whether the sheet is open: the caller presents it through this ref.
   */
  ref?: Ref<BottomSheetModal>
}

/**
 * Keys have to be unique within a list, so `accounts` mustn't hold the same address twice.
 */
const keyOf = ({ address }: Account) => address
/**
 * Both gaps are defined outside the component to keep their identity. Made inside it, they would
 * be new component types at each render, and React would mount every gap anew.
 */
const WideGap = () => <BaseSpacer height={16} />
const NarrowGap = () => <BaseSpacer height={8} />

export function SelectAccountBottomSheet({
  accounts,
  selectedAccount,
  setSelectedAccount,
  closeBottomSheet,
  onDismiss,
  isZemtBalance = false,
  isBalanceVisible = true,
  cardVersion = 'v1',
  ref,
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const { isSmallScreen } = useScreen()
  // A single height, worked out at each render, so the sheet follows when accounts are added or
  // removed.
  const snapPoints = [
    accountSheetHeight({ count: accounts.length, cardVersion, isSmallScreen, isIOS: isIOS() }),
  ]
  // The hook needs the same accounts and heights as the sheet. Its position handler is attached to
  // the sheet in both layouts, its scroll props only to the flat list.
  const { flatListScrollProps, handleSheetChangePosition } = useScrollableBottomSheet({
    data: accounts,
    snapPoints,
  })
  // The flat list doesn't use sections, so 'v1' skips the grouping. With the memo, a render that
  // only brings another selection doesn't group the accounts again.
  const sections = useMemo(
    () => (cardVersion === 'v2' ? groupByWallet(accounts) : []),
    [accounts, cardVersion],
  )
  // The account is handed over before the sheet is asked to close, so the caller already has the
  // choice when closing begins. Picking the account that is already selected goes the same way and
  // calls both again.
  const pick = (account: AccountWithDevice) => {
    setSelectedAccount(account)
    closeBottomSheet?.()
  }
  const isSelected = ({ address }: Account) => address === selectedAccount?.address

  return (
    <BaseBottomSheet
      ref={ref}
      snapPoints={snapPoints}
      onChange={handleSheetChangePosition}
      onDismiss={onDismiss}
      contentStyle={styles.content}
    >
      <BaseView flexDirection="row" gap={12} pb={16}>
        <BaseIcon name="icon-wallet" size={20} color={colors.text} />
        <BaseText typographyFont="subTitleSemiBold" role="heading">
          {LL.COMMON_SELECT_ACCOUNT()}
        </BaseText>
      </BaseView>
      {cardVersion === 'v1' ? (
        <BottomSheetFlatList
          data={accounts}
          keyExtractor={keyOf}
          ItemSeparatorComponent={WideGap}
          contentContainerStyle={styles.list}
          {...flatListScrollProps}
          renderItem={({ item }) => (
            <AccountCard
              testID="selectAccount"
              account={item}
              onPress={pick}
              selected={isSelected(item)}
              isZemtBalance={isZemtBalance}
              isBalanceVisible={isBalanceVisible}
            />
          )}
        />
      ) : (
        <BottomSheetSectionList
          sections={sections}
          keyExtractor={keyOf}
          stickySectionHeadersEnabled={false}
          ItemSeparatorComponent={NarrowGap}
          SectionSeparatorComponent={NarrowGap}
          contentContainerStyle={styles.list}
          renderSectionHeader={({ section }) => (
            <BaseText typographyFont="bodyMedium" role="heading">
              {section.title}
            </BaseText>
          )}
          renderItem={({ item }) => (
            <SelectableAccountCard
              testID="selectAccount"
              account={item}
              onPress={pick}
              selected={isSelected(item)}
              balanceToken={isZemtBalance ? 'ZEMT' : 'QSK'}
            />
          )}
        />
      )}
    </BaseBottomSheet>
  )
}

// The list runs to the sheet's edge, so that a card cut there looks like one that goes on.
const styles = StyleSheet.create({
  content: { paddingBottom: 0 },
  list: { paddingBottom: 24 },
})
