import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** The fragments of one species that the player holds. */
export interface Fragments {
  id: number
  species: number
  quality: number
  count: number
  needed: number
  isAll: boolean
}

/** Those that make a creature first, then the rarest, then the most. */
export const heldFragments = (): Fragments[] =>
  (zqx.NewStore.getData('chipBagInfo').list ?? [])
    .flatMap(({ id, count }) => {
      const item = Config('item')?.[id]
      if (item?.effecttype !== 'CARDCHIP') return []
      const [needed = 1, species = 0] = item.effectvalue?.map(Number) ?? []
      return { id, species, quality: item.quality, count, needed, isAll: count >= needed }
    })
    .sort((a, b) => Number(b.isAll) - Number(a.isAll) || b.quality - a.quality || b.count - a.count)
