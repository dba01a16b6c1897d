/*
 * Fills an island's map with its points and doors, and turns walking into a monster into a battle
 * request. Finds are merely placed, while a monster is also registered with `contact`, which
 * `update` drives and which ends in `_finishMovePeo`.
 */
import { registerClass } from '#engine'
import { askBattle } from '../entity/ask_battle'
import { isFind, mapOfRun, type PlacedPoint, pointsIn } from '../mgrs/code_base/islands'
import { refuse } from '../mgrs/code_base/say'
import { Proto_MAP } from '../protocol'
import type { IslandDoor } from '../tables/rows/varrowenmap'
import { zqx } from '../zqx'
import { BossContact } from './boss_contact'
import { normal_city } from './normal_city'

const ALL_DOWN = 1003131

/** One map of an island that is explored: traits and boxes to pick up, monsters to walk into, and doors. */
export class map_varrowenIsland extends normal_city {
  private readonly contact = new BossContact(this)

  override update(dt: number): void {
    super.update(dt)
    this.contact.update(dt)
  }

  override addMonsters(): void {
    for (const placed of pointsIn(this.sceneId)) {
      if (isFind(placed.point)) this.addBoxOrBuffSync(placed)
      else this.addMonsterSync(placed)
    }
    const row = mapOfRun()
    // Doors belong to the map of the current run, so they are left out if that is another scene; a
    // row without `delivery` has none.
    if (row?.mapID === this.sceneId) for (const door of row.delivery ?? []) this.addDoor(door)
  }

  private addMonsterSync(placed: PlacedPoint): void {
    const [x, y] = placed.pos
    const place = this.placeAt(placed.pos)
    const middle = this.transfromPosByZQXGrid({ x, y })
    zqx.EntityMgr.createVarroweIslandBoss(placed, (boss) => {
      // Two different values are called `pos`: `placed.pos` is the cell on the map,
      // `placed.point.pos` the number that the request names.
      this.contact.add(boss, middle, () => this._finishMovePeo(placed.point.pos))
      place(boss)
    })
  }
  private addBoxOrBuffSync(placed: PlacedPoint): void {
    zqx.EntityMgr.createVarroweIslandBox(placed, this.placeAt(placed.pos))
  }
  private addDoor(door: IslandDoor): void {
    zqx.EntityMgr.createVarroweIslandDoor(door, this.placeAt(door.pos))
  }

  private _finishMovePeo(pos: number): void {
    // With `_allDie` set the player gets a message and no battle is asked for. The contact itself
    // is still noticed.
    if (this._allDie) return refuse(ALL_DOWN)
    const request = { pos, teamIdx: this._selectTeam ?? 1 }
    askBattle(() => zqx.Net.request(Proto_MAP.VarrowenIsland.MsgVarrowenIslandPointReq, request))
  }
}

registerClass(map_varrowenIsland)
