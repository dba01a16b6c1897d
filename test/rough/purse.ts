import { bags } from '../../sandbox/features/item/bag'
import { roleOf } from '../../sandbox/features/role/role'
import { tables } from '../../sandbox/tables'
import { player } from '../play'
import { read, Wire } from '../play/wire'

/** What was paid twice for one wish; whoever tells of it takes it out. */
export const paidTwice: string[] = []

/** Paid requests whose answers have not reached the client. */
const unheard = new Set<string>()

/** How much there is of each currency and item. */
function purse(): Map<string, number> {
  const role = new Map(Object.entries(roleOf(player)))
  const held = new Map(Object.values(tables.currency).map(({ name }) => [name, Number(role.get(name) ?? 0)]))
  for (const [bag, { of }] of Object.entries(bags))
    for (const { id, count } of of(player)) held.set(`${bag} ${id}`, (held.get(`${bag} ${id}`) ?? 0) + count)
  return held
}

const { tell, carry } = Wire.prototype
Wire.prototype.tell = async function (this: Wire, frame: Uint8Array) {
  const requests = read(frame).map(({ name, record }) => `${name} ${JSON.stringify(record)}`)
  const before = player && purse()
  await tell.call(this, frame)
  const after = before && purse()
  if (![...(before ?? [])].some(([thing, count]) => (after?.get(thing) ?? 0) < count)) return
  // Several at once are what a new login repeats by itself.
  if (requests.length > 1 || unheard.has(requests[0]!)) paidTwice.push(requests.join(', ').slice(0, 300))
  unheard.add(requests[0]!)
}
Wire.prototype.carry = async function (this: Wire) {
  const more = await carry.call(this)
  if (!this.held.length) unheard.clear()
  return more
}
