import { connect } from '../../sandbox/game'
import { NOT_POSSIBLE } from '../../sandbox/refusals'
import {
  answersTo,
  type MapEntry,
  type Messages,
  type Outgoing,
  ProtoTool,
  packBatch,
  packFrame,
  unpackBatch,
  unpackFrame,
} from '../../src/protocol'
import { protoMap } from '../../src/protocol/generated/protoMap.json'
import { thrifty } from './bare'
import { slips } from './slips'
import { type Arrival, Socket } from './socket'
import { awaiting } from './unasked'

export type Name = keyof Messages

/** What can go wrong with a request. */
export type Mishap =
  /** The world never hears it, and answers with an error. */
  | 'refused'
  /** The world never hears it. */
  | 'lost'
  /** The world deals with it, but its answers never arrive. */
  | 'unanswered'
  /** The answers wait for `answer()`. */
  | 'late'
  /** The answers arrive twice. */
  | 'doubled'

const ids = new Map(
  Object.entries(protoMap).flatMap(([pack, entries]) =>
    Object.entries(entries as Record<string, MapEntry>).map(
      ([name, { id }]) => [`${pack}.${name}`, id] as const,
    ),
  ),
)
const names = new Map([...ids].map(([name, id]) => [id, name]))
export const idOf = (name: Name) => ids.get(name)!

/** The requests or answers in a frame. */
export function read(bytes: Uint8Array): Outgoing[] {
  const frame = unpackFrame(bytes)
  return [...(frame.id ? [frame] : unpackBatch(frame.body))].map(({ id, body }) => {
    const name = names.get(id)!
    return { id, name, record: ProtoTool.decode(name, body) }
  })
}

export const ERROR = 'System.MsgError'

/**
 * In which order the world answers: in that of the requests, heartbeats before all else, or each in its own time. News
 * keep theirs.
 */
export type Order = 'kept' | 'beats' | 'each'

export const isError = (what: Arrival) =>
  typeof what !== 'string' && read(what).some(({ name }) => name === ERROR)
const isBeat = (frame: Uint8Array) => read(frame).every(({ name }) => name === 'System.MsgTickRsp')
const isAnswer = ({ name }: Outgoing) => /(Rsp|Rsq|MsgError)$/.test(name)
const answers = (frame: Uint8Array) => read(frame).some(isAnswer)

/** The news that an answer has brought, and the answer. */
function apart(frame: Uint8Array): Uint8Array[] {
  const messages = read(frame)
  const news = messages.filter((message) => !isAnswer(message))
  return [news, messages.filter(isAnswer)].filter(({ length }) => length).map(packBatch)
}

/** Its own answer before all else that a request has brought about. */
function ownFirst({ name: request, record }: Outgoing, said: Arrival[]): Arrival[] {
  const own = [ERROR, request.replace(/Req$/, 'Rsp'), ...answersTo(request, record)]
  const isOwn = (message: Outgoing) => isAnswer(message) && own.includes(message.name)
  const messages = said.flatMap((what) => (typeof what === 'string' ? [] : read(what)))
  const parts = [messages.filter(isOwn), messages.filter((message) => !isOwn(message))]
  return [
    ...parts.filter(({ length }) => length).map(packBatch),
    ...said.filter((what) => typeof what === 'string'),
  ]
}

/** The client has to know what answers its requests. */
function checkAnswer({ name: request, record }: Outgoing, said: Arrival[]): void {
  const answers = answersTo(request, record).filter((answer) => ids.has(answer as Name))
  const heard = said.flatMap((what) => (typeof what === 'string' ? [] : read(what).map(({ name }) => name)))
  // A choice for a battle that is over is passed over.
  if (!answers.length || (request === 'Battle.MsgUnitActionReq' && !heard.length)) return
  if (!heard.some((name) => name === ERROR || answers.includes(name)))
    slips.add(`The world answers ${request} with ${heard.join(', ') || 'nothing'}, not with ${answers}`)
}

/** What has become of a request in the world. */
interface Reply {
  readonly said: readonly Uint8Array[]
  /** What the world says to later requests has a higher one. */
  readonly turn: number
  readonly isLost: boolean
}

/** Lets the world finish what it has begun. */
export const turn = () => new Promise<void>((done) => setImmediate(done))

