/** How the gift for the first payment is shown. */
export interface FirstGiftRow {
  /** A picture in the folder "firstrechange". */
  image: string
  /** Creatures that stand before it. */
  showcard: number[]
}
