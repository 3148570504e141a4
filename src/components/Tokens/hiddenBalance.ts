/** In place of a token balance that the user hides. */
export const HIDDEN_BALANCE = '•••••'
