import { type Gear, GearCell } from '../gear'

export const layout = GearCell.layout({ named: true })

/** A place for what another trainer's creature carries; an empty one is locked. */
export class check_information_elves_details_equip_unit extends GearCell {
  showSlot(equip: Gear | undefined): void {
    this.setData({ gear: equip && { id: equip.id }, closed: !equip })
  }
}
