/*
 * Fills the list's place while no app is connected, with a large button to add one and a line that
 * says so. The button does nothing but call onAdd, which the screen ties to its camera sheet. Its
 * colours come straight from the palette and not from useTheme, so the icon and text keep their
 * contrast to the button's own background.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'

export function EmptyListView({ onAdd }: { onAdd: () => void }) {
  const { LL } = useI18nContext()
  return (
    <BaseView alignItems="center" gap={24} mt={56}>
      <BaseTouchable
        action={onAdd}
        testID="ConnectedApps-add"
        style={{
          minWidth: 140,
          minHeight: 100,
          padding: 12,
          borderRadius: 16,
          backgroundColor: COLORS.LIME_GREEN,
          alignItems: 'center',
          justifyContent: 'center',
        }}
      >
        <BaseIcon name="icon-plus" size={55} color={COLORS.DARK_PURPLE} />
        <BaseText typographyFont="bodyBold" align="center" color={COLORS.DARK_PURPLE}>
          {LL.ADD_APP()}
        </BaseText>
      </BaseTouchable>
      <BaseText typographyFont="body" align="center">
        {LL.CONNECTED_APPS_SCREEN_NO_CONNECTED_APP()}
      </BaseText>
    </BaseView>
  )
}
