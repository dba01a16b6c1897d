import { text } from '../../mgrs/code_base/say'
import { type BaseType, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** A piece of trainer equipment: an entry of the bag or, in a list of rewards, hardly more than its id. */
export type Piece = Pick<BaseType.BagData, 'id'> &
  Partial<Pick<BaseType.BagData, 'uid' | 'equipdata' | 'cultureAttr'>>

export const SLOTS = [1, 2, 3, 4, 5, 6]
export const TOP_LEVEL = 150

const FIRST_SLOT_NAME = 1001131

const card = () => zqx.DataMgr.getDataInst('Card')

export const wornPieces = () => card().getEquipList()
export const isWorn = ({ uid }: Piece) => !!uid && wornPieces().some((worn) => worn.uid === uid)
export const slotOf = ({ id }: Piece) => Config('item')?.[id]?.equipmenttype ?? 0
export const slotName = (piece: Piece) => text(FIRST_SLOT_NAME + slotOf(piece) - 1)

/** How far the slot that the piece fits is strengthened, whatever is worn there. */
export const slotLevel = (piece: Piece) => card().getPosEquip(slotOf(piece))?.value ?? 0

/** The same for a piece that is worn; 0 for any other. */
export const wornLevel = (piece: Piece) => (isWorn(piece) ? slotLevel(piece) : 0)

export const isUpgrade = (piece: Piece) => zqx.DataMgr.getDataInst('Bag').boolHasSameType(piece)

/** The piece as the bag has it now. */
export const fresh = (piece: Piece): Piece =>
  (piece.uid && zqx.NewStore.getData('bagInfo').mapBag?.find(({ uid }) => uid === piece.uid)) || piece

export function putOn({ uid }: Piece): void {
  if (uid) zqx.Net.request(Proto_MAP.Equip.MsgRequestEquipReq, { list: [uid] })
}

export const smeltPoints = () => zqx.NewStore.getData('equipSmeltData').smeltNum ?? 0
