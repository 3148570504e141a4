/*
 * Draws one cloud backup as a card: the cloud and the creation date on one side, the first
 * account's name or address and its balance on the other. The entry itself is passed in, while the
 * name and the balance are looked up by the first account's address and can come later. The
 * store's devices decide whether the card is disabled because the wallet is already on this phone.
 */
import { useQuery } from '@tanstack/react-query'
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { useQns } from '@/chain/names/useQns'
import { AccountIcon } from '@/components/Accounts/AccountIcon'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { QSK } from '@/constants/tokens'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { getTimeZone } from '@/platform/deviceInfo'
import { isIOS } from '@/platform/os'
import { useAppSelector } from '@/store/hooks'
import { selectDevices } from '@/store/selectors/deviceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { type CloudWalletEntry, DerivationPath } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { DateUtils } from '@/utils/DateUtils'
import { tokenText } from '@/utils/tokenText'
import { useCloudName } from './useCloudName'

/**
 * `selected` is matched by rootAddress and not by object, so an entry from another listing still
 * marks its card. An unselected card keeps a transparent border of the same width, so selecting it
 * doesn't shift its content.
 */
type Props = { wallet: CloudWalletEntry; selected?: CloudWalletEntry }

/** Of the first account, in QSK; nothing while it is not known. */
function useFirstBalance(address: string): string | undefined {
  const network = useAppSelector(selectSelectedNetwork)
  const { formatLocale } = useFormatFiat()
  // The network is part of the key, so that after a switch the balance of one network isn't shown
  // for another. The address is lowercased there, so two spellings of it share one cached answer.
  const { data } = useQuery({
    queryKey: ['CLOUD_WALLET_BALANCE', network.genesis.id, address.toLowerCase()],
    queryFn: () => BalanceUtils.getQskAndZemtBalancesFromBlockchain(address, network),
  })
  // While there is no data, `&&` passes the undefined on and the card leaves the line out. A
  // balance of zero is still shown, as the symbol after it makes the text non-empty.
  return data && `${tokenText(BigNutils(data.balance).toHuman(QSK.decimals), 2, formatLocale)} ${QSK.symbol}`
}

/** One backup. The row around it takes the touches. */
export function CloudKitWalletCard({ wallet, selected }: Props) {
  const { locale } = useI18nContext()
  const { colors } = useTheme()
  const cloudName = useCloudName()
  // creationDate is in seconds and may have a fraction: 1700000000.6 is rounded to 1700000001,
  // then times 1000 gives the milliseconds to format.
  const { rootAddress, firstAccountAddress, derivationPath, creationDate } = wallet
  // The addresses are compared exactly, so both sides have to spell them alike.
  const isOnDevice = useAppSelector(selectDevices).some(device => device.rootAddress === rootAddress)
  // An empty name counts as none: `||` below falls back to the shortened address for it too.
  const { name } = useQns({ address: firstAccountAddress })
  const balance = useFirstBalance(firstAccountAddress)
  const zone = getTimeZone() ?? DateUtils.DEFAULT_TIMEZONE
  return (
    <BaseTouchableBox
      testID={`cloud-wallet-${rootAddress}`}
      disabled={isOnDevice}
      containerStyle={{
        pointerEvents: 'none',
        borderRadius: 16,
        borderWidth: 1,
        borderColor: selected?.rootAddress === rootAddress ? colors.border : colors.transparent,
      }}
      innerContainerStyle={{ gap: 12 }}
    >
      <AccountIcon address={firstAccountAddress} />
      <BaseView flex={1} gap={4}>
        <BaseView flexDirection="row" gap={4}>
          <BaseIcon name={isIOS() ? 'icon-cloud' : 'icon-google-drive'} size={14} color={colors.text} />
          <BaseText typographyFont="captionMedium">{cloudName}</BaseText>
          {derivationPath === DerivationPath.ETH ? (
            <BaseIcon name="icon-ethereum" size={20} color={colors.text} />
          ) : null}
        </BaseView>
        <BaseText typographyFont="smallCaption">
          {DateUtils.formatDateTime(Math.round(creationDate) * 1000, locale, zone)}
        </BaseText>
      </BaseView>
      <BaseView alignItems="flex-end" gap={4} flexShrink={1}>
        <BaseText typographyFont="captionMedium" numberOfLines={1}>
          {name || AddressUtils.humanAddress(firstAccountAddress)}
        </BaseText>
        {balance ? <BaseText typographyFont="captionRegular">{balance}</BaseText> : null}
      </BaseView>
    </BaseTouchableBox>
  )
}
