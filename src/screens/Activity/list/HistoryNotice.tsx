/*
 * Pairs an inline error with an underlined button that runs onRetry. The list uses it above the
 * entries to refresh and below them to fetch the next page again, and testID tells the two apart.
 */
import { AlertInline } from '@/components/Notices/AlertInline'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'

type Props = { onRetry: () => void; testID: string }

/** Says that entries may be missing here. */
export function HistoryNotice({ onRetry, testID }: Props) {
  const { LL } = useI18nContext()
  return (
    <BaseView gap={8} pb={16} alignItems="center">
      <BaseView w={100}>
        <AlertInline status="error" variant="banner" message={LL.ACTIVITIES_NOT_UP_TO_DATE()} />
      </BaseView>
      <BaseTouchable
        underlined
        title={LL.COMMON_BTN_TRY_AGAIN()}
        action={onRetry}
        testID={testID}
        hitSlop={12}
      />
    </BaseView>
  )
}
