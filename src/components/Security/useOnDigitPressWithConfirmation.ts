/*
 * Connects a ConfirmedPinCollector to React: the collector holds the digits and the stage of
 * entry, and the hook re-renders when its view changes.
 */
import { useEffect, useState, useSyncExternalStore } from 'react'
import { ConfirmedPinCollector } from './ConfirmedPinCollector'

interface Props {
  digitNumber: number
  onFinishCallback: (pin: string) => void
  onConfirmationError?: () => void
}

export function useOnDigitPressWithConfirmation({
  digitNumber,
  onFinishCallback,
  onConfirmationError,
}: Props) {
  // The lazy initialiser builds one collector per mount, so a later change of digitNumber has no
  // effect.
  const [collector] = useState(() => new ConfirmedPinCollector(digitNumber))
  const { pin, isPinRetype } = useSyncExternalStore(collector.subscribe, collector.getView, collector.getView)
  // Without a dependency list this runs after every render, so the collector calls the newest
  // callbacks.
  useEffect(() => {
    collector.onFinish = onFinishCallback
    collector.onConfirmationError = onConfirmationError
  })
  // Returns close as the cleanup, so it runs on unmount.
  useEffect(() => collector.close, [collector])
  const { onDigitPress, onDigitDelete } = collector
  return { onDigitPress, onDigitDelete, pin, isPinRetype }
}
