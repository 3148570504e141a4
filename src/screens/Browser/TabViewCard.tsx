/*
 * Draws one browser tab as a card with its picture, its title and a button to close it. Pressing
 * the card makes the tab current in the store and puts the browser in place of the present screen;
 * the close button only removes the tab from the store. The card whose tab is current is told
 * apart by the colour of its border.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { Routes } from '@/constants/routes'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseImage } from '@/design/components/BaseImage'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectCurrentTabId } from '@/store/selectors/discoverySelectors'
import { closeTab, setCurrentTab } from '@/store/slices/discoverySlice'
import { tabPictures } from '@/store/tabPictures'
import type { BrowserTab } from '@/types'
import { useTabCardSize } from './useTabCardSize'

/**
 * Shared by the title and the close button, which add top or bottom. Both lie over the picture,
 * and the dark, half-transparent ground keeps white text readable on any page.
 */
const strip = {
  position: 'absolute',
  left: 0,
  right: 0,
  padding: 8,
  backgroundColor: 'rgba(0,0,0,0.6)',
} as const

/**
 * The close button is a sibling of the touchable area and not inside it, so closing a tab does not
 * open it as well.
 */
export function TabViewCard({ tab }: { tab: BrowserTab }) {
  const { colors } = useTheme()
  // Used for the card and again for the picture. The border takes its room from inside the card,
  // so the picture is slightly larger than the space left and its edges are clipped.
  const size = useTabCardSize()
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const { images } = useApplicationSecurity()
  // Looked up once, when the card mounts, so a picture stored later does not appear until it
  // mounts again. Without images, or with no picture kept for this tab, the tab's own preview is
  // used; without that either, the plain card shows.
  const [picture] = useState(() => (images && tabPictures.get(images, tab.id)) ?? tab.preview)
  // Changes only the border's colour. Its width stays 3 in both cases, so the content does not
  // shift when another tab becomes current.
  const isCurrent = useAppSelector(selectCurrentTabId) === tab.id

  const open = () => {
    // Comes before the navigation, because the browser's menu takes the tab to close from the
    // store and must find this one there.
    dispatch(setCurrentTab(tab.id))
    // Replaces the present screen instead of adding to the stack, so going back from the browser
    // does not return to these cards.
    navigation.dispatch(StackActions.replace(Routes.BROWSER, { url: tab.href }))
  }
  return (
    <View
      style={{
        ...size,
        borderWidth: 3,
        borderRadius: 12,
        overflow: 'hidden',
        backgroundColor: colors.card,
        borderColor: isCurrent ? colors.text : colors.cardBorder,
      }}
    >
      <BaseTouchable action={open} aria-label={tab.title} style={{ flex: 1 }} testID={`tab-${tab.title}`}>
        {picture ? <BaseImage uri={picture} style={size} cachePolicy="none" /> : null}
        <View style={{ ...strip, top: 0 }}>
          <BaseText typographyFont="captionMedium" numberOfLines={1} color={COLORS.WHITE}>
            {tab.title}
          </BaseText>
        </View>
      </BaseTouchable>
      <View style={{ ...strip, bottom: 0, alignItems: 'center' }}>
        <BaseIcon
          name="icon-x"
          size={20}
          color={COLORS.WHITE}
          aria-label={LL.BROWSER_CLOSE_TAB()}
          action={() => dispatch(closeTab(tab.id))}
          testID={`close-tab-${tab.title}`}
        />
      </View>
    </View>
  )
}
