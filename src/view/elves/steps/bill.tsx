import { type NodeProps, type NodeRecord, ref, Toggle } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { ScrollView } from '../../../core/component/scroll_view'
import { type Amount, type Caption, CostBtn, heldOf, List, Piece, Txt, type Words } from '../../../core/kit'
import { textColor } from '../../../skin/look'
import { FOOT } from './growth_block'
import { DIAMONDS, diamondsToMakeUp, type StepCost, stepCost } from './step_cost'

/** Width of the button, and of the lines above it. */
export const ACTION = 324
export const CELL_SCALE = 0.92
const OFFER: Caption = ['钻石补足', 'Buy what’s short', '부족분 구매']

interface BillProps extends NodeProps {
  text?: Caption
  cell?: 'elves_system_upgradeStar_unit' | 'elves_system_evolution_hugeChange_unit'
  /** Room before the cells. */
  indent?: number
  /** Offers to pay for what is short in diamonds, unless this item is among the costs. */
  priceless?: number
}

/** What a step takes: items on the left, and on the right the button with its price. */
export class Bill extends BaseComponent {
  static layout({
    text,
    cell = 'elves_system_upgradeStar_unit',
    indent = 0,
    priceless = 0,
    ...props
  }: BillProps): NodeRecord {
    const row = { direction: 'horizontal', gap: 4, cellScale: CELL_SCALE, enterAnim: false } as const
    return (
      <node {...FOOT} {...props} fields={{ priceless }}>
        <List name="items" cell={cell} {...row} left={indent} right={ACTION + 6} top={0} bottom={0} />
        <toggle name="togMakeUp" right={0} top={36} width={ACTION} height={48} checkMark={ref('tick')} hidden>
          <Piece is="check-off" left={0} centerY={0} scale={0.8}>
            <Piece name="tick" is="check-on" />
          </Piece>
          <Txt text={OFFER} as="label" size={22} role="note" left={50} centerY={0} />
          <row right={4} centerY={0} gap={2}>
            <Piece is="cur-diamond" width={32} height={32} />
            <Txt name="txtDiamonds" as="label" />
          </row>
        </toggle>
        <CostBtn name="btnPay" text={text} kind="gold" width={ACTION} right={0} bottom={4} />
      </node>
    )
  }

  private priceless = 0
  private cost = stepCost([])
  private readonly toggle = this.part('togMakeUp', Toggle)
  private readonly button = this.part('btnPay', CostBtn)

  override initWidget(): void {
    this.follow(this.showDiamonds, 'MsgRoleAttrUpdate', 'MsgMapBagItemDataUpdate')
  }

  /** `press` hears every tap; the checks are the block's. */
  show(cost: StepCost, press: () => void, caption?: Words): void {
    this.cost = cost
    this.part<ScrollView<Amount>>('items', ScrollView).showItem(cost.items)
    this.button.show(cost.price, press, press)
    if (caption) this.button.face.show('gold', caption)
    this.toggle.node.active = !!this.priceless && !cost.items.some(({ id }) => id === this.priceless)
    if (!this.toggle.node.active) this.makeUp = false
    this.showDiamonds()
  }

  /** The player wants to pay for what is short in diamonds. */
  get makeUp(): boolean {
    return this.toggle.isChecked
  }
  set makeUp(on: boolean) {
    this.toggle.isChecked = on && this.toggle.node.active
  }

  private showDiamonds(): void {
    if (!this.toggle.node.active) return
    const diamonds = diamondsToMakeUp(this.cost)
    this.write('txtDiamonds', diamonds)
    this.part('txtDiamonds').color = textColor.onPage[heldOf(DIAMONDS) < diamonds ? 'short' : 'normal']
  }
}
