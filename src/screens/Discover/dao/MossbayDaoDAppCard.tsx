/*
 * Shows one DAO app as a picture that opens its site. The metadata is read first; a skeleton holds
 * the place until it arrives or fails, and daoCard then turns the result into a picture and an
 * address, or into nothing.
 */
import { type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native'
import type { MossbayDaoDApp } from '@/chain/dao/mossbayDapps'
import { useMossbayDaoDAppsMetadata } from '@/chain/dao/useMossbayDaoDapps'
import { useNotifications } from '@/components/Notifications/NotificationsContext'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { Picture } from '@/design/components/Picture'
import { useTheme } from '@/design/theme/useTheme'
import { daoCard } from './daoCard'

interface Props {
  item: Pick<MossbayDaoDApp, 'id' | 'name' | 'metadataURI'>
  onPress: (dapp: { href: string }) => void
  containerStyle?: StyleProp<ViewStyle>
  areDappsLoading: boolean
}

const HEIGHT = 76

export function MossbayDaoDAppCard({ item, onPress, containerStyle, areDappsLoading }: Props) {
  const { colors } = useTheme()
  const { increaseDappCounter } = useNotifications()
  // On a window 390 wide this gives about 144. With the list's padding of 16 and gaps of 24, two
  // cards end at 328 and part of a third shows that the row goes on.
  const width = useWindowDimensions().width / 2.7
  const { data, isError } = useMossbayDaoDAppsMetadata(`ipfs://${item.metadataURI}`, item.metadataURI !== '')
  // An error ends the skeleton even without data, so that daoCard can fall back to a built-in
  // entry of that name.
  if (!isError && (areDappsLoading || !data)) {
    return <BaseSkeleton width={width} height={HEIGHT} borderRadius={12} containerStyle={containerStyle} />
  }
  const card = daoCard(item.name, data)
  // Neither metadata nor a built-in entry: the card leaves no trace in the row.
  if (!card) return null
  const { banner, href } = card
  return (
    <BaseTouchable
      action={() => {
        // A built-in site stands in for one that couldn't be read.
        if (data) increaseDappCounter(item.id)
        onPress({ href })
      }}
      aria-label={item.name}
      testID={`dao-dapp-${item.name}`}
      style={[
        { width, height: HEIGHT, borderRadius: 12, overflow: 'hidden', backgroundColor: colors.card },
        containerStyle,
      ]}
    >
      <Picture
        {...(typeof banner === 'string' ? { uri: banner } : { source: banner })}
        contentFit="cover"
        style={{ flex: 1 }}
      />
    </BaseTouchable>
  )
}
