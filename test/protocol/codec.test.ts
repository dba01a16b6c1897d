import { expect, it } from 'vitest'
import { ProtoTool } from '../../src/protocol'
import { dice, peer, peerTypes, someRecord } from './peer'

it('reads and writes every message as another program does', () => {
  const roll = dice(7)
  for (const type of peerTypes) {
    const name = type.fullName.slice(1)
    for (let i = 0; i < 4; i++) {
      const record = someRecord(type, roll)
      const theirs = type.decode(ProtoTool.encode(name, record))
      expect(type.toObject(theirs, { longs: Number, arrays: true }), name).toEqual(record)
      expect(ProtoTool.decode(name, new Uint8Array(type.encode(record).finish())), name).toEqual(record)
    }
  }
})

it.each<[what: string, given: object, read: object]>([
  ['one value for a list', { type: 5 }, { type: [5] }],
  ['nothing for a list', { type: null }, { type: [] }],
  ['fields that nobody knows', { type: [1], roleId: 7 }, { type: [1] }],
  ['fractions', { type: [2.9, -2.9, '3'] }, { type: [2, -2, 3] }],
])('takes %s', (_, given, read) => {
  const bytes = ProtoTool.encode('Mall.MsgMallBuyInfoListReq' as string, given)
  expect(ProtoTool.decode('Mall.MsgMallBuyInfoListReq', bytes)).toEqual(read)
})

it('leaves out what is absent and fills what has to be there', () => {
  const bytes = ProtoTool.encode('CardTeam.MsgReplaceCardReq' as string, { uid: 3, pos: null })
  expect(ProtoTool.decode('CardTeam.MsgReplaceCardReq', bytes)).toEqual({ index: 0, uid: 3, replace: false })
})

it.each([
  ['a field that has to be there is missing', 'Bag.MsgBagDataReq', [], /Bag\.MsgBagDataReq does not decode/],
  ['a text ends too early', 'System.MsgGmReq', [10, 9, 65], /cut short/],
  ['a number never ends', 'Bag.MsgBagDataReq', [8, ...Array(30).fill(255)], /number/],
  ['nobody knows the message', 'Bag.MsgNothing', [], /there is no message Bag\.MsgNothing/],
])('refuses bytes when %s', (_, name, bytes, why) => {
  expect(() => ProtoTool.decode(name, Uint8Array.from(bytes))).toThrow(why)
})

it('skips fields that a newer server adds', () => {
  const newer = Uint8Array.from([
    0x7a,
    2,
    1,
    1,
    0x79,
    ...Array(8).fill(1),
    0x7d,
    1,
    1,
    1,
    1,
    0x78,
    200,
    1,
    8,
    5,
  ])
  expect(ProtoTool.decode('Bag.MsgBagDataReq', newer)).toEqual({ roleId: 5 })
})

it.each(['9007199254740991', '9007199254740993', '76561198000000001', '18446744073709551615'])(
  'gives the id %s back as it came',
  (hisId) => {
    const type = peer.lookupType('Battle.MsgWatchHistoryReq')
    const bytes = Uint8Array.from(type.encode(type.fromObject({ hisId })).finish())
    const record = ProtoTool.decode('Battle.MsgWatchHistoryReq', bytes)
    expect(`${record.hisId}`).toBe(hisId)
    expect(ProtoTool.encode('Battle.MsgWatchHistoryReq', record)).toEqual(bytes)
  },
)

it('reads what a server leaves out as zero, but not what is optional', () => {
  const named = ProtoTool.decode('Role.MsgRoleDataRsp', Uint8Array.from([18, 3, 65, 110, 110]))
  expect(named).toMatchObject({ name: 'Ann', lv: 0, gold: 0, follow: [] })
  expect(named).not.toHaveProperty('scene')
  const noRun = ProtoTool.decode('SinglePass.MsgCurPassDataRsp', new Uint8Array())
  expect(noRun).toEqual({})
})
