/*
 * Turns the state of a username check into one line of text, or into nothing. A running check
 * comes before everything else, then an empty box, then the verdict, whose wording, icon and
 * colours all follow from the same two facts.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = { label: string; error: string; isChecking: boolean; isAvailable?: boolean }

/** What there is to say about the username in the box. */
export function UsernameMessage({ label, error, isChecking, isAvailable }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  if (isChecking) {
    return (
      <BaseText typographyFont="captionRegular" color={colors.infoVariant.titleInline}>
        {LL.CHECKING_USERNAME_AVAILABILITY()}
      </BaseText>
    )
  }
  // Undefined means that there is no answer, which mustn't read as a refusal: only an explicit
  // false counts as taken.
  const isTaken = isAvailable === false
  // An empty box stays silent even when `error` is set, as the rule on the shortest length would
  // set it.
  if (!label || !(error || isTaken || isAvailable)) return null
  // The success text is reached only with `isAvailable` true: the line above has sent away the
  // case where nothing is known.
  const message = isTaken ? LL.ERROR_DOMAIN_ALREADY_TAKEN() : error || LL.SUCCESS_DOMAIN_AVAILABLE()
  const isGood = !error && !isTaken
  const look = isGood ? colors.successVariant : colors.errorVariant
  return (
    <BaseView flexDirection="row" alignItems="center" gap={8}>
      <BaseIcon name={isGood ? 'icon-check-circle' : 'icon-alert-triangle'} size={16} color={look.icon} />
      <BaseText typographyFont="captionRegular" color={look.titleInline} flexShrink={1}>
        {message}
      </BaseText>
    </BaseView>
  )
}
