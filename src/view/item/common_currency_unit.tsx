import { call, moveTo, Node, Sprite, wait } from '#engine'
import { Purse } from '../../core/kit'
import { openRecharge, openShop } from '../common/open_ways'
import { view_base } from '../view_base'

declare module '../../newStore' {
  interface DesignEvents {
    /** The player picks up a currency, 1 or 2; with `effect` 1 it flies from the node to its purse. */
    ani_common_currency: { type: number; effect?: number; ndSelfNode: Node }
  }
}

export const layout = (
  <node width={572} height={44}>
    <row name="ndBoxes" gap={28}>
      <Purse name="ndBox0" is="cur-diamond" currency={1} click="clickAddDiamond" />
      <Purse name="ndBox1" is="cur-coin" currency={2} click="clickAddGold" />
      <Purse name="ndBox2" is="cur-friend" currency={7} />
    </row>
  </node>
)

/** Coins that may be in the air. */
const MOST = 10

/** The player's diamonds, coins and friendship. What is picked up flies in, once `initData` has been called. */
export class common_currency_unit extends view_base {
  private readonly ndBoxArr = [0, 1, 2].map((box) => this.part(`ndBox${box}`))
  private flying = 0
  private leftOut = -1

  /** `type` is the number of a purse that is left out, -1 for none. */
  override initData({ type = -1 }: { type?: number } = {}): void {
    this.leftOut = type
  }

  override initWidget(): void {
    const left = this.ndBoxArr[this.leftOut]
    if (left) left.active = false
    this.addStateLister(({ type, effect, ndSelfNode }) => {
      const purse = this.ndBoxArr[type - 1]
      if (effect === 1 && purse) this.fly(ndSelfNode, purse.children[0]!)
    }, 'ani_common_currency')
  }

  private fly(from: Node, icon: Node): void {
    if (this.flying === MOST) return
    this.flying += 1
    const coin = new Node('coin')
    coin.addComponent(Sprite).spriteFrame = icon.getComponent(Sprite)!.spriteFrame
    const start = from.pointIn(this.node)
    const end = icon.pointIn(this.node)
    coin.setPosition(start.x, start.y)
    this.node.addChild(coin)
    const land = () => {
      this.flying -= 1
      coin.destroy()
    }
    coin.runAction(moveTo(0.5, end.x, end.y), wait(0.1), call(land))
  }

  clickAddDiamond(): void {
    openRecharge()
  }
  clickAddGold(): void {
    openShop()
  }
}
