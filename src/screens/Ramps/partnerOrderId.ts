import { getDeviceId } from '@/platform/deviceInfo'
import { randomUUID } from '@/platform/uuid'

let made: Promise<string> | undefined

/** One for all orders until the application starts again. */
export function getPartnerOrderId(): Promise<string> {
  made ??= getDeviceId().then(device => `${device}-${randomUUID()}`)
  return made
}
