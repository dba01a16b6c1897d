import type { Events } from '../../newStore'
import type { MapEntry, Payload } from '../../protocol'
import { zqx } from '../../zqx'
import type { BaseComponent } from './base_component'

export type Ending = 'answered' | 'refused' | 'reconnected'

/**
 * The guard of a request that is under way: it ends with the answer, an error, a new connection or its owner.
 * It shows nothing. The answer has its own listener, since it may come after the guard has ended: an error names no
 * request, and a question that was never answered is sent again after a relogin.
 *
 * Make it in a field: it has then ended when the owner's listeners hear the answer.
 */
export class Pending {
  #waiting = false

  /** `ended` takes back what was done for the wait, such as a lock or a hidden figure. */
  constructor(
    private readonly owner: BaseComponent,
    answers: keyof Events | readonly (keyof Events)[] = [],
    private readonly ended?: (how: Ending) => void,
  ) {
    for (const name of [answers].flat()) owner.addStateLister(() => this.end('answered'), name)
    owner.addStateLister(() => this.end('refused'), 'MsgError')
    owner.addStateLister(() => this.end('reconnected'), 'NetReconnected')
  }

  /** For a message that also comes for other reasons: `ours` tells the answer from the others. */
  until<Name extends keyof Events>(name: Name, ours: (data: Events[Name]) => boolean): this {
    this.owner.addStateLister((data) => ours(data) && this.end(), name)
    return this
  }

  get waiting(): boolean {
    return this.#waiting
  }

  /** Sends the request; false, and nothing is sent, while the last one waits. */
  ask<M>(entry: MapEntry<M>, payload?: Payload<NoInfer<M>>): boolean {
    if (!this.begin()) return false
    zqx.Net.request(entry, payload)
    return true
  }

  /** The same for a request that somebody else sends. */
  begin(): boolean {
    if (this.#waiting) return false
    this.#waiting = true
    return true
  }

  /** For an owner that hears the answer itself. */
  end(how: Ending = 'answered'): void {
    if (!this.#waiting) return
    this.#waiting = false
    this.ended?.(how)
  }
}
