/** A text colour and its outline, as RRGGBB. */
export interface ColorRow {
  color: string
  outline?: string
  /** The colours and outlines of its dark and its bright form. */
  dark?: string
  daout?: string
  bright?: string
  brout?: string
}
