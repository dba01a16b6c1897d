/** A constant of the game: one value or several joined by "|". */
export interface ConfigValueRow {
  content: string | number
  /** Only where the constant is a text. */
  content_en?: string
  content_kr?: string
}
