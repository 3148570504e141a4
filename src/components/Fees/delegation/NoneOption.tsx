/*
 * Shows the sender's own account as the payer. The card is permanently selected and has no press
 * handler, as there is nothing to pick; RenderedOption adds the buttons.
 */
import { SelectableAccountCard } from '@/components/Pickers/SelectableAccountCard'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { Option } from './Option'

export function NoneOption() {
  const { LL } = useI18nContext()
  const sender = useAppSelector(selectSelectedAccount)
  return (
    <Option label={LL.DELEGATE_SELF()}>
      <SelectableAccountCard account={sender} selected testID="selectedAccount" />
    </Option>
  )
}
