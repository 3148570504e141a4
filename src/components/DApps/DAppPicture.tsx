/*
 * Gets the icon's address from `DAppUtils` and leaves the drawing, and a failed load, to
 * `PictureOrFallback`.
 */
import { DAppUtils } from '@/dapps/DAppUtils'
import type { DiscoveryDApp } from '@/types'
import { PictureOrFallback } from './PictureOrFallback'

interface Props {
  dapp: Pick<DiscoveryDApp, 'id' | 'iconUri' | 'href'>
  size?: number
  borderRadius?: number
}

export const DAppPicture = ({ dapp, size = 48, borderRadius = 4 }: Props) => (
  <PictureOrFallback uri={DAppUtils.getIconUrl(dapp)} size={size} borderRadius={borderRadius} />
)
