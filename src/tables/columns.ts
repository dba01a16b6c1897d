/** A text column, which exists once for each language. */
export type TextColumn<Name extends string> = { [column in Name]: string } & {
  [column in `${Name}_en` | `${Name}_kr`]?: string
}

/** A bonus on an attribute: its id 1 to 6, the value, and whether that is per ten thousand. */
export type Bonus = [attribute: number, value: number, perTenThousand?: number]

/** A place on a map, in tiles. */
export type Cell = readonly [x: number, y: number]

/** One reward, price or cost as the tables write it. */
export interface RewardEntry {
  /** "currency", "exp", "item", "times" or "count" in any case. */
  type: string
  /**
   * Id, count and level joined by ":", as far as the type has them. Currencies are rows of `currency`: 1 diamonds, 2 coins,
   * 3 the trainer's experience, 4 the creatures'.
   */
  value?: string | number
  id?: number
  count?: number
  EXCELLENCEID?: number
  [extra: string]: unknown
}

/** Entries, or their JSON text. */
export type RewardList = RewardEntry[] | string
