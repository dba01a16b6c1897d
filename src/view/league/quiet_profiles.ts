import type { BaseComponent } from '../../core/component/base_component'
import { perLogin } from '../../lib/per_login'
import type { Sent } from '../../mgrs/requests'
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
  /** The requests by role; none where it couldn't be sent. */
  private readonly awaited = new Map<number, Sent | undefined>()

  constructor(owner: BaseComponent) {
    owner.addStateLister((sent) => this.hearEnd(sent), 'requestEnded')
    // Of several unanswered records, a new connection asks only for the last by itself.
    owner.addStateLister(() => {
      for (const [roleId, sent] of this.awaited)
        if (sent?.fate !== 'open') this.awaited.set(roleId, zqx.CodeBase.reqRoleInfo(roleId))
    }, 'NetReconnected')
  }

  ask(roleId: number): void {
    const other = [...quiet.askers].find(({ awaited }) => awaited.has(roleId))
    quiet.askers.add(this)
    settleProfiles()
    this.awaited.set(roleId, other ? other.awaited.get(roleId) : zqx.CodeBase.reqRoleInfo(roleId))
  }

  private hearEnd(sent: Sent): void {
    for (const [roleId, own] of this.awaited) if (own === sent) this.awaited.delete(roleId)
    if (!this.awaited.size) this.end()
  }

  /** The owner calls it when it goes. */
  end(): void {
    this.awaited.clear()
    // Not by the owner's timers: they rest while it is hidden, and end with it.
    if (quiet.askers.delete(this)) zqx.TimeMgr.scheduleOnce(settleProfiles, GRACE)
  }
}
