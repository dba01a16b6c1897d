/** When things begin anew. */
export interface RefreshRow {
  /** Seconds of the server's day. */
  time: number[]
}
