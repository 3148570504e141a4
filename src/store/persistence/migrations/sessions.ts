/*
 * Brings stored WalletConnect sessions into the shape in which a session and the verdict on its
 * origin stand side by side. The migration checks the slice, then maps each list of sessions
 * through one helper that reads the origin from the peer's metadata.
 */
import { isFilled, isRecord, mapValues, type StoredTree } from './tree'

const VERIFICATION_SERVICE = 'https://verify.walletconnect.com'

/** Each stored session gets the verdict on its origin beside it. */
export function Migration3(tree: StoredTree): StoredTree {
  const { sessions } = tree
  if (!isFilled(sessions)) return tree
  // Both members must be there for a session to count as wrapped.
  const isWrapped = (session: unknown) =>
    isRecord(session) && 'session' in session && 'verifyContext' in session
  // A single wrapped session leaves the whole slice as it is, so a repeated run doesn't wrap
  // twice.
  if (Object.values(sessions).some(list => Array.isArray(list) && list.some(isWrapped))) return tree
  const wrapAll = (list: unknown) => (Array.isArray(list) ? list.map(wrap) : list)
  return { ...tree, sessions: mapValues(sessions, wrapAll) }
}

function wrap(session: unknown) {
  const peer = isRecord(session) && isRecord(session.peer) ? session.peer : {}
  const metadata = isRecord(peer.metadata) ? peer.metadata : {}
  // An empty verifyUrl falls back to the service as well, since || is used.
  const verifyUrl = metadata.verifyUrl || VERIFICATION_SERVICE
  return { session, verifyContext: { verified: { origin: metadata.url, validation: 'VALID', verifyUrl } } }
}
