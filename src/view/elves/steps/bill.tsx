import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { ScrollView } from '../../../core/component/scroll_view'
import { type Amount, type Caption, CostBtn, List, type Words } from '../../../core/kit'
import { FOOT } from './growth_block'
import { MakeUp } from './make_up'
import { diamondsToMakeUp, type StepCost, stepCost } from './step_cost'

/** Width of the button, and of the lines above it. */
export const ACTION = 324
export const CELL_SCALE = 0.92

interface BillProps extends NodeProps {
  text?: Caption
  cell?: 'elves_system_upgradeStar_unit' | 'elves_system_evolution_hugeChange_unit'
  /** Room before the cells. */
  indent?: number
  /** Offers to pay for what is short in diamonds, unless this item is among the costs. */
  priceless?: number
  /** The button only asks whether the player is sure. */
  free?: boolean
}

/** What a step takes: items on the left, and on the right the button with its price. */
export class Bill extends BaseComponent {
  static layout({
    text,
    cell = 'elves_system_upgradeStar_unit',
    indent = 0,
    priceless = 0,
    free,
    ...props
  }: BillProps): NodeRecord {
    const row = { direction: 'horizontal', gap: 4, cellScale: CELL_SCALE, enterAnim: false } as const
    return (
      <node {...FOOT} {...props} fields={{ priceless }}>
        <List name="items" cell={cell} {...row} left={indent} right={ACTION + 6} top={0} bottom={0} />
        <MakeUp name="togMakeUp" right={0} top={36} width={ACTION} hidden />
        <CostBtn name="btnPay" text={text} kind="gold" free={free} width={ACTION} right={0} bottom={4} />
      </node>
    )
  }

  private priceless = 0
  private cost = stepCost([])
  readonly makeUp = this.part('togMakeUp', MakeUp)
  private readonly button = this.part('btnPay', CostBtn)

  override initWidget(): void {
    this.follow(this.showDiamonds)
  }

  /** `press` hears every tap; the checks are the block's. */
  show(cost: StepCost, press: () => void, caption?: Words): void {
    this.cost = cost
    this.part<ScrollView<Amount>>('items', ScrollView).showItem(cost.items)
    this.button.showRest(cost.price, press, press)
    if (caption) this.button.face.show('gold', caption)
    this.showDiamonds()
  }

  private showDiamonds(): void {
    const { cost, priceless } = this
    const offered = priceless && !cost.items.some(({ id }) => id === priceless)
    this.makeUp.show(offered ? diamondsToMakeUp(cost) : undefined)
  }
}
