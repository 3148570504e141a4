/*
 * Shows the sheet in which the user chooses who pays the fee: tabs on top, and below them the
 * panel of the open tab. Opening a tab changes only local state; the choice in force comes in
 * through props and changes when a panel applies its pick through the setters passed down in
 * choice. The open tab and the number of accounts together decide how high the sheet is.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButtonGroupHorizontal } from '@/design/components/BaseButtonGroupHorizontal'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectDelegationAccountsWithZemt, selectDelegationUrls } from '@/store/selectors/delegationSelectors'
import type { DelegationChoice } from '@/transactions/delegation/DelegationChoice'
import { type AccountWithDevice, DelegationType } from '@/types'
import { SheetHeading } from '../SheetHeading'
import { needsList } from './AccountOption'
import { delegationTabs } from './delegationTabs'
import { RenderedOption } from './RenderedOption'

type Props = DelegationChoice & {
  setSelectedDelegationAccount: (account: AccountWithDevice) => void
  setSelectedDelegationUrl: (url: string) => void
  setNoDelegation: () => void
  onCloseBottomSheet: () => void
  ref?: Ref<BottomSheetModal>
}

const TALL = ['85%']

export function DelegationBottomSheet({ onCloseBottomSheet, ref, ...choice }: Props) {
  const { LL } = useI18nContext()
  const accounts = useAppSelector(selectDelegationAccountsWithZemt)
  const delegationUrls = useAppSelector(selectDelegationUrls)
  const { selectedDelegationOption: inForce } = choice
  // The tab is kept with the choice it was opened under, so that a render can notice a change. If
  // the URL tab was opened under NONE and the choice becomes ACCOUNT, the two differ and the tab
  // moves to ACCOUNT. Storing the new inForce as well ends the comparison; without it every render
  // would set state again.
  const [shown, setShown] = useState({ tab: inForce, inForce })
  // A choice made elsewhere, or just applied, brings its tab with it.
  if (shown.inForce !== inForce) setShown({ tab: inForce, inForce })
  const { tab } = shown

  // Otherwise the sheet is as high as its content: a share of a low screen can leave no room for a card.
  const hasList = tab === DelegationType.ACCOUNT && needsList(accounts)
  // Dynamic height and snap points exclude each other, so both hang on hasList.
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight={!hasList}
      snapPoints={hasList ? TALL : undefined}
      contentStyle={{ gap: 24 }}
    >
      <SheetHeading
        icon="icon-arrow-link"
        title={LL.DELEGATE_FEE()}
        description={LL.DELEGATE_DESCRIPTION()}
      />
      <BaseButtonGroupHorizontal
        buttons={delegationTabs(LL)}
        selectedButtonIds={[tab]}
        action={({ id }) => setShown({ tab: id, inForce })}
      />
      <RenderedOption
        {...choice}
        tab={tab}
        accounts={accounts}
        delegationUrls={delegationUrls}
        onReset={() => setShown({ tab: inForce, inForce })}
        onClose={onCloseBottomSheet}
      />
    </BaseBottomSheet>
  )
}
