/*
 * Says what each Ledger signing screen must be given when it is opened, keyed by route name so
 * that a screen's params are typed by its route.
 */
import type { PendingRecord } from '@/chain/activities/recordActivities'
import type { Certificate } from '@/chainkit/certificate'
import type { Transaction } from '@/chainkit/transaction'
import type { Routes } from '@/constants/routes'
import type { CertificateRequest, PersonalMessageRequest } from '@/dapps/DAppRequest'
import type { PaymentEnd } from '@/transactions/sending/PaymentEnd'
import type { AccountWithDevice } from '@/types'

/**
 * Certificates and messages always come with a dApp's request to answer. A transaction need not:
 * its request is part of PaymentEnd, and the sending checks whether there is one.
 */
export type LedgerRouteParams = {
  [Routes.LEDGER_SIGN_TRANSACTION]: Omit<PaymentEnd, 'replacement'> & {
    accountWithDevice: AccountWithDevice
    transaction: Transaction
    /** Hexadecimal digits: whoever pays the fee has signed already. */
    delegationSignature?: string
    /**
     * Handed on to the sending as it is, for the activity that belongs to the transaction.
     */
    record?: PendingRecord
  }
  [Routes.LEDGER_SIGN_CERTIFICATE]: {
    accountWithDevice: AccountWithDevice
    dappRequest: CertificateRequest
    certificate: Certificate
  }
  [Routes.LEDGER_SIGN_MESSAGE]: {
    accountWithDevice: AccountWithDevice
    dappRequest: PersonalMessageRequest
    /** Hexadecimal text of any bytes. */
    message: string
  }
}
