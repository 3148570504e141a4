// The asset catalogue. It loads every file and drawing: screens that need one import it from its own module.
export * from '@/Assets/Fonts'
export * from '@/Assets/Icons'
export * from '@/Assets/Img'
export * from '@/Assets/Lottie'
export * from './illustrations'
export * from './logos'
export * from './partnerLogos'
export { TabsIconSVG } from './TabsIconSVG'