/** The connection between client and world, in memory. */
export class Wire {
  /** What the client has sent, and what has reached it. */
  asked: Outgoing[] = []
  heard: Outgoing[] = []
  /** For the next request of each name. */
  readonly mishaps = new Map<string, { how: Mishap; errorId: number }>()
  /** What else goes wrong with a request of that name, while somebody has a whim. */
  whim: ((name: string) => Mishap | undefined) | undefined
  /** Answers that are late. */
  held: Arrival[] = []
  /** Seconds that everything the world says is under way; where it keeps no order, the longest of it. */
  delay = 0
  order: Order = 'kept'
  /** The world leaves out what it may. */
  bare = !!process.env.BARE
  /** News come after the answer to the request that has brought them about. */
  answerFirst = !!process.env.ANSWER_FIRST
  /** Nothing gets through either way, and neither side has noticed. */
  dead = false
  /** Of the requests of this connection, by their names and in their order. */
  replies = new Map<string, Reply[]>()
  /** By which request a frame was brought about. The rest the world says by itself, or a test in its name. */
  readonly turnOf = new WeakMap<Uint8Array, number>()
  /** Happens before the world hears a request. */
  distract: ((frame: Uint8Array) => Promise<void>) | undefined
  /** What has reached the client. */
  readonly delivered = new WeakSet<Uint8Array>()
  latest: Uint8Array | undefined
  /** The latest has come before. */
  isCopy = false
  private turns = 0
  private isTold = false
  /** Which of all frames the world has said first, by rising numbers. */
  readonly said = new WeakMap<Uint8Array, number>()

  /** In seconds of the game. */
  private time = 0
  private underWay: { what: Arrival; due: number }[] = []
  private frames = 0
  /** The same delays on every connection. */
  private chance = 1

  private socket: Socket | undefined
  private world: ReturnType<typeof connect> | undefined
  /** What the world has said since the last look. */
  coming: Arrival[] = []

  constructor(private readonly deliver: (what: Arrival) => void) {}

  /** Carries what waits at both ends; false when nothing did. */
  async carry(): Promise<boolean> {
    if (Socket.last !== this.socket) this.plugIn(Socket.last!)
    const sent = this.socket?.sent.splice(0) ?? []
    for (const frame of sent) await this.pose(frame)
    if (this.socket?.closing) this.cut()
    const coming = this.arriving()
    for (const what of coming) {
      if (typeof what !== 'string') this.hear(what)
      this.deliver(what)
    }
    return sent.length + coming.length > 0
  }

  private async pose(frame: Uint8Array): Promise<void> {
    await this.saidTo(async () => this.distract?.(frame))
    this.isTold = false
    const said = await this.saidTo(() => this.hand(frame))
    const reply = { said, turn: this.turns, isLost: !this.isTold && !said.length }
    for (const { name } of read(frame)) this.replies.set(name, [...(this.replies.get(name) ?? []), reply])
  }

  private async saidTo(act: () => Promise<void>): Promise<Uint8Array[]> {
    const before = new Set([...this.coming, ...this.held])
    this.turns += 1
    await act()
    const said = [...this.coming, ...this.held].filter((what) => typeof what !== 'string')
    const reply = said.filter((frame) => !before.has(frame))
    for (const frame of reply) this.turnOf.set(frame, this.turns)
    return reply
  }

  /** It reaches the client. */
  hear(frame: Uint8Array): void {
    this.heard.push(...read(frame))
    this.isCopy = this.delivered.has(frame)
    this.delivered.add(frame)
    this.latest = frame
  }

  /** Time passes on the line. */
  pass(seconds: number): void {
    this.time += seconds
  }

  /** A quick line brings at once what was under way. */
  private arriving(): Arrival[] {
    if (this.dead) [this.coming, this.underWay] = [[], []]
    for (const what of this.coming.splice(0)) {
      if (typeof what !== 'string') this.said.set(what, ++this.frames)
      this.underWay.push({ what, due: this.dueTime(what) })
    }
    if (this.order !== 'kept') this.underWay.sort((a, b) => a.due - b.due)
    const next = this.delay ? this.underWay.findIndex((each) => each.due > this.time) : -1
    return this.underWay.splice(0, next < 0 ? Infinity : next).map(({ what }) => what)
  }

