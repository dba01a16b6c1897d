import { common_btn_base } from '../../common/common_btn_base'

export { layout } from '../../common/common_btn_base'

/** A tab on the card of a pet's details; one that is not chosen ends at the card's edge. */
export class pet_system_pet_details_down_btn extends common_btn_base {
  override setSelect(chosen: boolean): void {
    super.setSelect(chosen)
    this.node.height = chosen ? 76 : 68
  }
}
