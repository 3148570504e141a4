/*
 * Chooses the panel for the open tab and gives each one the same button bar. A panel hands its own
 * cancel and apply steps to renderButtonBar, which joins them with closing the sheet and resetting
 * the tab.
 */
import type { DelegationChoice } from '@/transactions/delegation/DelegationChoice'
import { type AccountWithDevice, DelegationType } from '@/types'
import { ButtonBar } from '../ButtonBar'
import { AccountOption } from './AccountOption'
import type { ButtonBarOptions } from './ButtonBarOptions'
import { NoneOption } from './NoneOption'
import { UrlOption } from './UrlOption'

type Props = DelegationChoice & {
  tab: DelegationType
  accounts: AccountWithDevice[]
  delegationUrls: string[]
  setSelectedDelegationAccount: (account: AccountWithDevice) => void
  setSelectedDelegationUrl: (url: string) => void
  setNoDelegation: () => void
  onReset: () => void
  onClose: () => void
}

/** A panel keeps its own pick; nothing is chosen until it is applied. */
export function RenderedOption({ tab, onReset, onClose, ...props }: Props) {
  const renderButtonBar = ({ onCancel, onApply }: ButtonBarOptions) => (
    <ButtonBar
      cancelTestID="RENDERED_OPTION_BUTTON_BAR_CANCEL"
      applyTestID="RENDERED_OPTION_BUTTON_BAR_APPLY"
      isApplyDisabled={!onApply}
      onCancel={() => {
        // Both resets are needed. If the open tab is the one in force, onReset leaves the panel
        // mounted with its pick, and only the panel's onCancel can undo that. The NONE panel keeps
        // no pick and passes no onCancel.
        onCancel?.()
        onClose()
        onReset()
      }}
      onApply={() => {
        onClose()
        onApply?.()
      }}
    />
  )
  switch (tab) {
    case DelegationType.ACCOUNT:
      return <AccountOption {...props} renderButtonBar={renderButtonBar} />
    case DelegationType.URL:
      return <UrlOption {...props} renderButtonBar={renderButtonBar} />
    // This is the NONE tab. It has nothing to fill in, so apply is enabled from the start.
    default:
      return (
        <>
          <NoneOption />
          {renderButtonBar({ onApply: props.setNoDelegation })}
        </>
      )
  }
}
