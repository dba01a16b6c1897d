import type { Node } from '#engine'
import { tappedNow } from '../../mgrs/code_base/refusal'
import type { Events } from '../../newStore'
import type { MapEntry, Payload } from '../../protocol'
import { zqx } from '../../zqx'
import type { BaseComponent } from './base_component'
import { Whirls } from './whirls'

export type Ending = 'answered' | 'refused' | 'reconnected'

/** Seconds after which an error ends the guard, whomever it refused. */
const DOUBT = 10

/**
 * The guard of a request that is under way: it ends with the answer, a new connection, its owner, or an error that
 * refuses it. An error names no request. While several lack their answer, the guard goes on until the server has
 * answered a heartbeat that went out after the request.
 * A spinner turns on the tapped button, or where `shownAt` says, while the answer is late. The answer has its own
 * listener, since it may come after the guard has ended: a question that was never answered is sent again after a
 * relogin.
 *
 * Make it in a field: it has then ended when the owner's listeners hear the answer.
 */
export class Pending {
  #waiting = false
  #asked: MapEntry | undefined
  #payload: object | undefined
  /** Heartbeats that had gone out before the request. */
  #beats = 0
  #inDoubt = false
  #held = false
  #endWhirl: (() => void) | undefined
  #place: Node | undefined

  /** `ended` takes back what was done for the wait, such as a lock or a hidden figure. */
  constructor(
    private readonly owner: BaseComponent,
    answers: keyof Events | readonly (keyof Events)[] = [],
    private readonly ended?: (how: Ending) => void,
  ) {
    // A manager has no node, and never goes.
    owner.node?.whenGone(
      () => this.#waiting && !this.#held && this.#asked && zqx.Net.leave(this.#asked, this.#payload),
    )
    for (const name of [answers].flat()) owner.addStateLister(() => this.end('answered'), name)
    owner.addStateLister(() => this.hearError(), 'MsgError')
    owner.addStateLister(() => this.hearBeat(), 'MsgTickRsp')
    owner.addStateLister(() => this.end('reconnected'), 'NetReconnected')
  }

  /** For a message that also comes for other reasons: `ours` tells the answer from the others. */
  until<Name extends keyof Events>(name: Name, ours: (data: Events[Name]) => boolean): this {
    this.owner.addStateLister((data) => ours(data) && this.end(), name)
    return this
  }

  /** For what the player sees without having tapped it. */
  shownAt(place: Node): this {
    this.#place = place
    return this
  }

  get waiting(): boolean {
    return this.#waiting
  }

  /** The server answers in order, and has answered a later heartbeat. */
  get passedOver(): boolean {
    return this.#waiting && !this.#held && zqx.Net.answeredBeats > this.#beats
  }

  /** Sends the request; false, and nothing is sent, while the last one waits. */
  ask<M>(entry: MapEntry<M>, payload?: Payload<NoInfer<M>>): boolean {
    if (!this.begin()) return false
    this.send(entry, payload)
    return true
  }

  /**
   * For who has begun. A request like it may have been dealt with when the line broke: until the server has told,
   * nobody pays again for what the screen still shows. What is kept back counts as refused. The same goes for what a
   * window has asked that has closed since; here the answer to that is one to this.
   */
  send<M>(entry: MapEntry<M>, payload?: Payload<NoInfer<M>>): void {
    this.#asked = entry
    this.#payload = payload as object | undefined
    this.#held = zqx.Net.isLost(entry)
    if (this.#held) return
    const beat = zqx.Net.leftOpen(entry, this.#payload)
    if (!beat) return zqx.Net.request(entry, payload)
    this.#inDoubt = true
    this.#beats = beat - 1
  }

  /** Without sending anything; false while the last request waits. */
  begin(): boolean {
    if (this.#waiting) return false
    this.#waiting = true
    this.#beats = zqx.Net.beats
    const whirls = new Whirls(this.owner)
    const button = tappedNow()
    this.#endWhirl = this.#place ? whirls.awaitAt(this.#place) : button && whirls.await(button)
    return true
  }

  /** For an owner that hears the answer itself. */
  end(how: Ending = 'answered'): void {
    if (!this.#waiting || (this.#held && how === 'answered')) return
    this.#waiting = false
    this.#inDoubt = false
    this.#held = false
    this.owner.unschedule(this.refused)
    if (how === 'answered' && this.#asked) zqx.Net.answered(this.#asked)
    this.#asked = undefined
    this.#endWhirl?.()
    this.ended?.(how)
  }

  private readonly refused = (): void => this.end('refused')

  private hearError(): void {
    if (!zqx.Net.refusedOneOfMany) return this.refused()
    if (!this.#waiting || this.#inDoubt) return
    this.#inDoubt = true
    this.owner.scheduleOnce(this.refused, DOUBT)
  }

  private hearBeat(): void {
    if (this.#held && !zqx.Net.isLost(this.#asked!)) return this.refused()
    if (this.#inDoubt && this.passedOver) this.refused()
  }
}
