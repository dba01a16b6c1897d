import { beforeEach, describe, expect, it } from 'vitest'
import { Node } from '#engine'
import { DOWN } from '../../src/entity/entity_anim'
import type { entity_cityPlayer } from '../../src/entity/entity_cityPlayer'
import { globals } from '../../src/global'
import { normal_city } from '../../src/map/normal_city'
import { ye_wai } from '../../src/map/ye_wai'
import { type BaseType, Proto_MAP } from '../../src/protocol'
import { Config } from '../../src/tables'
import { asked as fetched } from '../anim/files'
import { say } from '../store/client'
import { beginWorld, cellOf, openMap, pass, placeRole, requestsOf, SCENE, tiles, until, zqx } from './world'

const ENTER = 1
const LEAVE = 2
const MOVE = 3

const creature = (uid: number) => ({ uid, id: 7, count: 1 }) as BaseType.CardInfo
const tell = (opt: number, roleId: number, x: number, y: number) =>
  say('Scene.MsgRoleStateUpdate', { list: [{ opt, sceneId: SCENE, role: { roleId, x, y } }] })()
const look = (roleId: number, follow: BaseType.CardInfo[] = []) =>
  say('OtherPeople.MsgOtherPeopleSceneLookRsp', {
    roleId,
    name: `Trainer ${roleId}`,
    sex: 1,
    head: 1,
    title: 0,
    wardrobe: 0,
    follow,
  })()

const figureOf = (map: normal_city, roleId: number) =>
  [...map._objects.values()].find(({ _roleData }) => _roleData?.roleId === roleId)

