import { useEffect, useState } from 'react'
import { isAndroid } from '@/platform/os'
import { ERROR_EVENTS } from '@/types'
import { DeviceUtils } from '@/utils/DeviceUtils'
import { debug } from '@/utils/logger'

/** The screen transition of every stack; absent until decided. */
export function useNavAnimation() {
  const [animation, setAnimation] = useState<'default' | 'none'>()
  useEffect(() => {
    let isMounted = true
    DeviceUtils.isSlowDevice()
      .then(isSlow => isMounted && setAnimation(isSlow && isAndroid() ? 'none' : 'default'))
      .catch(cause => debug(ERROR_EVENTS.APP, 'Device speed unknown', cause))
    return () => {
      isMounted = false
    }
  }, [])
  return { animation }
}
