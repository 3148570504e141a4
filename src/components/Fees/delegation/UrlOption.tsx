/*
 * Lets the user type the address of a sponsor or pick a stored one. Typed text and pick are held
 * in one state and reduced to a single url, which is undefined as long as the candidate can't be
 * used. That value decides both whether apply is possible and whether an error shows. Applying
 * sets the sponsor and also stores its address for the selected network.
 */
import { type ReactNode, useState } from 'react'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseRadioButton } from '@/design/components/BaseRadioButton'
import { useI18nContext } from '@/i18n'
import { addDelegationUrl } from '@/store/actions/delegationActions'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { toSponsor } from '@/transactions/delegation/DelegationChoice'
import { URIUtils } from '@/utils/URIUtils'
import type { ButtonBarOptions } from './ButtonBarOptions'
import { Option, OptionText } from './Option'
import { sponsorLabel } from './sponsorLabel'

type Props = {
  selectedDelegationUrl?: string
  setSelectedDelegationUrl: (url: string) => void
  delegationUrls: string[]
  renderButtonBar: (options: ButtonBarOptions) => ReactNode
}

const OFFERED = 3

export function UrlOption({
  selectedDelegationUrl: inForce = '',
  setSelectedDelegationUrl,
  delegationUrls,
  renderButtonBar,
}: Props) {
  const dispatch = useAppDispatch()
  const { genesis } = useAppSelector(selectSelectedNetwork)
  const { LL } = useI18nContext()
  // One or the other is the candidate: picking empties what was typed, and typing drops the pick.
  const [{ typed, picked }, setCandidate] = useState({ typed: inForce, picked: '' })
  // Plain http gets its own error text unless URIUtils.isAllowed accepts the address. The test
  // ignores case and surrounding spaces.
  const isInsecure = /^http:/i.test(typed.trim()) && !URIUtils.isAllowed(typed)
  // At most one of picked and typed is filled, so the || never has to settle a conflict.
  const { selectedDelegationUrl: url } = toSponsor(
    isInsecure ? undefined : URIUtils.parseUrlSafe(picked || typed),
  )
  const error = isInsecure ? LL.ERROR_URL_NOT_VALID() : LL.ERROR_ENTER_VALID_URL()

  // The callback does nothing, so this panel shows no message of its own when the sponsor is
  // already stored.
  const apply = (sponsor: string) => {
    setSelectedDelegationUrl(sponsor)
    dispatch(
      addDelegationUrl({ url: sponsor, genesisId: genesis.id, callbackIfAlreadyPresent: () => undefined }),
    )
  }
  // The error waits until something is typed, so an empty field shows none. A radio label loses
  // only its scheme and keeps the query, whereas the testID is built from host and path with _
  // before the first slash: pay.example/by/me gives URL_OPTION_pay.example_/by/me.
  return (
    <>
      <Option label={LL.DELEGATE_URL()}>
        <BaseBottomSheetTextInput
          testID="URL_OPTION_INPUT"
          placeholder={LL.DELEGATE_URL_PLACEHOLDER()}
          leftIcon="icon-link"
          leftIconSize={16}
          keyboardType="url"
          autoCorrect={false}
          value={typed}
          setValue={text => setCandidate({ typed: text, picked: '' })}
          errorMessage={typed && url === undefined ? error : ''}
        />
        {delegationUrls.length > 0 ? <OptionText label={LL.DELEGATE_URL_SELECT()} /> : null}
        {delegationUrls.slice(0, OFFERED).map(stored => (
          <BaseRadioButton
            key={stored}
            isBottomSheet
            id={stored}
            testID={`URL_OPTION_${sponsorLabel(stored).replace('/', '_/')}`}
            label={stored.replace(/^[a-z][a-z\d+.-]*:\/\//i, '')}
            numberOfLines={1}
            ellipsizeMode="middle"
            isSelected={stored === picked}
            onPress={id => setCandidate({ typed: '', picked: id })}
          />
        ))}
      </Option>
      {renderButtonBar({
        // The sponsor in force goes back into the text field, even if it is also among the stored
        // ones.
        onCancel: () => setCandidate({ typed: inForce, picked: '' }),
        onApply: url === undefined ? undefined : () => apply(url),
      })}
    </>
  )
}
