import { isCreature } from '../../core/kit'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { main_rwd_unit } from './main_rwd_unit'

/** Held at no edge, it is in place before its first notice asks for one. */
export const layout = <node />

/** Seconds to come, to stand and to go. */
const TIMES = [0.2, 0.5, 0.5] as const
/** What was spent is told after what was gained. */
const SPENT_LATER = 0.5

/** Shows what was gained, a list at a time. */
export class main_reward_tips extends view_base {
  protected readonly _isConsume: boolean = false
  private waiting: ItemCount[] = []
  /** Notices of the list on show that have not ended. */
  private left = 0

  override initData(data?: { itemList: readonly ItemCount[] }): void {
    this.waiting = [...(data?.itemList ?? [])]
  }

  override initWidget(): void {
    this.run()
  }

  override onDisable(): void {
    super.onDisable()
    this.waiting = []
    this.left = 0
    zqx.ViewMgr.notices.drop(this.node)
  }

  /** What comes while a list is shown follows it. */
  setData(list: readonly ItemCount[]): void {
    this.waiting.push(...list)
    if (!this.left) this.run()
  }

  private run(): void {
    const items = this.waiting.splice(0)
    this.left = items.length
    if (!this._isConsume) this.show(items)
    else if (items.length) this.delayFunction(() => this.show(items), SPENT_LATER)
  }

  /** New creatures are taller than the strips, so they stand above all else. */
  private show(items: readonly ItemCount[]): void {
    const isFriend = ({ id = 0 }: ItemCount) => Number(!this._isConsume && isCreature(id))
    for (const item of items.toSorted((a, b) => isFriend(b) - isFriend(a)))
      zqx.ViewMgr.notices.add({
        teller: this.node,
        gained: !this._isConsume,
        times: TIMES,
        draw: (look) => {
          const line = main_rwd_unit.make(look)
          line.setData(item, this._isConsume)
          return line.node
        },
        ended: () => {
          this.left -= 1
          if (!this.left && this.isValid) this.run()
        },
      })
  }
}
