import { loop, type Node, timers } from '#engine'
import { lang } from '../../global'
import { CREATURE_BAG, creatureOf } from '../../mgrs/code_base/creatures'
import { watchHeld } from '../../mgrs/code_base/items'
import { askedAt, tappedNow } from '../../mgrs/code_base/refusal'
import { NO_ANSWER, refuse } from '../../mgrs/code_base/say'
import { type Sent, SILENCE, thingOf } from '../../mgrs/requests'
import type { Events, ListenerHandle } from '../../newStore'
import type { BaseType, MapEntry, Payload } from '../../protocol'
import { zqx } from '../../zqx'
import type { BaseComponent } from './base_component'
import { Button } from './button'
import { LATE, Whirls } from './whirls'

/** Seconds in which all news of one answer have come. */
export const MOMENT = 0.5

export type Ending = 'answered' | 'refused' | 'reconnected'

/** Of the request: which creature, pet, piece or offer it was about, and which piece a creature was to wear. */
interface Asked {
  readonly id?: number
  readonly key?: number
  readonly uid?: number
  readonly euid?: number
  readonly pos?: number
  /** What is to be made. */
  readonly formulaId?: number
  /** What is given up. */
  readonly uidList?: readonly number[]
  /** What kind of a step it is, where one guard has several. */
  readonly type?: number
  /** Of an event. */
  readonly day?: number
  /** Another player. */
  readonly otherId?: number
  /** That player's invitation is accepted. */
  readonly isAccept?: boolean
  /** What is claimed. */
  readonly posList?: readonly number[]
  /** A roll is paid in diamonds. */
  readonly costgold?: boolean
}

/** When the player last saw the price: as the question came up, or at the tap. */
const priceSeenAt = () => askedAt() ?? (tappedNow()?.getComponent(Button)?.sells ? loop.time : undefined)

/** For `untilDiffers`: these fields of the creature that the request is about. */
export const ofCreature =
  (...fields: readonly (keyof BaseType.CardInfo)[]) =>
  ({ uid }: Asked): unknown => {
    const creature = creatureOf(uid)
    return fields.map((field) => creature?.[field] || 0)
  }

/** Its species and growth: not its lock, nor the stats that follow from that. */
export const growth = ofCreature('id', 'cultureAttr', 'selfAttr', 'effortAttr')

/** For `untilDiffers`: these fields of the pet or piece that the request is about. */
export const its =
  (...fields: readonly (keyof BaseType.BagData)[]) =>
  (asked: Asked): unknown =>
    thingsIn([thingOf(asked)]).map((thing) => fields.map((field) => thing[field] || 0))

/** For `untilDiffers`: how much is left of what the request gives up. */
export const givenUp = ({ type, uidList = [] }: Asked): number =>
  (type === CREATURE_BAG ? uidList.filter(creatureOf) : thingsIn(uidList)).length

/** All that have one of these numbers, in whichever bag. Creatures have numbers of their own. */
function thingsIn(uids: readonly (number | undefined)[]): readonly Partial<BaseType.BagData>[] {
  const { cardBag: _, ...bags } = zqx.NewStore.getData('bagInfo')
  return Object.values(bags).flatMap((bag): Partial<BaseType.BagData>[] =>
    Array.isArray(bag) ? bag.filter(({ uid }: Partial<BaseType.BagData>) => uid && uids.includes(uid)) : [],
  )
}

/**
 * The guard of a request that is under way. It ends when the book of the connection (`Requests`) says that the request
 * has ended: with its own answer, which the schema names, or with what it was to change in the store, with a refusal,
 * long silence or a new connection. The guard goes on there when its owner has gone, so that a new window doesn't ask
 * for the same.
 * A spinner turns on the tapped button, or where `shownAt` says, while the answer is late. The answer has its own
 * listener, since it may come after the guard has ended. Else the guard has ended when anybody hears the answer.
 */
export class Pending {
  /** When the wait began. */
  #since: number | undefined
  #sent: Sent | undefined
  #isAbandoned = false
  #ears: ListenerHandle[] = []
  #endWhirl: (() => void) | undefined
  #place: Node | undefined
  /** On which it turns, unless there is another place. */
  #button: Node | undefined
  /** What the request is to change, and how it was at the tap. */
  #look: ((asked: Asked) => unknown) | undefined
  #before: string | undefined
  #payment: ((asked: Asked) => number) | undefined
  #isPaid = () => false

  /** `ended` takes back what was done for the wait, such as a lock or a hidden figure. */
  constructor(
    private readonly owner: BaseComponent,
    private readonly ended?: (how: Ending) => void,
  ) {
    // A manager has no node, and never goes.
    owner.node?.whenGone(() => this.abandon())
    this.listen((sent) => this.hearEnd(sent), 'requestEnded')
    this.listen(() => this.giveUp(), 'MsgTickRsp')
    this.listen(() => this.end('reconnected'), 'NetReconnected')
  }

