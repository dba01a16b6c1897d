import { amountsOf, type Goods } from '../../../core/kit'
import { consumeDefsOf } from '../../../mgrs/code_base/rewards'
import { text } from '../../../mgrs/code_base/say'
import type { BaseType } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { ownedGear } from '../../elves'
import { ITEM_BAG, isOwned, isSpare, type Owned, pieceIn } from '../bags'
import { type Gear, starsOf } from '../gear_cell'
import type { Telling } from '../gear_sheet'
import { added, type Line, percentage } from '../lines'
import type { Wearer } from '../team_frame'

export const MOST_STARS = 3
export const AT_MOST_STARS = 1001737
export const WEAR = 1001745
export const TAKE_OFF = 1001746
/** A creature's one place for equipment. */
export const SOCKET = 1

const NO_EXTRAS = 1001816
const ROLLS_EXTRAS = 1001817
const GRADES = [1, 2, 3, 4, 5]
const UNGRADED_COLOR = 9

/** What the details are opened with; they hand it on to star-up, fuse and wash. */
export interface DetailsData {
  /** Without a `parent` the piece can't be put on from here. */
  data: { cfg: Gear; parent?: Wearer }
  type?: 'reward' | 'bag'
}

/** The piece that the details were opened for, as it is now. */
export function pieceOf(details: DetailsData | undefined): Owned {
  const uid = details?.data?.cfg?.uid
  const piece = pieceIn(ITEM_BAG, uid)
  if (!piece) throw new Error(`The bag holds no equipment ${uid}`)
  return piece
}

export const rowOf = ({ id }: Gear) => Config('cardequipment')?.[id]
export const gradeOf = (gear: Gear) => rowOf(gear)?.grade ?? 0
export const qualityOf = (gear: Gear) => rowOf(gear)?.quality ?? 0

const equipment = () => ownedGear().filter(isOwned)

export const wornBy = (uid: number) => equipment().findLast(({ enter, owner }) => enter && owner === uid)

/** The worn ones first, then the best. */
export const allPieces = () =>
  equipment().sort(
    (a, b) => Number(!!b.enter) - Number(!!a.enter) || qualityOf(b) - qualityOf(a) || gradeOf(b) - gradeOf(a),
  )

export const sparePieces = () =>
  equipment()
    .filter(isSpare)
    .sort((a, b) => gradeOf(b) - gradeOf(a) || qualityOf(b) - qualityOf(a))

/** The first thing in one of the cost lists of a row of `consume`. */
export const priceIn = (consume: number, entry: number): Goods => amountsOf(consumeDefsOf(consume)[entry])[0]

export const baseLines = (gear: Gear, star = starsOf(gear)): Line[] =>
  (rowOf(gear)?.attr?.[star] ?? []).map(([type, value]) => ({ type, value: `+${value}` }))

export const isPercentage = (id: number) => Config('cardequipmentdata')?.[id]?.percentage === 1

const plainLine = ({ id, type, value = 0 }: BaseType.EquipData): Line => ({
  type,
  value: isPercentage(id) ? percentage(value) : `${value}`,
})

/** Coloured by how many fifths of its range the roll has reached. */
export function gradedLine(line: BaseType.EquipData): Line {
  const range = Config('cardequipmentdata')?.[line.id]?.num
  if (!range) return plainLine(line)
  const [lowest, highest] = range
  const reached = GRADES.filter((k) => (highest - lowest) * k <= ((line.value ?? 0) - lowest) * GRADES.length)
  return { ...plainLine(line), colorId: reached.length || UNGRADED_COLOR }
}

/** The extra lines of a piece, or that it has none. */
export const extrasOf = ({ equipdata = [] }: Gear, form = plainLine): Telling => ({
  lines: equipdata.map((line) => added(form(line))),
  words: equipdata.length ? undefined : text(NO_EXTRAS),
})

/** How many extra lines a new piece of the kind gets. */
export function promiseOf(gear: Gear, quality = qualityOf(gear)): Telling {
  const count = rowOf(gear)?.otherattrnum
  return {
    words: count ? text(ROLLS_EXTRAS, count) : text(NO_EXTRAS),
    colorId: zqx.CodeBase.qualityColorId(quality),
  }
}
