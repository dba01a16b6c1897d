/*
 * Shows a marker while its point still stands. `setData` has to bring the point before
 * `initWidget` runs. `varrowenIslands_boss_unit` inherits both, so a change here reaches the
 * creatures on the large map too.
 */
import { BaseComponent } from '../../../core/component/base_component'
import { Piece } from '../../../core/kit'
import { type PlacedPoint, stillStands } from '../../../mgrs/code_base/islands'
import type { VarrowenIsland } from '../../../protocol'

export const layout = (
  <node scale={2}>
    <Piece is="icon-battle" width={32} height={32} />
  </node>
)

/** Marks a monster on the small map, as long as it stands. */
export class varrowenIslands_litboss_unit extends BaseComponent {
  protected point!: VarrowenIsland.PointData

  setData({ point }: Pick<PlacedPoint, 'point'>): void {
    this.point = point
  }

  override initWidget(): void {
    this.follow(this.showWhileItStands)
  }

  private showWhileItStands(): void {
    this.node.active = stillStands(this.point)
  }
}
