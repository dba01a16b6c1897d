import { Chips, CreaturePicker } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { FodderPop } from '../steps/fodder_pop'
import { PICKED_ENOUGH } from '../steps/spares'
import { Kind, Mode, type Sacrifice, sacrificesFor, same } from './sacrifices'

export const layout = (
  <FodderPop
    title={['选择材料', 'Choose offerings', '재료 선택']}
    cell="elves_system_evolution_ancient_sys_unit"
  >
    <Chips name="tabs" width={608} />
  </FodderPop>
)

/** By kind. */
const TABS = [1003582, 1003583, 1003574]

interface Wanted {
  uid: number
  type: number
  selectList: readonly Sacrifice[]
  needMaxCount: number
}

/** Lets the player choose what is given for a super-ancient level; the tabs share one limit. */
export class elves_system_evolution_ancient_sys extends view_base {
  private wanted: Wanted = { uid: 0, type: Mode.activation, selectList: [], needMaxCount: 0 }
  private chosen: Sacrifice[] = []

  override initData(wanted: Wanted): void {
    this.wanted = wanted
    this.chosen = [...wanted.selectList]
  }

  override initWidget(): void {
    this.shown('tabs', this.wanted.type === Mode.levelUp)
    this.part('tabs', Chips).show(TABS, (kind) => this.offer(kind))
    this.offer(Kind.creature)
    this.showCount()
  }

  private offer(kind: number): void {
    const { uid, type, needMaxCount } = this.wanted
    const elsewhere = this.chosen.filter((entry) => entry.type !== kind)
    const rules = {
      most: needMaxCount - elsewhere.length,
      full: PICKED_ENOUGH,
      picked: (entry: Sacrifice) => this.chosen.some((each) => same(each, entry)),
      changed: (picked: Sacrifice[]) => this.keep(kind, picked),
    }
    this.part('picker', CreaturePicker).show(sacrificesFor(uid, type, kind), rules, true)
  }

  /** They stay in the order in which they were picked. */
  private keep(kind: number, picked: readonly Sacrifice[]): void {
    const kept = this.chosen.filter(
      (entry) => entry.type !== kind || picked.some((each) => same(each, entry)),
    )
    this.chosen = [...kept, ...picked.filter((entry) => !kept.some((each) => same(each, entry)))]
    this.showCount()
  }

  private showCount(): void {
    this.write('txtCount', `${this.chosen.length}/${this.wanted.needMaxCount}`)
  }

  override onDestroy(): void {
    super.onDestroy()
    zqx.NewStore.triggerDesignListener('ancientSelectBack', { list: this.chosen })
  }
}
