/*
 * Shows three labelled lines above typed data: its name and version, the origin, and the contract.
 * Name, version and contract come from the data's own domain, while the origin is handed in
 * separately by the caller. A missing value leaves its label standing beside an empty space.
 */
import type { ReactNode } from 'react'
import { CopyToClipboardAddress } from '@/components/Accounts/CopyToClipboardAddress'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { cutText } from '@/utils/cutContent'
import { StringUtils } from '@/utils/StringUtils'
import { visibleText } from '@/utils/visibleText'
import { LONGEST_IN_HEADING } from './typedDataDomain'

/**
 * Null and undefined become empty text. The cut comes before `visibleText`, so that one works on
 * the shortened text and not on a name of any length.
 */
const inHeading = (text: string | null | undefined) => visibleText(cutText(text ?? '', LONGEST_IN_HEADING))

/**
 * The fixed width of the label lines up the values of all three rows; long values wrap within the
 * rest of the row.
 */
function Line({ label, children }: { label: string; children: ReactNode }) {
  return (
    <BaseView flexDirection="row" alignItems="flex-start" gap={16}>
      <BaseText typographyFont="buttonSecondary" style={{ width: 88 }}>
        {StringUtils.capitalize(label)}
      </BaseText>
      <BaseView flex={1} flexDirection="row" flexWrap="wrap" gap={6}>
        {children}
      </BaseView>
    </BaseView>
  )
}

type Props = {
  domain: { name?: string | null; version?: string | null; verifyingContract?: string | null }
  origin: string
}

/** What typed data is for. */
export function TypedDataHeading({ domain, origin }: Props) {
  const { LL } = useI18nContext()
  const { name, version, verifyingContract } = domain
  return (
    <>
      <Line label={LL.CONNECTED_APP_DOMAIN()}>
        <BaseText typographyFont="bodyMedium" flexShrink={1}>
          {inHeading(name)}
        </BaseText>
        <BaseText typographyFont="body" style={{ opacity: 0.7 }}>
          {LL.CONNECTED_APP_VERSION()}
        </BaseText>
        <BaseText typographyFont="bodyMedium" flexShrink={1}>
          {inHeading(version)}
        </BaseText>
      </Line>
      <Line label={LL.CONNECTED_APP_URL()}>
        <BaseText typographyFont="bodyMedium" flexShrink={1}>
          {origin}
        </BaseText>
      </Line>
      <Line label={LL.CONNECTED_APP_CONTRACT()}>
        {verifyingContract ? <CopyToClipboardAddress address={verifyingContract} /> : null}
      </Line>
    </>
  )
}
