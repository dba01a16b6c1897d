import { CELL, CreatureCell, type CreatureMarks, levelText, spoken } from '../../core/kit'
import { zqx } from '../../zqx'

const FALLEN = ['已倒下', 'Fainted', '기절'] as const
const FULL = 10_000

interface Creature {
  id: number
  cultureAttr?: readonly { value?: number }[]
}

/** A place of a team, and how its creature is. */
export interface Member {
  item?: Creature | undefined
  /** In parts of ten thousand; full without it. */
  curHp?: number | null | undefined
}

/** A creature of a team, with its level and the health that its fights have left it. */
export class HealthCell extends CreatureCell {
  /** A creature with less health than `spent` looks fallen. A tap opens it unless `marks` say otherwise. */
  protected showMember({ item, curHp }: Member, spent = 1, marks: CreatureMarks = {}): void {
    const health = curHp ?? FULL
    const fallen = health < spent
    const hasRoom = this.node.width >= CELL
    this.show(item?.id, {
      ...(item && {
        level: fallen && !hasRoom ? '' : levelText(item.cultureAttr?.[0]?.value),
        health: fallen ? 0 : health / FULL,
        dimmed: fallen && spoken(FALLEN),
        tap: () => zqx.CodeBase.openItemView(item),
      }),
      ...marks,
    })
  }
}
