import { BaseComponent } from '../core/component/base_component'
import { Piece } from '../core/kit'
import type { map_entity } from '../map/map_entity'
import { sceneOfPass } from '../mgrs/code_base/instance'
import type { Placed } from '../tables/rows/singleInstance'

export const layout = (
  <node scale={2}>
    <Piece name="ndAll" is="icon-battle" width={32} height={32} />
  </node>
)

/** Marks a boss of an instance on the small map, as long as it stands. */
export class entity_singlelitboss extends BaseComponent {
  _mapCp: map_entity | undefined
  private index = 0

  setData(_row: Placed, index: number): void {
    this.index = index
  }

  override initWidget(): void {
    this.follow(this.showWhileItStands)
  }

  private showWhileItStands(): void {
    this.node.active = !!sceneOfPass(this._mapCp?.sceneId)?.monInfo?.[this.index]?.status
  }
}
