import type { Placed } from '../tables/rows/singleInstance'
import { entity_singlelitboss } from './entity_singlelitboss'
import { MapCreature } from './map_creature'

export const layout = (
  <node scale={0.5}>
    <MapCreature name="ndAll" size={192} />
  </node>
)

/** A boss of an instance. It takes no taps: the map starts the battle when the role walks into it. */
export class entity_singleboss extends entity_singlelitboss {
  override setData(row: Placed, index: number): void {
    super.setData(row, index)
    this.part('ndAll', MapCreature).show(row.id)
  }

  didClickTestC(): void {
    this._mapCp?.moveToByPos(this.node.position)
  }

  setShow(show: boolean): boolean {
    this.shown('ndAll', show)
    return true
  }
}
