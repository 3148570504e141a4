import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { AskedSum } from './askedTotal'

/** What all clauses together send of one token. */
export const TotalLine = ({ label, sum }: AskedSum) => (
  <BaseView
    flexDirection="row"
    flexWrap="wrap"
    gap={8}
    justifyContent="space-between"
    pb={8}
    testID="asked-total"
  >
    {label ? <BaseText typographyFont="bodySemiBold">{label}</BaseText> : null}
    <BaseText typographyFont="bodySemiBold" flexGrow={1} flexShrink={1} align="right">
      {sum}
    </BaseText>
  </BaseView>
)
