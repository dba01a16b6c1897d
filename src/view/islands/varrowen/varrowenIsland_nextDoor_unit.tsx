/*
 * Turns a portal into the door to an island's next map. `addDoor` has to come first, as it keeps
 * the map id that `arrived` sends; `varrowenIslands_map_sys` hears the answer and enters the map.
 */
import { Pending } from '../../../core/component/pending'
import { Portal, PortalFace } from '../../../entity/portal'
import { islandRun, PointType } from '../../../mgrs/code_base/islands'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import type { IslandDoor } from '../../../tables/rows/varrowenmap'

const MONSTERS_LEFT = 1003414

export const layout = <PortalFace text={['继续前进', 'Onward', '다음 구역']} />

/** Leads to an island's next map once the monsters are gone; a boss may stay. */
export class varrowenIsland_nextDoor_unit extends Portal {
  private readonly passing = new Pending(this)
  private leadsTo = 0

  addDoor({ pos, id }: IslandDoor): void {
    this.leadsTo = id
    this.addAni(pos)
  }

  protected arrived(): void {
    // A monster still listed among the run's points blocks the way; a boss alone doesn't.
    if (islandRun()?.point.some(({ type }) => type === PointType.monster)) refuse(MONSTERS_LEFT)
    else this.passing.ask(Proto_MAP.VarrowenIsland.MsgVarrowenIslandToNextReq, { mapId: this.leadsTo })
  }
}
