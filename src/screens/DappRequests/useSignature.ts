import { useEffect, useRef, useState } from 'react'
import type { DAppRequest, RequestResults } from '@/dapps/DAppRequest'
import { requestLine } from '@/dapps/RequestLine'
import { useTellDapp } from '@/dapps/useTellDapp'
import { useIsMounted } from '@/design/hooks/useIsMounted'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { type AnalyticsEvent, ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'

type SignableRequest = Exclude<DAppRequest, { method: 'connect' }>

interface Options<R extends SignableRequest> {
  request: R | undefined
  /** Gives nothing when somebody else goes on with the request. */
  sign: (request: R, pin?: string) => Promise<RequestResults[R['method']] | undefined>
  /** Runs once the dApp has its signature. */
  onSigned?: (request: R, result: RequestResults[R['method']]) => void
  events: { success?: AnalyticsEvent; failed: AnalyticsEvent; rejected: AnalyticsEvent }
}

/** From the sign button to the dApp: makes sure of the owner, signs once, and answers. */
export function useSignature<R extends SignableRequest>({ request, sign, onSigned, events }: Options<R>) {
  const track = useAnalyticTracking()
  const tell = useTellDapp()
  const [isSigning, setIsSigning] = useState(false)
  const isRunning = useRef(false)
  const isOpen = useIsMounted()

  const answer = async (asked: R, pin?: string) => {
    let result: RequestResults[R['method']] | undefined
    try {
      result = await sign(asked, pin)
    } catch (cause) {
      if (!isOpen.current) return
      track(events.failed)
      error(ERROR_EVENTS.WALLET_CONNECT, cause)
      await tell(requestLine.fail(asked.key))
      return
    }
    // Whoever refused or locked the wallet meanwhile doesn't expect to sign any more.
    if (result === undefined || !isOpen.current || !requestLine.has(asked.key)) return
    if (!(await tell(requestLine.succeed<R['method']>(asked, result)))) return
    if (events.success) track(events.success)
    try {
      onSigned?.(asked, result)
    } catch (cause) {
      error(ERROR_EVENTS.WALLET_CONNECT, 'The signature was not recorded', cause)
    }
  }

  // A sheet outlives its request: what was confirmed for one that has gone must not sign the next. And the
  // account may change behind the prompt: the functions of the drawing that the user confirmed sign.
  const confirmed = useRef<{ request: R; answer: typeof answer }>(undefined)
  const identity = useCheckIdentity({
    allowAutoPassword: true,
    onIdentityConfirmed: async pin => {
      const { current } = confirmed
      if (!current || current.request !== request || isRunning.current) return
      isRunning.current = true
      setIsSigning(true)
      await current.answer(request, pin)
      isRunning.current = false
      setIsSigning(false)
    },
  })

  const { closePasswordPrompt } = identity
  // biome-ignore lint/correctness/useExhaustiveDependencies: closes with the request that it was opened for
  useEffect(() => closePasswordPrompt, [request, closePasswordPrompt])

  const confirm = () => {
    if (!request) return
    confirmed.current = { request, answer }
    void identity.checkIdentityBeforeOpening()
  }
  const reject = () => {
    if (!request) return
    track(events.rejected)
    void tell(requestLine.refuse(request.key))
  }
  return { identity, confirm, reject, isSigning, isBusy: isSigning || identity.isBiometricsEmpty }
}
