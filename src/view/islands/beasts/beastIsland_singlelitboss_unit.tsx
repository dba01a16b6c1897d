import { BaseComponent } from '../../../core/component/base_component'
import { Piece } from '../../../core/kit'
import { BeastStatus } from '../../../mgrs/code_base/islands'
import type { Island } from '../../../protocol'

export const layout = (
  <node scale={2}>
    <Piece is="icon-creature" width={32} height={32} />
  </node>
)

/** Marks a beast on the small map while it is there. */
export class beastIsland_singlelitboss_unit extends BaseComponent {
  setMonster({ status }: Island.BeastData, _islandId: number): void {
    this.node.active = status !== BeastStatus.absent
  }
}
