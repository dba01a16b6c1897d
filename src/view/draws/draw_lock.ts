import type { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { globals } from '../../global'
import { NO_ANSWER, refuse } from '../../mgrs/code_base/say'
import type { ItemCount } from '../../mgrs/view_mgr/tips'
import type { Events } from '../../newStore'
import { type MapEntry, type Payload, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { lateGains } from '../common/late_gains'

const gains = () => Proto_MAP.Bag.MsgRewardUpdate.id

/** Plays an answer, and calls `done` at its end. */
type Showing = (done: () => void) => void

/**
 * Keeps a page from drawing again, from the request until its answer has been shown or the request has failed.
 * An answer that comes late or twice is shown all the same, after the one before it.
 */
export class DrawLock {
  private readonly request: Pending
  private readonly showings: { play: Showing; gains: readonly ItemCount[] }[] = []
  private holding = false

  /** `failed` hears of a request that brought nothing to show. */
  constructor(
    private readonly owner: BaseComponent,
    private readonly failed?: () => void,
  ) {
    this.request = new Pending(owner, (how) => {
      // The owner now shows the answer.
      if (how === 'answered' || this.showings.length) return
      // Nothing else tells of prizes whose answer went down with the line.
      if (how === 'reconnected') refuse(NO_ANSWER)
      this.free()
    })
    owner.node.whenGone(() => {
      this.releaseGains()
      const unseen = this.showings.flatMap(({ gains }) => gains)
      if (unseen.length) lateGains().reveal(unseen)
    })
  }

  get busy(): boolean {
    return this.request.waiting || this.showings.length > 0
  }

  /** The answer is still to come. */
  get waiting(): boolean {
    return this.request.waiting
  }

  /** Sends the request; false, and nothing is sent, while the page is busy. */
  ask<M>(entry: MapEntry<M>, payload?: Payload<NoInfer<M>>): boolean {
    if (this.showings.length || !this.request.ask(entry, payload)) return false
    globals.unwrapping = true
    return true
  }

  /** The server's notice of what was gained waits until the page is free again, or closed. */
  holdGains(): void {
    this.holding = true
    zqx.NewStore.delayProtoDispatch(gains())
  }

  /** Who leaves before this answer is shown later what it brings. */
  tellLate<Name extends keyof Events>(
    answer: Name,
    gainsOf: (content: Events[Name]) => readonly ItemCount[],
  ): void {
    lateGains().opened(this.owner, answer)
    this.owner.node.whenGone(() => this.waiting && lateGains().await(this.request.sent, answer, gainsOf))
  }

  /** The answer is there. Who leaves before `play` has ended is shown the `gains` all the same. */
  show(play: Showing, gains: readonly ItemCount[] = []): void {
    this.showings.push({ play, gains })
    globals.unwrapping = true
    if (this.showings.length === 1) this.next()
  }

  /** The answer has nothing to show. */
  free(): void {
    if (this.showings.length) return
    this.releaseGains()
    this.failed?.()
  }

  private next(): void {
    this.showings[0]?.play(() => {
      this.showings.shift()
      if (!this.busy) this.releaseGains()
      if (this.owner.isValid) this.next()
    })
  }

  private releaseGains(): void {
    if (this.holding) zqx.NewStore.resetProtoDispatch(gains())
    this.holding = false
    globals.unwrapping = false
  }
}
