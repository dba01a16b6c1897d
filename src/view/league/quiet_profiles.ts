import type { BaseComponent } from '../../core/component/base_component'
import { perLogin } from '../../lib/per_login'
import type { OtherPeople } from '../../protocol'
import { zqx } from '../../zqx'
import { nextProfile } from '../friend'

/** Seconds for which an answer that comes close behind the last one opens no profile either. */
const GRACE = 0.2

const quiet = perLogin(() => ({ askers: new Set<QuietProfiles>() }))

/** Profiles open again as soon as nobody waits for a quiet one. */
export function settleProfiles(): void {
  nextProfile.HideRoleUI = quiet.askers.size > 0
}

/** Asks for other players' records only to draw them: no profile opens while one is awaited. */
export class QuietProfiles {
  private readonly awaited = new Set<number>()

  constructor(owner: BaseComponent) {
    owner.addStateLister(({ name, payload }) => {
      if (name !== 'OtherPeople.MsgOtherPeopleDataReq') return
      const { roleId } = payload as OtherPeople.MsgOtherPeopleDataReq
      if (this.awaited.delete(roleId) && !this.awaited.size) this.end()
    }, 'requestEnded')
    // Of several unanswered records, a new connection asks only for the last by itself.
    owner.addStateLister(() => {
      for (const roleId of this.awaited) zqx.CodeBase.reqRoleInfo(roleId)
    }, 'NetReconnected')
  }

  ask(roleId: number): void {
    const underWay = [...quiet.askers].some(({ awaited }) => awaited.has(roleId))
    this.awaited.add(roleId)
    quiet.askers.add(this)
    settleProfiles()
    if (!underWay) zqx.CodeBase.reqRoleInfo(roleId)
  }

  /** The owner calls it when it goes. */
  end(): void {
    this.awaited.clear()
    // Not by the owner's timers: they rest while it is hidden, and end with it.
    if (quiet.askers.delete(this)) zqx.TimeMgr.scheduleOnce(settleProfiles, GRACE)
  }
}
