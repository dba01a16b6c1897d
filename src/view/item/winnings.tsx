import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { ScrollView } from '../../core/component/scroll_view'
import { List, NAMED_CELL } from '../../core/kit'
import type { NamedIconRow } from './common_itemicon_name_unit'

const COLUMNS = 5
const GAP = 8

/** What a great moment has brought, each thing with its name. */
export class Winnings extends BaseComponent {
  static layout = (props: NodeProps): NodeRecord => (
    <List
      cell="common_itemicon_name_unit"
      columns={COLUMNS}
      gap={GAP}
      width={COLUMNS * (NAMED_CELL + GAP)}
      height={160}
      maxLength={500}
      {...props}
    />
  )

  private readonly cells = this.getComponent<ScrollView<NamedIconRow>>(ScrollView)!

  /** A single short line stands in the middle, and beside it a tap is for what lies beneath. */
  show(things: readonly NamedIconRow[]): void {
    this.cells.columns = Math.min(COLUMNS, things.length || 1)
    this.node.width = this.cells.columns * (NAMED_CELL + GAP)
    this.cells.showItem(things)
  }
}
