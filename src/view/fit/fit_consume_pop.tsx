/*
 * Lists the creatures that may go into a recipe slot. The opener passes the slot's demands and the
 * picks of the other slots, and `draw` filters the bag by them. The choice isn't handled here: the
 * cells announce it, and this view only closes.
 */
import { List, Pop } from '../../core/kit'
import type { FitNeed } from '../../tables/rows/cardfit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { fit_consume_item_unit } from './fit_consume_item_unit'

export const layout = (
  <Pop title={['选择精灵', 'Choose a creature', '정령 선택']} width={688}>
    <List
      name="candidates"
      cell="fit_consume_item_unit"
      width={608}
      height={500}
      gap={8}
      empty={['没有空闲的该种精灵', 'None of this species is free', '쉬고 있는 정령이 없습니다']}
      emptyIcon="icon-creature"
    />
  </Pop>
)

interface Wanted {
  needData: FitNeed
  /** The creatures in the recipe's other slots. */
  taken?: readonly (number | undefined)[]
}

/** The idle creatures of a slot's species. */
export class fit_consume_pop extends view_base {
  private wanted!: Wanted

  /**
   * Has to run before `draw`, which reads `wanted`.
   */
  override initData(wanted: Wanted): void {
    this.wanted = wanted
  }

  override initWidget(): void {
    this.addStateLister(() => this.close(), 'update-fitConsume')
    this.addStateLister(() => this.close(), 'closeFit')
    this.follow(this.draw)
  }

  private draw(): void {
    const { needData, taken = [] } = this.wanted
    const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
    // With 11 in slot 0 and 13 in slot 2, the list for slot 0 leaves out 13, so that no creature
    // fills two slots, but still offers 11.
    const free = cardBag.filter(({ id, uid, enter }) => id === needData[0] && !enter && !taken.includes(uid))
    this.list('candidates', fit_consume_item_unit).showItem(free.map((creature) => ({ creature, needData })))
  }
}
