/*
 * Lets the user choose the token that pays the fee and, by a checkbox, make it the default. Choice
 * and checkbox are local until apply hands the token to the parent, stores the default if asked,
 * and closes the sheet; cancel puts both back.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { CheckBoxWithText } from '@/components/Inputs/CheckBoxWithText'
import { ZEMT } from '@/constants/tokens'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectDefaultDelegationToken } from '@/store/selectors/delegationSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { setDefaultDelegationToken } from '@/store/slices/delegationSlice'
import { AnalyticsEvent, NETWORK_TYPE } from '@/types'
import { ButtonBar } from './ButtonBar'
import { EnhancedTokenCard } from './EnhancedTokenCard'
import { SheetHeading } from './SheetHeading'
import { useFeeTokensWithBalance } from './useFeeTokensWithBalance'

type Props = {
  /** Symbols, as is the selected one. */
  availableTokens: readonly string[]
  selectedToken: string
  setSelectedToken: (symbol: string) => void
  onClose: () => void
  /**
   * A missing entry is read as false, so the card of that token is disabled.
   */
  hasEnoughBalanceOnToken: Partial<Record<string, boolean>>
  ref?: Ref<BottomSheetModal>
}

export function GasFeeTokenBottomSheet({
  availableTokens,
  selectedToken,
  setSelectedToken,
  onClose,
  hasEnoughBalanceOnToken,
  ref,
}: Props) {
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const { LL } = useI18nContext()
  const { genesis, type } = useAppSelector(selectSelectedNetwork)
  const defaultToken = useAppSelector(selectDefaultDelegationToken)
  const tokens = useFeeTokensWithBalance(availableTokens)
  const [token, setToken] = useState(selectedToken)
  const [isChecked, setIsChecked] = useState(false)
  // Follows the draft token, so the checkbox disappears when the current default is picked.
  const canBecomeDefault = token !== defaultToken

  // The fee card keeps this component mounted, so without the two resets the abandoned choice
  // would still be there at the next opening.
  const cancel = () => {
    setToken(selectedToken)
    setIsChecked(false)
    onClose()
  }
  const apply = () => {
    setSelectedToken(token)
    // Both tests are needed: a box ticked for one token stays ticked, though hidden, when the
    // default token is picked next, and nothing has to be stored then.
    if (canBecomeDefault && isChecked) {
      // Saved with the genesis id of the selected network, apart from the choice for this
      // transaction, which the line above has already made.
      dispatch(setDefaultDelegationToken({ genesisId: genesis.id, token }))
      // Tracking is limited to a new default other than ZEMT on the main network; storing it does
      // not depend on this.
      if (type === NETWORK_TYPE.MAIN && token !== ZEMT.symbol) {
        track(AnalyticsEvent.SETTINGS_DELEGATION_TOKEN, { delegationToken: token })
      }
    }
    // The tick counts for one use and is cleared before the next opening.
    setIsChecked(false)
    onClose()
  }
  return (
    <BaseBottomSheet ref={ref} dynamicHeight contentStyle={{ gap: 24 }}>
      <SheetHeading
        icon="icon-coins"
        title={LL.DELEGATE_FEE_TOKEN_TITLE()}
        description={LL.DELEGATE_FEE_TOKEN_DESC()}
      />
      <BaseView gap={8} role="radiogroup">
        {tokens.map(item => (
          <EnhancedTokenCard
            key={item.symbol}
            item={item}
            selected={item.symbol === token}
            onSelectedToken={setToken}
            disabled={!hasEnoughBalanceOnToken[item.symbol]}
          />
        ))}
      </BaseView>
      {canBecomeDefault ? (
        <CheckBoxWithText
          checkboxTestID="GAS_FEE_TOKEN_DEFAULT"
          text={LL.DELEGATE_FEE_TOKEN_CHECKBOX()}
          isChecked={isChecked}
          checkAction={setIsChecked}
          font="bodyMedium"
        />
      ) : null}
      <ButtonBar
        onCancel={cancel}
        onApply={apply}
        cancelTestID="GAS_FEE_TOKEN_CANCEL"
        applyTestID="GAS_FEE_TOKEN_APPLY"
      />
    </BaseBottomSheet>
  )
}
