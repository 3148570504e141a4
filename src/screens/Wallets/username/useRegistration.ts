import { useState } from 'react'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { DOMAIN_BASE } from '@/constants/ecosystem'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { registerSubdomain } from '@/transactions/names/registerSubdomain'
import { openWallets } from '@/transactions/signing/openWallets'
import { AnalyticsEvent } from '@/types'

/** `unconfirmed`: the name may still become the account's. */
type State = 'idle' | 'busy' | 'failed' | 'claimed' | 'unconfirmed'

/** Claims a username for the selected account. */
export function useRegistration() {
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const client = useSteadyMorvek()
  const { flushState } = useApplicationSecurity()
  // Those that the screen was opened for: another one can be selected in a tab while the first attempt runs.
  const [account] = useState(useAppSelector(selectSelectedAccount))
  const [network] = useState(useAppSelector(selectSelectedNetwork))
  const [state, setState] = useState<State>('idle')

  const register = async (label: string, pinCode?: string) => {
    setState('busy')
    const isRegistered = await dispatch(
      registerSubdomain({ account, label, network, client, flushState, decryptWallet: openWallets(pinCode) }),
    )
    track(AnalyticsEvent.CLAIM_USERNAME_CREATED, { subdomain: label + DOMAIN_BASE })
    if (isRegistered === undefined) setState('unconfirmed')
    else setState(isRegistered ? 'claimed' : 'failed')
  }
  return { state, register }
}
