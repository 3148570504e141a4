/*
 * Lists the delegation addresses of the selected network as rows that can be swiped to delete
 * them, with an explanatory text when there are none. Addresses come from the store and a deletion
 * is dispatched back to it, so the list follows without a copy of its own.
 */
import { useRef, useState } from 'react'
import { SwipeableRow } from '@/components/SwipeableRow/SwipeableRow'
import type { SwipeHandle } from '@/components/SwipeableRow/swipeHandles'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectDelegationUrls } from '@/store/selectors/delegationSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { deleteDelegationUrl } from '@/store/slices/delegationSlice'

export function ManageUrls() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const urls = useAppSelector(selectDelegationUrls)
  // A deletion names the chain it applies to, so this must come from the same selected network as
  // the list.
  const genesisId = useAppSelector(selectSelectedNetwork).genesis.id
  // One map is shared by all the rows and survives renders, giving them a common place for their
  // swipe handles.
  const rows = useRef(new Map<string, SwipeHandle>())
  // Holds the address of the open row and not its position, so that one row at most counts as
  // open.
  const [openUrl, setOpenUrl] = useState<string>()
  return (
    <BaseView>
      {urls.length === 0 ? (
        <BaseText typographyFont="body">{LL.SETTINGS_TRANSACTIONS_SELECT_DELEGATION_URLS_BODY()}</BaseText>
      ) : null}
      {urls.map((url, index) => (
        <SwipeableRow
          key={url}
          item={url}
          itemKey={String(index)}
          testID={`Delegation_Url_${index}`}
          xMargins={0}
          swipeableItemRefs={rows}
          isOpen={openUrl === url}
          setSelectedItem={setOpenUrl}
          handleTrashIconPress={item => dispatch(deleteDelegationUrl({ url: item, genesisId }))}
        >
          <BaseCard>
            <BaseText typographyFont="bodyBold" flexShrink={1}>
              {url}
            </BaseText>
          </BaseCard>
        </SwipeableRow>
      ))}
    </BaseView>
  )
}
