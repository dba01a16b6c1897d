/*
 * Shows rewards in rows and a grid, and costs as single pieces, cells and buttons. The amounts are
 * worked out from what the player holds when the shelf opens, so both the payable and the
 * unpayable state appear whatever the bag contains.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Cost, CostBtn, CostCells, Rewards, signs } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { heard, someGoods } from './samples'
import { Shelf, Specimens } from './shelf'

export const layout = (
  <Shelf>
    <Specimens of="Rewards: a row, a long one, a row and a grid with names">
      <Rewards name="few" />
      <Rewards name="many" size={84} />
      <Rewards name="named" named />
      <Rewards name="grid" columns={4} named />
    </Specimens>
    <Specimens of="Cost, CostCells, CostBtn">
      <row gap={16}>
        <Cost name="enough" />
        <Cost name="short" />
        <Cost name="held" held />
        <Cost name="bare" bare="page" />
      </row>
      <CostCells name="cells" />
      <row gap={16}>
        <CostBtn name="free" text={signs('Draw 1')} />
        <CostBtn name="small" text={signs('Refresh')} as="small" />
      </row>
      <CostBtn name="wide" text={signs('Star up')} as="wide" kind="gold" />
    </Specimens>
  </Shelf>
)

/** Rewards, and costs that the player can and can't pay. */
export class costs_shelf extends BaseComponent {
  override initWidget(): void {
    // Asks for exactly what is held, the highest amount that can still be paid.
    const all = (id: number) => ({ id, count: heldOf(id) })
    // Always 20 more than is held: with 5 in the bag it asks for 25.
    const tooMany = (id: number) => ({ id, count: heldOf(id) + 20 })
    this.part('few', Rewards).show(someGoods(3))
    this.part('many', Rewards).show(someGoods(11))
    // Takes the fifth and sixth of the samples, so this row shows other goods than the first one.
    this.part('named', Rewards).show(someGoods(6).slice(4))
    this.part('grid', Rewards).show(someGoods(6))
    this.part('enough', Cost).show(all(2))
    this.part('short', Cost).show(tooMany(1))
    this.part('held', Cost).show(tooMany(6034))
    this.part('bare', Cost).show(tooMany(2))
    // Mixes both states in one set: the middle cell is short, its neighbours are not.
    this.part('cells', CostCells).show([all(6034), tooMany(6037), all(2)])
    // No cost at all, which is how a free draw is passed.
    this.part('free', CostBtn).show(undefined, heard('Paid'))
    this.part('small', CostBtn).show(tooMany(1), heard('Paid'))
    this.part('wide', CostBtn).show(all(2), heard('Paid'))
  }
}
