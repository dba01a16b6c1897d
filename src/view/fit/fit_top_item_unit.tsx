import { BaseComponent } from '../../core/component/base_component'
import { amountsOf, CreatureCell, RingedHead } from '../../core/kit'
import type { FitRow } from '../../tables/rows/cardfit'
import { zqx } from '../../zqx'

export const layout = <RingedHead />

export const resultOf = ({ reward }: FitRow) => amountsOf(reward)[0]?.id

interface Offered {
  recipe: FitRow
  /** The choice is the view's, since cells are reused. */
  isChosen(): boolean
}

/** A recipe, by the creature that it makes. */
export class fit_top_item_unit extends BaseComponent {
  override initWidget(): void {
    this.addStateLister(() => this.shown('ndSelect', false), 'update-fitTop')
  }

  initData(_index: number, offered: Offered): void {
    this.part('head', CreatureCell).show(resultOf(offered.recipe), { tap: () => this.choose(offered) })
    this.shown('ndSelect', offered.isChosen())
  }

  private choose({ recipe, isChosen }: Offered): void {
    if (isChosen()) return
    zqx.NewStore.triggerDesignListener('update-topItem', recipe)
    zqx.NewStore.triggerDesignListener('update-fitTop', undefined)
    zqx.NewStore.triggerDesignListener('update-fitRole', recipe)
    this.shown('ndSelect', true)
  }
}
