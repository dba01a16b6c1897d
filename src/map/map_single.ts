/*
 * Places the bosses, boxes, keys and portal that `planOf` gives for the scene, and asks for a
 * battle when the role walks into a boss. This needs both a ready map and the server's pass data,
 * so `addMonsters` may run several times but fills the map once. Bosses are also handed to
 * `contact`, which `update` drives and which leads to `fight`.
 */
import { registerClass } from '#engine'
import { askBattle, isBattleUnderWay } from '../entity/ask_battle'
import { askForPassAgain, curPassRow, planOf } from '../mgrs/code_base/instance'
import { Proto_MAP } from '../protocol'
import type { Placed, PlacedPortal, SingleInstanceRow } from '../tables/rows/singleInstance'
import { zqx } from '../zqx'
import { BossContact } from './boss_contact'
import type { MapThing } from './map_things'
import { normal_city } from './normal_city'

/** A scene of a single-player instance: bosses to walk into, boxes, keys and the portal to the next scene. */
export class map_single extends normal_city {
  private _singleCfgs: SingleInstanceRow | undefined
  /** The map is ready for what stands there, though the server may not have told it yet. */
  private awaitsPlan = false
  private readonly contact = new BossContact(this)

  override _initEvent(): void {
    super._initEvent()
    // Pass data that comes before the map is ready is ignored here; the first regular call of
    // `addMonsters` then finds it.
    this.addStateLister(() => this.awaitsPlan && this.addMonsters(), 'MsgCurPassDataRsp')
    this.addStateLister(() => isBattleUnderWay() && askForPassAgain(), 'NetReconnected')
  }

  override update(dt: number): void {
    super.update(dt)
    this.contact.update(dt)
  }

  override addMainRoleFinish(): void {
    zqx.ViewMgr.getUIJsByName('single_map_sys')?.enterSceneFinish(this.sceneId)
  }

  override addMonsters(): void {
    const row = curPassRow()
    // Set before the check below, so that a call without a fitting row is made up for by the next
    // pass data. Once `_singleCfgs` is set, further calls do nothing.
    this.awaitsPlan = true
    if (this._singleCfgs || !row?.sceneID.includes(this.sceneId)) return
    this._singleCfgs = row
    const { bosses, boxes, keys, portal } = planOf(this.sceneId)
    for (const [index, boss] of bosses.entries()) this.addMonsterSync(boss, index)
    for (const [index, box] of boxes.entries()) this.addBoxSync(box, index)
    for (const [index, key] of keys.entries()) this.addKeysSync(key, index)
    if (portal) this.addDeliverySync(portal)
  }

  private addMonsterSync(row: Placed, index: number): void {
    zqx.EntityMgr.createSingleBoss(row, index, (boss) => {
      // Contact is measured from the same place at which `put` stands the boss.
      this.contact.add(boss, this.placeOf(row), () => this.fight(index))
      this.put(boss, row)
    })
  }
  private addBoxSync(row: Placed, index: number): void {
    zqx.EntityMgr.createSingleBox(row, index, false, (box) => this.put(box, row))
  }
  private addKeysSync(row: Placed, index: number): void {
    zqx.EntityMgr.createSingleBox(row, index, true, (key) => this.put(key, row))
  }
  private addDeliverySync(row: PlacedPortal): void {
    zqx.EntityMgr.createSingleTpAnim(row, (portal) => this.put(portal, row))
  }

  private placeOf({ pos: [x, y] }: Placed) {
    return this.transfromPosByZQXGrid({ x, y })
  }

  private put(thing: MapThing, row: Placed): void {
    this.receive(thing, () => this.addOtherObject(thing, this.placeOf(row)))
  }

  private fight(index: number): void {
    if (!this._singleCfgs) return
    // Built at the moment of contact, so it carries the team selected then, whenever `askBattle`
    // sends it. The plan counts bosses from 0 and the request from 1: the third boss has index 2
    // and goes out as 3.
    const request = {
      passId: this._singleCfgs.id,
      sceneId: this.sceneId,
      monIndex: index + 1,
      teamIndex: this._selectTeam ?? 1,
    }
    askBattle(() => zqx.Net.request(Proto_MAP.SinglePass.MsgSinglePassBattleReq, request))
  }
}

registerClass(map_single)
