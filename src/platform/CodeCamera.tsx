import { CameraView } from 'expo-camera'
import { StyleSheet } from 'react-native'
import type { CodeCameraProps } from './CodeCamera.types'

/** The camera's picture, which fills its parent and is searched for QR codes. */
export function CodeCamera({ onCode, onReady, onFailure }: CodeCameraProps) {
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      ratio="16:9"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => onCode(data)}
      onCameraReady={onReady}
      onMountError={onFailure}
    />
  )
}
