import type { NodeProps, NodeRecord } from '#engine'
import { ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Bar, Piece, Txt } from '../../core/kit'

/** The luck of a ground, rising from below. */
export class LuckBar extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={88} height={280} {...props}>
        <Bar name="bar" is="bar-green" width={180} rotation={-90} y={10} />
        <Piece is="star-gold" width={56} height={56} y={112} />
        <Piece is="pill" width={92} height={76} y={-110} />
        <Txt name="percent" as="count" dark y={-96} />
        <Txt text={['幸运', 'Luck', '행운']} as="mapName" dark y={-124} />
      </node>
    )
  }

  show(percent: number): void {
    this.part('bar', ProgressBar).progress = percent / 100
    this.write('percent', `${percent}%`)
  }
}
