/** Where a fade is done: text must not show through between the buttons. */
export const OPAQUE_FROM = [0, 0.35] as const
