import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { ScrollView } from '../../core/component/scroll_view'
import { type Amount, Piece, Rewards } from '../../core/kit'
import type { Level } from './track'

export const PurchaseType = { premium: 1, levels: 2 } as const

/** What the window hands to a purchase. */
export interface Purchase {
  type: number
  level: number
  /** The highest level for sale. */
  max: number
  rwdList: Level[]
  /** Topped up towards the premium pass. */
  pay: number
}

/** What a purchase brings, in a well; a long line begins near its middle. */
export class Gains extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Piece is="inset" width={552} height={124} {...props}>
        <Rewards name="items" cell="pass_check_item_unit" size={88} most={520} />
      </Piece>
    )
  }

  show(items: readonly Amount[]): void {
    this.part('items', Rewards).show(items)
    this.part('items', ScrollView).setIndex(Math.floor(items.length / 4))
  }
}
