/*
 * Turns a raw request of a session into the `DAppRequest` that the wallet can show, or into the
 * name of an error. The session supplies the account and the description of the dApp, the request
 * supplies method, chain and content, and a schema for each method checks the content. Nothing is
 * signed or answered here, and no state is kept.
 */
import { z } from 'zod'
import { RequestMethods, type VerifyContext } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import type { DAppRequest } from '../DAppRequest'
import {
  certificateSchema,
  lenientClausesSchema,
  personalMessageSchema,
  signingOptionsSchema,
  transactionOptionsSchema,
  typedDataSchema,
} from '../messages'
import { readMetadata } from './readMetadata'
import { WalletConnectUtils } from './WalletConnectUtils'

/** What the kit gives of a request and of its session, as far as it is read. */
export interface SessionRequest {
  id: number
  topic: string
  params: { chainId: string; request: { method: string; params: unknown } }
}

/**
 * An account reads like `oskane:1:0xa`, and its third part is the address. The metadata is
 * `unknown` because it is the dApp's own word, so it goes through `readMetadata` first.
 */
export interface Peer {
  namespaces: Record<string, { accounts: string[] }>
  peer: { metadata: unknown }
}

export type Reading =
  | {
      request: DAppRequest
      /** The dApp asked for an account that isn't the session's. */
      hasOtherSigner?: boolean
    }
  | { error: 'invalidParams' | 'methodNotSupported' /** The user hears of it. */; isTold?: boolean }

const INVALID = { error: 'invalidParams' } as const
const INVALID_AND_TOLD = { ...INVALID, isTold: true }

/**
 * Options stay `unknown` here, so that odd ones don't spoil the check of the message; they are
 * read by schemas of their own.
 */
const withMessage = <T extends z.ZodType>(message: T) =>
  z.object({ message, options: z.unknown().optional() })
const transactionSchema = withMessage(lenientClausesSchema)
const certificateRequestSchema = withMessage(certificateSchema)

/** Names a request, in the line and in the record of its transaction, before and after a restart. */
export const keyOf = ({ topic, id }: Pick<SessionRequest, 'topic' | 'id'>): string => `${topic}:${id}`

/** What a session asks for. It is always about the session's own account. */
export function readSessionRequest(
  asked: SessionRequest,
  session: Peer,
  validation: VerifyContext['validation'],
): Reading {
  const { chainId, request } = asked.params
  const { name, url, description, icon } = readMetadata(session.peer.metadata)
  // `oskane:1` gives the namespace `oskane` and the genesis id `1`. Without a colon, the genesis
  // id is empty.
  const [namespace = '', genesisId = ''] = chainId.split(':')
  const address = WalletConnectUtils.getAddress(session)
  const common = {
    key: keyOf(asked),
    type: 'wallet-connect',
    appName: name,
    appUrl: url,
    genesisId,
    validation,
  } as const
  const parameters: unknown[] = Array.isArray(request.params) ? request.params : []
  const options = { signer: address }
  // `Object` turns a missing or null parameter into an empty object, and a text into a wrapper
  // without `options`, so this read doesn't throw. It runs before the method is looked at, hence
  // bad options give `invalidParams` even for an unknown method.
  const { data: asksFor } = signingOptionsSchema.safeParse(Object(parameters[0]).options)
  if (!asksFor) return INVALID_AND_TOLD
  // Naming no signer is fine and doesn't count as another one.
  const hasOtherSigner = asksFor.signer !== undefined && !HexUtils.compare(asksFor.signer, address)

  switch (request.method) {
    case RequestMethods.SIGN_CERTIFICATE: {
      const { data } = certificateRequestSchema.safeParse(parameters[0])
      if (!data) return INVALID_AND_TOLD
      return {
        request: { ...common, method: request.method, message: data.message, options },
        hasOtherSigner,
      }
    }
    case RequestMethods.REQUEST_TRANSACTION: {
      const { data } = transactionSchema.safeParse(parameters[0])
      if (!data) return INVALID_AND_TOLD
      // `signer` has to come after the spread, or the one that the dApp named would replace the
      // session's account.
      const wanted = { ...transactionOptionsSchema.parse(data.options), signer: address }
      return {
        request: { ...common, method: request.method, message: data.message, options: wanted },
        hasOtherSigner,
      }
    }
    case RequestMethods.PERSONAL_SIGN: {
      const { data: message } = personalMessageSchema.safeParse(parameters[0])
      // A list with the message alone is refused: the method takes a second parameter. The
      // comparison with `undefined` keeps an empty text from counting as a failed parse.
      if (message === undefined || parameters.length < 2) return INVALID
      return {
        request: {
          ...common,
          method: request.method,
          message: HexUtils.addPrefix(message),
          namespace,
          options,
          description,
          icon,
        },
      }
    }
    case RequestMethods.SIGN_TYPED_DATA: {
      const { data } = typedDataSchema.safeParse(parameters[0])
      if (!data) return INVALID
      // `options` stands last, so nothing in `data` can take the place of the session's signer.
      return { request: { ...common, method: request.method, ...data, options } }
    }
    default:
      return { error: 'methodNotSupported' }
  }
}
