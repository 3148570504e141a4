import { requireNativeModule } from 'expo'
import { isAndroid } from './os'

interface SystemPicture {
  setAllowed(isAllowed: boolean): Promise<void>
}

/**
 * Whether the system may take a picture of the application for its list of recent ones. Android takes it
 * before the application hears that it was left; on an iPhone there is time to cover the screen.
 */
export async function setSystemPictureAllowed(isAllowed: boolean): Promise<void> {
  if (isAndroid()) await requireNativeModule<SystemPicture>('SystemPicture').setAllowed(isAllowed)
}
