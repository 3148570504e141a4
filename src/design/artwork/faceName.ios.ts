import type { FontFamily } from '@/design/theme/typography'

/** An iPhone knows a face that is part of the program only by the name inside its file. */
const names: Partial<Record<FontFamily, string>> = {
  'Mono-Extra-Bold': 'JetBrainsMono-ExtraBold',
  'Mono-Bold': 'JetBrainsMono-Bold',
  'Mono-Regular': 'JetBrainsMono-Regular',
  'Mono-Light': 'JetBrainsMono-Light',
}

export const faceName = (face: FontFamily): string => names[face] ?? face
