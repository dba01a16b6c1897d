import { beforeEach, describe, expect, it, vi } from 'vitest'
import { battleAnswered } from '../../src/entity/ask_battle'
import type { entity_mapevent } from '../../src/entity/entity_mapevent'
import type { entity_npc } from '../../src/entity/entity_npc'
import { globals } from '../../src/global'
import { map_entity } from '../../src/map/map_entity'
import { map_otherpeo } from '../../src/map/map_otherpeo'
import { Proto_MAP } from '../../src/protocol'
import { Config } from '../../src/tables'
import { arrival, files } from '../anim/files'
import { say } from '../store/client'
import { asked, beginWorld, cellOf, openMap, pass, placeRole, requestsOf, SCENE, until, zqx } from './world'

const npc = (id: number, more: object) => ({
  [id]: { id, name: 'Wick', map: 201, location: [9, 5], fakepoint: [9, 7], size: [100, 100], ...more },
})

async function meet(id: number, map: map_entity): Promise<entity_npc> {
  map.addNpcs()
  return until(() => {
    const [placed] = map._otherObjects.values()
    return placed && (map._npcs.get(id) as entity_npc)
  })
}

describe('an NPC', () => {
  beforeEach(() => {
    const npcs = {
      ...npc(1, { type: 2, buttonsort: 71, npcPara: { tab: 2 } }),
      ...npc(2, { type: 1, map: 202 }),
      ...npc(3, { type: 2, buttonsort: 264, map: 202 }),
    }
    beginWorld({ npc: npcs, i18n: { 1003649: { value: 'closed' } }, limitedtimeactive: {} })
  })

  it('waits for the trainer, talks, and then opens its way', async () => {
    const map = await openMap(map_entity)
    const role = await placeRole(map, 5, 5)
    const doctor = await meet(1, map)
    const bubble = doctor.node.child('ndTalk')!
    doctor.didClickTestC()
    expect(bubble.active).toBe(false)
    await until(() => bubble.active)
    expect(cellOf(map, role)).toEqual([9, 7])
    expect([asked.masks, asked.ways]).toEqual([['+npc'], []])
    zqx.NewStore.triggerDesignListener('ClickMask')
    zqx.NewStore.triggerDesignListener('ClickMask')
    expect(bubble.active).toBe(false)
    expect([asked.masks, asked.ways]).toEqual([['+npc', 'none'], [[71, { tab: 2 }]]])
  })

  it('says nothing to a trainer who arrives beneath a view', async () => {
    const doctor = await meet(1, await openMap(map_entity))
    zqx.ViewMgr.coversMap = () => true
    doctor._finishMove()
    zqx.NewStore.triggerDesignListener('ClickMask')
    expect([asked.masks, asked.ways]).toEqual([[], []])
  })

  it('frees the screen when it goes in mid-talk', async () => {
    const map = await openMap(map_entity)
    const doctor = await meet(1, map)
    doctor._finishMove()
    map.leaveMap()
    pass(0.1)
    expect(asked.masks).toEqual(['+npc', '-npc'])
  })

  it('leads through the scene manager when it does not talk', async () => {
    const map = await openMap(map_entity)
    map.sceneGroup = 202
    const librarian = await meet(2, map)
    librarian.didClickTestC()
    expect(asked.npcs).toEqual([2])
  })

  it('keeps the way to the guild war shut outside its time', async () => {
    const map = await openMap(map_entity)
    map.sceneGroup = 202
    const guard = await meet(3, map)
    guard._finishMove()
    zqx.NewStore.triggerDesignListener('ClickMask')
    expect([asked.tips, asked.ways, asked.requests]).toEqual([['closed'], [], []])
    say('AlliFight.MsgCheckInFightRsp', { status: true })()
    expect(asked.ways).toEqual([[264, undefined]])
  })

  it('that was taken off the map stays away when the role walks by', async () => {
    const map = await openMap(map_otherpeo)
    const role = await placeRole(map, 5, 5)
    const doctor = await meet(1, map)
    map.cleanNpc(1)
    role.moveTo({ x: 5, y: 20 })
    pass(1)
    expect(doctor.node.active).toBe(false)
  })
})

describe('a map event', () => {
  const FOX = { key: 1, eventId: 1, status: 0 }
  let map: map_otherpeo

  const events = () =>
    [...map._otherObjects.values()].filter(({ node }) => node.isValid) as unknown as entity_mapevent[]
  const fights = () => requestsOf(Proto_MAP.Scene.MsgMapEventReq)

  beforeEach(async () => {
    beginWorld({
      maprefresh: { 1: { eventtype: 2, image: 7, type: 1 }, 2: { eventtype: 1, image: 'chest', type: 2 } },
      i18n: { 1002601: { value: 'taken' }, 1002721: { value: 'none left' } },
    })
    map = await openMap(map_otherpeo)
    await placeRole(map, 5, 5)
    const left = [{ type: 40, today: 2, todayall: 2, buy: 0 }]
    vi.spyOn(zqx.CodeBase, 'getOneTypeCount').mockImplementation(
      (id) => left.find(({ type }) => type === id) as ReturnType<typeof zqx.CodeBase.getOneTypeCount>,
    )
  })

  it.each([
    [-1, 1],
    [0, 0],
  ])('of an activity that allows %i more is met %i times', async (count, times) => {
    Config('maprefresh')![1]!.actId = 10375
    zqx.NewStore.getData = ((key: string) =>
      key === 'ActCount' ? { list: [{ actId: 10375, type: 1, count }] } : {}) as typeof zqx.NewStore.getData
    map.addMapEvent([FOX])
    const [fox] = await until(() => (events().length ? events() : undefined))
    fox!.didClickTestC()
    pass(2)
    expect(fights()).toHaveLength(times)
  })

  it('is asked for when the trainer has walked up to it, and again after a refusal', async () => {
    map.addMapEvent([FOX])
    const [fox] = await until(() => (events().length ? events() : undefined))
    fox!.didClickTestC()
    fox!.didClickTestC()
    await until(() => fights().length)
    expect(fights()).toEqual([{ sceneId: SCENE, key: 1 }])
    globals.CilckBox = undefined
    fox!.didClickTestC()
    pass(1)
    expect(fights()).toHaveLength(1)
    // As the main screen does at a refusal.
    battleAnswered()
    globals.CilckBox = undefined
    fox!.didClickTestC()
    pass(1)
    expect(fights()).toHaveLength(2)
  })

  it.each([
    ['being fought', { ...FOX, status: 1 }, 'taken'],
    ['of a kind that is used up', { ...FOX, eventId: 2 }, 'none left'],
  ])('%s sends nobody there', async (_, event, tip) => {
    files['art/itemicon/chest.png'] = 10
    map.addMapEvent([event])
    const [thing] = await until(() => (events().length ? events() : undefined))
    thing!.didClickTestC()
    pass(2)
    expect([asked.tips, fights(), map.mainRole!._stateMachine.state]).toEqual([[tip], [], 'F'])
  })

  it('goes with its list', async () => {
    map.addMapEvent([FOX])
    await until(() => events().length)
    map.addMapEvent([{ ...FOX, eventId: 2 }])
    say('Scene.MsgMapEventUpdate', { sceneId: SCENE, list: [FOX] })()
    await until(() => events().length)
    await arrival()
    pass(0.2)
    expect(events()).toHaveLength(1)
    say('Scene.MsgMapEventUpdate', { sceneId: SCENE, list: [] })()
    expect(events()).toHaveLength(0)
  })
})
