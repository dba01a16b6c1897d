/** Where the entries of a list stand along it, whether they have a cell or not. */
export class ListPlaces {
  /** Where each line begins; one more than there are lines. */
  private starts: number[] = []

  constructor(
    private readonly lengths: number[],
    readonly perLine: number,
    private readonly gap: number,
  ) {
    this.measure()
  }

  get length(): number {
    return Math.max(0, this.starts.at(-1)! - this.gap)
  }

  /** Where the line of an entry begins; what would stand beyond the last line is at the end. */
  startOf(index: number): number {
    return this.starts[Math.floor(index / this.perLine)] ?? this.length
  }

  lengthOf(index: number): number {
    return this.lengths[index]!
  }
  resize(index: number, length: number): void {
    this.lengths[index] = length
    this.measure()
  }

  /** The first entry of the line that lies at a distance. */
  at(distance: number): number {
    return Math.max(0, this.lineAt(distance)) * this.perLine
  }

  /** The entries of all lines that lie between two distances: the first, and the one after the last. */
  between(from: number, to: number): [first: number, end: number] {
    return [this.at(from), Math.min(this.lengths.length, (this.lineAt(to) + 1) * this.perLine)]
  }

  /** The last line that begins at that distance or before. */
  private lineAt(distance: number): number {
    let low = -1
    let high = this.starts.length - 1
    while (high - low > 1) {
      const middle = (low + high) >> 1
      if (this.starts[middle]! <= distance) low = middle
      else high = middle
    }
    return low
  }

  private measure(): void {
    const { lengths, perLine, gap } = this
    const starts = [0]
    for (let first = 0; first < lengths.length; first += perLine) {
      let longest = 0
      for (let i = first; i < first + perLine && i < lengths.length; i++) {
        longest = Math.max(longest, lengths[i]!)
      }
      starts.push(starts.at(-1)! + longest + gap)
    }
    this.starts = starts
  }
}
