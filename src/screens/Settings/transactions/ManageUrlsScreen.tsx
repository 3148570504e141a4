/*
 * Puts the list of delegation addresses on a page with a plus button in the header. The button
 * opens the sheet for a new address, and the sheet gets the matching onClose. List and sheet share
 * no props: they meet in the store.
 */
import { PlusIconHeaderButton } from '@/components/HeaderButtons/PlusIconHeaderButton'
import { Layout } from '@/components/Layout/Layout'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { AddUrlBottomSheet } from './AddUrlBottomSheet'
import { ManageUrls } from './ManageUrls'

export function ManageUrlsScreen() {
  const { LL } = useI18nContext()
  const { ref, onOpen, onClose } = useBottomSheetModal()
  return (
    <Layout
      safeAreaTestID="ManageUrlsScreen"
      title={LL.SEND_DELEGATION_MANAGE_URL()}
      headerRightElement={<PlusIconHeaderButton testID="ManageUrls_addUrlButton-wrapper" action={onOpen} />}
      body={
        <>
          <ManageUrls />
          <AddUrlBottomSheet ref={ref} handleClose={onClose} />
        </>
      }
    />
  )
}
