import { instantiate, Label, type Node, RichText } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Rich, Txt } from '../../core/kit'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import { textSize } from '../../skin/look'
import { onDark } from '../../skin/on_dark'
import { zqx } from '../../zqx'

export const layout = <column name="ndRewardParent" gap={4} />

const line = {
  name: 'ndReward',
  layout: (
    <row gap={12}>
      <Rich name="rtName" as="label" dark />
      <Txt name="txtCount" as="label" dark />
    </row>
  ),
}

/** Seconds from one line to the next. */
const STEP = 0.1

/** Lists rewards by name on dark ground, one line after the other; a tap on a name tells more about it. */
export class common_reward_unit extends BaseComponent {
  /** Height of the letters. */
  size: number = textSize.label

  setSize(size: number): void {
    this.size = size
  }

  setData(list: readonly ItemCount[]): void {
    const { node } = this
    this.clearAllDelayFunc()
    for (const unused of node.children.slice(list.length)) unused.active = false
    for (const [i, reward] of list.entries()) {
      this.delayFunction(() => this.fill(node.children[i] ?? this.addLine(), reward), i * STEP)
    }
  }

  private addLine(): Node {
    const node = instantiate(line)
    this.node.addChild(node)
    return node
  }

  private fill(node: Node, { id = 0, count = '' }: ItemCount): void {
    const name = node.parts!.component('rtName', RichText)
    const txtCount = node.parts!.component('txtCount', Label)
    const { formatNumToBig, setItemRichtext } = zqx.CodeBase
    setItemRichtext(id, name)
    name.string = onDark(name.string)
    txtCount.string = `X${typeof count === 'number' ? formatNumToBig(count) : count}`
    name.fontSize = this.size
    txtCount.fontSize = this.size
    node.active = true
  }
}
