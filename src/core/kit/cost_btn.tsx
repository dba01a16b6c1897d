import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../component/base_component'
import { Btn, BtnFace, type BtnProps } from './buttons'
import { Cost, type CostProps, type Shortage } from './cost'
import { amountsOf, type Goods } from './goods'

export type CostBtnProps = NodeProps &
  Pick<BtnProps, 'text' | 'kind' | 'as' | 'pays' | 'free' | 'clickDelay'> &
  Pick<CostProps, 'held' | 'both'>

const WIDTHS = { wide: 376, normal: 300, small: 240 }
/** From the button's side to the caption and the price. */
const MARGIN = 20

/** A button with its price on it. A tap goes on only when the player can pay. */
export class CostBtn extends BaseComponent {
  static layout({ as = 'normal', held, both, children, ...props }: CostBtnProps): NodeRecord {
    return (
      <Btn width={WIDTHS[as]} {...props} as={as} label="costCaption" click="tapped">
        <Cost
          name="costPrice"
          held={held}
          both={both}
          right={MARGIN - 2}
          centerY={5}
          scale={as === 'small' ? 0.82 : 1}
        />
        {children}
      </Btn>
    )
  }

  /** For its kind and caption. */
  readonly face = this.getComponent(BtnFace)!
  readonly cost = this.part('costPrice', Cost)
  private pay: (() => void) | undefined
  private short: Shortage | undefined

  override initWidget(): void {
    for (const node of [this.node, this.cost.node]) node.on('size', () => this.arrange())
    this.arrange()
  }

  /** A screen that has checks of its own to make first gives `pay` as `short` too, and calls `cost.check()` there. */
  show(cost: Goods, pay: () => void, short?: Shortage): void {
    this.cost.show(cost)
    this.pay = pay
    this.short = short
  }

  /** For who names the items beside the button: without a price on it, it isn't free. */
  showRest(price: Goods, pay: () => void, short?: Shortage): void {
    this.show(price, pay, short)
    this.showPrice(amountsOf(price).some(({ count }) => count > 0))
  }

  /** Without it the caption stands alone, as long as nothing is chosen that has a price. */
  showPrice(on: boolean): void {
    this.cost.node.active = on
    this.arrange()
  }

  tapped(): void {
    if (this.cost.check(this.short)) this.pay?.()
  }

  private arrange(): void {
    const { active, width, scaleX } = this.cost.node
    const price = active ? width * scaleX + 6 : 0
    const caption = this.part('costCaption')
    caption.width = Math.max(0, this.node.width - 2 * MARGIN - price)
    caption.x = -price / 2
  }
}
