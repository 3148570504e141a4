import { useRef, useState } from 'react'

/** Runs one step at a time: a second tap can come before the button shows that it is busy. */
export function useOnce() {
  const isRunning = useRef(false)
  const [isBusy, setIsBusy] = useState(false)
  const once = async (step: () => Promise<unknown>) => {
    if (isRunning.current) return
    isRunning.current = true
    setIsBusy(true)
    try {
      await step()
    } finally {
      isRunning.current = false
      setIsBusy(false)
    }
  }
  return { isBusy, once }
}
