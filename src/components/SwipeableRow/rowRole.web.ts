/** In browsers no button may stand inside another, and rows hold some. */
export const rowRole = undefined
