/** What a picker lets the player do. Refusals are the ids of texts, or the words. */
export interface PickRules<Entry> {
  /** How many can be picked. One unless set; then a tap moves the choice. */
  most?: number | undefined
  /** Those that are picked at first. */
  picked?: ((entry: Entry, at: number) => boolean) | undefined
  /** Told when one more is tapped than `most`; with it, a single choice too must be taken back first. */
  full?: number | string | undefined
  /** Why this one can't be picked beside those that are. */
  refusal?: ((entry: Entry, picked: readonly Entry[]) => number | string | undefined) | undefined
}

/** Which entries of a list are picked. */
export class Picking<Entry> {
  /** Places in the list, in the order in which they were picked. */
  private places: number[]

  constructor(
    readonly entries: readonly Entry[],
    private readonly rules: PickRules<Entry> = {},
  ) {
    const { picked, most = 1 } = rules
    this.places = entries.flatMap((entry, at) => (picked?.(entry, at) ? [at] : [])).slice(0, most)
  }

  /** In the order in which they were picked. */
  get picked(): Entry[] {
    return this.places.map((at) => this.entries[at]!)
  }

  /** A tap moves the choice, and never leaves none. */
  get single(): boolean {
    return (this.rules.most ?? 1) === 1 && this.rules.full === undefined
  }

  has(at: number): boolean {
    return this.places.includes(at)
  }

  /** The answer says whether the choice has changed, or why it may not. */
  tap(at: number): boolean | number | string {
    const { most = 1, full, refusal } = this.rules
    if (this.has(at)) {
      if (!this.single) this.places = this.places.filter((place) => place !== at)
      return !this.single
    }
    if (!this.single && this.places.length >= most) return full ?? false
    const whyNot = refusal?.(this.entries[at]!, this.single ? [] : this.picked)
    if (whyNot) return whyNot
    this.places = this.single ? [at] : [...this.places, at]
    return true
  }
}
