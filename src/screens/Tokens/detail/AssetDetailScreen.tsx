/*
 * Draws the detail page of the token that the route names, picking its title, notice, description
 * and convert ref before AssetPage lays them out. Two sheets are steered from here: the convert
 * sheet, whose ref goes down through AssetPage, and the result sheet, which opens once the route
 * params carry a conversion result. A failed conversion leads from the result sheet back to the
 * convert sheet.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { BannersCarousel } from '@/components/Banners/BannersCarousel'
import { useTokenWithCompleteInfo } from '@/components/Fiat/useTokenWithCompleteInfo'
import { AlertInline } from '@/components/Notices/AlertInline'
import type { Routes } from '@/constants/routes'
import { QSK } from '@/constants/tokens'
import { BaseText } from '@/design/components/BaseText'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectR3apAddress } from '@/store/selectors/tokenSelectors'
import { AddressUtils } from '@/utils/AddressUtils'
import { ConvertedMossbayBottomSheet } from '../conversion/ConvertedMossbayBottomSheet'
import type { TokensRouteParams } from '../routeParams'
import { AssetPage } from './AssetPage'
import { plainDescription } from './plainDescription'

/** The page of one of the chain's own tokens. */
export function AssetDetailScreen() {
  const { params } = useRoute<RouteProp<TokensRouteParams, typeof Routes.TOKEN_DETAILS>>()
  const { LL, locale } = useI18nContext()
  const token = useTokenWithCompleteInfo(params.token)
  // Decided by address, not by symbol. The title, the notice and the handing down of the convert
  // ref all hinge on it.
  const isRewardToken = AddressUtils.compareAddresses(token.address, useAppSelector(selectR3apAddress))
  const description = plainDescription(token.tokenInfo?.description, locale)
  const convertSheet = useBottomSheetModal()
  const { ref: resultRef, onOpen: openResult, onClose: closeResult } = useBottomSheetModal()
  const result = params.mossbayConversionResult
  // The result comes in with the params, so the sheet can only be opened after a render, when its
  // ref is attached. The same result doesn't open it again while openResult keeps its identity.
  useEffect(() => {
    if (result) openResult()
  }, [result, openResult])
  const notice = () => {
    if (isRewardToken) return <AlertInline status="info" message={LL.ALERT_MSG_B4LT_BALANCE()} />
    const isCoin = AddressUtils.compareAddresses(token.address, QSK.address)
    return isCoin ? <BannersCarousel location="token_screen" /> : null
  }
  return (
    <>
      <AssetPage
        token={token}
        title={isRewardToken ? LL.TITLE_MOSSBAY() : token.name}
        notice={notice()}
        about={description ? <BaseText lineHeight={20}>{description}</BaseText> : null}
        convertR3apBottomSheetRef={isRewardToken ? convertSheet.ref : undefined}
      />
      <ConvertedMossbayBottomSheet
        ref={resultRef}
        result={result}
        onClose={closeResult}
        onFailure={() => {
          // The result sheet has to give way before the convert sheet comes up for another try.
          closeResult()
          convertSheet.onOpen()
        }}
      />
    </>
  )
}
