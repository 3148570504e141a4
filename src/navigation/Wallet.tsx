import { TransferEventListener } from '@/chain/beats/TransferEventListener'
import { TabStack } from './TabStack'

export function Wallet() {
  return (
    <>
      <TransferEventListener />
      <TabStack />
    </>
  )
}
