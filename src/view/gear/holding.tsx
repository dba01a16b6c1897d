import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getItemPath } from '../../core/component/picture_paths'
import { Txt } from '../../core/kit'
import { heldOf, itemName } from '../../mgrs/code_base/items'

/** How much the player has of what decomposing yields, and what is about to come on top. */
export class Holding extends BaseComponent {
  static layout({ item, ...props }: NodeProps & { item: number }): NodeRecord {
    return (
      <row gap={8} height={56} {...props} fields={{ item }}>
        <sprite name="icon" width={56} height={56} />
        <Txt name="held" as="rowTitle" />
        <Txt name="gain" as="rowTitle" role="enough" />
      </row>
    )
  }

  private item = 0

  override initWidget(): void {
    this.picture('icon', getItemPath(this.item))
    this.follow(this.draw)
  }

  private draw(): void {
    this.write('held', `${itemName(this.item)} : ${heldOf(this.item)}`)
  }

  showGain(gain: string): void {
    this.write('gain', gain)
  }
}
