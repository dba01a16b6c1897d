import { BaseComponent } from '../../../core/component/base_component'
import { Grant } from '../../../core/component/grant'
import type { Goods } from '../../../core/kit'
import type { map_entity } from '../../../map/map_entity'
import { islandRun } from '../../../mgrs/code_base/islands'
import { Proto_MAP } from '../../../protocol'
import type { VarrowenIslandRow } from '../../../tables/rows/varrowenisland'
import { zqx } from '../../../zqx'
import { askForIslands, enterRun, mood, offerChoice, tellMoodSpent } from './voyage'

/** Sees each trip to its first map, and each sweep to its reward, though the chart has closed. */
export class IslandTrips extends BaseComponent {
  private readonly sailing = new Grant<number>(
    this,
    'MsgVarrowenIslandDataRsp',
    (before) => mood() < before && islandRun()?.islandId === this.island?.id && this.setOut(),
  )
  private readonly sweeping = new Grant<number>(this, 'MsgVarrowenIslandDataRsp', (before) => {
    // What it has found shows as its balls open.
    if (mood() < before) this.offer([])
  })
  /** Where the last trip or sweep goes, and the map on which the trip was asked for. */
  private island: VarrowenIslandRow | undefined
  private map: map_entity | undefined
  /** The island of a trip that was paid for and missed. After a new login it is one where nothing was done yet. */
  private missed = islandRun()?.progress[0] ? undefined : islandRun()?.islandId

  constructor() {
    super()
    this.addStateLister(() => this.setOut(), 'MsgVarrowenIslandProbeRsp')
    this.addStateLister(({ rwdList }) => {
      // The answer doesn't name the mood that is left.
      askForIslands()
      if (rwdList.length) this.offer(rwdList)
    }, 'MsgVarrowenIslandQuickRsp')
  }

  get waiting(): boolean {
    return this.sailing.waiting || this.sweeping.waiting
  }

  explore(island: VarrowenIslandRow): void {
    const request = Proto_MAP.VarrowenIsland.MsgVarrowenIslandProbeReq
    if (!this.sailing.ask(mood(), request, { islandId: island.id })) return
    this.island = island
    this.map = zqx.SceneMgr.getCurMap()
  }

  /** Begins a trip that was paid for and missed; false when there is none. */
  resume(island: VarrowenIslandRow): boolean {
    if (this.missed !== island.id || islandRun()?.islandId !== island.id) return false
    this.missed = undefined
    this.begin()
    return true
  }

  sweep(island: VarrowenIslandRow): void {
    const request = Proto_MAP.VarrowenIsland.MsgVarrowenIslandQuickReq
    if (this.sweeping.ask(mood(), request, { islandId: island.id })) this.island = island
  }

  private setOut(): void {
    const { island } = this
    this.island = undefined
    if (!island) return
    tellMoodSpent(island)
    if (zqx.SceneMgr.isStillOn(this.map)) this.begin()
    else this.missed = island.id
  }

  private begin(): void {
    if (enterRun()) zqx.ViewMgr.closeUI('varrowenIslands_sys')
  }

  private offer(rewards: Goods): void {
    const { island } = this
    this.island = undefined
    if (!island) return
    offerChoice(island, rewards)
    tellMoodSpent(island)
  }
}
