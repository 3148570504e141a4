/** Characters that each cache of NFT data may take. The whole file lies in memory while it is in use. */
export const CACHE_ROOM = { media: 24_000_000, metadata: 4_000_000 }
