import type { FontFamily } from '@/design/theme/typography'

/** The name under which the system knows a face. */
export const faceName = (face: FontFamily): string => face
