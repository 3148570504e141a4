import { fetch } from 'expo/fetch'

export interface StreamRequest {
  headers?: Record<string, string>
  signal?: AbortSignal
}

export interface StreamedResponse {
  ok: boolean
  status: number
  headers: { get(name: string): string | null }
  body: { getReader(): StreamReader } | null
}

export interface StreamReader {
  read(): Promise<{ done: boolean; value?: Uint8Array }>
  cancel(): Promise<void>
}

/** A GET whose body is read piece by piece, which the system's own call can't do. */
export const streamingFetch = (url: string, request: StreamRequest): Promise<StreamedResponse> =>
  fetch(url, request)
