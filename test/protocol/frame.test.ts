import { describe, expect, it } from 'vitest'
import { ProtoTool, packBatch, packFrame, readProtoMap, unpackBatch, unpackFrame } from '../../src/protocol'
import { protoMap } from '../../src/protocol/generated/protoMap.json'
import { dice, peer, peerTypes, someRecord } from './peer'

const { fullNames } = readProtoMap(protoMap)
const roleReq = (roleId: number) => ({ id: 4003, name: 'Bag.MsgBagDataReq', record: { roleId } })

describe('a frame', () => {
  it('holds head and body, each after its length', () => {
    const frame = packFrame({ id: 300, name: 'Bag.MsgMapBagDataReq', record: {} })
    expect([...frame]).toEqual([11, 0, 0, 0, 3, 0, 0, 0, 8, 0xac, 2, 0, 0, 0, 0])
    expect([...packFrame(roleReq(1))].slice(-6)).toEqual([2, 0, 0, 0, 8, 1])
  })

  it('is read whatever its first length says', () => {
    const frame = packFrame(roleReq(9)).fill(99, 0, 4)
    const { id, body } = unpackFrame(frame)
    expect(fullNames[id]).toBe('Bag.MsgBagDataReq')
    expect(ProtoTool.decode('Bag.MsgBagDataReq', body)).toEqual({ roleId: 9 })
  })

  it('stays as it is while others are packed', () => {
    const first = packFrame(roleReq(1))
    const copy = [...first]
    for (let i = 0; i < 1000; i++) packFrame(roleReq(i))
    expect([...first]).toEqual(copy)
  })
})

describe('a batch', () => {
  it('gives its messages in order', () => {
    const { id, body } = unpackFrame(packBatch([roleReq(1), roleReq(2)]))
    expect(id).toBe(0)
    const messages = [...unpackBatch(body)].map((one) => ProtoTool.decode('Bag.MsgBagDataReq', one.body))
    expect(messages).toEqual([{ roleId: 1 }, { roleId: 2 }])
  })

  it('delivers what comes before a broken head', () => {
    const good = ProtoTool.encode('Head.Msghead', { protoId: 4003 })
    const batch = ProtoTool.encode('Head.MsgBatch', { head: [good, Uint8Array.of(9)], data: [] })
    const messages = unpackBatch(batch)
    expect(messages.next().value).toEqual({ id: 4003, body: undefined })
    expect(() => messages.next()).toThrow('Head.Msghead does not decode')
  })
})

it('bears ten thousand damaged frames', () => {
  const roll = dice(11)
  let refused = 0
  for (let i = 0; i < 10_000; i++) {
    const type = peerTypes[roll(peerTypes.length)]!
    const message = { id: 4000 + roll(9), name: type.fullName.slice(1), record: someRecord(type, roll, 2) }
    let frame = roll(2) ? packFrame(message) : packBatch([message, message])
    for (let damage = roll(4); damage >= 0; damage--) frame[4 + roll(frame.length - 4)] = roll(256)
    if (roll(3) === 0) frame = frame.slice(0, roll(frame.length))
    try {
      const { id, body } = unpackFrame(frame)
      for (const one of id === 0 ? unpackBatch(body) : [{ id, body }])
        ProtoTool.decode(message.name, one.body)
    } catch (error) {
      refused++
      expect((error as Error).name, String(error)).toBe('Error') // no RangeError or TypeError
    }
  }
  expect(refused).toBeGreaterThan(1000)
})

it('keeps the id that draw views hold', () => {
  expect(fullNames[4018]).toBe('Bag.MsgRewardUpdate')
  expect(peer.lookupType(fullNames[0]!).fieldsArray.map(({ name }) => name)).toEqual(['head', 'data'])
})
