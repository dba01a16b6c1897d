import type { ComponentClass } from '#engine'
import { getMainSys } from '../../mgrs/code_base/nodes'
import type { Sent } from '../../mgrs/requests'
import type { Events } from '../../newStore'
import type { MapEntry, Payload } from '../../protocol'
import { zqx } from '../../zqx'
import type { BaseComponent } from './base_component'
import { Pending } from './pending'

/** The one of its class on the main screen: it goes on until the login ends, whatever windows close. */
export function lasting<T extends BaseComponent>(type: ComponentClass<T>): T {
  const { node } = getMainSys() ?? zqx.Game
  return node.getComponent(type) ?? node.addComponent(type)
}

/**
 * The guard of a request whose answer opens something. Its owner is `lasting`, and so hears the answer though the
 * window that asked has closed. After a lost answer the store tells what was granted: `recall` looks there, with what
 * was noted before the request. Until then nobody pays again.
 */
export class Grant<Before> {
  private before!: Before
  private entry!: MapEntry
  private readonly asking: Pending
  /** The answer was lost, and the store has not told yet. */
  private readonly recalling: Pending

  /** `told` is the news of a new connection that shows it. */
  constructor(owner: BaseComponent, told: keyof Events, recall: (before: Before) => void) {
    this.recalling = new Pending(owner, (how) => {
      if (how === 'reconnected') this.recalling.begin()
      if (how !== 'answered') return
      zqx.Net.requests.recall(this.entry)
      recall(this.before)
    })
    owner.addStateLister(() => this.recalling.end(), told)
    this.asking = new Pending(owner, (how) => how === 'reconnected' && this.recalling.begin())
  }

  get waiting(): boolean {
    return this.asking.waiting || this.recalling.waiting
  }

  /** As `Pending` does. */
  ask<M>(before: Before, entry: MapEntry<M>, payload?: Payload<NoInfer<M>>): boolean {
    if (this.waiting) return false
    this.before = before
    this.entry = entry
    return this.asking.ask(entry, payload)
  }

  /** The same for what somebody else has sent. */
  guard(before: Before, sent: Sent | undefined): void {
    if (this.waiting || !sent) return
    this.before = before
    this.entry = sent.entry
    this.asking.guard(sent)
  }
}
