/*
 * Labels a place or a match with a pill that holds two texts in the same spot, one for each look.
 * `initData` turns a number into words for `setLabel`, which switches the look and the text
 * together.
 */
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'

const NUMBER = 1003631

export const layout = (
  <sprite width={92} height={48} use={looks('skin/pill', 'skin/chip-on')}>
    <Txt
      name="txtDark"
      as="badge"
      dark
      left={8}
      right={8}
      height={28}
      align="center"
      valign="center"
      overflow="shrink"
      color={textColor.onDark.note}
    />
    <Txt
      name="txtOwn"
      as="badge"
      left={8}
      right={8}
      y={3}
      height={28}
      align="center"
      valign="center"
      overflow="shrink"
    />
  </sprite>
)

/** The number of a place in a bracket, or the name of a match. */
export class union_group_item_unit extends BaseComponent {
  initData(number: number, own = false): void {
    this.setLabel(text(NUMBER, number), own)
  }

  setLabel(words: string, own = false): void {
    this.getComponent(SpriteList)!.index = own
    // Both texts are written every time, the idle one as empty, so a cell used again keeps no old
    // words.
    this.write('txtDark', own ? '' : words)
    this.write('txtOwn', own ? words : '')
  }
}
