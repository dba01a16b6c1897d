/*
 * Sends the request to sweep an instance together with a note of the pass and the uses left. A
 * drop in that count, say from 3 to 2, shows the sweep was granted and offers its reward. sweep()
 * does not test waiting itself; that is left to the caller.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Grant } from '../../core/component/grant'
import { usesLeft } from '../../mgrs/code_base/counts'
import { Proto_MAP } from '../../protocol'
import { offerFlop } from './offer_flop'
import { RUNS } from './single_pass_unit'

/** Offers the reward of each sweep. */
export class Sweeps extends BaseComponent {
  private readonly sweeping = new Grant<{ passId: number; left: number }>(
    this,
    'MsgMopingUpRsp',
    'MsgAllCountRsp',
    ({ passId, left }) => {
      if (usesLeft(RUNS) < left) offerFlop(passId, [])
    },
  )

  constructor() {
    super()
    this.addStateLister(() => offerFlop(), 'MsgMopingUpRsp')
  }

  get waiting(): boolean {
    return this.sweeping.waiting
  }

  sweep(passId: number): void {
    this.sweeping.ask({ passId, left: usesLeft(RUNS) }, Proto_MAP.SinglePass.MsgMopingUpReq, { passId })
  }
}
