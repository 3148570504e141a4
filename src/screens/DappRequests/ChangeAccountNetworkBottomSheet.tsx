/*
 * Moves the wallet to the network that a waiting request names. `useRequestSheet` hands over the
 * request, its `genesisId` is looked up among the stored networks, and the match is shown as a
 * box. Confirming selects that network and clears the request's step without answering the dApp;
 * cancelling refuses the request and tells the dApp.
 */
import { NetworkBox } from '@/components/Pickers/NetworkBox'
import { SheetButtons } from '@/components/Sheets/SheetButtons'
import type { DAppRequest } from '@/dapps/DAppRequest'
import { requestLine } from '@/dapps/RequestLine'
import { useRequestSheet } from '@/dapps/useRequestSheet'
import { useTellDapp } from '@/dapps/useTellDapp'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { showInfoToast, showWarningToast } from '@/platform/toast'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectNetworks } from '@/store/selectors/networkSelectors'
import { changeSelectedNetwork } from '@/store/slices/networkSlice'

/**
 * Accepts a request of whatever type, since nothing below depends on one kind of it.
 */
const isAny = (_: DAppRequest): _ is DAppRequest => true

/** The dApp is on another network than the wallet. */
export function ChangeAccountNetworkBottomSheet() {
  const { LL, toUpper } = useI18nContext()
  const dispatch = useAppDispatch()
  const tell = useTellDapp()
  const { ref, request, onDismiss } = useRequestSheet('changeNetwork', isAny)
  // Stays undefined while no request is waiting, and also when none of the stored networks has the
  // genesis id asked for; the box is then left out.
  const network = useAppSelector(selectNetworks).find(({ genesis }) => genesis.id === request?.genesisId)

  const confirm = () => {
    // Without a match there is nothing to change to: the press does nothing and the request keeps
    // its step.
    if (!request || !network) return
    dispatch(changeSelectedNetwork(network))
    showInfoToast({ text1: LL.NOTIFICATION_WC_NETWORK_CHANGED({ network: network.name }) })
    // Comes after the dispatch, so the new network is already selected when the request leaves
    // this step.
    requestLine.setStep(request.key, undefined)
  }
  const cancel = () => {
    if (!request) return
    showWarningToast({ text1: LL.BROWSER_CHANGE_ACCOUNT_NETWORK_WARNING() })
    void tell(requestLine.refuse(request.key))
  }
  return (
    <BaseBottomSheet ref={ref} dynamicHeight onDismiss={onDismiss}>
      <BaseView gap={24} testID="ChangeAccountNetworkBottomSheet">
        <BaseText typographyFont="subTitleSemiBold" role="heading">
          {LL.BROWSER_CHANGE_NETWORK_TITLE()}
        </BaseText>
        <BaseView gap={12}>
          <BaseText typographyFont="body">{LL.BROWSER_CHANGE_NETWORK_DESC()}</BaseText>
          {network ? <NetworkBox network={network} /> : null}
        </BaseView>
        <SheetButtons
          testID="change-network"
          confirmTitle={toUpper(LL.COMMON_BTN_CONFIRM())}
          onConfirm={confirm}
          onCancel={cancel}
        />
      </BaseView>
    </BaseBottomSheet>
  )
}
