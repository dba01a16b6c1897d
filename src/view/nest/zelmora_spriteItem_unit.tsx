import { CreatureCell, levelText, spoken } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'

export const layout = CreatureCell.layout({ size: 82 })

const FALLEN = ['已倒下', 'Down', '기절'] as const
const FULL = 10000
/** Below this share a creature looks fallen, though it fights on until 0. */
const SPENT = 0.1

export interface NestMember {
  item: BaseType.CardInfo
  /** In parts of ten thousand; full without it. */
  curHp: number | undefined
}

/** A creature of the team in a nest, with the health that the fights have left it. */
export class zelmora_spriteItem_unit extends CreatureCell {
  setData(member: NestMember | undefined): void {
    if (!member) return this.show(undefined)
    const { item, curHp = FULL } = member
    const fallen = curHp / FULL < SPENT
    this.show(item.id, {
      level: fallen ? '' : levelText(item.cultureAttr[0]?.value),
      health: fallen ? 0 : curHp / FULL,
      dimmed: fallen && spoken(FALLEN),
      tap: () => zqx.CodeBase.openItemView(item),
    })
  }
}
