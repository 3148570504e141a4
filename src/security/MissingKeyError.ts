/** What opens the wallet is gone, so that no PIN can be right. */
export class MissingKeyError extends Error {
  override name = 'MissingKeyError'
}
