import type { BaseComponent } from '../../core/component/base_component'
import { askFloorFight } from '../../map/undergroundCity'
import { refuse, tell } from '../../mgrs/code_base/say'
import {
  cityData,
  cityFloor,
  fightsLeft,
  isSeasonOver,
  NO_FIGHTS,
  SEASON_OVER,
} from '../../mgrs/code_base/underground'
import { Proto_MAP } from '../../protocol'
import type { Cell } from '../../tables/columns'
import { zqx } from '../../zqx'

const [ALL_CLEARED, STOPPED] = [1004071, 1003534]
/** Seconds on a new floor before the run goes on. */
const BREATH = 1
/** Cells that a beaten trainer runs from the monster, if the map is that wide. */
const RETREAT = 100

function walk(cell: Cell | undefined, left = 0, arrived?: () => void): void {
  if (cell) zqx.SceneMgr.getCurMap()?.moveTo({ x: cell[0] - left, y: cell[1] }, arrived)
}

/** Walks to the monster, fights, walks to the exit and takes the next floor, until something stops it. */
export class AutoRun {
  #on = false

  /** It listens as long as its owner does; `switched` hears it go on and off. */
  constructor(
    private readonly owner: BaseComponent,
    private readonly switched: () => void,
  ) {
    owner.addStateLister(() => cityData().nextFloor && this.enterFloor(), 'MsgGetDungeonsInfoRsp')
    owner.addStateLister((drew) => (drew ? this.turn(false) : this.on && this.walkToExit()), 'get_Reward')
    owner.addStateLister(() => this.turn(false), 'stopRun')
    owner.addStateLister(() => this.recover(), 'NetReconnected')
  }

  get on(): boolean {
    return this.#on
  }

  /** What the button does. */
  toggle(): void {
    if (this.on) {
      this.turn(false)
      zqx.SceneMgr.getCurMap()?.stopMainRole()
      return tell(STOPPED)
    }
    if (cityData().passAll) return tell(ALL_CLEARED)
    if (fightsLeft() <= 0) return refuse(NO_FIGHTS)
    this.turn(true)
    this.goOn()
  }

  private turn(on: boolean): void {
    this.#on = on
    this.switched()
  }

  private goOn(): void {
    if (cityData().isNext) this.walkToExit()
    // The map takes this walk over as it enters the monster's square, and asks for the fight itself.
    else walk(cityFloor()?.born, 1, askFloorFight)
    zqx.NewStore.triggerDesignListener('underCity_curOperation', true)
  }

  /** Its owner knows when a fight has ended. */
  afterFight(): void {
    if (!this.on) return
    const { battleResult, isPopView } = cityData()
    if (isPopView) zqx.SceneMgr.getCurMap()?.stopMainRole()
    if (!battleResult) {
      walk(cityFloor()?.born, RETREAT)
      this.turn(false)
    } else if (!isPopView) this.walkToExit()
  }

  private walkToExit(): void {
    if (cityData().passAll) return this.turn(false)
    walk(cityFloor()?.door, 0, () => {
      if (!isSeasonOver()) return zqx.Net.request(Proto_MAP.Dungeons.MsgGetDungeonsInfoReq)
      this.turn(false)
      refuse(SEASON_OVER)
    })
  }

  /** Unless the player is on the way to somewhere else. */
  private enterFloor(): void {
    if (zqx.SceneMgr.isLeaving) return
    const floor = cityFloor()
    if (floor) zqx.SceneMgr.enterScene(floor.map, { entered: () => this.goOnSoon() })
    else console.error('The underground city has no floor', cityData().passId)
  }

  private goOnSoon(): void {
    if (!this.owner.isValid) return
    this.owner.delayFunction(() => {
      if (!this.on) return
      // On a slow line the trainer's figure comes later than the map.
      if (zqx.SceneMgr.getCurMap()?.mainRole) this.goOn()
      else this.goOnSoon()
    }, BREATH)
  }

  private recover(): void {
    const [map, floor] = [zqx.SceneMgr.getCurMap(), cityFloor()]
    if (!map || !floor || zqx.SceneMgr.isLeaving) return
    map._moveStop = false
    if (map.sceneId !== floor.map) walk(floor.door, 0, () => this.enterFloor())
    else if (this.on) this.goOn()
  }
}
