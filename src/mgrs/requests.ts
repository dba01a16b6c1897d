import { loop, timers } from '#engine'
import { type MapEntry, type Rule, ruleOf } from '../protocol'
import { zqx } from '../zqx'
import { alike, mayAnswer, repeatsWords } from './requests/answers'

declare module '../newStore' {
  interface DesignEvents {
    /** Nobody awaits its answer any more; its fate says why. */
    requestEnded: Sent
  }
}

/** What became of a request. */
export type Fate =
  | 'open'
  /** The line broke first, or there was none; it goes out with the next login. */
  | 'kept'
  /** The line broke first. Only when the server has told everything anew, the player may ask again. */
  | 'lost'
  | 'answered'
  | 'refused'
  /** Nothing was heard of it for long. */
  | 'silent'

export interface Sent extends Rule {
  readonly entry: MapEntry
  readonly payload: object
  readonly name: string
  fate: Fate
  /** When it went out. */
  at: number
  /** One of the questions of a login, by which the server tells everything anew. */
  isOfLogin?: boolean
  /** The client has sent it again by itself. */
  isRepeated?: boolean
  /** An error may have refused it. */
  inDoubt?: boolean
  /** Somebody waits for its end. */
  isGuarded?: boolean
  /** It ends once the store shows what it was to change. Of its answers only a "no" counts. */
  changes?: boolean
}

/** The number of the creature, pet or piece that a request is about: of a piece that a creature is to wear, its own. */
export const thingOf = ({ uid, euid = uid }: { uid?: number; euid?: number }) => euid

/** Seconds after which an answer is no longer awaited. */
export const SILENCE = 15
/** After an error, what has no answer after so many seconds on a quick line was refused. */
const PROMPT = 3
/** So many of the last answers tell how slow the line is. */
const LAST = 10

/** There will be signs of its end. What the client only tells may be answered at any time, or never. */
const isAwaited = ({ kind, answers, isGuarded }: Sent) =>
  kind !== 'tells' && (answers.length > 0 || !!isGuarded)

/**
 * The book of what has gone out, and what became of it. The server may answer in any order, and its errors name no
 * request: one is over with its own answer, with an error that can mean no other or has left it without an answer for
 * as long as the line allows, or after long silence.
 */
export class Requests {
  private list: Sent[] = []
  /** Errors that may have refused any of several requests. */
  private errors = 0
  /** Since the line broke, the server has been asked for everything. */
  private asksAnew = false
  /** Those of whose end nobody has been told. */
  private ended: Sent[] = []
  /** When the player has last paid for something, or is about to. */
  spentAt = Number.NEGATIVE_INFINITY
  /** When one of each kind was answered last. */
  private readonly paidAt = new Map<string, number>()
  /** What the message has answered that is being told now. */
  answered: Sent | undefined
  /** How long the last answers took, in seconds. */
  private waits: number[] = []

  add(request: Omit<Sent, 'at' | 'fate'>, goesOut: boolean): Sent {
    const sent: Sent = { ...request, at: loop.time, fate: goesOut ? 'open' : 'kept' }
    if (sent.isOfLogin) this.asksAnew = true
    this.list.push(sent)
    return sent
  }

  /** It goes out, or the same is still open: the player may have spent something. */
  noteSpending(sent: Sent): void {
    if (this.isCostly(sent)) this.spentAt = loop.time
  }

  /** The same request, while it may still be dealt with: what costs something never goes out beside it. */
  find(entry: MapEntry, payload: object): Sent | undefined {
    return this.list.find(
      (sent) =>
        sent.entry.id === entry.id && isAwaited(sent) && this.isCostly(sent) && alike(sent.payload, payload),
    )
  }

  /** Sent twice, it may take something from the player twice. */
  isCostly({ name, payload }: Pick<Sent, 'name' | 'payload'>): boolean {
    return ['pays', 'fights'].includes(ruleOf(name, payload).kind)
  }

