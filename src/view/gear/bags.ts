import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'

/** A piece that the player owns. */
export type Owned = BaseType.BagData & { uid: number }

/** A bag that holds gear: its number in requests, its list in the store, and the push that changes it. */
export const ITEM_BAG = { bagType: 2, list: 'mapBag', update: 'MsgMapBagItemDataUpdate' } as const
export const STONE_BAG = { bagType: 4, list: 'stoneBag', update: 'MsgStoneBagItemDataUpdate' } as const
export type GearBag = typeof ITEM_BAG | typeof STONE_BAG

export const isOwned = (piece: BaseType.BagData): piece is Owned => piece.uid !== undefined

export const piecesIn = ({ list }: GearBag): Owned[] =>
  (zqx.NewStore.getData('bagInfo')[list] ?? []).filter(isOwned)

export const pieceIn = (bag: GearBag, uid: number | undefined) =>
  piecesIn(bag).find((piece) => piece.uid === uid)

/** Neither worn nor locked, so it may be used up. */
export const isSpare = ({ enter, lock }: BaseType.BagData) => !enter && !lock
