import { registerClass } from '#engine'
import { Proto_MAP } from '../protocol'
import { Config } from '../tables'
import type { Cell } from '../tables/columns'
import { zqx } from '../zqx'
import type { MapThing } from './map_things'
import { normal_city } from './normal_city'

const GUARDIAN = 2

type Visitor = 'guildGuardian_mouse_unit' | 'guildGuardian_bossMod_unit'

/** The guild's camp, with the moles that dig there and its guardian. */
export class guild_map extends normal_city {
  /** How often each kind has been replaced. */
  private readonly rounds = new Map<Visitor, number>()

  override _initEvent(): void {
    super._initEvent()
    for (const name of ['MsgGetMurnikStatusRsp', 'MsgUpdateAllMurnik'] as const)
      this.addStateLister(() => this.addMoles(), name)
    for (const name of ['MsgGetBossDataRsp', 'MsgUpdateBossData'] as const)
      this.addStateLister(() => this.addGuardian(), name)
    this.addStateLister(() => this.addMainRoleFinish(), 'NetReconnected')
  }

  override addMainRoleFinish(): void {
    zqx.Net.request(Proto_MAP.AllianceSweep.MsgGetMurnikStatusReq)
    zqx.Net.request(Proto_MAP.AllianceSweep.MsgGetBossDataReq)
  }

  private addMoles(): void {
    if (!this.mainRole) return
    const place = this.replace('guildGuardian_mouse_unit')
    for (const mole of zqx.NewStore.getData('AllianceSweepData').msg ?? []) {
      const cell = this.mapConf?.point?.[mole.murnikPoint - 1]
      if (cell) zqx.EntityMgr.createGuildMouse(mole, cell, place(cell))
      else console.error(`The camp has no point ${mole.murnikPoint} for a mole`)
    }
  }

  private addGuardian(): void {
    if (!this.mainRole) return
    const place = this.replace('guildGuardian_bossMod_unit')
    const cell = Config('boss')?.[GUARDIAN]?.point
    if (cell && zqx.NewStore.getData('AllianceSweepData').bossData?.bossOpen)
      zqx.EntityMgr.createGuildBoss(cell, place(cell))
  }

  /** Ends those of a kind, also any that are still loading; the answer places their successors. */
  private replace(kind: Visitor) {
    const round = (this.rounds.get(kind) ?? 0) + 1
    this.rounds.set(kind, round)
    this.things.remove(({ node }) => node.name === kind)
    return (cell: Cell) => {
      const place = this.placeAt(cell, true)
      return (thing: MapThing) => (this.rounds.get(kind) === round ? place(thing) : thing.node.destroy())
    }
  }
}

registerClass(guild_map)
