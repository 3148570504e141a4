/*
 * Ties the camera sheet to WalletConnect: a scanned code gives a light haptic tap and is handed to
 * onPair as a pairing URI, without waiting for either.
 */
import { useCallback } from 'react'
import { useCameraBottomSheet } from '@/components/QRCode/useCameraBottomSheet'
import { useWalletConnect } from '@/dapps/walletConnect/useWalletConnect'
import { triggerImpact } from '@/design/HapticsService'
import { ScanTarget } from '@/types'

/**
 * Defined outside the hook so that each render passes the same array.
 */
const targets = [ScanTarget.WALLET_CONNECT]

/** Connects the dApp whose code is scanned or pasted. */
export function useAppScanner() {
  const { onPair } = useWalletConnect()
  const onScan = useCallback(
    (uri: string) => {
      void triggerImpact({ level: 'Light' })
      void onPair(uri)
    },
    [onPair],
  )
  return useCameraBottomSheet({ onScan, targets })
}
