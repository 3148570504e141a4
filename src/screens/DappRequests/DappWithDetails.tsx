/*
 * Shows a dApp's picture, name and origin as a card, with a warning banner when `useDappIdentity`
 * doesn't know the dApp. Whatever the caller passes as children goes into `DappDetails` below
 * that, and the button in the first row opens and closes it. The open state lives here, while the
 * card and the details animate over one shared duration.
 */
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
import { type AskingDapp, useDappIdentity } from './useDappIdentity'

/**
 * `isLong` and `isDefaultVisible` belong together: a long card has no button to open it, so with
 * `isLong` alone the details would stay closed.
 */
type Props = {
  /**
   * Its `appUrl` is shown as the origin, whether or not the dApp is known.
   */
  request: AskingDapp
  /**
   * Read on the first render only; changing it later neither opens nor closes the card.
   */
  isDefaultVisible?: boolean
  /** The details scroll, and take what height there is. */
  isLong?: boolean
  /** Without any, only the dApp itself is presented. */
  children?: ReactNode
}

/** Presents whoever asks. */
export function DappWithDetails({ request, isDefaultVisible = false, isLong = false, children }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // Name and picture come from this lookup rather than straight from the request, and `isKnown`
  // decides about the banner.
  const { name, icon, isKnown } = useDappIdentity(request)
  // Open details without children still show nothing: the box needs both, so no empty border
  // appears.
  const [isOpen, setIsOpen] = useState(isDefaultVisible)
  return (
    <Animated.View
      layout={LinearTransition.duration(DETAILS_DURATION)}
      style={{
        backgroundColor: colors.card,
        borderRadius: 16,
        padding: 16,
        gap: 16,
        flex: isLong ? 1 : undefined,
      }}
    >
      <BaseView flexDirection="row" alignItems="center" gap={12}>
        <PictureOrFallback uri={icon} size={40} borderRadius={8} />
        <BaseText typographyFont="bodySemiBold" numberOfLines={1} flex={1} testID="dapp-name">
          {name}
        </BaseText>
        {isLong || !children ? null : (
          <BaseButton
            variant="ghost"
            size="sm"
            title={isOpen ? LL.HIDE() : LL.DETAILS()}
            action={() => setIsOpen(!isOpen)}
            rightIcon={
              <BaseIcon
                name={isOpen ? 'icon-chevron-up' : 'icon-chevron-down'}
                size={14}
                color={colors.text}
              />
            }
          />
        )}
      </BaseView>
      {/* In a line of its own: on a narrow phone only its scheme would fit beside the button. */}
      <BaseText typographyFont="captionRegular" numberOfLines={1} ellipsizeMode="head" testID="dapp-url">
        {URIUtils.getBaseURL(request.appUrl)}
      </BaseText>
      {isKnown ? null : <AlertInline variant="banner" status="error" message={LL.NOT_VERIFIED_DAPP()} />}
      <DappDetails show={isOpen && !!children} isLong={isLong}>
        {children}
      </DappDetails>
    </Animated.View>
  )
}
