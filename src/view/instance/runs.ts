/*
 * Sends the requests to enter or sweep an instance, then compares the uses left with the number
 * noted before asking, so that a drop shows the request was granted. An entry calls expect() first
 * and recalls the pass once a use is gone, while a sweep leads to offerFlop. One request in flight
 * holds back both kinds.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Grant } from '../../core/component/grant'
import { usesLeft } from '../../mgrs/code_base/counts'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { offerFlop } from './offer_flop'
import { RUNS } from './single_pass_unit'

interface Before {
  passId: number
  left: number
}

/** Sees each run to its first scene, and each sweep to its reward. */
export class Runs extends BaseComponent {
  private readonly entering = new Grant<Before>(this, 'MsgAllCountRsp', (before) => {
    // With 3 uses noted and 2 left now, 2 < 3 holds and the entry is recalled; an unchanged count
    // does nothing.
    if (usesLeft(RUNS) < before.left) zqx.SceneMgr.runEntry.recall(before.passId)
  })
  private readonly sweeping = new Grant<Before>(this, 'MsgAllCountRsp', (before) => {
    if (usesLeft(RUNS) < before.left) offerFlop(before.passId, [])
  })

  constructor() {
    super()
    this.addStateLister(() => offerFlop(), 'MsgMopingUpRsp')
  }

  enter(passId: number): void {
    if (this.waiting) return
    zqx.SceneMgr.runEntry.expect()
    this.entering.ask({ passId, left: usesLeft(RUNS) }, Proto_MAP.SinglePass.MsgCurPassDataReq, { passId })
  }

  sweep(passId: number): void {
    if (this.waiting) return
    this.sweeping.ask({ passId, left: usesLeft(RUNS) }, Proto_MAP.SinglePass.MsgMopingUpReq, { passId })
  }

  private get waiting(): boolean {
    return this.entering.waiting || this.sweeping.waiting
  }
}
