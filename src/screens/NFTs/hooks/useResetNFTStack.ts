import { StackActions, useNavigation } from '@react-navigation/native'
import { useLeaveOnSwitch } from '@/components/hooks/useLeaveOnSwitch'
import { Routes } from '@/constants/routes'

/** Leads back to the NFT tab once another account or chain is selected. Gives what does so at any time. */
export function useResetNFTStack(): () => void {
  const navigation = useNavigation()
  const leave = () => navigation.dispatch(StackActions.popTo(Routes.NFTS))
  useLeaveOnSwitch(leave)
  return leave
}
