import { ownedGear } from '../elves'
import { GearCell } from '../gear'
import type { Creature } from './spirit_model'

export const layout = GearCell.layout({})

/** The piece of equipment that a creature wears; without one the cell hides. */
export class spirit_equipment_unit extends GearCell {
  showWorn({ uid }: Creature): void {
    const gear = ownedGear().findLast(({ enter, owner }) => enter && owner === uid)
    this.node.active = !!gear
    this.setData({ gear })
  }
}
