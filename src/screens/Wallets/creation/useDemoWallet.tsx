/*
 * Gives a link button that hands a fixed phrase and PIN to the same `onSuccess` that takes a
 * chosen PIN, so the demo wallet is made as a first wallet.
 */
import { DEMO_PHRASE, DEMO_PIN } from '@/constants/settings'
import { BaseButton } from '@/design/components/BaseButton'
import { useAppSelector } from '@/store/hooks'
import { selectAreDevFeaturesEnabled } from '@/store/selectors/preferenceSelectors'
import { DerivationPath, IMPORT_TYPE } from '@/types'
import type { useHandleWalletCreation } from './useHandleWalletCreation'

type Props = Pick<ReturnType<typeof useHandleWalletCreation>, 'onSuccess'>

/** For development: a button that makes the demo wallet under the demo PIN. */
export function useDemoWallet({ onSuccess }: Props) {
  const hasDevFeatures = useAppSelector(selectAreDevFeaturesEnabled)
  // Comes after the selector hook, so the order of hooks holds when the setting changes; the
  // caller then gets nothing to render.
  if (!hasDevFeatures) return undefined
  const create = () =>
    onSuccess({
      pin: DEMO_PIN,
      importMnemonic: DEMO_PHRASE.split(' '),
      derivationPath: DerivationPath.QSK,
      importType: IMPORT_TYPE.MNEMONIC,
    })
  return <BaseButton testID="demo-wallet" variant="link" size="md" title="DEV:DEMO" action={create} />
}
