/*
 * Draws a connected app as a card with its picture and name, both taken from describeApp, so that
 * pages of the browser and outside dApps look alike.
 */
import { PictureOrFallback } from '@/components/DApps/PictureOrFallback'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { type ConnectedAppItem, describeApp } from './connectedApps'

/**
 * Stands in when there is no picture. It has the same size and rounding, which keeps the names
 * aligned.
 */
const icon = { width: 35, height: 35, borderRadius: 18 }

export function ConnectedAppBox({ connectedApp }: { connectedApp: ConnectedAppItem }) {
  const { colors } = useTheme()
  const { name, icon: uri } = describeApp(connectedApp)
  return (
    <BaseView flexDirection="row" alignItems="center" gap={12} p={16} bg={colors.card} borderRadius={12}>
      {uri ? <PictureOrFallback uri={uri} size={35} borderRadius={18} /> : <BaseView style={icon} />}
      <BaseText typographyFont="bodyBold" flex={1} numberOfLines={1}>
        {name}
      </BaseText>
    </BaseView>
  )
}
