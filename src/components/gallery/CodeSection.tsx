/*
 * Shows two QR flows side by side: a sheet opened through `receive.ref`, and a camera modal whose
 * scans are collected in local state. Scanned texts are joined with spaces for the `scans` line,
 * which is blank at first.
 */
import { useState } from 'react'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { Section } from '@/design/gallery/Section'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { ScanTarget } from '@/types'
import { QRCodeBottomSheet } from '../QRCode/QRCodeBottomSheet'
import { useCameraBottomSheet } from '../QRCode/useCameraBottomSheet'

/**
 * Outside the component, so renders share one array.
 */
const targets = [ScanTarget.ADDRESS, ScanTarget.QNS]

export function CodeSection() {
  const [scans, setScans] = useState<string[]>([])
  const receive = useBottomSheetModal()
  const { RenderCameraModal, handleOpenCamera } = useCameraBottomSheet({
    targets,
    // Appends to the latest list, so quick scans don't overwrite one another; repeats stay.
    onScan: text => setScans(held => [...held, text]),
  })
  return (
    <Section title="QR codes">
      <BaseButton testID="open-receive" title="Receive" action={receive.onOpen} />
      <BaseButton testID="open-scanner" title="Scan" action={() => void handleOpenCamera()} />
      <BaseText testID="scans">{scans.join(' ')}</BaseText>
      <QRCodeBottomSheet ref={receive.ref} />
      {RenderCameraModal}
    </Section>
  )
}
