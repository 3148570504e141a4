/** Characters that each cache of NFT data may take: a browser gives 5 million for everything. */
export const CACHE_ROOM = { media: 1_500_000, metadata: 400_000 }
