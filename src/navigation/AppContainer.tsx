import { TransferEventListener } from '@/chain/beats/TransferEventListener'
import { TabStack } from './TabStack'

export function AppContainer() {
  return (
    <>
      <TransferEventListener />
      <TabStack />
    </>
  )
}
