/*
 * A red strip with a trash icon at its right end, to lie beneath a list row. Only the icon takes
 * the press; the rest of the strip is plain background.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/**
 * index goes into the icon's test id alone, to tell the rows apart; action is not given it.
 */
type Props = { action: () => void; index: number }

export function SwipeableUnderlay({ action, index }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // The height is fixed at 57 with margins of 8, so it doesn't follow a taller row.
  return (
    <BaseView flexDirection="row">
      <BaseSpacer width={20} />
      <BaseView
        flex={1}
        flexDirection="row"
        justifyContent="flex-end"
        my={8}
        pr={10}
        borderRadius={16}
        bg={colors.danger}
        style={{ height: 57 }}
      >
        <BaseIcon
          name="icon-trash-2"
          size={20}
          color={colors.card}
          bg={colors.danger}
          action={action}
          aria-label={LL.COMMON_BTN_REMOVE()}
          testID={`BaseUnderlay_deleteIcon-${index}`}
        />
      </BaseView>
    </BaseView>
  )
}
