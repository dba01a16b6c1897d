import { creatureOf } from '../../sandbox/features/elves/roster'
import { bags, CHANGE } from '../../sandbox/features/item/bag'
import { allPlayers } from '../../sandbox/player'
import { Net } from '../../src/mgrs/net'
import type { Sent } from '../../src/mgrs/requests'
import { answersTo, type Outgoing, Proto_MAP, packFrame } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { isClaim } from './judge'
import { wire } from './session'
import { Socket } from './socket'
import { read, turn } from './wire'

/** Beside each paid request other things happen that look like its end: `NOISE=1`. */
export const noise = { on: !!process.env.NOISE }

/** There never was one. */
const CHEST = { sceneId: 10001, key: 99 }
/** So the world refuses it. */
const GONE = { errorId: 14 }
const SAID = 'There’s nothing here any more'

const says = (record: object, fields: object) =>
  Object.entries(fields).every(([field, value]) => Reflect.get(record, field) === value)

/** A message, or a tip, that no journey has asked for. */
export const isNoise = (what: Outgoing | string): boolean =>
  noise.on && (typeof what === 'string' ? what === SAID : says(what.record, CHEST) || says(what.record, GONE))

/**
 * Where no answer comes, any error tells of a refusal: the client can't know better. Who deletes an account hears of
 * nothing else.
 */
function staysSilent({ name }: Sent): boolean {
  const how = wire.mishaps.get(name)?.how
  return name === 'Role.MsgDelMyAccountReq' || how === 'lost' || how === 'unanswered' || how === 'late'
}

/** Requests that cost something. */
const paid = new WeakSet<Uint8Array>()

/** What logins ask, by the names of the answers. */
const questions = new Map<string, Outgoing>()

/** The world tells once more how things stand with what the request is about. */
async function tellAgain({ name, record }: Outgoing): Promise<void> {
  const player = allPlayers().find(({ online }) => online)
  if (!player) return
  for (const [field, uid] of Object.entries(record)) {
    if (!/uid$/i.test(field)) continue
    const creature = creatureOf(player, uid)
    if (creature) player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: CHANGE, item: creature }] })
    for (const bag of Object.values(bags)) {
      const entry = bag.find(player, uid)
      if (entry) bag.changed(player, entry)
    }
  }
  await turn()
  if (isClaim(name)) return
  for (const answer of answersTo(name, record)) {
    // What else brings a battle begins one.
    if (answer.startsWith('Battle.')) continue
    const question = questions.get(answer)
    if (question && question.name !== name) await wire.tell(packFrame(question))
  }
}

wire.distract = async (frame) => {
  const requests = read(frame)
  // A login also repeats what was lost.
  if (requests.length > 1)
    for (const each of requests.filter(
      ({ name, record }) => !zqx.Net.requests.isCostly({ name, payload: record }),
    ))
      for (const answer of answersTo(each.name, each.record)) questions.set(answer, each)
  else if (paid.has(frame) && !wire.dead) await tellAgain(requests[0]!)
}

const { request } = Net.prototype
Net.prototype.request = function (this: Net, entry, payload) {
  const frames = Socket.last?.sent ?? []
  const before = frames.length
  const sent = request.call(this, entry, payload)
  if (!noise.on || !sent || frames.length === before || !this.requests.isCostly(sent)) return sent
  paid.add(frames.at(-1)!)
  if (staysSilent(sent)) return sent
  request.call(this, Proto_MAP.Scene.MsgMapEventReq, CHEST)
  // The world refuses the chest first.
  frames.push(...frames.splice(-2).reverse())
  return sent
}
