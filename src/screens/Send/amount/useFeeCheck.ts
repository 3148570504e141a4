import { useEffect, useRef, useState } from 'react'

interface Options {
  /** Absent while there is nothing to check. */
  amount?: string
  check: (amount: string) => Promise<'passed' | 'short' | 'failed'>
  /** The balance covers the amount, but not the fee as well. */
  onShort: () => void
  onFailed: () => void
}

const TYPING_ENDS_AFTER = 500

/** Checks an amount once typing has paused. The result for an amount that is no longer there is dropped. */
export function useFeeCheck({ amount, ...callbacks }: Options) {
  const [checked, setChecked] = useState<string>()
  const latest = useRef(callbacks)
  useEffect(() => {
    latest.current = callbacks
  })
  useEffect(() => {
    if (amount === undefined) return
    let isCurrent = true
    const timer = setTimeout(async () => {
      const result = await latest.current.check(amount)
      if (!isCurrent) return
      if (result === 'failed') return latest.current.onFailed()
      if (result === 'short') latest.current.onShort()
      setChecked(amount)
    }, TYPING_ENDS_AFTER)
    return () => {
      isCurrent = false
      clearTimeout(timer)
    }
  }, [amount])
  return { isPending: amount !== undefined && amount !== checked }
}
