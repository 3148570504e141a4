import { HttpError } from '@/chain/http'
import { fetchWithin } from '@/platform/fetchWithin'

const TIMEOUT = 20_000

/** Nodes tell their version only in a header of their answers; older ones don't tell it at all. */
export async function readNodeVersion(nodeUrl: string): Promise<string | undefined> {
  try {
    const response = await fetchWithin(TIMEOUT, signal => fetch(`${nodeUrl}/blocks/best`, { signal }))
    if (!response.ok) {
      throw new HttpError('refused', `Status ${response.status}`, response.status)
    }
    return response.headers.get('x-morvekest-ver') ?? undefined
  } catch (cause) {
    if (cause instanceof HttpError) throw cause
    throw new HttpError('unreachable', 'The node could not be reached')
  }
}
