import { HealthCell, type Member } from '../item/health_cell'

export const layout = HealthCell.layout({ size: 82 })

/** Below a tenth of its health a creature looks fallen, though it fights on until 0. */
const SPENT = 1000

/** A creature of the team in a nest. */
export class zelmora_spriteItem_unit extends HealthCell {
  setData(member: Member = {}): void {
    this.showMember(member, SPENT)
  }
}
