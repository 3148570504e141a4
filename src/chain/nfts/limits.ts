/** Collections or NFTs in a page. */
export const NFT_PAGE_SIZE = 8
/** Milliseconds. */
export const NFT_HTTP_TIMEOUT = 20_000
/** 1 MiB: the largest picture or document of an NFT that is read. */
export const MAX_IMAGE_SIZE = 1_048_576
