import { useCallback, useEffect, useState } from 'react'
import { listenToBackButton } from '@/design/hooks/backButton'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import type { DAppRequest } from './DAppRequest'
import { type RequestStep, requestLine } from './RequestLine'
import { useRequestOnView } from './useRequestOnView'

/**
 * Opens a sheet for each request that it is meant for, and closes it when the request has moved on. A sheet
 * that the user dismisses refuses the request. `isMeant` mustn't change.
 */
export function useRequestSheet<R extends DAppRequest>(
  step: RequestStep,
  isMeant: (request: DAppRequest) => request is R,
) {
  const { ref, onOpen, onClose } = useBottomSheetModal()
  const onView = useRequestOnView()
  const wanted = onView?.step === step && isMeant(onView.request) ? onView.request : undefined
  // What the sheet holds stays until it has closed: the next request never slips into an open sheet.
  const [request, setRequest] = useState<R>()

  useEffect(() => {
    if (!request) setRequest(wanted)
    else if (request !== wanted) onClose()
  }, [request, wanted, onClose])
  useEffect(() => {
    if (!request) return
    onOpen()
    // Otherwise the phone's back button would close the page that asks, under the open sheet.
    return listenToBackButton(() => {
      onClose()
      return true
    })
  }, [request, onOpen, onClose])

  const onDismiss = useCallback(() => {
    const current = requestLine.getOnView()
    if (request && current?.request === request && current.step === step) {
      // Whoever can't be reached any more needs no refusal either.
      requestLine.refuse(request.key).catch(() => {})
    }
    setRequest(undefined)
  }, [request, step])

  return { ref, request, onDismiss }
}
