/** How signing ends when it gives no signed transaction. */
export enum SignStatus {
  /** The hardware signing screen has taken over, sending included. */
  NAVIGATE_TO_LEDGER = 'NAVIGATE_TO_LEDGER',
  /** Whoever was to pay the fee did not sign, or asked for something else. Nothing was signed. */
  DELEGATION_FAILURE = 'DELEGATION_FAILURE',
}
