import { useState } from 'react'
import { useInterval } from '@/design/hooks/useInterval'
import { startOfDay } from './historyItems'

const MINUTE = 60_000

/** When today began. A list that stays open over midnight must not go on calling its entries today's. */
export function useToday(): number {
  const [today, setToday] = useState(() => startOfDay(Date.now()))
  useInterval({ callback: () => setToday(startOfDay(Date.now())), delay: MINUTE, enabled: true })
  return today
}
