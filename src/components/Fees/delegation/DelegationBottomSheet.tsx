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
import { delegationTabs } from './delegationTabs'
import { RenderedOption } from './RenderedOption'

type Props = DelegationChoice & {
  setSelectedDelegationAccount: (account: AccountWithDevice) => void
  setSelectedDelegationUrl: (url: string) => void
  setNoDelegation: () => void
  onCloseBottomSheet: () => void
  ref?: Ref<BottomSheetModal>
}

/** The sheet's height by the number of accounts in it. */
const HEIGHTS = ['63%', '70%', '80%', '85%']

export function DelegationBottomSheet({ onCloseBottomSheet, ref, ...choice }: Props) {
  const { LL } = useI18nContext()
  const accounts = useAppSelector(selectDelegationAccountsWithZemt)
  const delegationUrls = useAppSelector(selectDelegationUrls)
  const { selectedDelegationOption: inForce } = choice
  const [shown, setShown] = useState({ tab: inForce, inForce })
  // A choice made elsewhere, or just applied, brings its tab with it.
  if (shown.inForce !== inForce) setShown({ tab: inForce, inForce })
  const { tab } = shown

  const hasList = tab === DelegationType.ACCOUNT && accounts.length > 0
  const height = HEIGHTS[Math.min(accounts.length, HEIGHTS.length) - 1]
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight={!hasList}
      snapPoints={hasList && height ? [height] : undefined}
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
