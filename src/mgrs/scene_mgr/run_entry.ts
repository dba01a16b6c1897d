import type { map_entity } from '../../map/map_entity'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { askForPass, curPass } from '../code_base/instance'
import type { Wish } from './journey'

/**
 * The answer leads into a run if the player has gone nowhere since he asked. Otherwise the run waits for him: he has
 * paid for it.
 */
export class RunEntry {
  /** On which map he asked, and what he comes back to after a login. */
  private asked: { map: map_entity | undefined; back: Wish | undefined } | undefined
  /** The run that waits, until the store knows of another one than `last`. */
  private missed: { passId: number; last: ReturnType<typeof curPass> } | undefined

  constructor() {
    zqx.NewStore.addStateLister(() => this.hear(), 'MsgCurPassDataRsp')
  }

  /** The player asks for a run. */
  expect(back?: Wish): void {
    this.asked = { map: zqx.SceneMgr.getCurMap(), back }
  }

  private hear(): void {
    const { asked } = this
    const run = curPass()
    this.asked = undefined
    // Who stands in a run only asks how it is going on.
    if (!asked || !run) return
    if (!zqx.SceneMgr.isStillOn(asked.map)) this.missed = { passId: run.passId, last: run }
    else enter(asked.back ?? { sceneId: run.sceneInfo[0]?.sceneId ?? 0 })
  }

  /** The server has begun the run, but its answer was lost. */
  recall(passId: number): void {
    const { asked } = this
    this.missed = { passId, last: curPass() }
    if (asked && zqx.SceneMgr.isStillOn(asked.map)) this.resume(passId)
  }

  /** Enters the run if it waits; false when it doesn't. */
  resume(passId: number): boolean {
    const { missed } = this
    if (missed?.passId !== passId || missed.last !== curPass()) return false
    this.forget()
    const sceneId = Config('singleInstance')?.[passId]?.sceneID[0] ?? 0
    // Only who stands in it hears of it for nothing.
    enter({ sceneId, entered: () => askForPass(passId) })
    return true
  }

  forget(): void {
    this.asked = this.missed = undefined
  }
}

function enter(wish: Wish): void {
  zqx.ViewMgr.closeAllUI()
  zqx.ViewMgr.closeUI('adventure_entrance_sys')
  if (wish.sceneId) zqx.SceneMgr.enterScene(wish.sceneId, wish)
}
