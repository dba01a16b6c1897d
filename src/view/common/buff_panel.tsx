import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent, type CellClass, type EntryOf } from '../../core/component/base_component'
import { List, painted, Txt } from '../../core/kit'
import { globals } from '../../global'
import type { LayoutName } from '../../layouts/names'
import { textColor } from '../../skin/look'

const [WIDTH, LINE, RIM] = [290, 30, 10]

export const BUFF_LINE = (
  <node width={WIDTH - 32} height={LINE}>
    <sprite name="spIcon" left={0} width={28} height={28} />
    <Txt
      name="txtName"
      as="note"
      color={textColor.onDark.normal}
      left={36}
      right={0}
      height={LINE}
      valign="center"
      overflow="shrink"
    />
  </node>
)

/** One line of a `BuffPanel`. */
export abstract class BuffLine extends BaseComponent {
  /** The icon is a path on the resource server. */
  protected showBuff(words: string | undefined, icon: string | undefined): void {
    this.write('txtName', words)
    this.picture('spIcon', icon && globals.ResNetPath + icon)
  }
}

/** The buffs in force on a mode's map, a line for each; beyond `most` they scroll. Without any it is hidden. */
export class BuffPanel extends BaseComponent {
  static layout({ cell, most = 0, ...props }: NodeProps & { cell: LayoutName; most?: number }): NodeRecord {
    return (
      <node width={WIDTH} height={LINE + 2 * RIM} {...props} use={painted('tooltip')} fields={{ most }}>
        <List
          name="lines"
          cell={cell}
          gap={0}
          empty={false}
          left={16}
          right={16}
          top={RIM - 2}
          bottom={RIM}
        />
      </node>
    )
  }

  private most = 0

  show<Cell extends CellClass>(cell: Cell, buffs: readonly EntryOf<Cell>[]): void {
    this.node.active = buffs.length > 0
    this.node.height = LINE * Math.min(buffs.length, this.most || buffs.length) + 2 * RIM
    this.list('lines', cell).showItem(buffs)
  }
}
