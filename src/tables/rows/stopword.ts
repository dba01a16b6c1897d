/** Words that chat hides. */
export interface StopWordRow {
  word: string
}
