import { type Fate, Requests, type Sent } from '../../src/mgrs/requests'
import { zqx } from '../../src/zqx'
import { wire } from './session'
import { slips } from './slips'
import { isError, read } from './wire'

/** What went out on this connection, by name and in its order, as the wire has the replies. */
let sent = new Map<string, Sent[]>()
/** The journey itself has refused something in the world's name. */
let isOverruled = false

function goesOut(request: Sent): void {
  sent.set(request.name, [...(sent.get(request.name) ?? []), request])
}

/** Some that are named like claims are trades. */
const isTrade = (request: string) => /(LimitBuy|GetExc|CrazeShop|Repair)(Rwd|Sign)Req$/.test(request)

/** Who claims twice gets it once, so the client needn't know the answers apart. */
export const isClaim = (request: string) =>
  /(Rwd|Awd|Reward|GetExp|Resource|Sign|FinishTask|VipGift|YXFund|ActCard|RequestEquip)Req$/.test(request) &&
  !isTrade(request)

const wordsIn = (frame: Uint8Array, names: readonly string[]) =>
  read(frame)
    .filter(({ name }) => !names.length || names.includes(name))
    .map((message) => JSON.stringify(message))

/** Why the client can't know yet that the request has ended so. */
function objection({ name, answers, isGuarded }: Sent, fate: Fate, at: number): string | undefined {
  const now = wire.latest && wire.turnOf.get(wire.latest)
  if (!now || !['answered', 'refused'].includes(fate)) return undefined
  if (fate === 'refused' && isOverruled) return undefined
  // Nobody can tell an answer that comes twice from the next one.
  if (fate === 'answered' && wire.isCopy) return undefined
  const reply = wire.replies.get(name)?.[at]
  // Nobody has paid for what was lost.
  if (reply?.isLost && fate === 'refused') return undefined
  if (!reply || reply.isLost) return 'the world has not heard it'
  const errors = reply.said.filter(isError)
  if (fate === 'refused') {
    // Of what has no answer nobody can know.
    if (!reply.said.length) return undefined
    if (!errors.length) return 'the world has not refused it'
    return errors.some((frame) => wire.delivered.has(frame)) ? undefined : 'the refusal is under way'
  }
  // A fight that is on already is shown.
  const isShown = reply.said.some((frame) => read(frame).some((each) => answers.includes(each.name)))
  if (errors.length && !isShown) return 'the world has refused it'
  // Later news know of it, too. Where nothing was to come, nothing is awaited.
  if (now >= reply.turn || !(answers.length || isGuarded)) return undefined
  // Nobody can tell the same words apart.
  const due = reply.said.flatMap((frame) => wordsIn(frame, answers))
  return wordsIn(wire.latest!, answers).some((words) => due.includes(words))
    ? undefined
    : 'the answer is under way'
}

interface Book {
  add(request: unknown, isOut: boolean): Sent
  repeat(): Sent[]
  refuse(): boolean
  lose(): void
  settle(request: Sent, fate: Fate): void
}

/** In every journey: what the client takes for refused or answered has to be so in the world. */
const book = Requests.prototype as unknown as Book
const { add, repeat, refuse, lose, settle } = book
Object.assign(book, {
  add(request, isOut) {
    const entry = add.call(this, request, isOut)
    if (isOut) goesOut(entry)
    return entry
  },
  repeat() {
    const entries = repeat.call(this)
    entries.forEach(goesOut)
    return entries
  },
  refuse() {
    isOverruled ||= !wire.turnOf.has(wire.latest!)
    return refuse.call(this)
  },
  lose() {
    sent = new Map()
    isOverruled = false
    lose.call(this)
  },
  settle(request, fate) {
    const isFree = !zqx.Net.requests.isCostly(request) || isClaim(request.name)
    const isJudged = request.fate === 'open' && !request.isOfLogin && !isFree
    const why = isJudged && objection(request, fate, sent.get(request.name)!.indexOf(request))
    if (why) slips.add(`Misjudged: ${request.name} is ${fate} for the client, but ${why}`)
    settle.call(this, request, fate)
  },
} satisfies Book & ThisType<Requests>)
