/** What a screen reader calls a row that opens something. */
export const rowRole = 'button'
