/** A text colour and its outline, as RRGGBB. */
export interface ColorRow {
  color: string
  outline?: string
}
