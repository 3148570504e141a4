import { type RouteProp, useRoute } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { addSignTypedDataActivity } from '@/chain/activities/recordActivities'
import { TypedDataHeading } from '@/components/DApps/TypedDataHeading'
import { TypedDataLine } from '@/components/DApps/TypedDataLine'
import { domainRest } from '@/components/DApps/typedDataDomain'
import { typedDataRows } from '@/components/DApps/typedDataRows'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import type { Routes } from '@/constants/routes'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppDispatch } from '@/store/hooks'
import { useSignTypedMessage } from '@/transactions/signing/useSignTypedMessage'
import { AnalyticsEvent } from '@/types'
import { URIUtils } from '@/utils/URIUtils'
import { RequestPage } from './RequestPage'
import { RequestParties } from './RequestParties'
import type { DappRequestsRouteParams } from './routeParams'
import { UnknownAppMessage } from './UnknownAppMessage'
import { useObservedAccountExclusion } from './useObservedAccountExclusion'
import { useSignature } from './useSignature'
import { mayProceed } from './verdict'

const events = {
  success: AnalyticsEvent.DAPP_TYPED_DATA_SUCCESS,
  failed: AnalyticsEvent.DAPP_TYPED_DATA_FAILED,
  rejected: AnalyticsEvent.DAPP_TYPED_DATA_REJECTED,
}

const HEADING = 'heading'

export function SignDataMessageScreen() {
  const { request } =
    useRoute<RouteProp<DappRequestsRouteParams, typeof Routes.CONNECTED_APP_SIGN_TYPED_MESSAGE_SCREEN>>()
      .params
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const [confirmed, setConfirmed] = useState(false)
  const picker = useBottomSheetModal()
  const { visibleAccounts, selectedAccount, onSubmit } = useObservedAccountExclusion({
    openSelectAccountBottomSheet: picker.onOpen,
  })
  const origin = URIUtils.getBaseURL(request.appUrl)
  const signer = selectedAccount.address
  const typedData = useMemo(
    () => ({ ...request, origin, signer, timestamp: Math.round(Date.now() / 1000) }),
    [request, origin, signer],
  )
  const asked = useMemo(
    () => [HEADING, ...typedDataRows(domainRest(request.domain)), ...typedDataRows(request.value)] as const,
    [request],
  )
  const { signTypedData } = useSignTypedMessage({ typedData })
  const { identity, confirm, reject, isBusy } = useSignature({
    request,
    events,
    sign: async (_, pin) => {
      const signature = await signTypedData(pin)
      if (!signature) throw new Error('Signature is empty')
      return signature
    },
    onSigned: (_, signature) => {
      const signed = { ...typedData, signature }
      dispatch(addSignTypedDataActivity(origin, signed))
    },
  })

  return (
    <RequestPage
      testID="SignDataMessageScreen"
      title={LL.CONNECTED_APP_SIGN_TYPED_DATA()}
      description={LL.CONNECTED_APP_SIGN_TYPED_DATA_REQUEST_DESCRIPTION()}
      onConfirm={() => onSubmit(confirm)}
      onReject={reject}
      isConfirmLoading={isBusy}
      isConfirmDisabled={isBusy}
      reasonAt={mayProceed(request, confirmed) ? undefined : 'start'}
      parties={
        <RequestParties
          appUrl={request.appUrl}
          account={selectedAccount}
          accounts={visibleAccounts}
          picker={picker}
          isFixed={request.options.signer !== undefined}
        />
      }
      asked={asked}
      renderAsked={row =>
        row === HEADING ? (
          <BaseView gap={6} pb={12} testID="TypedDataDetails">
            <TypedDataHeading domain={request.domain} origin={origin} />
          </BaseView>
        ) : (
          <BaseView bg={colors.card} px={12} py={3}>
            <TypedDataLine row={row} />
          </BaseView>
        )
      }
    >
      <UnknownAppMessage request={request} confirmed={confirmed} setConfirmed={setConfirmed} />
      <IdentityPrompt check={identity} />
    </RequestPage>
  )
}
