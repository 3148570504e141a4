/*
 * Offers to switch to the account that a request names as its signer, if the wallet holds it. The
 * signer is looked up among the wallet's accounts, and the match is the single row of the page.
 * Both buttons end in the same refusal to the dApp; they differ in whether the account is selected
 * first and in the toast shown.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { AccountCard } from '@/components/Accounts/AccountCard'
import { useSetSelectedAccount } from '@/components/hooks/useSetSelectedAccount'
import type { Routes } from '@/constants/routes'
import { requestLine } from '@/dapps/RequestLine'
import { useTellDapp } from '@/dapps/useTellDapp'
import { useI18nContext } from '@/i18n'
import { showInfoToast } from '@/platform/toast'
import { useAppSelector } from '@/store/hooks'
import { selectAccounts } from '@/store/selectors/accountSelectors'
import { AddressUtils } from '@/utils/AddressUtils'
import { URIUtils } from '@/utils/URIUtils'
import { RequestPage } from './RequestPage'
import type { DappRequestsRouteParams } from './routeParams'

/** The dApp asks for another own account. It asks again once that one is selected. */
export function DappChangeAccountScreen() {
  const { request } =
    useRoute<RouteProp<DappRequestsRouteParams, typeof Routes.DAPP_CHANGE_ACCOUNT_SCREEN>>().params
  const { LL } = useI18nContext()
  const tell = useTellDapp()
  const { onSetSelectedAccount } = useSetSelectedAccount()
  // Not every kind of request carries `options`; without them, or without a signer in them, there
  // is no address to look for.
  const signer = 'options' in request ? request.options.signer : undefined
  // Undefined when no own account has the address. The page then draws no card and disables its
  // confirm button, which leaves rejecting as the way out.
  const account = useAppSelector(selectAccounts).find(({ address }) =>
    AddressUtils.compareAddresses(address, signer),
  )

  // A refusal even after a successful change: this request is over, and the reason
  // `invalidAccount` goes to the dApp with it.
  const answer = () => void tell(requestLine.refuse(request.key, 'invalidAccount'))
  const change = () => {
    if (!account) return
    // The account is selected before the refusal goes out, so a dApp that asks again at once meets
    // the new selection.
    onSetSelectedAccount(account)
    showInfoToast({ text1: LL.NOTIFICATION_WC_ACCOUNT_CHANGED({ account: account.alias }) })
    answer()
  }
  const reject = () => {
    showInfoToast({ text1: LL.NOTIFICATION_DAPP_REQUESTED_ACCOUNT_NOT_FOUND() })
    answer()
  }
  return (
    <RequestPage
      testID="DappChangeAccountScreen"
      title={LL.CONNECTED_APP_CHANGE_ACCOUNT_REQUEST_TITLE()}
      description={LL.CONNECTED_APP_CHANGE_ACCOUNT_REQUEST_DESCRIPTION({
        dapp: URIUtils.getBaseURL(request.appUrl).replace('https://', ''),
      })}
      onConfirm={change}
      onReject={reject}
      isConfirmDisabled={!account}
      asked={[account]}
      renderAsked={wanted =>
        wanted ? (
          <AccountCard testID="request-account" account={wanted} showOpacityWhenDisabled={false} />
        ) : null
      }
    />
  )
}
