import { Label, type NodeProps, type NodeRecord } from '#engine'
import { itemName } from '../../mgrs/code_base/items'
import { nameColor, textColor } from '../../skin/look'
import { Config } from '../../tables'
import type { common_itemicon_unit } from '../../view/item/common_itemicon_unit'
import { zqx } from '../../zqx'
import { ScrollView } from '../component/scroll_view'
import { CELL, ItemCell } from './cells'
import { heldAndNeeded, Priced } from './cost'
import type { Amount, Goods } from './goods'
import { inlaid } from './inlaid'
import { List } from './list'
import { Piece } from './pieces'
import { Txt } from './texts'
import { squeeze } from './words'

const [WIDTH, HEIGHT] = [112, 186]
const PILL = 100

/** Hears a tap in place of the cell's own answer. */
type Tap = (cost: Amount) => void

export interface CostEntry {
  cost: Amount
  tap?: Tap | undefined
}

const findMore: Tap = ({ id }) => zqx.ViewMgr.showGetWay(id)

/**
 * An item that is needed, on a page: its cell, held and needed under it, and its name. A tap tells where to find what
 * is short, and else what the item is.
 */
export class CostCell extends Priced {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={WIDTH} height={HEIGHT} {...props}>
        <Piece is="pill" width={PILL / 0.72} scale={0.72} centerX={0} top={97} />
        <ItemCell name="costItem" scale={PILL / CELL} y={HEIGHT / 2 - PILL / 2} />
        <Txt name="costCounts" as="count" size={22} color={textColor.onDark.enough} y={HEIGHT / 2 - 115} />
        <Txt
          name="costName"
          as="mapName"
          width={WIDTH}
          height={52}
          bottom={0}
          align="center"
          overflow="shrink"
        />
      </node>
    )
  }

  private tap: Tap | undefined
  private readonly item = this.part('costItem').getComponent('common_itemicon_unit') as common_itemicon_unit

  show(cost: Goods, tap?: Tap): void {
    this.tap = tap
    this.setCosts(cost)
  }

  protected draw(): void {
    const [cost] = this.costs
    const tap = this.tap ?? (this.enough ? undefined : findMore)
    const counts = this.part('costCounts', Label)
    counts.string = cost ? heldAndNeeded(cost) : ''
    this.item.setData(cost ? { id: cost.id, count: '', ...(tap && { click: () => tap(cost) }) } : {})
    counts.node.color = textColor.onDark[this.enough ? 'enough' : 'short']
    squeeze(counts.node, PILL - 4)
    const row = cost && Config('item')?.[cost.id]
    this.write('costName', row && itemName(cost.id))
    this.part('costName').color = nameColor('onPage', row?.quality ?? 1)
  }
}

/** All that something costs, as cells in a row that is as long as they are, up to `most`. */
export class CostCells extends Priced {
  static layout({ most = 568, ...props }: NodeProps & { most?: number; cell?: string }): NodeRecord {
    const row = { direction: 'horizontal', gap: 2, width: WIDTH, height: HEIGHT, enterAnim: false } as const
    return <List cell="cost_unit" {...row} maxLength={most} {...props} use={inlaid} />
  }

  show(costs: Goods, tap?: Tap): void {
    this.setCosts(costs)
    const cells = this.getComponent<ScrollView<CostEntry>>(ScrollView)!
    cells.showItem(this.costs.map((cost) => ({ cost, tap })))
  }

  /** The cells keep themselves true. */
  protected draw(): void {}
}
