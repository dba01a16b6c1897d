/*
 * Times the program's own packing and unpacking of messages against protobufjs, for one large
 * record and one small one. Both sides get the same records, which are computed from indices and
 * so are alike in each run. A comparison races the two encoders, then the two decoders, and turns
 * each pair of best times into a figure.
 */
import { parse, Root } from 'protobufjs'
import type { Bag, BaseType } from '../src/protocol'
import { ProtoTool, packFrame, unpackFrame } from '../src/protocol'
import '../src/protocol/codecs'
import type { Figure } from './figure'

const schema: Record<string, string> = import.meta.glob('../src/protocol/schema/*.proto', {
  query: '?raw',
  import: 'default',
  eager: true,
})
const peer = new Root()
// One root takes all files, so that types can refer to each other across them. `keepCase` leaves
// field names as the schema writes them; protobufjs would otherwise turn `a_b` into `aB` and miss
// such a field in a record.
for (const text of Object.values(schema)) parse(text, peer, { keepCase: true })

const times = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i))
/**
 * `types(8, 5)` gives the values 5, 10 and so on up to 40 for the types 1 to 8, and only the first
 * two carry `exp: 5`; spreading `false` adds nothing.
 */
const types = (count: number, value: number) =>
  times(count, (i) => ({ type: i + 1, value: value * (i + 1), ...(i < 2 && { exp: value }) }))

const creature = (i: number): BaseType.CardInfo => ({
  uid: i + 1,
  id: 100_000 + i,
  count: 1,
  cultureAttr: types(8, i % 90),
  selfAttr: types(6, i % 6),
  effortAttr: types(6, i % 40),
  power: 10_000 + 13 * i,
  clCount: 0,
  character: i % 25,
  skill: [{ type: 1, skillId: [1001, 1002, 1003, 1004] }],
  carryitem: [i, i + 1],
  sex: i % 2,
  attrList: times(6, (type) => ({ type, value: 31 * i + 100 * type })),
  supercarry: [],
  multiteam: [],
  ...(i < 18 && { enter: true, etype: 1, team: { index: [1, 0, 0], pos: [(i % 6) + 1, 0, 0] } }),
})

const item = (i: number): BaseType.BagData => ({
  uid: i + 1,
  id: 200_000 + i,
  count: (i % 99) + 1,
  equipdata: i % 3 ? [] : [{ id: 1, type: 2, value: i, percent: true, range: [1, 100] }],
  cultureAttr: [],
})

const largeBag: Bag.MsgBagDataRsp = {
  cardBag: times(300, creature),
  mapBag: times(700, item),
  buygridcount: [{ type: 1, count: 50 }],
  chipBag: times(200, (i) => ({ uid: i, id: 300_000 + i, count: i })),
  stoneBag: times(100, item),
  petBag: times(20, item),
  carryBag: times(200, item),
  alliBag: [],
  slateBag: [],
}
/**
 * Item 7 has an empty `equipdata` and item 900 has one entry, as 900 divides by 3.
 */
const push: Bag.MsgMapBagItemDataUpdate = {
  list: [
    { opt: 2, item: item(7) },
    { opt: 1, item: item(900) },
  ],
}

/** Microseconds of both, run in turns; the best turn counts, it was disturbed least. */
function race(ours: () => unknown, theirs: () => unknown) {
  const turn = (work: () => unknown) => {
    const start = performance.now()
    let runs = 0
    // Reads the clock once in five calls, so that its cost weighs less. The time is divided by the
    // calls really made, as the last five may end after the 8 ms.
    while (performance.now() - start < 8) for (let i = 0; i < 5; i++, runs++) work()
    return ((performance.now() - start) * 1000) / runs
  }
  const turns = times(60, () => [turn(ours), turn(theirs)] as const)
  return [Math.min(...turns.map(([us]) => us)), Math.min(...turns.map(([, them]) => them))] as const
}

/** A whole frame with its head against protobufjs' `encode` and `decode` of the body alone. */
function compare(what: string, name: string, record: object): Figure[] {
  const theirs = peer.lookupType(name)
  const message = { id: 4004, name, record }
  const frame = packFrame(message)
  // protobufjs gets the body that our encoder made, so both decoders read the same bytes.
  const { body } = unpackFrame(frame)
  const figure = (work: string, [value, other]: readonly [number, number]) => ({
    name: `codec ${what} ${work}`,
    value: +value.toFixed(2),
    unit: 'µs',
    peer: +other.toFixed(2),
    ratio: +(value / other).toFixed(2),
  })
  return [
    figure(
      'encode',
      race(
        () => packFrame(message),
        () => theirs.encode(record).finish(),
      ),
    ),
    figure(
      'decode',
      race(
        () => ProtoTool.decode(name, unpackFrame(frame).body),
        () => theirs.decode(body),
      ),
    ),
  ]
}

export async function bench(): Promise<Figure[]> {
  return [
    ...compare('large bag answer', 'Bag.MsgBagDataRsp', largeBag),
    ...compare('typical push', 'Bag.MsgMapBagItemDataUpdate', push),
  ]
}
