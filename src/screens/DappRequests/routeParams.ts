import type { Routes } from '@/constants/routes'
import type {
  DAppRequest,
  PersonalMessageRequest,
  TransactionRequest,
  TypedDataRequest,
} from '@/dapps/DAppRequest'

export type DappRequestsRouteParams = {
  [Routes.CONNECTED_APP_SEND_TRANSACTION_SCREEN]: { request: TransactionRequest }
  [Routes.CONNECTED_APP_SIGN_TYPED_MESSAGE_SCREEN]: { request: TypedDataRequest }
  [Routes.CONNECTED_APP_SIGN_MESSAGE_SCREEN]: { request: PersonalMessageRequest }
  [Routes.DAPP_CHANGE_ACCOUNT_SCREEN]: { request: DAppRequest }
}
