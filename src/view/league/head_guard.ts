import type { BaseComponent } from '../../core/component/base_component'
import { refuse } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { nextProfile } from '../friend'
import { isOwn } from './contest'
import { settleProfiles } from './quiet_profiles'

const THATS_YOU = 1003851
const QUIET_MS = 1000
/** Lower ids stand for empty places. */
const FIRST_PLAYER = 1000

export const calmHeads = () => zqx.NewStore.triggerDesignListener('union_synTime')

/** Lets taps on heads open a profile, but none within a second of the last one or of a redraw. */
export class HeadGuard {
  private heard = 0

  constructor(owner: BaseComponent) {
    owner.addStateLister(() => {
      this.heard = zqx.CodeBase.getCurTimestamp()
    }, 'union_synTime')
  }

  get holds(): boolean {
    return zqx.CodeBase.getCurTimestamp() - this.heard < QUIET_MS
  }

  openProfile(entrant: { roleId?: number | undefined } | undefined): void {
    const { roleId = 0 } = entrant ?? {}
    if (this.holds) return
    if (isOwn(entrant)) return refuse(THATS_YOU)
    if (roleId < FIRST_PLAYER) return
    nextProfile.duel = true
    settleProfiles()
    calmHeads()
    zqx.CodeBase.reqRoleInfo(roleId)
  }
}
