import type { ReactNode } from 'react'
import { z } from 'zod'
import { CopyToClipboardAddress } from '@/components/Accounts/CopyToClipboardAddress'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { StringUtils } from '@/utils/StringUtils'
import { JsonViewer } from './JsonViewer'

type Props = {
  /** Of a request, or as the history stored it. */
  typedData: unknown
  origin: string
}

const word = z.string().catch('')
const schema = z
  .object({
    domain: z.object({ name: word, version: word, verifyingContract: word }).partial().catch({}),
    value: z.unknown(),
  })
  .catch({ domain: {}, value: undefined })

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

/** What was signed, or is to be. */
export function TypedDataDetails({ typedData, origin }: Props) {
  const { LL } = useI18nContext()
  const { domain, value } = schema.parse(typedData)
  const { name, version, verifyingContract } = domain
  return (
    <BaseView gap={12} testID="TypedDataDetails">
      <Line label={LL.CONNECTED_APP_DOMAIN()}>
        <BaseText typographyFont="bodyMedium">{name}</BaseText>
        <BaseText typographyFont="body" style={{ opacity: 0.7 }}>
          {LL.CONNECTED_APP_VERSION()}
        </BaseText>
        <BaseText typographyFont="bodyMedium">{version}</BaseText>
      </Line>
      <Line label={LL.CONNECTED_APP_URL()}>
        <BaseText typographyFont="bodyMedium" flexShrink={1}>
          {origin}
        </BaseText>
      </Line>
      <Line label={LL.CONNECTED_APP_CONTRACT()}>
        {verifyingContract ? <CopyToClipboardAddress address={verifyingContract} /> : null}
      </Line>
      <JsonViewer data={value} />
    </BaseView>
  )
}
