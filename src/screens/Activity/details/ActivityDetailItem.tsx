/*
 * Draws one row of an activity's details: the title, and under it the value with its optional fiat
 * amount and copy icon. What the row can do follows from its data: text in `copy` goes to the
 * clipboard, a `link` is opened, and a row with neither is disabled and has no button role.
 */
import { FiatBalance } from '@/components/Fiat/FiatBalance'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { openLink } from '@/platform/links'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import type { ActivityDetail } from './activityDetails'

type Props = { activityDetail: ActivityDetail; border: boolean }

/**
 * A link that can't be opened is logged here, so callers may drop the promise without an unhandled
 * rejection.
 */
const open = (link: string) =>
  openLink(link).catch(cause => warn(ERROR_EVENTS.ACTIVITIES, 'Link not opened', cause))

export function ActivityDetailItem({ activityDetail, border }: Props) {
  // While `isLoading` is set, a skeleton stands in for the value and the fiat amount is held back;
  // pressing depends on `copy` and `link` alone.
  const { title, value, fiat, isLoading, isLight, copy, link } = activityDetail
  const { colors } = useTheme()
  const { onCopyToClipboard } = useCopyClipboard()
  const isPressable = Boolean(copy ?? link)
  // Copying goes first: a row with both is underlined for its link, yet a press copies. The title
  // is passed along with the text to the clipboard hook.
  const onPress = () => {
    if (copy) void onCopyToClipboard(copy, title)
    else if (link) void open(link)
  }
  return (
    <BaseView
      w={100}
      py={12}
      gap={4}
      justifyContent="center"
      style={{ minHeight: 65, borderBottomWidth: border ? 0.5 : 0, borderBottomColor: colors.separator }}
      testID={`activity-detail-${title}`}
    >
      <BaseText typographyFont="body">{title}</BaseText>
      <BaseTouchable
        action={onPress}
        disabled={!isPressable}
        role={isPressable ? 'button' : undefined}
        style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}
      >
        {isLoading ? (
          <BaseSkeleton width={80} height={22} borderRadius={12} />
        ) : (
          <BaseText
            typographyFont={isLight ? 'subSubTitleLight' : 'subSubTitle'}
            underline={link !== undefined}
            flexShrink={1}
          >
            {value}
          </BaseText>
        )}
        {fiat && !isLoading ? (
          <FiatBalance typographyFont="buttonSecondary" balances={[fiat]} prefix="≈ " />
        ) : null}
        {copy ? <BaseIcon name="icon-copy" size={12} color={colors.text} /> : null}
      </BaseTouchable>
    </BaseView>
  )
}
