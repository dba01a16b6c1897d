import type { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The claim of a draw on the fate wheel may not have reached the server. */
    fateClaimInDoubt: undefined
  }
}

/** Takes the prize of the last draw. `early` says that the draw itself has no answer yet. */
export function claim(early = false): void {
  zqx.Net.request(Proto_MAP.Dungeons.MsgGetFateRingReq)
  if (early || !zqx.Net.linked) zqx.NewStore.triggerDesignListener('fateClaimInDoubt')
}

/** Whatever was drawn before the line broke is claimed after it. For a view that outlasts the wheel. */
export function repeatLostClaims(owner: BaseComponent): void {
  const doubt = new Pending(owner, 'MsgGetFateRingRewardIdRsp', (how) => how === 'reconnected' && claim())
  owner.addStateLister(() => doubt.begin(), 'fateClaimInDoubt')
}