describe('in the city', () => {
  let map: normal_city
  let role: entity_cityPlayer

  beforeEach(async () => {
    beginWorld()
    map = await openMap(normal_city)
    role = await placeRole(map, 5, 5)
  })

  it('other players come, walk and go', async () => {
    tell(ENTER, 2, 10, 10)
    tell(ENTER, 2, 10, 10)
    look(2)
    const other = await until(() => figureOf(map, 2))
    expect(cellOf(map, other)).toEqual([10, 10])
    tell(MOVE, 2, 10, 10)
    pass(0.1)
    expect(other._directionIndex, 'told again where it stands').toBe(DOWN)
    tell(MOVE, 2, 12, 10)
    await until(() => other._stateMachine.state === 'F')
    expect(cellOf(map, other)).toEqual([12, 10])
    tell(ENTER, 2, 1, 1)
    expect(requestsOf(Proto_MAP.OtherPeople.MsgOtherPeopleSceneLookReq)).toHaveLength(2)
    tell(LEAVE, 2, 12, 10)
    pass(0.1)
    expect(figureOf(map, 2)).toBeUndefined()
  })

  it('only who stands near wears a title, so that a crowd stays clear', async () => {
    for (const [roleId, x] of [
      [2, 7],
      [3, 35],
    ] as const) {
      tell(ENTER, roleId, x, 5)
      look(roleId)
    }
    const [near, far] = [await until(() => figureOf(map, 2)), await until(() => figureOf(map, 3))]
    pass(0.5)
    expect(([near, far, role] as entity_cityPlayer[]).map(({ titleTag }) => titleTag.opacity)).toEqual([
      255, 0, 255,
    ])
  })

  it('the names of trainers give way to that of who stays there, and to the face beneath it', async () => {
    tell(ENTER, 2, 9, 5)
    look(2)
    const stranger = (await until(() => figureOf(map, 2))) as entity_cityPlayer
    for (const { nameTag: name, node } of [stranger, role as entity_cityPlayer]) {
      const nameTag = new Node('sign')
      node.parent!.addChild(nameTag)
      const { x, y, height } = name.boxIn(node.parent!)
      Object.assign(nameTag, { position: { x, y: y + height + 40 }, size: { width: 400, height: 30 } })
      map._otherObjects.set(77, { node: nameTag, nameTag })
      pass(0.5)
      expect(name.opacity).toBe(0)
      map._otherObjects.delete(77)
      pass(0.5)
      expect(name.opacity).toBe(255)
    }
  })

  it('a name stays where only the title above it is in the way', async () => {
    const { nameTag, titleTag } = role as entity_cityPlayer
    Object.assign(titleTag, { active: true, size: { width: 200, height: 100 } })
    pass(0.1)
    const cover = new Node('sign')
    map.node.addChild(cover)
    map._otherObjects.set(77, { node: cover, speech: cover })
    const seen = (covered: Node) => {
      const { x, y, width, height } = covered.boxIn(map.node)
      Object.assign(cover, {
        position: { x: x + width / 2, y: y + height / 2 },
        size: { width: 4, height: 4 },
      })
      pass(0.5)
      return [nameTag.opacity, titleTag.opacity]
    }
    expect([seen(titleTag), seen(nameTag)]).toEqual([
      [255, 0],
      [0, 0],
    ])
  })

  it.each([
    ['leaves before the look has come', () => [tell(LEAVE, 2, 9, 9), look(2)]],
    ['leaves while the figure is made', () => [look(2), tell(LEAVE, 2, 9, 9)]],
    ['was never here', () => [tell(LEAVE, 2, 9, 9), look(3)]],
  ])('nobody sees a player who %s', async (_, happens) => {
    tell(ENTER, 2, 9, 9)
    happens()
    tell(ENTER, 4, 9, 9)
    look(4)
    await until(() => figureOf(map, 4))
    pass(0.2)
    expect(map._objects.size).toBe(2)
  })

  it('the own role is not drawn twice when the server lists it with the others', () => {
    globals.RoleId = 1
    map.addPeoples([1, 2].map((roleId) => ({ roleId, x: 9, y: 9 })))
    tell(ENTER, 1, 9, 9)
    expect(requestsOf(Proto_MAP.OtherPeople.MsgOtherPeopleSceneLookReq)).toEqual([{ roleId: 2 }])
  })

  it('the server hears where the role walks, and where it has stopped', () => {
    const reports = () => requestsOf(Proto_MAP.Scene.MsgUpdatePositionReq).length
    role.moveTo({ x: 5, y: 15 })
    pass(1.1)
    expect(reports()).toBe(2)
    pass(3)
    expect(reports()).toBe(3)
    // Beneath a battle the role stands still.
    role.moveTo({ x: 5, y: 35 })
    pass(0.1)
    map.hideMap()
    pass(5)
    expect(reports()).toBe(4)
    map.showMap()
    pass(1.1)
    expect(reports()).toBe(6)
  })

  it('creatures walk two steps behind each other, and go with their trainer', async () => {
    tell(ENTER, 2, 10, 10)
    look(2, [creature(1), creature(2)])
    const line = await until(() =>
      map._objects.size === 4 ? [...map._objects.values()].slice(1) : undefined,
    )
    expect(line.map((each) => cellOf(map, each))).toEqual([
      [10, 10],
      [10, 8],
      [10, 6],
    ])
    // Right behind their trainer they would be hidden.
    const aside = () => line.map(({ rotatePar }) => rotatePar.x > 20)
    expect(aside()).toEqual([false, true, true])
    line[0]!.moveTo({ x: 20, y: 10 })
    pass(3)
    expect(line.map((each) => cellOf(map, each))).toEqual([
      [20, 10],
      [18, 10],
      [16, 10],
    ])
    expect(aside()).toEqual([false, false, false])
    tell(LEAVE, 2, 20, 10)
    pass(0.1)
    expect(map._objects.size).toBe(1)
  })

  it('a creature whose size the tables leave empty follows as large as it is drawn', async () => {
    Config('image')![7]!.followscale = 0
    tell(ENTER, 2, 10, 10)
    look(2, [creature(1)])
    const line = await until(() => (map._objects.size === 3 ? [...map._objects.values()] : undefined))
    expect(line.map(({ animScale }) => animScale)).toEqual([1, 1, 1])
  })

  it('who is far away needs no pictures until they come near', async () => {
    const wide = await openMap(normal_city, tiles(120, 120))
    await placeRole(wide, 5, 5)
    tell(ENTER, 2, 80, 5)
    look(2)
    const other = await until(() => figureOf(wide, 2))
    const looksLeft = () => fetched.includes('art/role/m1/90.png') || undefined
    other.moveByPath([{ x: 70, y: 5 }])
    await until(() => other._stateMachine.state === 'F' || undefined)
    expect(looksLeft()).toBeUndefined()
    other.moveByPath([{ x: 45, y: 5 }])
    await until(looksLeft)
  })

  it('the role gets other creatures when its line changes, or one of them', async () => {
    const cardUidData: Record<number, object> = { 1: creature(1), 2: creature(2) }
    const roleData: { follow?: number[] } = {}
    const records: Record<string, object> = { bagInfo: { cardUidData }, roleInfo: { roleData } }
    Object.assign(zqx.NewStore, { getData: (key: string) => records[key] ?? {} })
    const lead = (...follow: number[]) => {
      roleData.follow = follow
      say('CardTeam.MsgSetFollowTeamRsp', { follow })()
    }
    // The first of two quick answers is still loading when the second comes.
    lead(2)
    lead(0, 1)
    await until(() => map._objects.size === 2)
    lead(2, 1)
    const bagChanges = say('Bag.MsgUpdateCardBagRsp', { list: [] })
    const line = await until(() => (map._objects.size === 3 ? [...map._objects.values()] : undefined))
    bagChanges()
    pass(0.2)
    expect([...map._objects.values()].every((each, at) => each === line[at])).toBe(true)
    delete cardUidData[1]
    bagChanges()
    await until(() => map._objects.size === 2)
    lead()
    pass(0.1)
    expect(map._objects.size).toBe(1)
  })
})

describe('in the fields', () => {
  it('the role strolls until the player sends it somewhere, and again five seconds later', async () => {
    beginWorld()
    const map = await openMap(ye_wai)
    const role = await placeRole(map, 20, 20)
    const leaves = (cell: string) => until(() => String(cellOf(map, role)) !== cell)
    await leaves('20,20')
    map.didClickMap(map.transfromPosByZQXGrid({ x: 25, y: 25 }))
    await until(() => role._stateMachine.state === 'F')
    pass(4.8)
    expect(cellOf(map, role)).toEqual([25, 25])
    await leaves('25,25')
    expect(requestsOf(Proto_MAP.Scene.MsgUpdatePositionReq)).toEqual([])
  })
})
