import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import { textColor } from '../../skin/look'

/** A gain that comes at some level: ticked once it is reached, locked before. */
export class GoalLine extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={324} height={54} {...props}>
        <Piece is="row" cover scale={0.7} />
        <Piece name="spReached" is="tick" left={12} centerY={3} width={32} height={32} />
        <Piece name="spLocked" is="lock" left={12} centerY={3} width={32} height={32} />
        <Txt
          name="txtGoal"
          as="label"
          left={54}
          right={12}
          centerY={3}
          height={32}
          valign="center"
          overflow="shrink"
        />
      </node>
    )
  }

  show(words: string, reached: boolean): void {
    this.write('txtGoal', words)
    this.part('txtGoal').color = textColor.onPage[reached ? 'enough' : 'note']
    this.shown('spReached', reached)
    this.shown('spLocked', !reached)
  }
}
