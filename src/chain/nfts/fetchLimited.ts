/*
 * Downloads a URL under the size and time limits set for NFT files.
 */
import { fetchFile } from '@/platform/fetchFile'
import { MAX_IMAGE_SIZE, NFT_HTTP_TIMEOUT } from './limits'

export const fetchLimited = (url: string, headers?: Record<string, string>) =>
  fetchFile(url, { size: MAX_IMAGE_SIZE, time: NFT_HTTP_TIMEOUT, headers })
