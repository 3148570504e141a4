/*
 * Takes a new sponsor URL, checks it as it is typed, and stores it for the selected network. The
 * text lives in the parent, so the form itself holds no state. Submitting also chooses the URL
 * where a setter for that was given, then closes the sheet.
 */
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { addDelegationUrl } from '@/store/actions/delegationActions'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { toSponsor } from '@/transactions/delegation/DelegationChoice'
import { URIUtils } from '@/utils/URIUtils'

type Props = {
  newUrl: string
  setNewUrl: (url: string) => void
  /** Chooses the new URL at once, where one is being chosen. */
  setSelectedDelegationUrl?: (url: string) => void
  /** There is something to go back to. */
  addUrlMode: boolean
  setAddUrlMode: (isOn: boolean) => void
  onCloseBottomSheet: () => void
}

export function AddUrl({
  newUrl,
  setNewUrl,
  setSelectedDelegationUrl,
  addUrlMode,
  setAddUrlMode,
  onCloseBottomSheet,
}: Props) {
  const dispatch = useAppDispatch()
  const { genesis } = useAppSelector(selectSelectedNetwork)
  const { LL } = useI18nContext()
  const isAllowed = URIUtils.isAllowed(newUrl)
  // Two checks in order: the URL must be allowed, and toSponsor must return a URL for it. The
  // first one short-circuits, so toSponsor is not called for a URL that is not allowed.
  const isValid = isAllowed && Boolean(toSponsor(newUrl).selectedDelegationUrl)
  // Tells which check failed: a URL that is not allowed gets ERROR_URL_NOT_VALID, one that passes
  // but yields no sponsor URL gets ERROR_ENTER_VALID_URL. An empty field shows neither.
  const error = isAllowed ? LL.ERROR_ENTER_VALID_URL() : LL.ERROR_URL_NOT_VALID()
  const submit = () => {
    dispatch(
      addDelegationUrl({
        url: newUrl,
        genesisId: genesis.id,
        // Only adds a toast: the steps after the dispatch do not wait for it, so a URL that is
        // already stored is still chosen and the sheet still closes.
        callbackIfAlreadyPresent: () =>
          showWarningToast({ text1: LL.SEND_DELEGATION_ADD_URL_ALREADY_PRESENT() }),
      }),
    )
    // Clearing the field does not touch newUrl in this call, which is the constant of the current
    // render, so the next line still passes the typed URL.
    setNewUrl('')
    setSelectedDelegationUrl?.(newUrl)
    onCloseBottomSheet()
  }
  return (
    <>
      <BaseView gap={8}>
        <BaseText typographyFont="subTitleBold" role="heading">
          {LL.SEND_DELEGATION_ADD_URL()}
        </BaseText>
        <BaseText typographyFont="body">{LL.SEND_DELEGATION_ADD_URL_SUBTITLE()}</BaseText>
      </BaseView>
      <BaseBottomSheetTextInput
        testID="AddUrl_input"
        placeholder={LL.SEND_DELEGATION_ADD_URL_PLACEHOLDER()}
        keyboardType="url"
        autoCorrect={false}
        value={newUrl}
        setValue={setNewUrl}
        errorMessage={newUrl && !isValid ? error : ''}
      />
      <BaseView flexDirection="row" gap={16}>
        {addUrlMode ? (
          <BaseButton
            flex={1}
            variant="outline"
            haptics="Light"
            testID="Add_URL_Cancel"
            title={LL.COMMON_BTN_CANCEL()}
            action={() => setAddUrlMode(false)}
          />
        ) : null}
        <BaseButton
          flex={1}
          haptics="Light"
          testID="Add_URL_Submit"
          title={LL.COMMON_BTN_ADD()}
          disabled={!isValid}
          action={submit}
        />
      </BaseView>
    </>
  )
}
