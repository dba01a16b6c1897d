import { BaseComponent } from '../../core/component/base_component'
import { CostCell, type CostEntry } from '../../core/kit'

export const layout = <CostCell name="cell" />

/** One of the things that something costs. */
export class cost_unit extends BaseComponent {
  initData(_index: number, { cost, tap }: CostEntry): void {
    this.part('cell', CostCell).show(cost, tap)
  }
}
