import type { DAppRequest } from '@/dapps/DAppRequest'

type Judged = Pick<DAppRequest, 'type' | 'validation'>

/** Whether the wallet knows who asks. Pages in its own browser it has seen itself. */
export const isVerified = ({ type, validation }: Judged): boolean =>
  type === 'in-app' || validation === 'VALID'

/** An unknown asker may be trusted by the user, a false one never. */
export const mayProceed = (asker: Judged, isConfirmed: boolean): boolean =>
  isVerified(asker) || (isConfirmed && (asker.validation ?? 'UNKNOWN') === 'UNKNOWN')
