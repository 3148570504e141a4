/*
 * Shows the bundled license text in a modal, without its Markdown marks. The JSON holds the text
 * as an array of lines, which are joined with line breaks before withoutMarks makes them readable.
 * The modal is open for as long as it is mounted, so the caller has to unmount it in onClose.
 */
import license from '@/Assets/Licenses/walletConnect.json'
import { BackButtonHeader } from '@/components/Headers/BackButtonHeader'
import { Layout } from '@/components/Layout/Layout'
import { BaseModal } from '@/design/components/BaseModal'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { withoutMarks } from './withoutMarks'

/** What whoever ships the WalletConnect packages must hand on, in the words of its owner. */
export function LicenseModal({ onClose }: { onClose: () => void }) {
  return (
    <BaseModal isOpen onClose={onClose}>
      <BaseView w={100} flex={1}>
        <Layout
          hasSafeArea={false}
          noBackButton
          fixedHeader={<BackButtonHeader title="WalletConnect" action={onClose} hasBottomSpacer={false} />}
          body={
            <BaseText typographyFont="captionRegular" selectable testID="license-text">
              {withoutMarks(license.join('\n'))}
            </BaseText>
          }
        />
      </BaseView>
    </BaseModal>
  )
}
