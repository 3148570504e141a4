import { useState } from 'react'
import type { PublishedMorvek } from './chainConnection'
import { useMorvek } from './LinkraContextProvider'

/** The read client without its status: the same record until it reads another chain, not one for each block. */
export function useSteadyMorvek(): PublishedMorvek {
  const latest = useMorvek()
  const [held, setHeld] = useState(latest)
  if (held.account === latest.account) return held
  setHeld(latest)
  return latest
}
