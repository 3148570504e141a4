import { HttpError } from '@/chain/http'

const TIMEOUT = 20_000

/** Nodes tell their version only in a header of their answers; older ones don't tell it at all. */
export async function readNodeVersion(nodeUrl: string): Promise<string | undefined> {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), TIMEOUT)
  try {
    const response = await fetch(`${nodeUrl}/blocks/best`, { signal: abort.signal })
    if (!response.ok) {
      throw new HttpError('refused', `Status ${response.status}`, response.status)
    }
    return response.headers.get('x-morvekest-ver') ?? undefined
  } catch (cause) {
    if (cause instanceof HttpError) throw cause
    throw new HttpError('unreachable', 'The node could not be reached')
  } finally {
    clearTimeout(timer)
  }
}
