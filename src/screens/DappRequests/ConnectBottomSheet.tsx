/*
 * Asks the user to let a dApp connect, and tells two cases apart once they agree. A request whose
 * method is `connect` is itself the question, so it is answered at once. Another request merely
 * waits for the connection: the app is recorded as connected and the request moves on, still
 * unanswered. Cancelling refuses the request in both cases.
 */
import type { DAppRequest } from '@/dapps/DAppRequest'
import { requestLine } from '@/dapps/RequestLine'
import { useRequestSheet } from '@/dapps/useRequestSheet'
import { useTellDapp } from '@/dapps/useTellDapp'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { useAppDispatch } from '@/store/hooks'
import { addConnectedDiscoveryApp } from '@/store/slices/discoverySlice'
import { CheckItem } from './DappDetails'
import { DappWithDetails } from './DappWithDetails'
import { RequestSheet } from './RequestSheet'
import { useDappIdentity } from './useDappIdentity'

/**
 * No narrowing by type: `connect` checks the method itself.
 */
const isAny = (_: DAppRequest): _ is DAppRequest => true

/**
 * A component of its own because `useDappIdentity` needs a request, and the sheet has none while
 * nothing is waiting.
 */
function Access({ request }: { request: DAppRequest }) {
  const { LL } = useI18nContext()
  const { name: dappName } = useDappIdentity(request)
  return (
    <DappWithDetails request={request}>
      <BaseText typographyFont="bodyMedium">{LL.CONNECTED_APP_ASKING_FOR_ACCESS({ dappName })}</BaseText>
      <CheckItem>{LL.CONNECTED_APP_ASKING_FOR_ACCESS_1()}</CheckItem>
      <CheckItem>{LL.CONNECTED_APP_ASKING_FOR_ACCESS_2()}</CheckItem>
    </DappWithDetails>
  )
}

/** Asks before a dApp may ask for anything. */
export function ConnectBottomSheet() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const tell = useTellDapp()
  const { ref, request, onDismiss } = useRequestSheet('connect', isAny)

  const connect = () => {
    if (!request) return
    if (request.method === 'connect') {
      void tell(requestLine.succeed(request, true))
      return
    }
    // Only the host is kept, without scheme, port or path: a page at localhost on port 3000 is
    // stored as just localhost.
    const { hostname: href } = new URL(request.appUrl)
    dispatch(addConnectedDiscoveryApp({ name: request.appName, href, connectedTime: Date.now() }))
    // Cleared after the app is recorded, so whatever handles the request next already finds the
    // connection in the store.
    requestLine.setStep(request.key, undefined)
  }
  return (
    <RequestSheet
      ref={ref}
      testID="ConnectBottomSheet"
      title={LL.CONNECTION_REQUEST_TITLE()}
      confirmTitle={LL.CONNECTION_REQUEST_CTA()}
      onConfirm={connect}
      onCancel={() => request && void tell(requestLine.refuse(request.key))}
      onDismiss={onDismiss}
      request={request}
    >
      {request ? <Access request={request} /> : null}
    </RequestSheet>
  )
}
