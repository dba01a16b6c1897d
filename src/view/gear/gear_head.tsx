import { Label, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Banner, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { nameColor, type qualityColor } from '../../skin/look'
import { Config } from '../../tables'
import { type Gear, GearCell } from './gear_cell'

/** Writes an item's name in the colour of its quality. */
export function writeName(label: Label, id: number, ground: keyof typeof qualityColor): void {
  label.string = itemName(id)
  label.node.color = nameColor(ground, Config('item')?.[id]?.quality)
}

/** The head of a window about one piece of gear: its cell in the light, its name and a note. */
export class GearHead extends BaseComponent {
  /** `corner` is the width that the note leaves to a button. */
  static layout({ width = 552, corner = 0, ...props }: NodeProps & { corner?: number }): NodeRecord {
    const beside = { left: 232, width: width - 256, dark: true, overflow: 'shrink' } as const
    return (
      <node width={width} height={176} {...props}>
        <Banner wash="night" focus="left" cover />
        <GearCell name="cell" x={152 - width / 2} scale={1.2} />
        <Txt name="name" as="rowTitle" {...beside} top={34} height={44} valign="center" />
        <Txt
          name="note"
          as="mapName"
          role="note"
          {...beside}
          width={beside.width - corner}
          top={80}
          height={78}
        />
      </node>
    )
  }

  show(gear: Gear, note = ''): void {
    this.part('cell', GearCell).setData({ gear })
    writeName(this.part('name', Label), gear.id, 'onDark')
    this.write('note', note)
  }
}
