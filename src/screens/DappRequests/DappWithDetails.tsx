import { type ReactNode, useState } from 'react'
import Animated, { LinearTransition } from 'react-native-reanimated'
import { PictureOrFallback } from '@/components/DApps/PictureOrFallback'
import { AlertInline } from '@/components/Notices/AlertInline'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { URIUtils } from '@/utils/URIUtils'
import { DappDetails, DETAILS_DURATION } from './DappDetails'
import { type Asker, useDappIdentity } from './useDappIdentity'

type Props = { request: Asker; isDefaultVisible?: boolean; children: ReactNode }

/** Presents whoever asks. */
export function DappWithDetails({ request, isDefaultVisible = false, children }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const { name, icon, isKnown } = useDappIdentity(request)
  const [isOpen, setIsOpen] = useState(isDefaultVisible)
  return (
    <Animated.View
      layout={LinearTransition.duration(DETAILS_DURATION)}
      style={{ backgroundColor: colors.card, borderRadius: 16, padding: 16, gap: 16 }}
    >
      <BaseView flexDirection="row" gap={12}>
        <PictureOrFallback uri={icon} size={40} borderRadius={8} />
        <BaseView flex={1} gap={4}>
          <BaseText typographyFont="bodySemiBold" numberOfLines={1} testID="dapp-name">
            {name}
          </BaseText>
          <BaseText
            typographyFont="captionRegular"
            numberOfLines={1}
            ellipsizeMode="middle"
            testID="dapp-url"
          >
            {URIUtils.getBaseURL(request.appUrl)}
          </BaseText>
        </BaseView>
        <BaseButton
          variant="ghost"
          size="sm"
          title={isOpen ? LL.HIDE() : LL.DETAILS()}
          action={() => setIsOpen(!isOpen)}
          rightIcon={
            <BaseIcon name={isOpen ? 'icon-chevron-up' : 'icon-chevron-down'} size={14} color={colors.text} />
          }
        />
      </BaseView>
      {isKnown ? null : <AlertInline variant="banner" status="error" message={LL.NOT_VERIFIED_DAPP()} />}
      <DappDetails show={isOpen}>{children}</DappDetails>
    </Animated.View>
  )
}
