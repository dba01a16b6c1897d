import type { Bonus } from '../src/tables/columns'

export type { Bonus }

/** A price or a reward as the tables write it. */
export type RewardList = { type: 'currency' | 'item'; value: string }[]

/** Currencies have the ids below 100, items those above. */
export const rewards = (...entries: [id: number, count: number][]): RewardList =>
  entries.map(([id, count]) => ({ type: id < 100 ? 'currency' : 'item', value: `${id}:${count}` }))

/** The same bonus on every attribute. */
export const onAll = (value: number, perTenThousand: 0 | 1 = 0): Bonus[] =>
  [1, 2, 3, 4, 5, 6].map((attribute) => [attribute, value, perTenThousand])

/** Rows with the ids 1 to `count`. */
export const rows = <Row>(count: number, row: (id: number) => Row): Record<number, Row> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [i + 1, row(i + 1)]))

/** The ids and counts in a price or a reward, taken so many times. */
export const amountsOf = (list: RewardList, times = 1) =>
  list.map(({ value }) => {
    const [id = 0, count = 0] = value.split(':').map(Number)
    return { id, count: count * times }
  })

export const DIAMONDS = 1
export const COINS = 2
export const CREATURE_EXPERIENCE = 4