  private dueTime(what: Arrival): number {
    const { order, time, delay, underWay } = this
    if (order === 'kept') return time + delay
    // Nothing comes after the end.
    if (typeof what === 'string') return Math.max(time, ...underWay.map(({ due }) => due))
    const isFree = order === 'beats' ? isBeat : answers
    if (isFree(what)) return order === 'beats' ? time : time + this.roll() * delay
    const before = underWay.filter((each) => typeof each.what === 'string' || !isFree(each.what))
    return Math.max(time + (order === 'beats' ? delay : 0), ...before.map(({ due }) => due))
  }

  private roll(): number {
    this.chance = (this.chance * 48271) % 2147483647
    return this.chance / 2147483647
  }

  /** What is under way is lost. */
  cut(): void {
    if (!this.world) return
    this.hangUp()
    this.held = []
    this.atOnce('close')
  }

  private hangUp(): void {
    const { world } = this
    this.world = undefined
    world?.closed()
    this.coming.push('close')
  }

  private atOnce(what: Arrival): void {
    this.coming = []
    this.underWay = [{ what, due: this.time }]
  }

  release(): void {
    this.coming.push(...this.held.splice(0))
  }

  private plugIn(socket: Socket): void {
    this.cut()
    const world: Wire['world'] = connect(Number(/\d+$/.exec(socket.url)), {
      send: (frame) => {
        if (this.world === world)
          for (const part of this.order === 'each' ? apart(frame) : [frame]) this.say(part.slice())
      },
      close: () => this.world === world && this.hangUp(),
    })
    this.socket = socket
    this.world = world
    this.chance = 1
    this.replies = new Map()
    this.atOnce('open')
  }

  private say(frame: Uint8Array<ArrayBuffer>): void {
    this.coming.push(this.bare ? thrifty(frame, read(frame), this.asked) : frame)
  }

  /** The client has sent it. */
  async hand(frame: Uint8Array): Promise<void> {
    const requests = read(frame)
    this.asked.push(...requests)
    if (this.dead) return
    const [first, second] = requests
    // What a login asks for all at once is spared by whims.
    const whim = second ? undefined : this.whim?.(first!.name)
    if (!whim && !requests.some(({ name }) => this.mishaps.has(name))) return this.tell(frame)
    for (const request of requests) await this.spoil(request, whim)
  }

  /** What the world would answer now. The client hears only what else it says to that. */
  async question(requests: Outgoing[], isAnswer: (name: string) => boolean): Promise<Outgoing[]> {
    const before = this.coming.length
    await this.tell(packBatch(requests))
    const said = this.coming.splice(before).flatMap((what) => (typeof what === 'string' ? [] : read(what)))
    this.coming.push(...said.filter(({ name }) => !isAnswer(name)).map(packFrame))
    return said.filter(({ name }) => isAnswer(name))
  }

  /** The world hears it. */
  async tell(frame: Uint8Array): Promise<void> {
    this.isTold = true
    const before = this.coming.length
    const requests = read(frame)
    await awaiting(requests, () => {
      this.world?.receive(frame)
      return turn()
    })
    const [request] = requests
    if (!request || requests.length > 1) return
    if (this.world) checkAnswer(request, this.coming.slice(before))
    // What comes before the answer to a login SERVERS.md says, and with the order `each` the news keep theirs.
    if (this.answerFirst && this.order !== 'each' && request.name !== 'Login.MsgLoginReq')
      this.coming.push(...ownFirst(request, this.coming.splice(before)))
  }

  private async spoil(request: Outgoing, whim?: Mishap): Promise<void> {
    const { how = whim, errorId = NOT_POSSIBLE } = this.mishaps.get(request.name) ?? {}
    this.mishaps.delete(request.name)
    const before = this.coming.length
    if (how === 'refused')
      this.coming.push(packFrame({ id: ids.get(ERROR)!, name: ERROR, record: { errorId } }))
    else if (how !== 'lost') await this.tell(packFrame(request))
    // Of an error that comes twice nobody knows what it means.
    if (how === 'doubled') this.coming.push(...this.coming.slice(before).filter((what) => !isError(what)))
    else if (how === 'late') this.held.push(...this.coming.splice(before))
    else if (how === 'unanswered') this.coming.splice(before)
  }
}
