import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { CELL, Txt } from '../../core/kit'
import { tappable } from '../../core/kit/tappable'
import { itemName } from '../../mgrs/code_base/items'
import { GearCell, type GearEntry } from '../gear'
import { colorName } from '../item/item_face'
import { qualityOf } from './carried'

const NAME = 24

export const layout = (
  <node width={128} height={96} use={tappable()}>
    <GearCell name="cell" y={NAME / 2} />
    <Txt
      name="txtName"
      as="badge"
      left={2}
      right={2}
      bottom={0}
      height={NAME + 2}
      align="center"
      overflow="shrink"
    />
  </node>
)

/** A place in the bag of carried items. It takes whatever size its page has room for. */
export class carryOn_bag_item_unit extends BaseComponent {
  private entry: GearEntry = {}

  setData(entry: GearEntry): void {
    const { gear } = entry
    const cell = this.part('cell', GearCell)
    this.entry = entry
    cell.setData(entry)
    cell.node.setScale(Math.min(1.1, (this.node.height - NAME - 2) / CELL))
    this.write('txtName', gear ? itemName(gear.id) : '')
    if (gear) colorName(this.part('txtName', Label), qualityOf(gear))
  }

  tap(): void {
    this.entry.tap?.()
  }
}
