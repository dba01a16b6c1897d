import { registerClass } from '#engine'
import { caveData, shownFloorRow } from '../mgrs/code_base/cave'
import type { CaveFloorRow } from '../tables/rows/spelunk'
import { zqx } from '../zqx'
import { map_entity } from './map_entity'

/** The view looks so far above the trainer, or the floor's number would hide the name of a tall guardian. */
const ABOVE = 30

/** A floor of the cave, with its guardian and, once that is beaten, the portal. */
export class cave_challage extends map_entity {
  private floor: CaveFloorRow | undefined
  private hasPortal = false

  override updatePos(x: number, y: number): void {
    super.updatePos(x, y + ABOVE)
  }

  override addMonsters(): void {
    const floor = shownFloorRow()
    if (!floor) return console.error('The cave has no floor', caveData()?.floor)
    this.floor = floor
    zqx.EntityMgr.createCaveMonster(floor, !!caveData()?.pass, (guardian) =>
      this.receive(guardian, () => {
        if (!floor.monsterborn) return guardian.node.destroy()
        const [x, y] = floor.monsterborn
        this.addOtherObject(guardian, { x, y }, floor.id, true)
        this._npcs.set(floor.id, guardian)
      }),
    )
  }

  /** The guardian asks at each redraw. */
  addPortalAni(): void {
    if (this.hasPortal || !this.floor) return
    this.hasPortal = true
    const [x, y] = this.floor.door
    zqx.EntityMgr.createCavePortal([x, y], (portal) =>
      this.receive(portal, () => this.addOtherObject(portal, { x, y })),
    )
  }
}

registerClass(cave_challage)
