import { CommonActions, StackActions, useNavigation, useNavigationState } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { RequestBoundary } from '@/components/DApps/RequestBoundary'
import { useSetSelectedAccount } from '@/components/hooks/useSetSelectedAccount'
import { type RouteName, Routes } from '@/constants/routes'
import type { DAppRequest } from '@/dapps/DAppRequest'
import { findNextStep, type NextStep } from '@/dapps/findNextStep'
import { type RequestOnView, requestLine } from '@/dapps/RequestLine'
import { useRequestOnView } from '@/dapps/useRequestOnView'
import { useI18nContext } from '@/i18n'
import { showInfoToast } from '@/platform/toast'
import { CertificateBottomSheet } from '@/screens/DappRequests/CertificateBottomSheet'
import { ChangeAccountNetworkBottomSheet } from '@/screens/DappRequests/ChangeAccountNetworkBottomSheet'
import { ConnectBottomSheet } from '@/screens/DappRequests/ConnectBottomSheet'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import {
  selectAccounts,
  selectSelectedAccountAddress,
  selectVisibleAccounts,
} from '@/store/selectors/accountSelectors'
import { selectConnectedDiscoverDApps } from '@/store/selectors/discoverySelectors'
import { selectNetworks, selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { changeSelectedNetwork } from '@/store/slices/networkSlice'
import { useIsConfirming } from '@/transactions/identity/confirming'
import { ERROR_EVENTS, RequestMethods } from '@/types'
import { warn } from '@/utils/logger'

/** Requests of the other methods are shown in sheets. */
const signingScreens: Partial<Record<DAppRequest['method'], RouteName>> = {
  [RequestMethods.REQUEST_TRANSACTION]: Routes.CONNECTED_APP_SEND_TRANSACTION_SCREEN,
  [RequestMethods.SIGN_TYPED_DATA]: Routes.CONNECTED_APP_SIGN_TYPED_MESSAGE_SCREEN,
  [RequestMethods.PERSONAL_SIGN]: Routes.CONNECTED_APP_SIGN_MESSAGE_SCREEN,
}

/** Where payments of the user's own are confirmed. A request must not close their prompts, or change the network. */
const paymentScreens: readonly string[] = [
  Routes.TRANSACTION_SUMMARY_SEND,
  Routes.CONVERT_MOSSBAY_TOKENS_TRANSACTION_SCREEN,
  Routes.SEND_NFT_RECAP,
  Routes.REPORT_NFT_TRANSACTION_SCREEN,
  Routes.CLAIM_USERNAME,
]

interface NavigationView {
  index?: number
  routes: readonly { name: string; params?: object; state?: NavigationView }[]
}

function isAtOwnPayment({ routes, index = routes.length - 1 }: NavigationView): boolean {
  const route = routes[index]
  if (!route) return false
  if (route.state) return isAtOwnPayment(route.state)
  const { name, params = {} } = route
  const isHardware =
    name === Routes.LEDGER_SIGN_TRANSACTION && !('dappRequest' in params && params.dappRequest)
  return isHardware || paymentScreens.includes(name)
}

function screenOf({ request, step }: RequestOnView): RouteName | undefined {
  if (step === 'changeAccount') return Routes.DAPP_CHANGE_ACCOUNT_SCREEN
  return step === 'sign' ? signingScreens[request.method] : undefined
}

const refuse = (request: DAppRequest, error?: 'invalidAccount' | 'invalidNetwork') =>
  requestLine
    .refuse(request.key, error)
    .catch(cause => warn(ERROR_EVENTS.DAPP, 'The dApp could not be reached', cause))

/** The screens of a request, those for its hardware wallet included. */
const isFor = (request: DAppRequest) => (route: { params?: object }) =>
  Object.values(route.params ?? {}).includes(request)

/** Works out what the request needs, each time that it has moved on. */
function useSteps(onView: RequestOnView | undefined) {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const { onSetSelectedAccount } = useSetSelectedAccount()
  const wallet = {
    selectedAddress: useAppSelector(selectSelectedAccountAddress) ?? '',
    accounts: useAppSelector(selectAccounts),
    visibleAccounts: useAppSelector(selectVisibleAccounts),
    selectedNetwork: useAppSelector(selectSelectedNetwork),
    networks: useAppSelector(selectNetworks),
    connectedHosts: useAppSelector(selectConnectedDiscoverDApps).map(({ href }) => href),
  }

  const follow = (request: DAppRequest, next: NextStep) => {
    if ('error' in next) {
      const text1 =
        next.error === 'invalidAccount'
          ? LL.NOTIFICATION_DAPP_REQUESTED_ACCOUNT_NOT_FOUND()
          : LL.BROWSER_NETWORK_NOT_FOUND()
      showInfoToast({ text1 })
      refuse(request, next.error)
      return
    }
    const { account, network, step } = next
    if (account) {
      onSetSelectedAccount(account)
      showInfoToast({ text1: LL.NOTIFICATION_WC_ACCOUNT_CHANGED({ account: account.alias }) })
    }
    if (network) {
      dispatch(changeSelectedNetwork(network))
      showInfoToast({ text1: LL.NOTIFICATION_WC_NETWORK_CHANGED({ network: network.name }) })
    }
    requestLine.setStep(request.key, step)
  }

  useEffect(() => {
    if (onView && !onView.step && !onView.isSending)
      follow(onView.request, findNextStep(onView.request, wallet))
  })
}

/** Opens the request's screen, and closes it and nothing else when the request has moved on. */
function useScreens(onView: RequestOnView | undefined) {
  const navigation = useNavigation()
  const request = onView?.request
  const screen = onView && screenOf(onView)

  const close = useCallback(
    (closed: DAppRequest) => {
      const isOwn = isFor(closed)
      const state = navigation.getState()
      if (!state?.routes.some(isOwn)) return
      const routes = state.routes.filter(route => !isOwn(route))
      navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }))
    },
    [navigation],
  )
  // A sheet's request may have gone on to a screen of its own, for a hardware wallet.
  useEffect(() => (request ? () => close(request) : undefined), [close, request])

  useEffect(() => {
    if (!request || !screen) return
    const isOwn = isFor(request)
    navigation.dispatch(StackActions.push(screen, { request }))
    // The system's back and gestures close a screen without asking it.
    // What the event itself tells may be of before this screen: the one of the last request is closing.
    const unsubscribe = navigation.addListener('state', () => {
      if (!navigation.getState()?.routes.some(isOwn)) {
        refuse(request, screen === Routes.DAPP_CHANGE_ACCOUNT_SCREEN ? 'invalidAccount' : undefined)
      }
    })
    return () => {
      unsubscribe()
      close(request)
    }
  }, [navigation, close, request, screen])
}

/** Shows the requests of dApps over whatever the user is doing, while the wallet is open. */
export function DappRequestHost() {
  const onView = useRequestOnView()
  // A payment can be confirmed in a tab that isn't in front any more.
  const isConfirming = useIsConfirming()
  const isPaying = useNavigationState(isAtOwnPayment) || isConfirming

  // What stays open while the wallet is locked is looked at afresh afterwards: its account may be gone.
  useEffect(
    () => () => {
      const left = requestLine.getOnView()
      if (left) requestLine.setStep(left.request.key, undefined)
    },
    [],
  )
  useSteps(isPaying ? undefined : onView)
  useScreens(onView)

  // Their modules run with the first request, not before.
  const [hasBeenAsked, setHasBeenAsked] = useState(false)
  if (onView && !hasBeenAsked) setHasBeenAsked(true)
  if (!hasBeenAsked) return null
  return (
    <RequestBoundary request={onView?.request}>
      <ConnectBottomSheet />
      <ChangeAccountNetworkBottomSheet />
      <CertificateBottomSheet />
    </RequestBoundary>
  )
}
