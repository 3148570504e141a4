/*
 * Draws one dApp of the swap list as a row to press, with its picture, name and description, and
 * hands the whole dApp back to the parent on a press. An empty or absent description gives way to
 * the address, so the second line still tells something.
 */
import { DAppPicture } from '@/components/DApps/DAppPicture'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import type { DiscoveryDApp } from '@/types'

interface Props {
  dapp: DiscoveryDApp
  onDAppPress: (dapp: DiscoveryDApp) => void
}

export const SwapDAppCard = ({ dapp, onDAppPress }: Props) => (
  <BaseTouchableBox action={() => onDAppPress(dapp)} haptics="Light" testID={`swap-dapp-${dapp.name}`}>
    <DAppPicture dapp={dapp} />
    <BaseView flex={1} pl={12} gap={4}>
      <BaseText typographyFont="bodySemiBold" numberOfLines={1}>
        {dapp.name}
      </BaseText>
      <BaseText typographyFont="captionRegular" numberOfLines={1}>
        {dapp.desc || dapp.href}
      </BaseText>
    </BaseView>
  </BaseTouchableBox>
)
