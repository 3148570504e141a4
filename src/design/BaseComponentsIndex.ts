// For screens and the app above them: inside this layer and below it, import the file itself.

export {
  hideToast,
  showErrorToast,
  showInfoToast,
  showSuccessToast,
  showWarningToast,
  ToastType,
} from '@/platform/toast'
export { BaseAccordion } from './components/BaseAccordion'
export { BaseActivityIndicator } from './components/BaseActivityIndicator'
export { BaseBottomSheet } from './components/BaseBottomSheet'
export { BaseBottomSheetTextInput } from './components/BaseBottomSheetTextInput'
export { BaseButton } from './components/BaseButton'
export { BaseButtonGroupHorizontal } from './components/BaseButtonGroupHorizontal'
export { BaseCard } from './components/BaseCard'
export { BaseCardGroup } from './components/BaseCardGroup'
export { BaseCarousel, type CarouselSlide } from './components/BaseCarousel'
export { BaseChip } from './components/BaseChip'
export { BaseCustomTokenIcon } from './components/BaseCustomTokenIcon'
export { BaseIcon } from './components/BaseIcon'
export { BaseImage } from './components/BaseImage'
export { BaseModal } from './components/BaseModal'
export { BaseRadioButton } from './components/BaseRadioButton'
export { BaseRadioGroup } from './components/BaseRadioGroup'
export { BaseRange } from './components/BaseRange'
export { BaseSafeArea } from './components/BaseSafeArea'
export { BaseScrollView } from './components/BaseScrollView'
export { BaseSearchInput } from './components/BaseSearchInput'
export { BaseSkeleton } from './components/BaseSkeleton'
export { BaseSpacer } from './components/BaseSpacer'
export { BaseStatusBar } from './components/BaseStatusBar'
export { BaseSwitch } from './components/BaseSwitch'
export { BaseText } from './components/BaseText'
export { BaseTextInput, BaseTextInputComponent } from './components/BaseTextInput'
export { BaseTouchable } from './components/BaseTouchable'
export { BaseTouchableBox } from './components/BaseTouchableBox'
export { BaseView } from './components/BaseView'
export { validateStringPercentages } from './components/snapPoints'
export { BaseToast, commonToastParams } from './toast/BaseToast'
export { toastConfig } from './toast/toastConfig'
