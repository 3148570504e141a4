/*
 * Builds the table from which the toast library picks a renderer by the type of a request. What
 * BaseToast packs into props is unpacked here and handed to ToastContent.
 */
import type { ToastConfig, ToastConfigParams } from 'react-native-toast-message'
import type { ColorThemeType } from '@/design/theme/ColorTheme'
import { type ToastOptions, ToastType } from '@/platform/toast'
import { ToastContent } from './ToastContent'
import { toastKinds, toastStyles } from './toastStyles'

export type ToastExtras = Pick<ToastOptions, 'textLink' | 'onPress' | 'testID' | 'addresses'>

/** One renderer for each kind of toast. */
export function toastConfig(theme: ColorThemeType, windowWidth: number): ToastConfig {
  // Theme and width are bound when the table is built, so a change of either needs a new table.
  const renderer =
    (type: ToastType) =>
    ({ text1, text2, props: { textLink, ...extras } }: ToastConfigParams<ToastExtras>) => (
      <ToastContent
        styles={toastStyles(type, theme, windowWidth)}
        icon={toastKinds[type].icon}
        text1={text1}
        text2={text2}
        text3={textLink}
        {...extras}
      />
    )
  // A new ToastType gets its renderer by itself, but needs an entry in toastKinds.
  return Object.fromEntries(Object.values(ToastType).map(type => [type, renderer(type)]))
}
