/*
 * Asks for the sweep of an island and opens the choice of its reward, by whichever of two answers
 * tells of it first. `sweep` remembers the island when `ask` accepts, and `offer` forgets it
 * before anything else, so one sweep isn't offered twice.
 */
import { BaseComponent } from '../../../core/component/base_component'
import { Grant } from '../../../core/component/grant'
import type { Goods } from '../../../core/kit'
import { Proto_MAP } from '../../../protocol'
import type { VarrowenIslandRow } from '../../../tables/rows/varrowenisland'
import { askForIslands, mood, offerChoice, tellMoodSpent } from './voyage'

/** Offers the reward of each sweep. */
export class IslandSweeps extends BaseComponent {
  private readonly sweeping = new Grant<number>(
    this,
    'MsgVarrowenIslandQuickRsp',
    'MsgVarrowenIslandDataRsp',
    (before) => {
      // What it has found shows as its balls open.
      if (mood() < before) this.offer([])
    },
  )
  private island: VarrowenIslandRow | undefined

  constructor() {
    super()
    this.addStateLister(({ rwdList }) => {
      // The answer doesn't name the mood that is left.
      askForIslands()
      // An empty list leaves the island in place, so that the grant can still offer the choice
      // once the mood turns out lower.
      if (rwdList.length) this.offer(rwdList)
    }, 'MsgVarrowenIslandQuickRsp')
  }

  get waiting(): boolean {
    return this.sweeping.waiting
  }

  sweep(island: VarrowenIslandRow): void {
    const request = Proto_MAP.VarrowenIsland.MsgVarrowenIslandQuickReq
    // A refused ask leaves the remembered island alone, as an earlier sweep may still need it.
    if (this.sweeping.ask(mood(), request, { islandId: island.id })) this.island = island
  }

  private offer(rewards: Goods): void {
    const { island } = this
    this.island = undefined
    if (!island) return
    offerChoice(island, rewards)
    tellMoodSpent(island)
  }
}
