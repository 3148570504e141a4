/*
 * Turns the text that a page posts into a typed request for the wallet. The outer record is
 * checked first, and the content is then checked by the schemas that belong to its method. Input
 * that is malformed, too long or of another method comes back as undefined rather than as an
 * exception, and nothing is kept between calls.
 */
import { z } from 'zod'
import { RequestMethods } from '@/types'
import type { CertificateRequest, TransactionRequest, TypedDataRequest } from './DAppRequest'
import {
  certificateSchema,
  clausesSchema,
  signingOptionsSchema,
  transactionOptionsSchema,
  typedDataSchema,
} from './messages'

export type PageRequest = TransactionRequest | CertificateRequest | TypedDataRequest

/** Where a message came from, as the web view tells it. */
export interface AskingPage {
  url: string
  title: string
}

const PAGE_METHODS = [
  RequestMethods.REQUEST_TRANSACTION,
  RequestMethods.SIGN_CERTIFICATE,
  RequestMethods.SIGN_TYPED_DATA,
] as const

export type PageMethod = (typeof PAGE_METHODS)[number]

/**
 * An empty `id` fails the whole message, while a `genesisId` of the wrong type, such as 5, merely
 * counts as absent.
 */
const envelopeSchema = z.object({
  id: z.string().min(1),
  method: z.string(),
  genesisId: z.string().optional().catch(undefined),
  message: z.unknown().optional(),
  options: z.unknown().optional(),
})

export type PageEnvelope = z.infer<typeof envelopeSchema>

/** Of what is within the limits, even if each letter is written as a code. */
const MOST_TEXT = 4_000_000

/** The outer record of a page's message; nothing for anything that can't be answered. */
export function readPageMessage(data: string): PageEnvelope | undefined {
  if (data.length > MOST_TEXT) return undefined
  try {
    // Typed data carries its domain, types and value beside `id`. Without `loose` they would be
    // stripped here, before `parsePageRequest` reads them.
    return envelopeSchema.loose().parse(JSON.parse(data))
  } catch {
    return undefined
  }
}

export const isPageMethod = (method: string): method is PageMethod =>
  PAGE_METHODS.some(known => known === method)

/** What `envelope` asks for, or nothing when its content is wrong. */
export function parsePageRequest(
  envelope: PageEnvelope,
  key: string,
  { url: appUrl, title: appName }: AskingPage,
): PageRequest | undefined {
  const asked = { key, type: 'in-app', appUrl, appName, genesisId: envelope.genesisId } as const
  switch (envelope.method) {
    case RequestMethods.REQUEST_TRANSACTION: {
      // A failed `safeParse` has no `data`, so wrong content ends as undefined in the return
      // below. An empty list or object is truthy and passes that test.
      const { data: message } = clausesSchema.safeParse(envelope.message)
      const { data: options } = transactionOptionsSchema.safeParse(envelope.options)
      return message && options && { ...asked, method: envelope.method, message, options }
    }
    case RequestMethods.SIGN_CERTIFICATE: {
      const { data: message } = certificateSchema.safeParse(envelope.message)
      const { data: options } = signingOptionsSchema.safeParse(envelope.options)
      return message && options && { ...asked, method: envelope.method, message, options }
    }
    case RequestMethods.SIGN_TYPED_DATA: {
      const { data } = typedDataSchema.safeParse(envelope)
      const { data: options } = signingOptionsSchema.safeParse(envelope.options)
      // Unlike the other two methods, this one needs a `genesisId`; an empty one counts as
      // missing.
      return data && options && envelope.genesisId
        ? { ...asked, method: envelope.method, ...data, options }
        : undefined
    }
    default:
      return undefined
  }
}
