import { type Amount, CostCell } from '../../core/kit'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'

export const layout = CostCell.layout({})

/** Something that a pet's step takes. */
export class pet_system_pet_details_prop_unit extends CostCell {
  private closed = false

  /** Of a closed entry nothing counts as held: those are pets, which are still to be chosen. */
  initData(_index: number, { id, count, closed = false }: Amount & { closed?: boolean }): void {
    this.closed = closed
    this.show({ id, count }, () => zqx.CodeBase.openItemView({ id }))
  }

  protected override draw(): void {
    super.draw()
    if (!this.closed) return
    this.write('costCounts', `0/${this.costs[0]?.count ?? 0}`)
    this.part('costCounts').color = textColor.onDark.normal
  }
}
