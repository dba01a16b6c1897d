import { BaseComponent } from '../../core/component/base_component'
import { lasting } from '../../core/component/grant'
import { getMainSys } from '../../mgrs/code_base/nodes'
import { NO_ANSWER, refuse } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import type { Events } from '../../newStore'
import { zqx } from '../../zqx'

const REWARD_VIEW = 40

/** `shut` when nobody has seen yet what they come out of. */
export function revealRewards(data: readonly ItemCount[], shut = false): void {
  if (data.length) zqx.CodeBase.openDesignatedUI(REWARD_VIEW, { data, shut })
}

/** Shows what was won, though the window that has asked for it has closed. */
export class LateGains extends BaseComponent {
  /** The page, opened last, that shows what this answer brings. */
  private readonly pages = new Map<keyof Events, BaseComponent>()
  private heard: object | undefined

  opened(page: BaseComponent, answer: keyof Events): void {
    this.pages.set(answer, page)
  }

  /** `gainsOf` finds nothing in an answer that isn't the awaited one. */
  await<Name extends keyof Events>(
    sent: Sent | undefined,
    answer: Name,
    gainsOf: (content: Events[Name]) => readonly ItemCount[],
  ): void {
    const stop = () => {
      for (const ear of ears) zqx.NewStore.removeStateLister(ear)
    }
    const ears = [
      this.addStateLister((content) => {
        const gains = gainsOf(content)
        // The answer may refuse, or name nothing.
        if (!gains.length && sent?.fate === 'answered') stop()
        if (!gains.length || content === this.heard) return
        this.heard = content as object
        stop()
        // Back at such a page it comes out there.
        if (!this.pages.get(answer)?.isValid) revealRewards(gains, true)
      }, answer),
      this.addStateLister((ended) => ended === sent && ended.fate === 'refused' && stop(), 'requestEnded'),
      this.addStateLister(() => {
        if (sent?.fate !== 'lost') return
        stop()
        refuse(NO_ANSWER)
      }, 'NetReconnected'),
    ]
  }

  /** Once the page has gone, unless the whole login has ended. */
  reveal(gains: readonly ItemCount[]): void {
    this.scheduleOnce(() => getMainSys() && revealRewards(gains, true))
  }
}

export const lateGains = () => lasting(LateGains)
