import { lang } from '../../global'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import type { Bonus } from '../../tables/columns'
import { zqx } from '../../zqx'
import type { Line as WashLine } from '../gear'
import { type Piece, slotOf } from './piece'

/** One attribute of a piece or of a tier of mastery. */
export interface Line {
  bonus: Readonly<Bonus>
  /** The colour of the value, 1 to 6. */
  grade?: number
  /** Stands after the value, as "(+12)". */
  added?: Readonly<Bonus> | undefined
  /** With hundredths of a per cent, since the player pays to change the line. */
  exact?: boolean
}

export const signed = ([, value, percent]: Readonly<Bonus>, exact = false) =>
  percent ? `+${exact ? value / 100 : zqx.CodeBase.formatNumToBig(value / 100)}%` : `+${value}`

export const exactly = (line: Line): Line => ({ ...line, exact: true })

/** The row of `color` for a grade; none for the lowest. */
export const gradeColor = (grade = 0) => (grade ? zqx.CodeBase.nameColorId(grade) : undefined)

const fifth = (value: number) => Math.trunc(Math.abs(value) * 0.2)

/** A piece's own line before an advance, with what that adds; the line of its kind stays as it is. */
export const aboutToRise = ({ bonus: [type, value, percent = 0], ...line }: Line): Line => ({
  ...line,
  bonus: [type, value, percent],
  added: [type, fifth(value), percent],
  exact: true,
})

/** The line that every piece of its kind has, with what its slot adds at a level; none for an unknown piece. */
export function baseLines(piece: Piece, level = 0): Line[] {
  const bonus = Config('equipment')?.[piece.id]?.initial?.[0]
  const added = level ? Config('equipmentlv')?.[level]?.attr?.[slotOf(piece) - 1] : undefined
  return bonus ? [{ bonus, added }] : []
}

function subLine(roll: BaseType.EquipData): Line {
  const grade = zqx.DataMgr.getDataInst('Card').getCleanColor(roll)
  return { bonus: [roll.type, roll.value ?? 0, Number(roll.percent ?? 0)], grade }
}

export const subLines = (rolls: readonly BaseType.EquipData[] = []) => rolls.map(subLine)

/** The same as the wash writes it. */
export function washedLine(roll: BaseType.EquipData): WashLine {
  const { bonus, grade } = subLine(roll)
  const names = roll.percent ? lang.EquipMentPerType : lang.EquipMentType
  return { type: roll.type, name: names[roll.type], value: signed(bonus, true), colorId: gradeColor(grade) }
}
