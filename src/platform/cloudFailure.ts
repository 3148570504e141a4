/** A cloud was asked and did not do it. The code says why. */
export class CloudFailure extends Error {
  override name = 'CloudFailure'

  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message)
  }
}