  /** One of these lacks its answer, or may have been paid for before the line broke, and nobody knows yet. */
  awaits({ id }: MapEntry): boolean {
    return this.list.some(
      (sent) => sent.entry.id === id && isAwaited(sent) && (sent.fate !== 'lost' || this.isCostly(sent)),
    )
  }

  /** Something is still to come of what went out until then. */
  isOpen(until: number): boolean {
    return this.underWay.some((sent) => isAwaited(sent) && sent.at <= until)
  }

  /**
   * A message has come. Where it may answer several requests, the likeliest is one that knows its answer by a part of it,
   * then a mere question, rather one that no error can have refused.
   */
  hear(message: string, content: object): void {
    const likely = this.underWay.filter((sent) => mayAnswer(sent, message, content))
    const certain = likely.filter(({ parts }) => parts?.[message])
    const free = likely.filter((sent) => !this.isCostly(sent))
    const likeliest = [certain, free, likely].find(({ length }) => length) ?? []
    this.answered =
      likeliest.find((sent) => repeatsWords(sent, content)) ??
      likeliest.find(({ kind, inDoubt }) => kind === 'asks' && !inDoubt) ??
      likeliest[0]
    if (this.answered) this.settle(this.answered, 'answered')
  }

  /** Seconds after which an answer would have come, as the last ones tell. */
  get patience(): number {
    return Math.min(SILENCE, 2 * Math.max(0, ...this.waits))
  }

  /** An error has come; true when it refuses what the client has repeated by itself. */
  refuse(): boolean {
    const repeated = this.underWay.find(({ isRepeated }) => isRepeated)
    if (repeated) repeated.isRepeated = false
    this.errors += 1
    for (const sent of this.underWay)
      sent.inDoubt = sent.kind !== 'tells' && !this.underWay.some(({ after }) => after === sent.name)
    this.judge()
    // The line may have turned slow just now: then this error took as long as what it refuses.
    const ages = this.underWay.map((sent) => (sent.inDoubt && isAwaited(sent) ? loop.time - sent.at : 0))
    timers.once(this, this.decide, Math.min(SILENCE, PROMPT + 2 * Math.max(0, ...this.waits, ...ages)))
    return !!repeated
  }

  /** What an error may have refused has its answer by now, or was refused. Of what has none nobody can tell. */
  private readonly decide = (): void => {
    if (!this.errors) return
    // Each error refuses one. Where more are silent, the line has turned slow.
    if (this.underWay.filter((sent) => sent.inDoubt && isAwaited(sent)).length > this.errors) {
      timers.once(this, this.decide, PROMPT)
      return
    }
    this.errors = 0
    for (const sent of this.underWay)
      if (sent.inDoubt) this.settle(sent, isAwaited(sent) ? 'refused' : 'silent')
    this.tell()
  }

  /** One of its kind was paid for since the player has seen the price, or may still be: this one may cost more. */
  isOutdated({ name, payload }: Pick<Sent, 'name' | 'payload'>, seenAt: number): boolean {
    if ((this.paidAt.get(name) ?? 0) > seenAt) return true
    return this.list.some(
      (sent) => sent.name === name && isAwaited(sent) && this.isCostly(sent) && !alike(sent.payload, payload),
    )
  }

  /** A paid step of that thing is under way. The answer to another one would look the same. */
  isBusy(thing: number): boolean {
    return this.underWay.some(
      (sent) => sent.isGuarded && this.isCostly(sent) && thingOf(sent.payload) === thing,
    )
  }

  /** From now on an error may answer the player, who has to hear of it. */
  touched(): void {
    for (const sent of this.list) sent.isRepeated = false
  }

  /** The line lives. That says nothing of what went out lately, nor, before the login, of what the old line left. */
  lookBack(): void {
    for (const sent of [...this.list])
      if ((sent.fate === 'open' || this.asksAnew) && loop.time - sent.at > SILENCE)
        this.settle(sent, 'silent')
  }

  /** Somebody knows its answer by other signs. */
  end(sent: Sent): void {
    if (sent.fate === 'answered') return
    this.settle(sent, 'answered')
    this.tell()
  }

