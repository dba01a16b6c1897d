import { Chip, ChipTab } from '../../core/kit'

export const layout = ChipTab.layout({})

/** A tab over the league's panels. */
export class union_title_item_unit extends ChipTab {
  override setSelect(chosen: boolean): void {
    this.part('chip', Chip).show(this.entry, chosen, () => this.clickNowBtn())
  }

  clickNowBtn(): void {
    this.didClick()
  }
}
