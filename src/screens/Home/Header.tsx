/*
 * Draws the fixed top row: logo and app name on the left, scanner, wallet management and network
 * on the right. A scanned text comes back to onScan, which picks one of three outcomes by what the
 * text is: pair through WalletConnect, copy an address, or open a page in the browser screen. The
 * camera modal comes from its hook as a ready element and is drawn along with the row.
 */
import { useNavigation } from '@react-navigation/native'
import { memo, useCallback } from 'react'
import { useVisitedUrls } from '@/components/DApps/useVisitedUrls'
import { HeaderStyle } from '@/components/Headers/HeaderStyle'
import { useBlockchainNetwork } from '@/components/hooks/useBlockchainNetwork'
import { useOpenInTab } from '@/components/hooks/useOpenInTab'
import { useCameraBottomSheet } from '@/components/QRCode/useCameraBottomSheet'
import { SelectedNetworkViewer } from '@/components/SelectedNetworkViewer/SelectedNetworkViewer'
import { Routes } from '@/constants/routes'
import { useWalletConnect } from '@/dapps/walletConnect/useWalletConnect'
import { WalletConnectUtils } from '@/dapps/walletConnect/WalletConnectUtils'
import { NembraLogoDarkSVG } from '@/design/artwork/logos'
import { NembraLogoSVG } from '@/design/artwork/NembraLogoSVG'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { ScanTarget } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

/**
 * Matches the three branches of onScan. Kept outside the component so that the camera hook gets
 * the same array on each render.
 */
const SCAN_TARGETS = [ScanTarget.WALLET_CONNECT, ScanTarget.ADDRESS, ScanTarget.HTTPS_URL]

export const Header = memo(function Header() {
  const { colors, isDark } = useTheme()
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const { isMainnet } = useBlockchainNetwork()
  const { onCopyToClipboard } = useCopyClipboard()
  const { onPair } = useWalletConnect()
  const { addVisitedUrl } = useVisitedUrls()
  const openInTab = useOpenInTab()
  // The order matters, as the last branch tests nothing: text that is neither a valid pairing URI
  // nor a valid address is taken for a web address. A new scan target therefore needs a branch of
  // its own above it.
  const onScan = useCallback(
    (text: string) => {
      if (WalletConnectUtils.validateUri(text).isValid) {
        void triggerImpact({ level: 'Light' })
        void onPair(text)
      } else if (AddressUtils.isValid(text)) onCopyToClipboard(text, LL.COMMON_LBL_ADDRESS())
      else {
        // Not awaited, so the browser opens without waiting for the visit to be stored.
        void addVisitedUrl(text)
        openInTab('DiscoverStack', Routes.BROWSER, { url: text })
      }
    },
    [onCopyToClipboard, onPair, addVisitedUrl, openInTab, LL],
  )
  const { RenderCameraModal, handleOpenCamera } = useCameraBottomSheet({ onScan, targets: SCAN_TARGETS })
  // Needs its capital letter, since JSX reads a lower-case tag as the name of a built-in element
  // and not as a variable.
  const Logo = isDark ? NembraLogoDarkSVG : NembraLogoSVG
  return (
    <BaseView w={100} style={HeaderStyle}>
      <BaseView flexDirection="row" gap={8}>
        <Logo width={32} height={32} />
        <BaseText typographyFont="bodySemiBold" testID="nembra-homepage">
          {LL.NEMBRA()}
        </BaseText>
      </BaseView>
      <BaseView flexDirection="row" gap={8}>
        <BaseIcon
          name="icon-qr-code"
          size={22}
          color={colors.text}
          haptics="Light"
          action={handleOpenCamera}
          testID="HomeScreen_scanButton"
        />
        <BaseIcon
          name="icon-wallet"
          size={24}
          color={colors.text}
          haptics="Light"
          action={() => navigation.navigate(Routes.WALLET_MANAGEMENT)}
          testID="HomeScreen_WalletManagementButton"
        />
        {isMainnet ? (
          <BaseIcon
            name="icon-globe"
            size={24}
            color={colors.text}
            haptics="Light"
            action={() => navigation.navigate(Routes.SETTINGS_NETWORK)}
            testID="HomeScreen_networkButton"
          />
        ) : (
          <SelectedNetworkViewer />
        )}
      </BaseView>
      {RenderCameraModal}
    </BaseView>
  )
})
