import { useNavigation } from '@react-navigation/native'
import { useSetSelectedAccount } from '@/components/hooks/useSetSelectedAccount'
import { Routes } from '@/constants/routes'
import type { Account } from '@/types'

/** Leads to the screen that gives the account a username. */
export function useClaim(account: Account) {
  const { navigate } = useNavigation()
  const { onSetSelectedAccount } = useSetSelectedAccount()
  return () => {
    onSetSelectedAccount(account)
    navigate(Routes.CLAIM_USERNAME)
  }
}
