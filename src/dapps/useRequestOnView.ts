import { useSyncExternalStore } from 'react'
import { type RequestOnView, requestLine } from './RequestLine'

/** The one request that the user is asked about. */
export const useRequestOnView = (): RequestOnView | undefined =>
  useSyncExternalStore(requestLine.subscribe, requestLine.getOnView, requestLine.getOnView)
