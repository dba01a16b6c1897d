/** One line of `npm run bench`; its name begins with the field that it measures. */
export interface Figure {
  name: string
  value: number
  unit: string
  /** The same work done by the program that we compare with. */
  peer?: number
  /** Ours to the peer's. */
  ratio?: number
  /** What we want it to be at most. */
  goal?: number
}
