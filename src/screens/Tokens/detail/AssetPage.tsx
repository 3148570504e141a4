/*
 * Lays out a token's page from top to bottom: chart, balance card, notice, about section and
 * market figures. The calling screen supplies what differs between tokens, while the account, the
 * sendable balance and the visibility setting are read from the store here. The QR code sheet
 * belongs to this page, and the balance card only gets the function that opens it.
 */
import type { ReactNode } from 'react'
import type { TokenWithCompleteInfo } from '@/components/Fiat/useTokenWithCompleteInfo'
import { Layout } from '@/components/Layout/Layout'
import { QRCodeBottomSheet } from '@/components/QRCode/QRCodeBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import type { BottomSheetRef } from '@/design/hooks/useBottomSheetRef'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSendableTokensWithBalance } from '@/store/selectors/balanceSelectors'
import { selectBalanceVisible } from '@/store/selectors/preferenceSelectors'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import { AssetChart } from '../chart/AssetChart'
import { AssetBalanceCard } from './AssetBalanceCard'
import { joinAbout } from './joinAbout'
import { MarketInfoView } from './MarketInfoView'

type Props = {
  /**
   * Completed by the screen beforehand; this page compares its address and passes it on.
   */
  token: TokenWithCompleteInfo
  /**
   * Used twice, as the page's title and within the heading of the about section. With "About" and
   * "Oskane", English gives "About Oskane" and Polish "About: Oskane".
   */
  title: string
  /** Below the balance. */
  notice?: ReactNode
  /** Without it there is no such section. */
  about?: ReactNode
  /** Of the DAO's reward token. */
  convertR3apBottomSheetRef?: BottomSheetRef
}

/** What the pages of all tokens share. */
export function AssetPage({ token, title, notice, about, convertR3apBottomSheetRef }: Props) {
  const { LL, locale } = useI18nContext()
  const { ref, onOpen } = useBottomSheetModal()
  // Undefined when no sendable token has this address. The card gets both objects, since the one
  // from the route can be shown even if there is nothing to send.
  const foundToken = useAppSelector(selectSendableTokensWithBalance).find(({ address }) =>
    AddressUtils.compareAddresses(address, token.address),
  )
  // A watched account can be looked at but can't sign, so the card has to know before it offers
  // actions.
  const isObserved = AccountUtils.isObservedAccount(useAppSelector(selectSelectedAccount))
  return (
    <>
      <Layout
        safeAreaTestID="AssetPage"
        title={title}
        body={
          <BaseView gap={24}>
            <AssetChart token={token} />
            <AssetBalanceCard
              token={token}
              foundToken={foundToken}
              isObserved={isObserved}
              isBalanceVisible={useAppSelector(selectBalanceVisible)}
              openQRCodeSheet={onOpen}
              convertR3apBottomSheetRef={convertR3apBottomSheetRef}
            />
            {notice}
            {about ? (
              <BaseView gap={8} testID="AssetPage-about">
                <BaseText typographyFont="bodySemiBold" role="heading">
                  {joinAbout(locale, LL.TITLE_ABOUT(), title)}
                </BaseText>
                {about}
              </BaseView>
            ) : null}
            <MarketInfoView token={token} />
          </BaseView>
        }
      />
      <QRCodeBottomSheet ref={ref} />
    </>
  )
}