  /**
   * Where no message's name tells the answer: it has come once this part of the store isn't what it was at the tap, or
   * with a "no".
   */
  untilDiffers(look: (asked: Asked) => unknown): this {
    this.#look = look
    this.listen(() => {
      // After a broken line the book tells when the player may ask again.
      if (this.#sent && this.#sent.fate !== 'lost' && this.seen() !== this.#before) this.end()
    }, 'storeChanged')
    return this
  }

  private seen(): string | undefined {
    return JSON.stringify(this.#look?.(this.#sent?.payload ?? {}))
  }

  /** For what is known by its price alone, since more of the same may come at any time. */
  untilPaid(payment: (asked: Asked) => number): this {
    this.#payment = payment
    return this.untilDiffers(() => this.#isPaid())
  }

  /** For a roll of a creature, which may bring the same again; then something of what it is paid with has gone. */
  untilRolled(field: keyof BaseType.CardInfo, payment: (asked: Asked) => number): this {
    this.#payment = payment
    let told: Sent | undefined
    const isOver = () => this.#isPaid() && told === this.#sent
    const end = () => isOver() && this.end()
    // The price may be told of last. If other news of the creature came before it, its own follow at once.
    for (const name of ['MsgMapBagItemDataUpdate', 'MsgRoleAttrUpdate'] as const)
      this.listen(() => isOver() && timers.once(this, end, MOMENT), name)
    this.listen(({ list }) => {
      const { uid }: Asked = this.#sent?.payload ?? {}
      if (list.some(({ item }) => item.uid === uid)) told = this.#sent
      end()
    }, 'MsgUpdateCardBagRsp')
    return this.untilDiffers(ofCreature(field))
  }

  /** For what the player sees without having tapped it. */
  shownAt(place: Node): this {
    this.#place = place
    return this
  }

  get waiting(): boolean {
    return this.#since !== undefined
  }

  /** What it waits for, if anything was sent. */
  get sent(): Sent | undefined {
    return this.#sent
  }

  /** True while the last one waits; the player hears so where no spinner tells. */
  holdsBack(): boolean {
    return this.waiting && !this.begin()
  }

  /** Sends the request; false, and nothing is sent, while the last one waits. */
  ask<M>(entry: MapEntry<M>, payload?: Payload<NoInfer<M>>): boolean {
    const asked = (payload ?? {}) as object
    const thing = thingOf(asked)
    const request = () => ({ name: zqx.NewStore.fullName(entry.id), payload: asked })
    const seenAt = priceSeenAt()
    if (seenAt !== undefined && !this.waiting && zqx.Net.requests.isOutdated(request(), seenAt)) {
      refuse(lang.ClickOver)
      return false
    }
    const isPaid = thing && zqx.Net.requests.isCostly(request())
    if (!this.begin(isPaid ? thing : undefined)) return false
    this.send(entry, payload)
    return true
  }

  /** For who has begun, and for what may be asked again meanwhile: the last one is awaited. */
  send<M>(entry: MapEntry<M>, payload?: Payload<NoInfer<M>>): Sent | undefined {
    return this.guard(zqx.Net.request(entry, payload))
  }

  /** For a request that is sent later, or for none; false while the last one waits, or one about the `thing`. */
  begin(thing?: number): boolean {
    const button = tappedNow()
    if (this.waiting) {
      // No spinner on this one tells that something is under way.
      const isSilent = button && (button !== this.#button || loop.time - this.#since! < LATE)
      if (isSilent && this.#sent && this.#sent.kind !== 'asks') refuse(lang.ClickOver)
      return false
    }
    if (thing && zqx.Net.requests.isBusy(thing)) {
      refuse(lang.ClickOver)
      return false
    }
    this.#button = button
    this.#since = loop.time
    const whirls = new Whirls(this.owner)
    this.#endWhirl = this.#place ? whirls.awaitAt(this.#place) : whirls.awaitTapped()
    return true
  }

  /** For an owner that knows more than the book. */
  end(how: Ending = 'answered'): void {
    if (!this.waiting) return
    const sent = this.#sent
    this.#since = this.#sent = undefined
    if (sent && how === 'answered') zqx.Net.requests.end(sent)
    if (this.#isAbandoned) return this.stopListening()
    // What is destroyed is only taken apart at the end of the frame.
    if (!this.owner.isValid) return
    this.#endWhirl?.()
    this.ended?.(how)
  }

  private listen<Name extends keyof Events>(listener: (data: Events[Name]) => void, name: Name): void {
    this.#ears.push(zqx.NewStore.addStateLister((data) => this.waiting && listener(data), name))
  }

  private stopListening(): void {
    for (const ear of this.#ears.splice(0)) zqx.NewStore.removeStateLister(ear)
  }

  /** The wait goes on without the screen, which is about something else by now. */
  abandon(): void {
    if (this.owner.isValid) this.#endWhirl?.()
    this.#isAbandoned = true
    if (!this.#sent) this.#since = undefined
    if (!this.waiting) this.stopListening()
  }

  /** For what somebody else has sent. */
  guard(sent: Sent | undefined): Sent | undefined {
    if (!this.waiting) this.begin()
    this.#sent = sent
    if (!sent) return undefined
    if (this.#payment) this.#isPaid = watchHeld(this.#payment(sent.payload))
    this.#before = this.seen()
    if (!sent.answers.length && !this.#look) console.error(`Nothing tells when ${sent.name} is over`)
    sent.isGuarded = true
    if (this.#look) sent.changes = true
    return sent
  }

  private hearEnd(sent: Sent): void {
    if (sent !== this.#sent) return
    const { fate, inDoubt } = sent
    if (fate === 'answered') return this.end()
    if (fate === 'silent' && !inDoubt && zqx.Net.requests.isCostly(sent)) refuse(NO_ANSWER)
    this.end('refused')
  }

  /** Nothing was sent, or it went down with the line. */
  private giveUp(): void {
    const { fate = 'lost' } = this.#sent ?? {}
    if (fate === 'lost' && loop.time - this.#since! > SILENCE) this.end('refused')
  }
}
