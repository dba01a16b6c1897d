import { creatureOf, Growth, growthOf } from '../../../mgrs/code_base/creatures'
import type { BaseType } from '../../../protocol'
import { Config } from '../../../tables'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import type { Creature } from '../creature_panel'
import { giantOf } from '../evolution/evolution_rules'
import { traitOf } from '../evolution/giant_directions'

export type BookItem = BaseType.BagData

export const BOOK = 'HUSKBOOK'
export const PIECE = 'HUSKBOOKPI'
export const TOP_BOOK_LEVEL = 3

const BOOK_LEVEL = 2
const GATES = 10302

const bag = () => zqx.NewStore.getData('bagInfo').mapBag ?? []

export const bagItem = (uid: number | undefined) => bag().find((item) => item.uid === uid)
export const itemsOfType = (type: string) => bag().filter(({ id }) => Config('item')?.[id]?.type === type)
export const wornBook = (uid: number) => zqx.DataMgr.getDataInst('Spirit').getSkillStatue(uid)

export const isPiece = ({ id }: BookItem) => Config('item')?.[id]?.type === PIECE
/** A piece counts as level 1. */
export const levelOfBook = (item: BookItem) => growthOf(item, BOOK_LEVEL).value || 1

/** The row of a book at its level, or of the book that a piece belongs to. */
export function bookRow(item: BookItem, lv = levelOfBook(item)) {
  const id = isPiece(item) ? Config('item')?.[item.id]?.effectvalue?.[0] : item.id
  return Object.values(Config('cardgiantbook') ?? {}).find((row) => row.itemid === id && row.lv === lv)
}

/** The skill that stands for a book. */
export function faceOf(item: BookItem, lv?: number) {
  const id = bookRow(item, lv)?.skill[0]
  return id ? { id } : undefined
}

/** Whether a creature's giant level is high enough for a book of that level. */
export const mayWear = (uid: number, level: number) =>
  growthOf(creatureOf(uid), Growth.GIANT).exp >= (configNumbers(GATES)[level - 1] ?? 0)

/** The trait of a creature's giant form, if it has one. */
export function giantTrait(creature: Creature) {
  const { direction, level, cap } = giantOf({ creature })
  const { icon, des: id } = traitOf(direction)
  return id ? { ability: { id, trait: true }, icon, unlocked: (level || 1) >= cap } : undefined
}
