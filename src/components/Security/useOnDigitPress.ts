/*
 * Ties a `DigitCollector` to a component, which renders anew whenever the entry changes and closes
 * the collector on unmount.
 */
import { useEffect, useState, useSyncExternalStore } from 'react'
import { DigitCollector, type DigitCollectorOptions } from './DigitCollector'

interface Props extends DigitCollectorOptions {
  onFinishCallback?: (pin: string) => void
}

export function useOnDigitPress({ digitNumber, onFinishCallback, resetPinOnFinishTimer }: Props) {
  // Created once: later changes to the digit number or the delay have no effect.
  const [collector] = useState(() => new DigitCollector({ digitNumber, resetPinOnFinishTimer }))
  const pin = useSyncExternalStore(collector.subscribe, collector.getPin, collector.getPin)
  // Renewed after every render, so a completed entry reaches the latest callback.
  useEffect(() => {
    collector.onFinish = onFinishCallback
  })
  useEffect(() => collector.close, [collector])
  const { setPin, onDigitPress, onDigitDelete } = collector
  return { pin, setPin, onDigitPress, onDigitDelete }
}
