import { HealthCell, type Member } from './health_cell'

export const layout = HealthCell.layout({})

export interface CreatureRow extends Member {
  /** Without health it counts as fallen. */
  isLand?: boolean
}

/** A creature of the team over a mode's map. */
export class common_spriteItem_unit extends HealthCell {
  initData(_index: number, row: CreatureRow | NonNullable<Member['item']>): void {
    this.setData(row)
  }

  setData(row: CreatureRow | NonNullable<Member['item']>): void {
    const member: CreatureRow = 'id' in row ? { item: row } : row
    this.showMember(member, member.isLand ? 1 : 0)
  }
}
