const WEEK = 7 * 24 * 60 * 60

/** Times in whole seconds; a wallet is asked about once a week. */
export const isBackupRequestDue = (lastAsked: number | undefined, now: number): boolean =>
  lastAsked === undefined || now - lastAsked >= WEEK
