import { useTellDapp } from '@/dapps/useTellDapp'
import { triggerNotification } from '@/design/HapticsService'
import { useOnce } from './useOnce'

/** Gives the dApp its signature, once. The screen closes with the request. */
export function useAnswer() {
  const tell = useTellDapp()
  const { isBusy, once } = useOnce()
  const answer = (succeed: () => Promise<void>) =>
    once(async () => {
      void triggerNotification({ level: 'Success' })
      await tell(succeed())
    })
  return { isBusy, answer }
}
