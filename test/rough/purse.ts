import { bags } from '../../sandbox/features/item/bag'
import { roleOf } from '../../sandbox/features/role/role'
import { allPlayers, type Player } from '../../sandbox/player'
import { tables } from '../../sandbox/tables'
import { answersTo, entryOf, type Outgoing } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { read, Wire } from '../play/wire'

/** What was paid twice for one wish; whoever tells of it takes it out. */
export const paidTwice: string[] = []

/** Paid requests, each with the answer that has not reached the client. */
const unheard = new Map<string, { answer: Uint8Array; socket: unknown }>()

/** Who is in the game, maybe with another account than before. */
export const whoPlays = () => allPlayers().find(({ online }) => online)

/** How much there is of each currency and item. */
function purse(player: Player): Map<string, number> {
  const role = new Map(Object.entries(roleOf(player)))
  const held = new Map(Object.values(tables.currency).map(({ name }) => [name, Number(role.get(name) ?? 0)]))
  for (const [bag, { of }] of Object.entries(bags))
    for (const { id, count } of of(player)) held.set(`${bag} ${id}`, (held.get(`${bag} ${id}`) ?? 0) + count)
  return held
}

/** The player has a new wish; once a new login has told what became of the last, that may be the same. */
export function newWish(): void {
  if (!zqx.Net.online) return
  for (const [request, { socket }] of unheard) {
    const [name, payload] = request.split(/ (.*)/) as [string, string]
    const isOpen = zqx.Net.requests.find(entryOf(name)!, JSON.parse(payload))
    if (socket !== zqx.Net.sio && !isOpen) unheard.delete(request)
  }
}

const { tell } = Wire.prototype
Wire.prototype.tell = async function (this: Wire, frame: Uint8Array) {
  const requests = read(frame).map(({ name, record }) => `${name} ${JSON.stringify(record)}`)
  const player = whoPlays()
  const before = player && purse(player)
  const from = this.coming.length
  await tell.call(this, frame)
  const after = player && purse(player)
  if (![...(before ?? [])].some(([thing, count]) => (after?.get(thing) ?? 0) < count)) return
  const [request] = requests
  const last = unheard.get(request!)
  // Several at once are what a new login repeats by itself.
  if (requests.length > 1 || (last && !this.delivered.has(last.answer)))
    paidTwice.push(requests.join(', ').slice(0, 300))
  const said = this.coming.slice(from).filter((what) => typeof what !== 'string')
  // Other news of what was paid may come later than the answer.
  const [{ name, record }] = read(frame) as [Outgoing]
  const answers = answersTo(name, record)
  const answer = said.find((frame) => read(frame).some(({ name }) => answers.includes(name))) ?? said.at(-1)
  if (answer) unheard.set(request!, { answer, socket: zqx.Net.sio })
}
