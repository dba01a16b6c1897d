import { registerClass } from '#engine'
import { askBattle } from '../entity/ask_battle'
import { refuse } from '../mgrs/code_base/say'
import { cityData, cityFloor, whyNoFight } from '../mgrs/code_base/underground'
import { Proto_MAP } from '../protocol'
import type { DungeonFloorRow } from '../tables/rows/dungeonpass'
import { zqx } from '../zqx'
import { BossContact } from './boss_contact'
import { map_entity } from './map_entity'

declare module '../newStore' {
  interface DesignEvents {
    /** The auto run of the underground city sets off. */
    underCity_curOperation: boolean
  }
}

const BATTLE_POP_WAY = 245
const SQUARE = 150
/** The view looks so far above the trainer, or the floor's number would hide the name of a tall monster. */
const ABOVE = 30

export function askFloorFight(): void {
  askBattle(() => zqx.Net.request(Proto_MAP.Dungeons.MsgFightReq))
}

/** A floor of the underground city, with a monster to walk into and, once that is beaten, the portal. */
export class undergroundCity extends map_entity {
  private _dungeonpassCfg: DungeonFloorRow | undefined
  private _isAuto = false
  private hasPortal = false
  /** The map is ready for its monster, but the server hasn't told the floor. */
  private awaitsFloor = false
  private readonly contact = new BossContact(this, SQUARE)

  override _initEvent(): void {
    super._initEvent()
    this.addStateLister((on) => {
      this._isAuto = on
    }, 'underCity_curOperation')
    this.addStateLister(() => {
      this._isAuto = false
    }, 'stopRun')
    this.addStateLister(() => this.awaitsFloor && this.addMonsters(), 'MsgGetDungeonsInfoRsp')
  }

  override updatePos(x: number, y: number): void {
    super.updatePos(x, y + ABOVE)
  }

  override update(dt: number): void {
    super.update(dt)
    this.contact.update(dt)
  }

  override addMonsters(): void {
    const { passAll, passId } = cityData()
    this.awaitsFloor = !passId
    if (passAll || !passId) return
    this._dungeonpassCfg = cityFloor()
    if (this._dungeonpassCfg) this.addMonsterSync(this._dungeonpassCfg)
    else console.error('The underground city has no floor', passId)
  }

  /** The monster asks at each redraw. */
  addCityPortalAni(): void {
    if (this.hasPortal || !this._dungeonpassCfg) return
    this.hasPortal = true
    const { door } = this._dungeonpassCfg
    zqx.EntityMgr.createUnderCityPortal(door, this.placeAt(door))
  }

  private addMonsterSync(floor: DungeonFloorRow): void {
    zqx.EntityMgr.createUnderCityMonster(floor, (monster) =>
      this.receive(monster, () => {
        if (!floor.born) return monster.node.destroy()
        const { robotPoolId = 0 } = cityData()
        const [x, y] = floor.born
        const place = this.transfromPosByZQXGrid({ x, y })
        this.contact.add(monster, place, () => this._finishMovePeo())
        this.addOtherObject(monster, place, robotPoolId)
        this._npcs.set(robotPoolId, monster)
      }),
    )
  }

  private _finishMovePeo(): void {
    const refusal = whyNoFight()
    if (!this._isAuto) zqx.CodeBase.openDesignatedUI(BATTLE_POP_WAY)
    else if (refusal) refuse(refusal)
    else askFloorFight()
  }
}

registerClass(undergroundCity)
