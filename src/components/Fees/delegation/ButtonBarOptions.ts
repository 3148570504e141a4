export interface ButtonBarOptions {
  /** Puts the panel's own pick back. */
  onCancel?: () => void
  /** Absent while there is nothing to apply. */
  onApply?: () => void
}
