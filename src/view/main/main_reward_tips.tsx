import { call, fadeIn, fadeOut, moveBy, sequence, together, wait } from '#engine'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { view_base } from '../view_base'
import { main_rwd_unit } from './main_rwd_unit'

export const layout = (
  <node cover>
    <column name="ndAddTip" gap={8} />
  </node>
)

/** A list comes up from below its place, and leaves upwards. */
const COMES = 40
const LEAVES = 140

/** Gains pile up from a line, what is spent hangs so far below it that the two never meet on their ways. */
const GAINS = { anchorY: 0, y: -68, most: 6 }
const SPENDING = { anchorY: 1, y: GAINS.y - COMES - LEAVES, most: 4 }

/** Shows what was gained: a list at a time, line by line above the map. */
export class main_reward_tips extends view_base {
  protected readonly _isConsume: boolean = false
  private readonly ndAddTip = this.part('ndAddTip')
  private waiting: ItemCount[] = []
  private running = false

  override initData(data?: { itemList: readonly ItemCount[] }): void {
    this.waiting = [...(data?.itemList ?? [])]
  }

  override initWidget(): void {
    this.run()
  }

  /** What comes while a list is shown follows it. */
  setData(list: readonly ItemCount[]): void {
    this.waiting.push(...list)
    if (!this.running) this.run()
  }

  private run(): void {
    const { ndAddTip, _isConsume } = this
    ndAddTip.clear()
    const { anchorY, y, most } = _isConsume ? SPENDING : GAINS
    const items = this.waiting.splice(0, most)
    this.running = items.length > 0
    if (!this.running) return
    for (const item of items) {
      const line = main_rwd_unit.make(_isConsume)
      line.setData(item, _isConsume)
      ndAddTip.addChild(line.node)
    }
    ndAddTip.setAnchor(0.5, anchorY)
    ndAddTip.setPosition(0, y - COMES)
    ndAddTip.opacity = 0
    ndAddTip.runAction(
      sequence(
        wait(_isConsume ? 0.5 : 0),
        together(moveBy(0.2, 0, COMES), fadeIn(0.2)),
        wait(0.5),
        together(moveBy(0.5, 0, LEAVES), fadeOut(0.5)),
        call(() => this.run()),
      ),
    )
  }
}
