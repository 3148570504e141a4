import type { TypedDataDomain, TypedDataTypes } from '@/chainkit/typedData'
import type { Clause, RequestMethods, VerifyContext } from '@/types'

interface Asked {
  /** Names the request in the line, and in the record of its transaction: the same after a restart. */
  key: string
  type: 'in-app' | 'wallet-connect'
  /** The page's own title, or the name that a dApp gave itself: never proof of who asks. */
  appName: string
  /** Who asks: of a page, the address that the web view reported, not what the page says. */
  appUrl: string
  /** The network that the dApp means. */
  genesisId?: string
  /** Who is behind a dApp outside the browser. Without one, the page itself was seen by the wallet. */
  validation?: VerifyContext['validation']
}

export interface SigningOptions {
  /** The account that the dApp asks for. Without one the user chooses. */
  signer?: string
}

export interface TransactionOptions extends SigningOptions {
  gas?: number
  dependsOn?: string
  delegator?: { url: string }
  comment?: string
}

export interface TransactionRequest extends Asked {
  method: RequestMethods.REQUEST_TRANSACTION
  /** Exactly what is signed: addresses and data in lower case, amounts as hexadecimal text. */
  message: Clause[]
  options: TransactionOptions
}

export interface CertificateRequest extends Asked {
  method: RequestMethods.SIGN_CERTIFICATE
  message: { purpose: 'identification' | 'agreement'; payload: { type: 'text'; content: string } }
  options: SigningOptions
}

export interface TypedDataRequest extends Asked {
  method: RequestMethods.SIGN_TYPED_DATA
  domain: TypedDataDomain
  types: TypedDataTypes
  /** Holds only what the types name, which is what gets signed. */
  value: Record<string, unknown>
  options: SigningOptions
}

export interface PersonalMessageRequest extends Asked {
  method: RequestMethods.PERSONAL_SIGN
  /** Hexadecimal text of any bytes. */
  message: string
  /** The first part of the chain's name, which decides how the message is hashed. */
  namespace: string
  options: SigningOptions
  /** The dApp's own words, and the address of its picture. */
  description?: string
  icon?: string
}

/** A dApp outside the browser asks to be connected. */
export interface ConnectionRequest extends Asked {
  method: 'connect'
  description?: string
}

export type DAppRequest =
  TransactionRequest | CertificateRequest | TypedDataRequest | PersonalMessageRequest | ConnectionRequest

/** What the dApp is given when the user agreed. */
export interface RequestResults {
  [RequestMethods.REQUEST_TRANSACTION]: { txid: string; signer: string }
  [RequestMethods.SIGN_CERTIFICATE]: {
    signature: string
    annex: { domain: string; timestamp: number; signer: string }
  }
  /** 0x-hexadecimal, like the next. */
  [RequestMethods.SIGN_TYPED_DATA]: string
  [RequestMethods.PERSONAL_SIGN]: string
  connect: true
}

/** Why there is no result. Each way of asking has its own words for them. What can't be shown is "invalid". */
export type RequestRefusal = 'rejected' | 'failed' | 'invalid' | 'invalidAccount' | 'invalidNetwork'

export type RequestOutcome = { result: RequestResults[DAppRequest['method']] } | { error: RequestRefusal }
