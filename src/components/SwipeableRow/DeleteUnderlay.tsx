/*
 * The red delete area that lies beneath a swiped row. It fills the right half, the end that a
 * swipe to the left uncovers, and all of that half takes the press, not just the icon.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = {
  onPress: () => void
  /** The row is a watch-only wallet. */
  isObservable?: boolean
}

/**
 * isObservable changes nothing but the icon's test id; look and action stay the same.
 */
export function DeleteUnderlay({ onPress, isObservable = false }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  return (
    <BaseTouchable
      action={onPress}
      aria-label={LL.COMMON_BTN_REMOVE()}
      style={{
        width: '50%',
        height: '100%',
        marginLeft: 'auto',
        borderRadius: 12,
        backgroundColor: colors.danger,
        alignItems: 'flex-end',
        justifyContent: 'center',
      }}
    >
      <BaseIcon
        name="icon-trash"
        size={24}
        color={colors.card}
        bg={colors.danger}
        style={{ marginRight: 10 }}
        testID={isObservable ? 'DeleteUnderlay_DeleteIcon_observable' : 'DeleteUnderlay_DeleteIcon'}
      />
    </BaseTouchable>
  )
}
