import type { ReactNode } from 'react'
import { useTokenRate } from '@/chain/market/useTokenRate'
import { wholeAmount } from '@/components/Activity/clausePage'
import { CompressAndExpandBaseText } from '@/components/Cards/CompressAndExpandBaseText'
import { FiatBalance } from '@/components/Fiat/FiatBalance'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { QSK } from '@/constants/tokens'
import type { TransactionRequest } from '@/dapps/DAppRequest'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { Network } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { fiatText } from '@/utils/fiatText'
import { StringUtils } from '@/utils/StringUtils'
import { LONGEST_DESCRIPTION, strangersText } from '@/utils/strangersText'
import { URIUtils } from '@/utils/URIUtils'

type Props = { request: TransactionRequest; network: Network }

function Row({ title, isLast, children }: { title: string; isLast?: boolean; children?: ReactNode }) {
  const { colors } = useTheme()
  return (
    <BaseView
      py={12}
      gap={4}
      style={{ borderBottomWidth: isLast ? 0 : 0.5, borderBottomColor: colors.separator }}
    >
      <BaseText typographyFont="buttonSecondary">{title}</BaseText>
      {children}
    </BaseView>
  )
}

/** Who asks, where, and for how much. */
export function TransactionDetails({ request, network }: Props) {
  const { LL } = useI18nContext()
  const { formatLocale } = useFormatFiat()
  const rate = useTokenRate(QSK)
  const { message, options, appUrl } = request
  const sum = message.reduce((total, { value }) => total.plus(value), BigNutils(0))
  const amount = sum.toHuman(QSK.decimals).toString
  const comment = options.comment || message[0]?.comment
  return (
    <BaseView>
      <BaseText typographyFont="subSubTitle">{LL.SEND_DETAILS()}</BaseText>
      <Row title={LL.CONNECTED_APP_SELECTED_ORIGIN_LABEL()}>
        <BaseText typographyFont="subSubTitle" testID="request-origin">
          {URIUtils.getBaseURL(appUrl)}
        </BaseText>
      </Row>
      <Row title={LL.CONNECTED_APP_SELECTED_NETWORK_LABEL()}>
        <BaseText typographyFont="subSubTitle">{StringUtils.capitalize(network.name.toLowerCase())}</BaseText>
      </Row>
      <Row title={LL.SEND_AMOUNT()}>
        <BaseView flexDirection="row" flexWrap="wrap" gap={8}>
          <BaseText typographyFont="subSubTitle" testID="request-amount">
            {`${wholeAmount(amount, formatLocale)} ${QSK.symbol}`}
          </BaseText>
          {rate === undefined ? null : (
            <FiatBalance typographyFont="buttonSecondary" balances={[fiatText(amount, rate)]} prefix="≈ " />
          )}
        </BaseView>
      </Row>
      <Row title={LL.CONNECTED_APP_SELECTED_MESSAGE_LABEL()} isLast>
        {comment ? (
          <CompressAndExpandBaseText
            text={strangersText(comment, LONGEST_DESCRIPTION)}
            typographyFont="subSubTitle"
          />
        ) : null}
      </Row>
    </BaseView>
  )
}
