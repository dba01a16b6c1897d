import { CreatureCell, levelText, spoken } from '../../core/kit'
import { zqx } from '../../zqx'

export const layout = CreatureCell.layout({})

const FALLEN = ['已倒下', 'Fainted', '기절'] as const
const FULL = 10000

interface Creature {
  id: number
  cultureAttr?: readonly { value?: number }[]
}

export interface CreatureRow {
  item?: Creature | undefined
  /** In parts of ten thousand; full without it. */
  curHp?: number | null
  /** Without health it counts as fallen. */
  isLand?: boolean
}

/** A creature of a team, with its level and its health. */
export class common_spriteItem_unit extends CreatureCell {
  initData(_index: number, row: CreatureRow | Creature): void {
    this.setData(row)
  }

  setData(row: CreatureRow | Creature): void {
    const { item, curHp, isLand }: CreatureRow = 'id' in row ? { item: row } : row
    this.show(
      item?.id,
      item && {
        level: levelText(item.cultureAttr?.[0]?.value),
        health: (curHp ?? FULL) / FULL,
        dimmed: !!isLand && curHp === 0 && spoken(FALLEN),
        tap: () => zqx.CodeBase.openItemView(item),
      },
    )
  }
}
