import { Dice } from './art/dice'

/** Chance in the game's rules: the same at every start, and tests can load it. */
class WorldDice extends Dice {
  #own = new Dice(1)
  #loaded: number[] = []

  override roll(): number {
    return this.#loaded.shift() ?? this.#own.roll()
  }

  seed(seed: number) {
    this.#own = new Dice(seed)
    this.#loaded = []
  }

  /** The next rolls, each from 0 up to but not including 1. A 0 makes any chance come true. */
  load(...rolls: number[]) {
    this.#loaded = rolls
  }

  /** True so often, from 0 to 1. */
  chance(share: number): boolean {
    return this.roll() < share
  }

  /** One of a list; the heavier, the likelier. */
  weighted<T>(list: readonly T[], weightOf: (entry: T) => number): T {
    let rest = this.roll() * list.reduce((sum, entry) => sum + weightOf(entry), 0)
    for (const entry of list) {
      rest -= weightOf(entry)
      if (rest < 0) return entry
    }
    return list.at(-1)!
  }

  shuffled<T>(list: readonly T[]): T[] {
    const rest = [...list]
    return list.map(() => rest.splice(this.below(rest.length), 1)[0]!)
  }
}

export const dice = new WorldDice(1)
