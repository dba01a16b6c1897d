import type { Bag } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** An outfit in the wardrobe. */
export interface Outfit {
  id: number
  isWon: boolean
  dressed: boolean
}

/** Pieces of an outfit. */
export interface Fragment {
  /** The item, and the entry of the bag. */
  id: number
  itemUid: number
  /** Pieces held, and needed. */
  count: number
  fusionCount: number
  /** The outfit that they make. */
  fusionItem: number
  /** There are enough, with the pieces that fit everywhere. */
  fusion: boolean
  isSelect: boolean
  callback: (fragment: Fragment) => void
  /** It lies in the wardrobe. */
  skinBag: true
}

const role = () => zqx.DataMgr.getDataInst('Role').getRoleData()

/** Pieces that fit every outfit. */
export const universalPieces = () => Number(role().fashion ?? 0)

/** False for an outfit of the other sex, which can't be made. */
export const isOffered = (outfit: number) => outfits().some(({ id }) => id === outfit)

/** Those that the trainer has, then those that can still be had. */
export function outfits(): Outfit[] {
  const { list = [] } = zqx.NewStore.getData('wardrobeInfo')
  const owned = new Map(list.map(({ id, dressed }) => [id, dressed]))
  const { sex } = role()
  return Object.entries(Config('wardrobe') ?? {})
    .map(([id, row]) => ({ id: Number(id), row }))
    .filter(({ id, row }) => owned.has(id) || !row.sex || row.sex === sex)
    .map(({ id }) => ({ id, isWon: owned.has(id), dressed: owned.get(id) ?? false }))
    .sort((a, b) => Number(b.isWon) - Number(a.isWon) || a.id - b.id)
}

const COLUMNS = 5
const LEAST = 25

/** The pieces in the bag, with empty slots (-1) up to whole rows. */
export function fragments(callback: Fragment['callback']): (Fragment | -1)[] {
  const { list = [] } = zqx.NewStore.getData('chipBagInfo')
  const found = list.flatMap((chip) => fragmentOf(chip, callback) ?? [])
  found.sort((a, b) => Number(b.fusion) - Number(a.fusion))
  const slots = Math.max(LEAST, Math.ceil(found.length / COLUMNS) * COLUMNS)
  return Array.from({ length: slots }, (_, at) => found[at] ?? -1)
}

type Chip = Bag.MsgChipBagRsp['list'][number]

function fragmentOf({ id, uid = 0, count }: Chip, callback: Fragment['callback']): Fragment | undefined {
  const item = Config('item')?.[id]
  if (!item || item.effecttype === 'CARDCHIP') return undefined
  const [fusionCount = 0, fusionItem = 0] = item.effectvalue ?? []
  const fusion = fusionCount <= universalPieces() + count
  return {
    id,
    itemUid: uid,
    count,
    fusionCount,
    fusionItem,
    fusion,
    isSelect: false,
    callback,
    skinBag: true,
  }
}