  /** The store tells what became of a lost one: it can be asked for again. */
  recall({ id }: MapEntry): void {
    for (const sent of this.list.filter(({ fate, entry }) => fate === 'lost' && entry.id === id))
      this.settle(sent, 'refused')
    this.tell()
  }

  /**
   * The line has broken. What an error may have refused is not repeated, unless it only asks; each login asks for its
   * news anyway. What may have been paid for waits for them.
   */
  lose(): void {
    this.errors = 0
    this.asksAnew = false
    for (const sent of this.underWay) {
      const isKept = sent.entry.back && !sent.isOfLogin && (!sent.inDoubt || sent.kind === 'asks')
      sent.fate = isKept ? 'kept' : 'lost'
      sent.inDoubt = false
    }
    this.list = this.list.filter(
      (sent) => sent.fate === 'kept' || (isAwaited(sent) && this.isCostly(sent) && sent.kind !== 'fights'),
    )
  }

  /** What goes out again after a login: the last of each kind, by rising ids. */
  repeat(): Sent[] {
    const kept = this.list.filter(({ fate, kind }) => fate === 'kept' && kind !== 'tells')
    for (const sent of kept) sent.fate = 'lost'
    // Of them news come now.
    for (const sent of this.list) sent.at = loop.time
    const last = [...new Map(kept.map((sent) => [sent.entry.id, sent])).values()]
    for (const sent of last) Object.assign(sent, { fate: 'open', at: loop.time, isRepeated: true })
    return last.sort((a, b) => a.entry.id - b.entry.id)
  }

  /** The next login may be another account's. */
  forget(): void {
    for (const sent of this.list.splice(0)) sent.fate = 'lost'
    this.errors = 0
  }

  /** Tells who waits of all that has ended. */
  tell(): void {
    for (const sent of this.ended.splice(0)) zqx.NewStore.dispatchEvent('requestEnded', sent)
  }

  private get underWay(): Sent[] {
    return this.list.filter(({ fate }) => fate === 'open')
  }

  private settle(sent: Sent, fate: Fate): void {
    const at = this.list.indexOf(sent)
    if (at < 0) return
    this.list.splice(at, 1)
    sent.fate = fate
    this.ended.push(sent)
    if (fate === 'answered' && this.isCostly(sent)) this.paidAt.set(sent.name, loop.time)
    // Some requests have no answer at all. What was lost with the line may have been paid for.
    if (fate !== 'silent' || sent.isGuarded) this.noteSpending(sent)
    if (fate === 'refused' && sent.inDoubt && this.isCostly(sent)) this.spentAt = Number.NEGATIVE_INFINITY
    if (fate === 'answered' && isAwaited(sent)) this.waits = [...this.waits, loop.time - sent.at].slice(-LAST)
    if (fate === 'answered')
      for (const other of this.underWay) if (other.name === sent.after) this.settle(other, fate)
    // The error may have meant this one.
    if (fate === 'silent' && sent.inDoubt && this.errors) this.errors -= 1
    this.judge()
  }

  /** Once no more requests are in doubt than errors have come, all of them are refused. */
  private judge(): void {
    const inDoubt = this.underWay.filter((sent) => sent.inDoubt)
    if (!this.errors || inDoubt.length > this.errors) return
    this.errors = 0
    for (const sent of inDoubt) this.settle(sent, 'refused')
  }

  /** Once the server has told everything anew, what was lost can be asked for again. */
  freeLost(): void {
    if (!this.asksAnew || this.underWay.some((sent) => sent.isOfLogin && isAwaited(sent))) return
    // Only then the events are asked about.
    const awaitsEvents = zqx.DataMgr?.getDataInst('Active').awaitsRows()
    for (const sent of this.list.filter(({ fate }) => fate === 'lost'))
      if (!awaitsEvents || !zqx.NewStore.isOfEvent(sent.entry)) this.settle(sent, 'refused')
  }
}
