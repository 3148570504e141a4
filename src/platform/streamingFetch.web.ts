import type { StreamedResponse, StreamRequest } from './streamingFetch'

export type { StreamedResponse, StreamRequest }

/** A GET whose body is read piece by piece. */
export const streamingFetch = (url: string, request: StreamRequest): Promise<StreamedResponse> =>
  fetch(url, request)
