/*
 * Runs the camera behind a frame, a header and, for WalletConnect, a paste button, and decides
 * about the first text that arrives. Scanned and pasted texts both go through `onCode`, where
 * `judgeScan` checks them against `target`. An accepted text goes to `onScan`, a refused one
 * brings a light haptic and a warning, and `onClose` follows in both cases. The close icon and a
 * camera failure call `onClose` directly.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { triggerImpact } from '@/design/HapticsService'
import { COLORS } from '@/design/theme/palette'
import { type TranslationFunctions, useI18nContext } from '@/i18n'
import { CodeCamera } from '@/platform/CodeCamera'
import { useScreen } from '@/platform/screen'
import { showWarningToast } from '@/platform/toast'
import { ScanTarget } from '@/types'
import { CameraFooter } from './CameraFooter'
import { CameraHeader } from './CameraHeader'
import { judgeScan } from './judgeScan'

export type ScannerProps = {
  target: readonly ScanTarget[]
  /**
   * Gets the text as `judgeScan` returns it, which can differ from what the code held: an address
   * loses its scheme and has its prefix added.
   */
  onScan: (text: string) => void
  onClose: () => void
}

function describeRefusal(LL: TranslationFunctions, target: readonly ScanTarget[]) {
  const hasAddress = target.includes(ScanTarget.ADDRESS)
  // True when both targets are wanted or neither is; no single reason fits then, so the message is
  // the general one. Past this point exactly one of them is wanted, and `hasAddress` tells which.
  if (hasAddress === target.includes(ScanTarget.WALLET_CONNECT)) {
    return { text2: LL.NOTIFICATION_INVALID_QR(), visibilityTime: 6000 }
  }
  return { text2: hasAddress ? LL.ERROR_INVALID_ADDRESS() : LL.NOTIFICATION_wallet_connect_invalid_uri() }
}

/** Lives for one opening of its sheet, and judges one code in it. */
export function Scanner({ target, onScan, onClose }: ScannerProps) {
  const { LL } = useI18nContext()
  const [isReady, setIsReady] = useState(false)
  const { width, height } = useScreen()
  // Taking the shorter side makes the square fit in either orientation: a screen of 390 by 844
  // gives 310, which leaves 40 on each side.
  const frameSize = Math.min(width, height) - 80
  // A ref and not state, because it changes at once: a second code reported before the next
  // drawing would still see the old state and be judged too.
  const hasJudged = useRef(false)

  const onCode = (text: string) => {
    // The camera goes on reporting the code until the sheet is gone.
    if (hasJudged.current) return
    hasJudged.current = true
    const accepted = judgeScan(text, target)
    if (accepted === undefined) {
      void triggerImpact({ level: 'Light' })
      showWarningToast({ text1: LL.NOTIFICATION_TITLE_INVALID_QR(), ...describeRefusal(LL, target) })
    } else {
      onScan(accepted)
    }
    onClose()
  }

  // The frame waits for `onReady`, while the header is there from the start, so the user can leave
  // before the camera is running.
  return (
    <View style={styles.ground} testID="Scanner">
      <CodeCamera onCode={onCode} onReady={() => setIsReady(true)} onFailure={onClose} />
      <View style={styles.layer}>
        {isReady ? (
          <View style={[styles.frame, { width: frameSize, height: frameSize }]} testID="Scanner-frame" />
        ) : null}
        <CameraHeader onClose={onClose} />
        {target.includes(ScanTarget.WALLET_CONNECT) ? <CameraFooter onPaste={onCode} /> : null}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { flexGrow: 1, backgroundColor: COLORS.BLACK, overflow: 'hidden' },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  frame: { borderWidth: 3, borderColor: COLORS.WHITE, borderRadius: 40 },
})
