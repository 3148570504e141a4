import { useEffect, useState } from 'react'
import { useQns } from '@/chain/names/useQns'
import { DOMAIN_BASE } from '@/constants/ecosystem'

const TYPING_PAUSE = 400

interface Answer {
  label: string
  isChecking: boolean
  /** Absent also when nobody could be asked. */
  isAvailable?: boolean
}

/** Whether nobody has the name yet, asked once the user has stopped typing. */
export function useAvailability(label: string, isValid: boolean): Omit<Answer, 'label'> {
  const { isSubdomainAvailable } = useQns()
  const [answer, setAnswer] = useState<Answer>()

  useEffect(() => {
    if (!isValid) return undefined
    let isWanted = true
    const timer = setTimeout(async () => {
      setAnswer({ label, isChecking: true })
      const isAvailable = await isSubdomainAvailable(label + DOMAIN_BASE)
      if (isWanted) setAnswer({ label, isChecking: false, isAvailable })
    }, TYPING_PAUSE)
    return () => {
      isWanted = false
      clearTimeout(timer)
    }
  }, [label, isValid, isSubdomainAvailable])

  return isValid && answer?.label === label ? answer : { isChecking: false }
}
