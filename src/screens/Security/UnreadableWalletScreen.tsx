import { useI18nContext } from '@/i18n'
import { RecoveryScreen, type RecoveryWays } from './RecoveryScreen'

/** The wallet is unlocked, but its list of wallets can't be read. */
export function UnreadableWalletScreen(ways: RecoveryWays) {
  const { LL } = useI18nContext()
  return (
    <RecoveryScreen
      {...ways}
      testID="UnreadableWalletScreen"
      title={LL.COMMON_OOPS()}
      text={`${LL.ERROR_GENERIC_SUBTITLE()} ${LL.ERROR_GENERIC_BODY_02()}`}
    />
  )
}
