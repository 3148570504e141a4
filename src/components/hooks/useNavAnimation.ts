import { useEffect, useState } from 'react'
import { isAndroid } from '@/platform/os'
import { ERROR_EVENTS } from '@/types'
import { DeviceUtils } from '@/utils/DeviceUtils'
import { debug } from '@/utils/logger'

let isSlow: boolean | undefined
let asking: Promise<void> | undefined

/** Called with the program, so that the answer is there when the first screen is drawn. */
export function askDeviceSpeed(): Promise<void> {
  asking ??= DeviceUtils.isSlowDevice().then(
    answer => {
      isSlow = answer
    },
    cause => debug(ERROR_EVENTS.APP, 'Device speed unknown', cause),
  )
  return asking
}

const chooseAnimation = (): 'default' | 'none' | undefined =>
  isSlow === undefined ? undefined : isSlow && isAndroid() ? 'none' : 'default'

/** The screen transition of every stack; absent until decided. */
export function useNavAnimation() {
  const [animation, setAnimation] = useState(chooseAnimation)
  useEffect(() => {
    let isMounted = true
    void askDeviceSpeed().then(() => isMounted && setAnimation(chooseAnimation()))
    return () => {
      isMounted = false
    }
  }, [])
  return { animation }
}
