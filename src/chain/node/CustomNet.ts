/*
 * Adds a project header to each HTTP request and leaves the rest to SimpleNet.
 */
import { type HttpParams, SimpleNet } from '@/chainkit/simpleNet'

/** Tells the node which application is asking. */
export class CustomNet extends SimpleNet {
  override http(method: 'GET' | 'POST', path: string, params: HttpParams = {}): Promise<unknown> {
    // The caller's headers are spread first, so they are kept but can't replace this one.
    const headers = { ...params.headers, 'X-Project-Id': 'nembra-mobile' }
    return super.http(method, path, { ...params, headers })
  }
}
