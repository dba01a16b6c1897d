import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Strip, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { Creature } from './creature_panel'

/** A creature's breakthrough rank, under the stars of its stage. */
export class RankSign extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Strip is="pill" right={144} top={60} height={42} gap={6} padding={{ left: 4, right: 16 }} {...props}>
        <Piece is="crown" width={44} height={33} />
        <Txt name="txtRank" as="label" role="stressed" dark />
      </Strip>
    )
  }

  show(creature: Creature): void {
    const rank = growthOf(creature, Growth.RANK).value
    this.node.active = rank > 0
    this.write('txtRank', rank)
  }
}
