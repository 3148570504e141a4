/*
 * Shows the camera in a video element and reads codes from it in a loop, while codes shown to the
 * simulated phone arrive through a subscription. Both end in the same onCode. One effect owns
 * stream, timer and subscription, and its cleanup ends them.
 */
import { useEffect, useRef } from 'react'
import { browserDevice } from './browser/device'
import { readCode } from './browser/readCode'
import type { CodeCameraProps } from './CodeCamera.types'

const LOOK_EVERY = 200

async function startCamera(video: HTMLVideoElement): Promise<MediaStream | undefined> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })
    video.srcObject = stream
    await video.play()
    return stream
  } catch {
    // A computer without a camera: the simulated phone still sees the codes that it is shown.
    return undefined
  }
}

export function CodeCamera({ onCode, onReady }: CodeCameraProps) {
  const video = useRef<HTMLVideoElement>(null)
  // Holds the latest callbacks, so the effect below can run once and new ones don't restart the
  // camera.
  const listeners = useRef({ onCode, onReady })
  useEffect(() => {
    listeners.current = { onCode, onReady }
  })

  useEffect(() => {
    const element = video.current
    if (!element) return
    let isMounted = true
    let timer: ReturnType<typeof setTimeout> | undefined
    let stream: MediaStream | undefined
    const stop = () => {
      for (const track of stream?.getTracks() ?? []) track.stop()
    }
    const look = async () => {
      const text = await readCode(element)
      if (!isMounted) return
      if (text) listeners.current.onCode(text)
      // Set only after a reading has ended, so two never overlap: a reading of 50 ms makes a round
      // of about 250.
      timer = setTimeout(look, LOOK_EVERY)
    }
    void startCamera(element).then(started => {
      stream = started
      // Unmounted while the camera was starting: the cleanup found no stream yet, so it is stopped
      // here.
      if (!isMounted) return stop()
      listeners.current.onReady()
      if (stream) void look()
    })
    const unsubscribe = browserDevice.seenCodes.subscribe(text => listeners.current.onCode(text))
    return () => {
      isMounted = false
      clearTimeout(timer)
      unsubscribe()
      stop()
    }
  }, [])

  return (
    <video
      ref={video}
      muted
      playsInline
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  )
}
