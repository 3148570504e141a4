/*
 * Keeps the choice on the shared `browserDevice` object; no native call is made.
 */
import { browserDevice } from './browser/device'

export async function setSystemPictureAllowed(isAllowed: boolean): Promise<void> {
  browserDevice.isSystemPictureAllowed = isAllowed
}
