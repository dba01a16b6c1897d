import { globals } from '../../../global'
import { text } from '../../../mgrs/code_base/say'
import { Config } from '../../../tables'
import type { Cell } from '../../../tables/columns'
import { zqx } from '../../../zqx'

export const SUITS = [1, 2, 3, 4]
export const TOP_LEVEL = 15
const FIRST_NAME = 1003493
export const LEVEL = 1001493

/** A piece of a suit, and its place on the ring. */
export interface Fossil {
  type: number
  itemId: number
  pos: Cell
}

// biome-ignore format: clockwise from the top
const TEN: Cell[] = [[0, 225], [168, 176], [250, 66], [250, -78], [168, -188], [0, -225], [-168, -188], [-250, -78], [-250, 66], [-168, 176]]
// biome-ignore format: a table
const RINGS: Record<number, Cell[]> = {
  1: TEN,
  2: [[0, 225], [168, 176], [250, 0], [168, -188], [0, -225], [-168, -188], [-250, 0], [-168, 176]],
  3: [[0, 225], [200, 138], [200, -120], [0, -225], [-200, -118], [-200, 138]],
  4: TEN,
}
export const MOST_PIECES = TEN.length

export const suitName = (type: number) => text(FIRST_NAME + type - 1)
export const fossilPicture = (name: string) => `${globals.ResNetPath}fossil/${name}`

export const suitRows = (type: number) =>
  Object.values(Config('alliancefossilsuit') ?? {}).filter((row) => row.type === type)

export const pieceRow = (itemId: number, level: number) =>
  Object.values(Config('alliancefossil') ?? {}).find(({ itemid, lv }) => itemid === itemId && lv === level)

export function ringOf(type: number): Fossil[] {
  const pieces = suitRows(type).find(({ lv }) => lv === 1)?.suit ?? []
  return (RINGS[type] ?? []).flatMap((pos, at) => (pieces[at] ? { type, itemId: pieces[at], pos } : []))
}

const stored = (type: number) =>
  zqx.NewStore.getData('FossilData').fossilSuitInfo?.find((suit) => suit.type === type)

export const suitLevel = (type: number) => stored(type)?.level ?? 0

/** 0 while it is not placed. */
export const pieceLevel = ({ type, itemId }: Fossil) =>
  stored(type)?.itemInfo.find((piece) => piece.itemId === itemId)?.level ?? 0

/** All its pieces are placed, and stand above it. */
export function canRaiseSuit(type: number): boolean {
  const { level = 0, itemInfo = [] } = stored(type) ?? {}
  return (
    itemInfo.length >= (RINGS[type]?.length ?? 1) && itemInfo.every((piece) => (piece.level ?? 0) > level)
  )
}

export const canRaisePiece = (fossil: Fossil) =>
  zqx.DataMgr.getDataInst('Spirit').getFossilRedPoint(fossil.itemId, pieceLevel(fossil))
