import { type NodeProps, type NodeRecord, ProgressBar, Sprite } from '#engine'
import { skinAtlas } from '../../skin/atlas'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { Bar } from './bar'
import { Txt } from './texts'
import { squeeze } from './words'

/** A bar with its numbers in it: orange on the way, green at the goal. */
export class Gauge extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Bar width={220} {...props} name="gaugeBar">
        <Txt name="gaugeNumbers" as="barNumber" dark y={1} />
      </Bar>
    )
  }

  /** `words` stand in place of "6 / 10". */
  show(value: number, goal: number, words?: string): void {
    const bar = this.part('gaugeBar', ProgressBar)
    const reached = value >= goal
    bar.progress = reached ? 1 : value / goal
    const fill = bar.node.children[0]!.getComponent(Sprite)!
    fill.spriteFrame = skinAtlas.getSpriteFrame(reached ? 'bar-green' : 'bar-orange')
    this.write(
      'gaugeNumbers',
      words ?? [value, goal].map((count) => zqx.CodeBase.formatNumToBig(count)).join(' / '),
    )
    squeeze(this.part('gaugeNumbers'), this.node.width - 12)
  }
}
