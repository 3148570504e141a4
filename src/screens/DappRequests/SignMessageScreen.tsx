import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { bytesToHex, hexToBytes } from '@/chainkit/hex'
import { AppInfo } from '@/components/DApps/AppInfo'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { Routes } from '@/constants/routes'
import { requestLine } from '@/dapps/RequestLine'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { useSignMessage } from '@/transactions/signing/useSignMessage'
import { AnalyticsEvent, DEVICE_TYPE } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { SignMessageUtils } from '@/utils/SignMessageUtils'
import { AskedText, useAskedText } from './AskedText'
import { RequestPage } from './RequestPage'
import { RequestParties } from './RequestParties'
import type { DappRequestsRouteParams } from './routeParams'
import { UnknownAppMessage } from './UnknownAppMessage'
import { useSignature } from './useSignature'
import { mayProceed } from './verdict'

const events = {
  failed: AnalyticsEvent.DAPP_CERTIFICATE_FAILED,
  rejected: AnalyticsEvent.DAPP_CERTIFICATE_REJECTED,
}

export function SignMessageScreen() {
  const { request } =
    useRoute<RouteProp<DappRequestsRouteParams, typeof Routes.CONNECTED_APP_SIGN_MESSAGE_SCREEN>>().params
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const account = useAppSelector(selectSelectedAccount)
  const [confirmed, setConfirmed] = useState(false)
  const { signMessage } = useSignMessage()
  const bytes = useMemo(() => hexToBytes(request.message), [request.message])
  const parts = useAskedText(useMemo(() => SignMessageUtils.showMessage(bytes), [bytes]))

  const { identity, confirm, reject, isBusy } = useSignature({
    request,
    events,
    sign: async ({ key, message, namespace }, pin) => {
      const isOskane = namespace === 'oskane'
      if (account.device?.type === DEVICE_TYPE.LEDGER) {
        if (isOskane) {
          navigation.navigate(Routes.LEDGER_SIGN_MESSAGE, {
            dappRequest: request,
            accountWithDevice: account,
            message,
          })
        } else await requestLine.refuse(key, 'invalidAccount')
        return undefined
      }
      if (!isOskane && namespace !== 'eip155') throw new Error(`No way to sign for ${namespace}`)
      const signature = await signMessage(SignMessageUtils.hashMessage(bytes, namespace), pin)
      if (!signature) throw new Error('Signature is empty')
      return bytesToHex(signature)
    },
  })

  return (
    <RequestPage
      testID="SignMessageScreen"
      title={LL.CONNECTED_APP_SIGN_MESSAGE_TITLE()}
      description={LL.CONNECTED_APP_SIGN_MESSAGE_REQUEST_DESCRIPTION()}
      onConfirm={confirm}
      onReject={reject}
      isConfirmLoading={isBusy}
      isConfirmDisabled={isBusy || AccountUtils.isObservedAccount(account)}
      reasonAt={mayProceed(request, confirmed) ? undefined : 'start'}
      parties={<RequestParties appUrl={request.appUrl} account={account} />}
      asked={parts}
      renderAsked={part => <AskedText part={part} testID="request-message" />}
    >
      <UnknownAppMessage request={request} confirmed={confirmed} setConfirmed={setConfirmed} />
      <AppInfo
        name={request.appName}
        description={request.description}
        url={request.appUrl}
        icon={request.icon}
      />
      <IdentityPrompt check={identity} />
    </RequestPage>
  )
}
