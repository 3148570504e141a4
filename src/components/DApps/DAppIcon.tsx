import { Image } from 'expo-image'
import { DAppUtils } from '@/dapps/DAppUtils'
import type { DiscoveryDApp } from '@/types'

export const DAppIcon = ({ dapp }: { dapp: Pick<DiscoveryDApp, 'id' | 'iconUri' | 'href'> }) => (
  <Image
    source={{ uri: DAppUtils.getIconUrl(dapp) }}
    contentFit="contain"
    style={{ width: 48, height: 48, borderRadius: 4 }}
  />
)
