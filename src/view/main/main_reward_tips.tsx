import { call, fadeIn, fadeOut, instantiate, moveBy, sequence, together, wait } from '#engine'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { view_base } from '../view_base'
import { layout as line, main_rwd_unit } from './main_rwd_unit'

export const layout = (
  <node cover>
    <column name="ndAddTip" gap={8} />
  </node>
)

const tip = { name: 'main_rwd_unit', layout: line, type: main_rwd_unit }

/** Lines that a window of any height has room for. */
const MOST = 8

/** Shows what was gained: a list at a time, line by line above the map. */
export class main_reward_tips extends view_base {
  protected readonly _isConsume: boolean = false
  private readonly ndAddTip = this.part('ndAddTip')
  private waiting: ItemCount[] = []
  private running = false

  override initData(data?: { itemList: readonly ItemCount[] }): void {
    this.setData(data?.itemList ?? [])
  }

  /** What comes while a list is shown follows it. */
  setData(list: readonly ItemCount[]): void {
    this.waiting.push(...list)
    if (!this.running) this.run()
  }

  private run(): void {
    const { ndAddTip, _isConsume } = this
    ndAddTip.clear()
    const items = this.waiting.splice(0, MOST)
    this.running = items.length > 0
    if (!this.running) return
    for (const item of items) {
      const node = instantiate(tip)
      node.getComponent(main_rwd_unit)!.setData(item, _isConsume)
      ndAddTip.addChild(node)
    }
    ndAddTip.setPosition(0, -40)
    ndAddTip.opacity = 0
    ndAddTip.runAction(
      sequence(
        wait(_isConsume ? 0.5 : 0),
        together(moveBy(0.2, 0, 40), fadeIn(0.2)),
        wait(0.5),
        together(moveBy(0.5, 0, 140), fadeOut(0.5)),
        call(() => this.run()),
      ),
    )
  }
}
