export interface CodeCameraProps {
  /** The text of a QR code in view; reported again for as long as the code stays in view. */
  onCode: (text: string) => void
  onReady: () => void
  /** The camera could not start. */
  onFailure: () => void
}
