import { useRoute } from '@react-navigation/native'
import { Component, type ComponentType, type ReactNode } from 'react'
import type { DAppRequest } from '@/dapps/DAppRequest'
import { requestLine } from '@/dapps/RequestLine'
import { useI18nContext } from '@/i18n'
import { showErrorToast } from '@/platform/toast'
import { ERROR_EVENTS } from '@/types'
import { error, warn } from '@/utils/logger'

type Props = { request?: DAppRequest; children: ReactNode }
type CatcherProps = Props & { onFailure: (cause: unknown) => void }
type State = { hasFailed: boolean; request?: DAppRequest }

class Catcher extends Component<CatcherProps, State> {
  override state: State = { hasFailed: false, request: this.props.request }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  /** The next request is another chance. */
  static getDerivedStateFromProps = ({ request }: CatcherProps, state: State) =>
    request === state.request ? null : { hasFailed: false, request }

  override componentDidCatch(cause: unknown) {
    this.props.onFailure(cause)
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}

/**
 * What a stranger asks for may not be drawable, for a reason that nobody has thought of. Such a request counts as
 * invalid. Left without an answer, it would take the wallet down again after each unlock.
 */
export function RequestBoundary({ request, children }: Props) {
  const { LL } = useI18nContext()
  const refuse = (cause: unknown) => {
    error(ERROR_EVENTS.DAPP, 'The request could not be shown', cause)
    if (!request) return
    showErrorToast({ text1: LL.NOTIFICATION_DAPP_INVALID_REQUEST() })
    requestLine
      .refuse(request.key, 'invalid')
      .catch(failure => warn(ERROR_EVENTS.DAPP, 'The dApp could not be reached', failure))
  }
  return (
    <Catcher request={request} onFailure={refuse}>
      {children}
    </Catcher>
  )
}

/** For the screens that show a request, and those that sign for one. */
export function withRequestBoundary(Screen: ComponentType): ComponentType {
  return function Bounded() {
    const { request, dappRequest }: { request?: DAppRequest; dappRequest?: DAppRequest } = Object(
      useRoute().params,
    )
    const asked = request ?? dappRequest
    return asked ? (
      <RequestBoundary request={asked}>
        <Screen />
      </RequestBoundary>
    ) : (
      <Screen />
    )
  }
}
