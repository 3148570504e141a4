/*
 * Draws a name input and an address input whose texts and errors the host holds; the component
 * itself only remembers which of the two was used. A name goes straight to `setName`. An address,
 * typed or scanned, goes through `useAddressEntry`, which may call `setAddress` a second time when
 * a looked-up name turns out to have an address.
 */
import { useCallback, useState } from 'react'
import { Keyboard } from 'react-native'
import { useCameraBottomSheet } from '@/components/QRCode/useCameraBottomSheet'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'
import { ScanTarget } from '@/types'
import { useAddressEntry } from './useAddressEntry'

type Props = {
  titleName: string
  titleAddress: string
  nameError: string
  addressError: string
  valueName: string
  valueAddress: string
  setName: (text: string) => void
  setAddress: (text: string) => void
  placeholderName?: string
  placeholderAddress?: string
  /** Keeps the keyboard out; the icon of the address still clears and scans. */
  nameFieldDisabled?: boolean
  addressFieldDisabled?: boolean
  /** An error shows once its field was used. */
  checkTouched?: boolean
  inBottomSheet?: boolean
}

const targets = [ScanTarget.ADDRESS, ScanTarget.QNS]

export function ContactForm({
  titleName,
  titleAddress,
  nameError,
  addressError,
  valueName,
  valueAddress,
  setName,
  setAddress,
  placeholderName,
  placeholderAddress,
  nameFieldDisabled = false,
  addressFieldDisabled = false,
  checkTouched = true,
  inBottomSheet = false,
}: Props) {
  // Neither flag goes back to false while the form is mounted. With `checkTouched`, an empty new
  // form hides "required" until the first edit, and keeps showing errors from then on.
  const [isNameTouched, setIsNameTouched] = useState(false)
  const [isAddressTouched, setIsAddressTouched] = useState(false)
  const { typeAddress, scanAddress } = useAddressEntry(setAddress)
  const onScan = useCallback(
    (text: string) => {
      void triggerImpact({ level: 'Light' })
      void scanAddress(text)
    },
    [scanAddress],
  )
  const { RenderCameraModal, handleOpenCamera } = useCameraBottomSheet({ onScan, targets })

  // React takes another component type for another element, so changing `inBottomSheet` on a
  // mounted form would build both inputs anew.
  const Input = inBottomSheet ? BaseBottomSheetTextInput : BaseTextInput
  // The address counts as used even when the camera is closed without a scan, so an empty field
  // then shows its error.
  const onIconPress = () => {
    Keyboard.dismiss()
    setIsAddressTouched(true)
    // Clearing goes through `typeAddress`, not `setAddress`: the empty text also makes a running
    // lookup outdated, and its answer can't refill the field.
    if (valueAddress) void typeAddress('')
    else void handleOpenCamera()
  }
  return (
    <BaseView gap={16}>
      <Input
        testID="Contact-Name-Input"
        label={titleName}
        placeholder={placeholderName}
        editable={!nameFieldDisabled}
        value={valueName}
        errorMessage={isNameTouched || !checkTouched ? nameError : ''}
        setValue={text => {
          setIsNameTouched(true)
          setName(text)
        }}
      />
      <Input
        testID="Contact-Address-Input"
        label={titleAddress}
        placeholder={placeholderAddress}
        editable={!addressFieldDisabled}
        autoCorrect={false}
        value={valueAddress}
        errorMessage={isAddressTouched || !checkTouched ? addressError : ''}
        setValue={text => {
          setIsAddressTouched(true)
          void typeAddress(text)
        }}
        rightIcon={valueAddress ? 'icon-x' : 'icon-qr-code'}
        rightIconTestID={inBottomSheet ? 'clear-contact-address' : 'contact-address-icon'}
        onIconPress={onIconPress}
      />
      {RenderCameraModal}
    </BaseView>
  )
}
